/*
 * Picks what a browsing session shows: a loading canvas, an error, the current word or an empty
 * scene. The word list supplies spelling and pronunciation at once, and the full detail is merged
 * in when it arrives, so a word is readable before its detail has loaded. Moving on, ending and
 * leaving are left to the callbacks from the caller; no position is kept here.
 */
import { type ComponentType, type ReactNode, useMemo } from 'react'
import type { Side } from '@/shared/contracts/learning/enumerations'
import { normalizeError } from '@/ui/core/failures/normalize-error'
import { useLocalPreferencesStore } from '@/ui/core/preferences/preferences-store'
import type { IconProps } from '@/ui/kit/icons/icon'
import { CanvasTriptych } from '@/ui/session/canvas/CanvasTriptych'
import { SessionNavRow, SessionNextButton } from '@/ui/session/canvas/SessionNavRow'
import type { SessionEntry } from '@/ui/session/kinds/session-kinds'
import type { SessionQueue } from '@/ui/session/kinds/session-queue'
import {
  type MarkHost,
  SessionCanvasShell,
  type SessionCanvasShellProps,
} from '@/ui/session/screen/SessionCanvasShell'
import { SessionFrame } from '@/ui/session/screen/SessionFrame'
import { SessionScene } from '@/ui/session/screen/SessionScene'
import { SessionTopBar } from '@/ui/session/screen/SessionTopBar'
import { withFullWordDetail } from '@/ui/session/screen/with-word-detail'
import { wordDetailLoadState } from '@/ui/session/screen/word-detail-load-state'
import type { SessionProgress } from '@/ui/session/wrapup/session-progress'
import { sectionRetries } from '@/ui/word/card/section-retries'
import { useWordCardDetail } from '@/ui/word/content/use-word-card-detail'
import type { BrowseWord } from './browse-word'

interface BrowseSessionViewProps {
  readonly bookId: string
  readonly side: Side
  readonly words: readonly BrowseWord[]
  /**
   * Null when there is no word to show; once loading is over without an error, that leads to the
   * empty scene.
   */
  readonly currentWord: BrowseWord | null
  readonly currentIndex: number
  readonly progress: SessionProgress
  readonly sessionQueue: SessionQueue
  readonly isEnding: boolean
  readonly isLoading: boolean
  readonly error: Error | null
  readonly retry?: (() => void) | undefined
  readonly roundLabel?: string | undefined
  readonly entry: SessionEntry
  readonly empty: {
    readonly icon: ComponentType<IconProps>
    readonly title: string
    readonly description?: string | undefined
  }
  readonly exitLabel: string
  readonly goPrev: () => void
  readonly goNext: () => void
  readonly complete: () => unknown
  readonly exit: () => void
  /** Ends the session before its last word; without it `exit` does. */
  readonly stop?: (() => void) | undefined
  readonly autoPlayScene?: string | undefined
  readonly markEntry: 'book_session' | 'no_book'
  readonly markHost?: MarkHost
  /** Told while a word is still to be loaded: what is there already can be read without the server. */
  readonly offline?: SessionCanvasShellProps['offline']
}

const nothing = () => {}

/** Shows one word after the other with all there is to read. */
export function BrowseSessionView(props: BrowseSessionViewProps) {
  // The order of the checks below matters: loading hides an error, and an error hides a word that
  // is still at hand.
  const { currentWord, side, entry, words, progress, roundLabel, isLoading, error, retry, exit } = props
  // Used by the error and empty scenes, which leave through `exit` even when `stop` is given,
  // unlike the top bar.
  const back = { label: props.exitLabel, onClick: exit }
  // The top bar gets four fields of each word, in an array that stays the same until `words`
  // changes, so other renders don't hand it a new list.
  const topBarWords = useMemo(
    () => words.map(({ id, spelling, meaning, rosterIndex }) => ({ id, spelling, meaning, rosterIndex })),
    [words],
  )
  const topBar = (
    <SessionTopBar
      placeholder={isLoading}
      progress={progress}
      roundLabel={roundLabel}
      entry={entry}
      side={side}
      sessionWords={topBarWords}
      onExit={props.stop ?? exit}
    />
  )
  // The status element stays mounted in each state and only its text changes. Screen readers
  // announce a change within a live region more reliably than a region that appears together with
  // its text.
  return (
    <>
      <span role="status" className="sr-only">
        {isLoading && '单词列表加载中'}
      </span>
      {isLoading ? (
        <LoadingCanvas topBar={topBar} />
      ) : error ? (
        <SessionScene
          scene={{
            kind: 'error',
            title: '单词列表加载失败',
            detail: normalizeError(error).userMessage,
            retry,
            back,
          }}
        />
      ) : currentWord ? (
        <ReadWord {...props} word={currentWord} topBar={topBar} />
      ) : (
        <SessionScene scene={{ kind: 'empty', ...props.empty, action: back }} />
      )}
    </>
  )
}

