import type { DayPreview, DaySession } from '@/shared/contracts/learning/days'
import type { ResumeDriftDecision } from '@/shared/contracts/learning/session-records'
import {
  classifyResumeDriftError,
  isSameDriftCommand,
  parseResumeDrift,
} from '@/ui/session/drift/resume-drift'
import {
  type AttemptStart,
  type AttemptSurroundings,
  createAttemptStore,
  failureOf,
  idle,
} from './attempt-state'
import { createPendingStarts, type PendingStart, plainStart } from './pending-start'
import { resynchronize } from './resynchronize'
import { endedSession } from './session-words'
import { dayStartPlan, isPassedDifferently, revisitSession, startConditions } from './start-plan'
import { createVisitIds, type VisitWish } from './visit-ids'

/** Starts a planned Day for one screen, or goes on with it. */
export function createDayAttempt(answerKey: string, surroundings: () => AttemptSurroundings) {
  const store = createAttemptStore()
  const visits = createVisitIds()
  const pendingStarts = createPendingStarts(answerKey, () => surroundings().wishes.intent)
  let startedUnder: string | null = null
  /** As it was before the learner's decision about it. */
  let undecided: DaySession | null = null

  const setStart = (start: AttemptStart) => store.setState({ start })
  const fail = (error: unknown) => setStart(failureOf(error, '启动学习失败'))

  function ready(answer: DaySession): void {
    const ended = endedSession(undecided, answer)
    const session = ended ?? answer
    setStart({ status: 'ready', session, visitId: visits.current(), isOver: ended !== null })
  }

  function begin(): () => boolean {
    const pending: AttemptStart = { status: 'pending' }
    store.setState({ start: pending, resync: idle })
    return () => store.getState().start === pending
  }

  function send(dayId: string, visit: VisitWish, { intent, decision }: PendingStart): Promise<DaySession> {
    const { wishes, requests } = surroundings()
    const fields = {
      intent,
      review_queue_order: wishes.reviewQueueOrder,
      pass_method: wishes.passMethod,
      visit_id: visits.next(visit),
      resume_drift_decision: decision ?? undefined,
    }
    return requests.start(dayId, fields, wishes.exclusions)
  }

  async function startAs(preview: DayPreview, visit: VisitWish, isCurrent: () => boolean): Promise<void> {
    const { wishes } = surroundings()
    startedUnder = startConditions(preview.day_id, wishes)
    const plan = dayStartPlan(preview, wishes.passMethod)
    if (plan === 'refused') return setStart(idle)
    const pending = pendingStarts.next()
    // A decision whose answer was lost may have finished the Day itself: sent again, it tells so.
    const isUnanswered = pending.decision !== null && undecided !== null
    if (plan === 'revisit' && !isUnanswered) {
      return setStart({ status: 'ready', session: revisitSession(preview), visitId: null, isOver: false })
    }
    if (pending.decision) {
      const [read] = await Promise.allSettled([surroundings().requests.readProgress(preview.day_id)])
      if (!isCurrent()) return
      if (read.status === 'rejected') return settleFailure(read.reason, pending)
      // Sent again, the decision may have ended the attempt already.
      if (read.value.session_entry.attempt) undecided = read.value
    }
    const [outcome] = await Promise.allSettled([send(preview.day_id, visit, pending)])
    if (!isCurrent()) return
    if (outcome.status === 'fulfilled') await settleSession(outcome.value, pending)
    else await settleFailure(outcome.reason, pending)
  }

  async function settleSession(session: DaySession, { decision, keep }: PendingStart): Promise<void> {
    // A wish to begin anew is fulfilled now: said again, it would take back what is studied from here on.
    pendingStarts.leave(plainStart)
    const { session_entry } = session
    if (decision && !isSameDriftCommand(session_entry.resume_drift_applied, decision)) return reread()
    if (!decision && !keep && parseResumeDrift(session_entry).drift) {
      undecided = session
      setStart({ status: 'asking', session })
    } else ready(session)
  }

  async function settleFailure(error: unknown, pending: PendingStart): Promise<void> {
    const verdict = pending.decision ? classifyResumeDriftError(error, 'attempt') : null
    if (verdict === 'reread') return reread()
    if (verdict === 'fail') pendingStarts.leave({ ...pending, decision: null })
    fail(error)
  }

  async function startAnew(visit: VisitWish, fits = (_preview: DayPreview) => true): Promise<void> {
    const isCurrent = begin()
    const [read] = await Promise.allSettled([surroundings().requests.readPreview()])
    if (!isCurrent()) return
    if (read.status === 'rejected') fail(read.reason)
    else if (fits(read.value)) await startAs(read.value, visit, isCurrent)
    else surroundings().onChangedElsewhere()
  }

  /** The attempt is not what the learner's decision took it for. */
  function reread(): Promise<void> {
    pendingStarts.leave(plainStart)
    const { mayBegin, wishes } = surroundings()
    return startAnew(
      'reuse',
      (preview) => mayBegin(preview) && !isPassedDifferently(preview, wishes.passMethod),
    )
  }

  return {
    store,
    visits,
    ready,
    fail,
    reread,
    resynchronize: () => resynchronize(store, surroundings),
    /** Starts once under the same conditions, however often the preview is read. */
    async startFrom(preview: DayPreview): Promise<void> {
      if (startConditions(preview.day_id, surroundings().wishes) === startedUnder) return
      if (surroundings().mayBegin(preview)) await startAs(preview, 'new', begin())
      else surroundings().onChangedElsewhere()
    },
    async retryVisit(): Promise<void> {
      if (store.getState().resync.status !== 'failed') return startAnew('reuse')
      // A failure shows in the state.
      await resynchronize(store, surroundings).catch(() => {})
    },
    startNewVisit(): Promise<void> {
      pendingStarts.leave({ ...plainStart, intent: pendingStarts.next().intent })
      return startAnew('new')
    },
    /** Goes on with the attempt that the learner was asked about. */
    async sendDecision(decision: ResumeDriftDecision): Promise<DaySession> {
      const { start } = store.getState()
      if (start.status !== 'asking') throw new Error('这一天的预览不在了')
      return send(start.session.progress_id, 'reuse', { ...plainStart, decision })
    },
    /** What is under way now is begun again by a screen that comes back. */
    close(): void {
      store.setState({ resync: idle })
      if (store.getState().start.status !== 'pending') return
      startedUnder = null
      setStart(idle)
    },
  }
}
export type DayAttemptRun = ReturnType<typeof createDayAttempt>
