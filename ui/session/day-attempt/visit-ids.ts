import { randomUuid } from '@/shared/contracts/ids/uuid'

export type VisitWish = 'new' | 'reuse'

/** The ids of a learner's stays in one Day. Starting again within a stay keeps its id, until an end has used it. */
export function createVisitIds(newId: () => string = randomUuid) {
  const ended = new Set<string>()
  let current: string | null = null
  return {
    current: () => current,
    end: (visitId: string) => void ended.add(visitId),
    next(wish: VisitWish): string {
      if (wish === 'new' || current === null || ended.has(current)) current = newId()
      return current
    },
  }
}
