import type { SessionRecordAdvanceRequest } from '@/shared/contracts/learning/session-records'
import type { AccountGuard } from './account-guard'
import type { HeldSteps } from './held-steps'
import { createPositionWrites } from './position-writes'
import type { RecordOpening } from './record-opening'
import type { AdvanceStep } from './session-wrapup'
import { placeInRecord, type WalkedWords } from './walked-words'

interface SessionWalkParts {
  readonly account: AccountGuard
  readonly opening: RecordOpening
  readonly walked: WalkedWords
  readonly held: HeldSteps
  /** The session goes through the words that its record has fixed. */
  readonly isTakeover: boolean
  readonly isUnderWay: () => boolean
  readonly advanceRecord: (recordId: string, request: SessionRecordAdvanceRequest) => Promise<void>
}

/** Takes in how far the learner has come, and brings it to the session's record. */
export function createSessionWalk(parts: SessionWalkParts) {
  const { account, opening, walked, held, isTakeover, isUnderWay, advanceRecord } = parts
  const epochNow = () => (isTakeover && !opening.record ? 0 : 1)

  const positions = createPositionWrites({
    opening,
    walked,
    held,
    mayWrite: () => isUnderWay() && !account.isStale(),
    async send(record, word) {
      const place = placeInRecord(record, word)
      if (!place) return
      const { position, wordId: walked_word_id } = place
      await account.ask(() => advanceRecord(record.id, { position, walked_word_id }))
    },
  })

  return {
    epochNow,
    writePosition: positions.write,
    advance(position: number, { walkedWordId, onlyFor, epoch = epochNow() }: AdvanceStep): void {
      if (walkedWordId === undefined || epoch !== epochNow()) return
      const { record } = opening
      if (onlyFor !== undefined && record && record.id !== onlyFor) return
      walked.show(position)
      if (epoch === 1) {
        const word = { position, wordId: walkedWordId }
        if (onlyFor !== undefined && !record) walked.reserve(onlyFor, word)
        else if (!walked.keep(word)) return
      }
      void positions.write()
    },
  }
}
