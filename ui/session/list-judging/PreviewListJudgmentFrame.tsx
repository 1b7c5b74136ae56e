/*
 * Draws a list whose words can be ticked, judged together and heard, and leaves the rows
 * themselves to the caller's children function. The cursor and the last confirmed batch are kept
 * here, the ticks in useSelectionMode. The frame's buttons and the keyboard both end in
 * requestJudgment, which hands the ticked words to the confirmation. Its callback alone clears the
 * ticks, remembers the batch and passes the judgment on.
 */
import { useQueryClient } from '@tanstack/react-query'
import { type ReactNode, useMemo, useRef, useState } from 'react'
import type { KeyAction } from '@/shared/contracts/keys/catalog'
import type { Judgment } from '@/shared/contracts/learning/enumerations'
import { useSelectionMode } from '@/ui/kit/selection/use-selection-mode'
import { playCurrentWordNow } from '@/ui/word/audio/play-current-word'
import { usePlaybackOwner } from '@/ui/word/playback/use-playback-owner'
import type { JudgmentConfirmationNote } from './confirmation-note'
import { type JudgedBatch, JudgedWordsStatus } from './JudgedWordsStatus'
import { JudgmentListFrame } from './JudgmentListFrame'
import type { FollowRequest } from './use-follow-request'
import { useJudgmentConfirmation } from './use-judgment-confirmation'
import { useJudgmentListKeyboard } from './use-judgment-list-keyboard'
import type { PreviewListJudgment } from './use-preview-list-judgment'

export type { JudgmentConfirmationNote }

/** What a list needs for its words to be ticked and judged. */
export interface ListInteraction {
  readonly activeWordId: string | null
  readonly selection: {
    readonly selectedIds: ReadonlySet<string>
    /**
     * Takes the whole new set, not the change; the frame compares it with selectedIds to find what
     * was added.
     */
    readonly onSelectedIdsChange: (ids: ReadonlySet<string>) => void
  }
  readonly onPhoneticClick: (wordId: string) => void
  readonly selectAllLabel: string
  readonly selectAllShortcut: KeyAction
  /** The row to scroll to and focus; `key` tells one request from the next. */
  readonly followRequest: FollowRequest | null
  readonly onFollowSettled: (row?: HTMLElement) => void
}

/**
 * The least that a row must have: the id for ticks, cursor and judgments, the spelling for the
 * sound.
 */
interface ListedWord {
  readonly id: string
  readonly spelling: string
}

interface PreviewListJudgmentFrameProps<Row> {
  readonly bookId: string
  /** The rows that can be judged, as they are shown. */
  readonly rows: readonly Row[]
  readonly judgment: Pick<
    PreviewListJudgment<Row>,
    'isSubmitting' | 'latestByWordId' | 'unconfirmedCount' | 'judge'
  >
  /**
   * By confirmationForm, one word without a note is judged at once and two or more ask in a
   * popover; a note not yet seen asks in a dialog even for one.
   */
  readonly note?: JudgmentConfirmationNote | undefined
  readonly children: (interaction: ListInteraction) => ReactNode
}

const idOf = ({ id }: ListedWord) => id

/** Plays words of the list; one that has left it is silent. */
function useListSound(bookId: string, rows: readonly ListedWord[]): (wordId: string) => void {
  const queryClient = useQueryClient()
  const { owner } = usePlaybackOwner()
  return (wordId) => {
    const word = rows.find(({ id }) => id === wordId)
    if (word) playCurrentWordNow({ queryClient, bookId, wordId, spelling: word.spelling, owner })
  }
}

/** A preview's list whose words can be ticked and judged together. */
export function PreviewListJudgmentFrame<Row extends ListedWord>({
  bookId,
  rows,
  judgment,
  note,
  children,
}: PreviewListJudgmentFrameProps<Row>) {
  const rootRef = useRef<HTMLDivElement>(null)
  const [cursorWordId, setCursor] = useState<string | null>(null)
  // Null until a first judgment is confirmed; each later one replaces it.
  const [batch, setBatch] = useState<JudgedBatch | null>(null)
  const { selectedIds, selectedItems, replaceSelection, clearSelection } = useSelectionMode(rows, idOf)
  const play = useListSound(bookId, rows)
  const wordIds = useMemo(() => rows.map(idOf), [rows])

  // Works on the ids it is given, not on the present ticks, so clearing the selection first cannot
  // empty the batch or what is sent.
  const { request, confirmation } = useJudgmentConfirmation(note, (judgedIds, judged) => {
    clearSelection()
    setBatch({ judgment: judged, wordIds: judgedIds })
    judgment.judge(judgedIds, judged)
  })
  function requestJudgment(judged: Judgment): void {
    // While a submission runs, a request is dropped, not queued; the ticks stay, so the learner
    // can ask again.
    if (!judgment.isSubmitting) request(judged, selectedItems.map(idOf))
  }
  const keyboard = useJudgmentListKeyboard({
    rootRef,
    wordIds,
    selectedIds,
    replaceSelection,
    cursorWordId,
    setCursor,
    requestJudgment,
    play,
  })

  return (
    <JudgmentListFrame
      rootRef={rootRef}
      itemCount={rows.length}
      selectedCount={selectedIds.size}
      isSubmitting={judgment.isSubmitting}
      hasUnconfirmed={judgment.unconfirmedCount > 0}
      confirmation={confirmation}
      onJudge={requestJudgment}
      onClear={clearSelection}
      onRead={keyboard.readCursorWord}
      focusTarget={keyboard.listFocusTarget}
      onReturnFocus={keyboard.returnFocusToList}
      onFocusCapture={keyboard.onFocusCapture}
    >
      <JudgedWordsStatus
        batch={batch}
        isSubmitting={judgment.isSubmitting}
        latestByWordId={judgment.latestByWordId}
      />
      {children({
        activeWordId: cursorWordId,
        selection: {
          selectedIds,
          onSelectedIdsChange(ids) {
            // The last newly ticked word takes the cursor: from a to a, b, c it moves to c.
            // Unticking b from a, b adds nothing, so added is undefined and the cursor stays.
            const added = [...ids].filter((id) => !selectedIds.has(id)).at(-1)
            replaceSelection(ids)
            if (added !== undefined) setCursor(added)
          },
        },
        onPhoneticClick(wordId) {
          // The cursor moves even when play finds no such word in rows and stays silent.
          setCursor(wordId)
          play(wordId)
        },
        selectAllLabel: '全选列表中的词',
        selectAllShortcut: 'list.selectAll',
        followRequest: keyboard.followRequest,
        onFollowSettled: keyboard.settleFollow,
      })}
    </JudgmentListFrame>
  )
}