/**
 * Stands in for the word canvas with the same kind of navigation row, so the controls have their
 * place before the first word. The handlers do nothing, since there is no word to move from.
 */
function LoadingCanvas({ topBar }: { readonly topBar: ReactNode }) {
  const rootSide = useLocalPreferencesStore(({ learning }) => learning.learn_detail_root_side)
  return (
    <SessionFrame panel="canvas" topBar={topBar}>
      <CanvasTriptych
        rootSide={rootSide}
        centerBottomSlot={
          <SessionNavRow canGoBack prevDisabled onPrev={nothing}>
            <SessionNextButton canGoNext onNext={nothing} />
          </SessionNavRow>
        }
      />
    </SessionFrame>
  )
}

/**
 * The word is passed apart from `currentWord` so that its type rules out null. `ReadWord` can then
 * call its detail hook without a condition, as hooks must be.
 */
interface ReadWordProps extends BrowseSessionViewProps {
  readonly word: BrowseWord
  readonly topBar: ReactNode
}

function ReadWord({ word: listed, topBar, ...props }: ReadWordProps) {
  const { side, currentIndex, sessionQueue, goPrev, goNext, complete, exit, autoPlayScene } = props
  // The word's own book goes before that of the session. A word from book B in a session opened
  // for book A loads its detail from B, and its `wordSource` names B too.
  const bookId = listed.bookId ?? props.bookId
  const detail = useWordCardDetail(listed.id, bookId, { level: 'complete', sentenceProjection: 'full' })
  const { parts = null } = detail
  // The list's id and spelling are put back after the spread, so the detail can't replace them.
  // For the pronunciation the detail goes first, and `||` rather than `??` lets an empty one fall
  // back to that of the list.
  const word = useMemo(() => {
    const { id, spelling, pronunciation } = listed
    const full = withFullWordDetail({ id, spelling, pronunciation }, parts)
    return { ...full, id, spelling, pronunciation: full.pronunciation || pronunciation }
  }, [listed, parts])
  const content = wordDetailLoadState({
    arrived: detail.word,
    error: detail.error,
    basic: { retry: detail.refetch },
  })
  // The round is part of `swapKey` so that a word coming back counts as a new one: "w1:1" in the
  // first round, "w1:2" in the second, and "w1:" without rounds. `offline` is passed only while
  // the detail loads, because a word that has arrived needs no server.
  return (
    <SessionCanvasShell
      word={word}
      swapKey={`${listed.id}:${listed.round ?? ''}`}
      detailsRevealed
      detailScene="static-main"
      spellingPresentation="visible"
      audioAutoPlayOwner="settings"
      autoPlayScene={autoPlayScene}
      mode={side}
      markEntry={props.markEntry}
      markHost={props.markHost}
      content={content}
      offline={content?.kind === 'loading' ? props.offline : undefined}
      wordSource={{ bookId, dayNumber: listed.dayNumber ?? undefined }}
      topBar={topBar}
      {...sectionRetries(detail)}
      center={{
        kind: 'browse',
        bookId,
        currentIndex,
        sessionQueue,
        isEnding: props.isEnding,
        onPrev: goPrev,
        onNext: goNext,
        // `complete` may return a promise; `void` drops it, as the button has no use for the
        // result.
        onComplete: () => void complete(),
        onExit: props.stop ?? exit,
      }}
    />
  )
}
