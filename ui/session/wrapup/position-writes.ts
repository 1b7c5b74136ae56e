import type { SessionRecord } from '@/shared/contracts/learning/record-answers'
import { classifyReplayFailure } from '@/ui/core/outbox/replay-verdict'
import type { HeldSteps } from './held-steps'
import type { RecordOpening } from './record-opening'
import type { WalkedWord, WalkedWords } from './walked-words'

interface PositionWritesParts {
  readonly opening: Pick<RecordOpening, 'open' | 'record'>
  readonly walked: Pick<WalkedWords, 'last'>
  readonly held: Pick<HeldSteps, 'hold'>
  /** The end of the session carries the last position itself. */
  readonly mayWrite: () => boolean
  readonly send: (record: SessionRecord, word: WalkedWord) => Promise<void>
}

/** Brings the learner's position to the session record, one write at a time, each with the furthest one. */
export function createPositionWrites({ opening, walked, held, mayWrite, send }: PositionWritesParts) {
  let written = 0
  let running: Promise<boolean> | null = null

  async function writeAll(): Promise<boolean> {
    const before = written
    try {
      await opening.open()
      while (mayWrite()) {
        const { record } = opening
        const { last } = walked
        if (!record || !last || last.position <= written) break
        await send(record, last)
        written = last.position
      }
      return written > before
    } finally {
      running = null
    }
  }

  /** What is walked during a write goes with the next one of the same run. False when there was nothing to write. */
  async function run(): Promise<boolean> {
    if (!mayWrite()) return false
    running ??= writeAll()
    return running
  }

  return {
    /** Opens the record first when that has not worked yet. Never fails: what can't be sent now waits. */
    async write(): Promise<void> {
      try {
        await run()
      } catch (error) {
        if (classifyReplayFailure(error) === 'fail') return
        held.hold('advance', { send: run, abandon: () => undefined })
      }
    },
  }
}
