import type { JudgmentRequest } from '@/shared/contracts/learning/judgments'

interface JudgmentUnderWay {
  readonly request: JudgmentRequest
  readonly submission: Promise<unknown>
}

/** The outbox doesn't show these as waiting, and nobody knows yet what becomes of them. */
const underWay = new Set<JudgmentUnderWay>()

/** Counts a judgment as under way until it has arrived, was refused or waits in the outbox. */
export function trackJudgment<Result>(
  request: JudgmentRequest,
  submission: Promise<Result>,
): Promise<Result> {
  const judgment = { request, submission }
  const forget = () => underWay.delete(judgment)
  underWay.add(judgment)
  submission.then(forget, forget)
  return submission
}

/** Resolves once no such judgment is under way; null when none is now. */
export function judgmentsLanding(isMeant: (request: JudgmentRequest) => boolean): Promise<unknown> | null {
  const meant = [...underWay].filter(({ request }) => isMeant(request))
  if (meant.length === 0) return null
  // The correction of a typed word leaves as soon as its first rating has landed.
  return Promise.allSettled(meant.map(({ submission }) => submission)).then(() => judgmentsLanding(isMeant))
}
