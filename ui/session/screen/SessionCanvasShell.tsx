/*
 * Puts one word of a session on screen and joins what acts on it. useWordControls turns the center
 * into a shelf of controls and a set of actions, and the early press and the keys build on these.
 * Parts of the card that change often travel through slots, so that the card itself can be given
 * fixed markers in their place. `swapKey` stands for one presentation of a word and goes to focus,
 * controls, nudge, keys, sound and the fade. Typed spelling and a lost network switch off the keys
 * and the sound held here.
 */
import { type ReactNode, type Ref, type RefObject, useLayoutEffect, useMemo, useRef } from 'react'
import type { Side } from '@/shared/contracts/learning/enumerations'
import { renderBlockedStateFallback } from '@/ui/kit/blocked-states/BlockedStateFallback'
import { FadePresence } from '@/ui/kit/motion/FadePresence'
import { gradeLabel } from '@/ui/session/canvas/judgment-grades'
import { NetworkLostDialog } from '@/ui/session/canvas/NetworkLostDialog'
import type { AudioButtonHandle } from '@/ui/word/audio/audio-button-handle'
import { WordCardDetails } from '@/ui/word/canvas/WordCardDetails'
import type { WordCardContext } from '@/ui/word/card/word-card-context'
import { useWordCapabilities } from '@/ui/word/keys/use-word-capabilities'
import { setConcealedNoteWordId } from '@/ui/word/notes/concealed-word'
import { canPressEarly, useBufferedNext } from './buffered-next'
import { CenterShelf } from './CenterShelf'
import { CardSlotsProvider, eyebrowSlot, shelfSlot, spelledSlot } from './card-slots'
import { useFinishNudge } from './finish-nudge'
import type { MarkEntry, MarkHost } from './mark-entry'
import { SessionFrame } from './SessionFrame'
import type { SessionCenter } from './session-center'
import { Unhurried } from './Unhurried'
import { UnhurriedWordCard } from './UnhurriedWordCard'
import { useSessionKeys } from './use-session-keys'
import { useSessionSound } from './use-session-sound'
import { useWordControls } from './use-word-controls'
import { useWordFavorite, type WordOrigin } from './use-word-favorite'
import { useWordFocus } from './use-word-focus'
import { WordContexts } from './WordContexts'
import { WordDetailFailure } from './WordDetailFailure'
import { useStatusOnArrival, WordStatus, wordStatusText } from './WordStatus'
import type { WordDetailLoadState } from './word-detail-load-state'

export type { MarkHost } from './mark-entry'

/**
 * Props that the component doesn't take out by name, such as `round` and the retries, go to the
 * card untouched. `sound.card` is spread after them and wins where both have the same name.
 */
type CardProps = Pick<
  WordCardContext,
  | 'word'
  | 'detailScene'
  | 'spellingPresentation'
  | 'audioAutoPlayOwner'
  | 'autoPlayScene'
  | 'headerEyebrowSlot'
  | 'round'
  | 'reviewHint'
  | 'reviewExample'
  | 'onRetryFrequencies'
  | 'onRetryCollocations'
  | 'onRetrySentenceZone'
  | 'isRetryingFrequencies'
  | 'isRetryingCollocations'
  | 'isRetryingSentenceZone'
>

/** `word`, the retries, the supplement and the review texts must stay the same between renders: the whole card is drawn with them. */
export interface SessionCanvasShellProps extends CardProps {
  /** Another one with every word that is presented. */
  readonly swapKey: string
  readonly detailsRevealed: boolean
  readonly mode: Side
  readonly markEntry: MarkEntry
  readonly markHost?: MarkHost
  readonly topBar: ReactNode
  readonly center: SessionCenter
  readonly centerDetailSupplement?: ReactNode
  /**
   * Left out, the session counts as online and no network dialog is mounted.
   */
  readonly offline?:
    | {
        readonly isOffline: boolean
        readonly onReconnect: () => Promise<unknown>
        readonly pausedLabel: string
        readonly onExit?: (() => void) | undefined
      }
    | undefined
  /**
   * Takes the focus when the network dialog closes, and is the home of a typed word. Without it
   * the dialog falls back to the word group, and a typed word has no home.
   */
  readonly overlayFinalFocusRef?: RefObject<HTMLElement | null> | undefined
  readonly wordSource?: WordOrigin | undefined
  readonly audioControllerRef?: Ref<AudioButtonHandle> | undefined
  /**
   * As long as this is set, whatever its kind, the favorite capability is withheld.
   */
  readonly content?: WordDetailLoadState | undefined
}

