import type { SessionRecord } from '@/shared/contracts/learning/record-answers'
import type { SessionRecordAdvanceRequest } from '@/shared/contracts/learning/session-records'
import { createAnnouncer } from '@/ui/core/listeners/announcer'
import { classifyReplayFailure } from '@/ui/core/outbox/replay-verdict'
import type { AccountGuard } from './account-guard'
import type { HeldSteps } from './held-steps'
import type { RecordOpening } from './record-opening'

export interface WalkProgress {
  readonly passed: number
  readonly total: number | null
}

export interface AdvanceStep {
  readonly walkedWordId: string | undefined
  /** Counts only for this record. */
  readonly onlyFor?: string | undefined
  /** Counts only while the session's epoch is this one. */
  readonly epoch?: number | undefined
}

/** So many words are passed, the last of them this one. */
export interface WalkedWord {
  readonly position: number
  readonly wordId: string
}

/**
 * Where the record has the word. A record that opens late leaves out what was judged before, and counts only the rest:
 * by the session's own positions, words would be passed over when it is resumed. Null when it is without the word.
 */
export function placeInRecord({ word_ids }: SessionRecord, { wordId }: WalkedWord): WalkedWord | null {
  const index = word_ids.indexOf(wordId)
  return index === -1 ? null : { position: index + 1, wordId }
}

/** How far the learner has come in one session, as the screen says it. */
function createWalkedWords() {
  const progressed = createAnnouncer<WalkProgress>()
  let progress: WalkProgress | null = null
  let last: WalkedWord | null = null
  /** Counts only if the record that is about to open is this one. */
  let reserved: { readonly recordId: string; readonly word: WalkedWord } | null = null

  function show(next: WalkProgress): void {
    progress = next
    progressed.announce(next)
  }

  /** False when the learner had been further already. */
  function keep(word: WalkedWord): boolean {
    if (last && word.position <= last.position) return false
    last = word
    return true
  }

  return {
    keep,
    get last(): WalkedWord | null {
      return last
    },
    /** Moves the shown progress forward, never back. */
    show(position: number): void {
      if (position > (progress?.passed ?? 0)) show({ passed: position, total: progress?.total ?? null })
    },
    reserve(recordId: string, word: WalkedWord): void {
      if (reserved?.recordId === recordId && word.position <= reserved.word.position) return
      reserved = { recordId, word }
    },
    /**
     * The server has its own word on how far the learner is; what was walked since then comes on top. A session that
     * was walked before its record opened goes on counting its own words: the record lacks those judged by then.
     */
    meetRecord({ id, position, queue_total }: SessionRecord): void {
      const countsItself = last !== null && progress?.total == null
      if (reserved?.recordId === id) keep(reserved.word)
      reserved = null
      const passed = Math.max(position, last?.position ?? 0)
      show({ passed, total: countsItself ? null : queue_total })
    },
    get isBegun(): boolean {
      return progress !== null
    },
    onProgress(listener: (progress: WalkProgress) => void): () => void {
      const stop = progressed.subscribe(listener)
      if (progress) listener(progress)
      return stop
    },
  }
}

interface SessionWalkParts {
  readonly account: AccountGuard
  readonly opening: RecordOpening
  readonly held: HeldSteps
  /** The session goes through the words that its record has fixed. */
  readonly isTakeover: boolean
  /** Once it is not, the end of the session carries the last position itself. */
  readonly isUnderWay: () => boolean
  readonly advanceRecord: (recordId: string, request: SessionRecordAdvanceRequest) => Promise<void>
}

export type SessionWalk = ReturnType<typeof createSessionWalk>

/**
 * Takes in how far the learner has come, and brings it to the session's record: one write at a time, each with the
 * furthest position.
 */
export function createSessionWalk(parts: SessionWalkParts) {
  const { account, opening, held, isTakeover, isUnderWay, advanceRecord } = parts
  const walked = createWalkedWords()
  let written = 0
  let running: Promise<boolean> | null = null

  opening.onOpened(({ record }) => walked.meetRecord(record))

  const epochNow = () => (isTakeover && !opening.record ? 0 : 1)
  const mayWrite = () => isUnderWay() && !account.isStale()

  async function send(record: SessionRecord, word: WalkedWord): Promise<void> {
    const place = placeInRecord(record, word)
    if (!place) return
    const { position, wordId: walked_word_id } = place
    await account.ask(() => advanceRecord(record.id, { position, walked_word_id }))
  }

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

  /** Opens the record first when that has not worked yet. Never fails: what can't be sent now waits. */
  async function writePosition(): Promise<void> {
    try {
      await run()
    } catch (error) {
      if (classifyReplayFailure(error) === 'fail') return
      held.hold('advance', { send: run, abandon: () => undefined })
    }
  }

  return {
    epochNow,
    writePosition,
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
      void writePosition()
    },
    /** The furthest word; null before any. */
    get last(): WalkedWord | null {
      return walked.last
    },
    /** False as long as no word is passed and no record has said how far the learner is. */
    get isBegun(): boolean {
      return walked.isBegun
    },
    onProgress: walked.onProgress,
  }
}
