import { createStore } from 'zustand'
import { passNotices } from './pass-notices'

/** A word was not written down, and the learner knows already why. */
export class HandledPassError extends Error {
  override readonly name = 'HandledPassError'
}

/** What the walk through a list of words stands on, as its screen has it now. */
export interface WalkerSurroundings<Word> {
  readonly words: readonly Word[]
  /** Where the walk begins, as long as nobody has moved. */
  readonly startIndex: number
  /** The words before this place are written down already. */
  readonly confirmedPosition?: number | undefined
  readonly onPassWord?: ((word: Word, index: number) => Promise<unknown> | undefined) | undefined
  readonly onWordPassed?: ((word: Word, index: number) => void) | undefined
  readonly onComplete?: (() => Promise<unknown> | undefined) | undefined
  /** Hears how many words were passed. */
  readonly onStop?: ((walked: number) => unknown) | undefined
  readonly exit: () => unknown
  readonly admits?: (() => boolean) | undefined
}

interface Walk {
  /** Null until the learner has moved. */
  readonly index: number | null
  /** With the word that is being written down. */
  readonly pendingThrough: number | null
  /** The last word has been passed, or is about to be. */
  readonly isEnding: boolean
}

type Passing = 'written' | 'told' | 'failed'

const atStart: Walk = { index: null, pendingThrough: null, isEnding: false }

/** Leads through a list of words, one written down at a time. The next word shows before the last one is. */
export function createBrowseWalker<Word extends { readonly id: string }>(
  surroundings: () => WalkerSurroundings<Word>,
  notices = passNotices,
) {
  const store = createStore<Walk>(() => atStart)
  /** What ends late of an earlier walk must not move this one. */
  let epoch = 0
  let isStopped = false
  let walked = 0
  let written = new Set<string>()
  let underWay: Promise<unknown> | null = null

  const admits = () => surroundings().admits?.() ?? true
  const isBlocked = () => underWay !== null || isStopped || !admits()
  const lastIndex = () => Math.max(surroundings().words.length - 1, 0)
  const indexNow = () => Math.min(store.getState().index ?? surroundings().startIndex, lastIndex())
  const moveTo = (index: number) => store.setState({ index: Math.max(index, 0) })

  function isWrittenDown(word: Word, index: number): boolean {
    const { onPassWord, confirmedPosition } = surroundings()
    if (!onPassWord) return true
    return confirmedPosition === undefined ? written.has(word.id) : index < confirmedPosition
  }

  async function write(word: Word, index: number): Promise<Passing> {
    const ofWalk = written
    ofWalk.add(word.id)
    try {
      await surroundings().onPassWord?.(word, index)
      return 'written'
    } catch (error) {
      ofWalk.delete(word.id)
      if (error instanceof HandledPassError) return 'told'
      console.error('纯背过词保存失败:', error)
      return 'failed'
    }
  }

  function count(word: Word, index: number): void {
    surroundings().onWordPassed?.(word, index)
    walked = Math.max(walked, index + 1)
  }

  /** Nothing else moves until the work is done. */
  function during(work: () => Promise<void>): Promise<void> {
    const done = work().finally(() => {
      if (underWay === done) underWay = null
    })
    underWay = done
    return done
  }

  async function goOn(word: Word, index: number): Promise<void> {
    const ofEpoch = epoch
    const next = Math.min(index + 1, lastIndex())
    store.setState({ index: next, pendingThrough: index + 1 })
    const onNext = store.getState()
    const passing = await write(word, index)
    if (ofEpoch !== epoch) return
    // Whoever has told the learner may have led them elsewhere, or to this very place.
    const isLedElsewhere = store.getState() !== onNext
    store.setState({ pendingThrough: null })
    if (passing === 'failed') notices.tellFailed()
    else notices.clear()
    if (passing !== 'written') {
      if (!isLedElsewhere) moveTo(index)
    } else if (admits()) count(word, index)
  }

  async function end(word: Word, index: number): Promise<void> {
    const ofEpoch = epoch
    store.setState({ isEnding: true })
    const passing = isWrittenDown(word, index) ? 'written' : await write(word, index)
    if (ofEpoch !== epoch) return
    if (passing === 'failed') notices.tellFailed()
    else notices.clear()
    if (passing !== 'written' || isStopped || !admits()) {
      store.setState({ isEnding: false })
      return
    }
    count(word, index)
    isStopped = true
    const { onComplete, exit } = surroundings()
    try {
      await (onComplete ?? exit)()
    } catch {
      if (ofEpoch !== epoch) return
      isStopped = false
      store.setState({ isEnding: false })
    }
  }

  return {
    store,
    indexNow,
    moveTo,
    goPrev(): void {
      if (!isBlocked()) moveTo(indexNow() - 1)
    },
    goNext(): void {
      const index = indexNow()
      const word = surroundings().words[index]
      if (!word || isBlocked()) return
      if (isWrittenDown(word, index)) {
        count(word, index)
        if (admits()) moveTo(Math.min(index + 1, lastIndex()))
      } else void during(() => goOn(word, index))
    },
    /** Passes the last word, then ends the walk. When that fails, the learner can try again. */
    async complete(): Promise<void> {
      const index = indexNow()
      const word = surroundings().words[index]
      if (word && !isBlocked()) await during(() => end(word, index))
    },
    /** A word on its way holds nobody: it is stored already. */
    exit(): void {
      if (!isStopped && admits()) surroundings().exit()
    },
    /** Ends the walk where the learner is, once the word on its way is written down. */
    async stop(): Promise<void> {
      if (isStopped || store.getState().isEnding) return
      const ofEpoch = epoch
      isStopped = true
      await underWay
      if (ofEpoch !== epoch) return
      const { onStop, exit } = surroundings()
      await (onStop ? onStop(walked) : exit())
    },
    /** The screen has gone: what ends now leads nobody back, and says nothing. */
    leave(): void {
      epoch += 1
    },
    restart(index = 0): void {
      epoch += 1
      isStopped = false
      walked = 0
      written = new Set()
      underWay = null
      store.setState({ ...atStart, index: Math.max(index, 0) })
    },
  }
}