/** Below this the grades would not have room side by side. */
const JUDGED_CENTER_MIN_PX = 461

/** Where the page names no scene of its own. */
const scenes = {
  judgment: 'judgment',
  seen: 'judgment',
  browse: 'browse',
  spelling: undefined,
} as const

/** The screen around one word of a session: its controls, keys, sound and focus. */
export function SessionCanvasShell({
  word,
  swapKey,
  detailsRevealed,
  detailScene = 'learning-reveal',
  mode,
  markEntry,
  markHost,
  spellingPresentation = 'visible',
  autoPlayScene,
  headerEyebrowSlot,
  topBar,
  center,
  centerDetailSupplement,
  offline,
  overlayFinalFocusRef,
  wordSource,
  audioControllerRef,
  content,
  ...cardProps
}: SessionCanvasShellProps) {
  const frameRef = useRef<HTMLDivElement>(null)
  const groupRef = useRef<HTMLDivElement>(null)
  const { kind, bookId } = center
  const isTyped = kind === 'spelling'
  const isOffline = offline?.isOffline ?? false
  // A scene named by the page wins. A spelling center has none by default, so the card gets
  // undefined while the sound gets 'session'.
  const scene = autoPlayScene ?? scenes[kind]
  // While letters are typed the page itself has the keys and the sound in its hands.
  const isInCharge = !isTyped && !isOffline

  const isJudged = kind === 'judgment' && center.hasJudged
  const focusWord = useWordFocus(groupRef, { swapKey, isTyped, isJudged })
  // Runs after useWordFocus because it is handed `focusWord` from there.
  const { shelf, actions, gradeSet, settledConfirmationSeq, givenJudgment } = useWordControls(
    { wordId: word.id, swapKey, center, detailsRevealed, isOffline },
    focusWord,
  )
  const { next, isLastWord, interrupt } = shelf
  // The buffered press and the canPressEarly test for the keys share this object, so both decide
  // by the same submission and the same next step.
  const awaited = {
    wordId: word.id,
    submission: kind === 'judgment' ? center.submission : undefined,
    next,
    isLastWord,
  }
  const pressEarly = useBufferedNext(awaited, actions.next)
  const { nudge, isHinted, isEmphasized } = useFinishNudge(swapKey, isLastWord)
  // The keys are offered the same shelf state that the buttons show. Their actions are the word's
  // own plus the early press and the nudge, memoized so that the object changes only when one of
  // its parts does.
  useSessionKeys({
    frameRef,
    swapKey,
    enabled: isInCharge,
    offered: {
      kind,
      gradeSet,
      judge: shelf.judge,
      canRejudge: shelf.canRejudge,
      isRejudging: shelf.isRejudging,
      next,
      canPressEarly: canPressEarly(awaited),
      isLastWord,
      prev: shelf.prev,
      interrupt: interrupt?.kind,
      detailsRevealed,
    },
    actions: useMemo(() => ({ ...actions, pressEarly, nudge }), [actions, pressEarly, nudge]),
  })

  const sound = useSessionSound({
    word,
    swapKey,
    bookId,
    enabled: isInCharge,
    scene: scene ?? 'session',
    outerRef: audioControllerRef,
  })
  // A word without a source of its own counts as coming from the book of the center.
  const favorite = useWordFavorite(word, wordSource ?? { bookId }, mode)
  // The favorite capability needs the network, revealed details and no `content` state; if one of
  // these is lacking it is undefined.
  useWordCapabilities(frameRef, {
    home: () => (isTyped ? (overlayFinalFocusRef?.current ?? null) : groupRef.current),
    read: sound.read ?? undefined,
    favorite: !isOffline && detailsRevealed && !content ? favorite.toggle : undefined,
  })

  // The id is held outside this component and would outlast it. The empty list ties the reset to
  // unmounting, so a change of word alone doesn't trigger it.
  useLayoutEffect(() => () => setConcealedNoteWordId(null), [])

  // This object is new with every render, and that is meant for the readers of the slots. What
  // changes here reaches them through the provider, while the card keeps its markers and its
  // memoized children.
  const slots = {
    eyebrow: headerEyebrowSlot,
    shelf: !isTyped && (
      <CenterShelf {...{ center, shelf, actions, settledConfirmationSeq, isHinted, isEmphasized }} />
    ),
    // Gives false unless letters are typed. The card gets its word from `sound.card` as well, so
    // center and card work with the same one.
    spelled: (detail: ReactNode) => isTyped && center.renderCenter(detail, shelf.grades, sound.card.word),
  }
  // Kept between renders so that the children of the card stay the same object until the kind of
  // center or the supplement changes. Inline elements would be new each time.
  const details = useMemo(
    () => (
      <WordCardDetails
        centerContent={isTyped ? spelledSlot : undefined}
        centerDetailSupplement={centerDetailSupplement}
      />
    ),
    [isTyped, centerDetailSupplement],
  )
  // A judgment that the server refused was given, too.
  const stands = kind === 'judgment' && givenJudgment === center.currentJudgment
  // A given judgment is told only while it equals the current one of the center. If 'fuzzy' was
  // given and the center still has 'recognized', `stands` is false and the label is null. With
  // nothing given it is null too, even if both sides are undefined.
  const givenLabel = givenJudgment && stands ? gradeLabel(givenJudgment, shelf.grades) : null
  // Until the server has answered to a change, there is nothing new to tell.
  const isChanging = kind === 'judgment' && !stands && center.submission?.outcome === 'pending'
  // An active rejudge names its current judgment at once, an idle one only while a change is
  // pending. In the example above, with 'fuzzy' still pending over 'recognized', an idle rejudge
  // therefore has a label although `givenLabel` is null.
  const rejudgedLabel =
    shelf.rejudge?.kind === 'active' || (shelf.rejudge?.kind === 'idle' && isChanging)
      ? gradeLabel(shelf.rejudge.currentJudgment, shelf.grades)
      : null
  const status = wordStatusText({ center, detailsRevealed, givenLabel, rejudgedLabel })
  // The key joins `swapKey` and the text, so the next word gives a new key even when its status
  // reads the same.
  const { statusId, describedBy } = useStatusOnArrival(`${swapKey} ${status}`)
  // The group has a tabIndex of -1: code can focus it, but the Tab key passes it by. The exit of
  // the network dialog falls back to the interrupt of the shelf if the page names none.
  return (
    <WordContexts
      {...{ bookId, markEntry, markHost }}
      read={sound.read}
      hasExamplesOfBook={scene !== 'vocabulary-batch'}
    >
      <SessionFrame
        ref={frameRef}
        data-testid="session-canvas-shell"
        panel="canvas"
        topBar={<Unhurried>{topBar}</Unhurried>}
      >
        <WordStatus
          id={statusId}
          spelling={spellingPresentation === 'visible' ? word.spelling : null}
          text={status}
        />
        {/* biome-ignore lint/a11y/useSemanticElements: a field set is for inputs */}
        <div
          ref={groupRef}
          role="group"
          aria-label="当前单词"
          aria-describedby={describedBy}
          tabIndex={-1}
          className="relative size-full outline-none"
        >
          <FadePresence contentKey={swapKey} tier="fast" className="flex size-full flex-col gap-2">
            {content?.kind === 'failed' && <WordDetailFailure error={content.error} retry={content.retry} />}
            <div className="min-h-0 flex-1">
              <CardSlotsProvider value={slots}>
                <UnhurriedWordCard
                  {...cardProps}
                  {...sound.card}
                  {...{ mode, detailsRevealed, detailScene, spellingPresentation }}
                  hasJudged={shelf.hasJudged}
                  autoPlayScene={scene}
                  detailsLayout="canvas"
                  actions={favorite.cardActions}
                  headerEyebrowSlot={headerEyebrowSlot ? eyebrowSlot : undefined}
                  centerBottomSlot={isTyped ? undefined : shelfSlot}
                  centerMinPx={kind === 'judgment' ? JUDGED_CENTER_MIN_PX : undefined}
                  renderSentenceZoneBlocked={renderBlockedStateFallback}
                  detailLoading={content?.kind === 'loading'}
                  detailUnfetched={content?.kind === 'failed' && content.arrival === 'unfetched'}
                >
                  {details}
                </UnhurriedWordCard>
              </CardSlotsProvider>
            </div>
          </FadePresence>
        </div>
        {offline && (
          <NetworkLostDialog
            open={isOffline}
            onReconnect={offline.onReconnect}
            context={kind === 'browse' ? 'browse' : 'session'}
            pausedLabel={offline.pausedLabel}
            onExit={offline.onExit ?? interrupt?.onTrigger}
            // What had the focus when the network went may have closed meanwhile.
            finalFocusRef={overlayFinalFocusRef ?? groupRef}
          />
        )}
      </SessionFrame>
    </WordContexts>
  )
}
