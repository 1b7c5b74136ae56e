/*
 * Draws the two buttons of an example: one for the notebook, one for the mark on its analysis. The
 * notebook toggle is made here for each row and put into a map passed in from outside, through
 * which the keyboard reaches it. The state of the mark comes in as flags, and its button becomes a
 * retry when that state failed to load. An example without a word gets a disabled pair that
 * registers nothing.
 */
import { type ReactNode, useLayoutEffect } from 'react'
import { Button } from '@/ui/kit/buttons/Button'
import { IconWeightSwap } from '@/ui/kit/icons/IconWeightSwap'
import { PuzzleIcon } from '@/ui/kit/icons/icons'
import { LateTip } from '@/ui/kit/tooltips/LateTip'
import { AddToVocabularyButton, vocabularyToggleLabels } from '@/ui/word/actions/AddToVocabularyButton'
import { useVocabularyToggle, type VocabularyToggle } from '@/ui/word/actions/use-vocabulary-toggle'
import { useRememberedEntry } from '@/ui/word/notebook/remembered-entries'
import type { ExampleRow } from './root-family'

/** The notebook toggles of the rows in sight, by row, for the keyboard. */
export type RowFavorites = Map<string, VocabularyToggle>

interface WordExampleActionsProps {
  readonly item: ExampleRow
  readonly wordId: string
  readonly currentBookId: string | null | undefined
  readonly seen: boolean
  readonly seenPending: boolean
  readonly seenReady: boolean
  readonly seenError: boolean
  readonly onRetrySeen: () => void
  readonly onToggleSeen: () => void
  readonly rowId: string
  /**
   * Shared by the rows: each one writes and removes only the entry under its own `rowId`.
   */
  readonly rowFavorites: RowFavorites
}

const Actions = ({ children }: { readonly children: ReactNode }) => (
  <div data-slot="word-example-actions" className="flex items-center gap-0.5">
    {children}
  </div>
)

/** Puts an example into the notebook, and marks that its analysis has been studied. */
export function WordExampleActions({
  item: { spelling },
  wordId,
  currentBookId,
  seen,
  seenPending,
  seenReady,
  seenError,
  onRetrySeen,
  onToggleSeen,
  rowId,
  rowFavorites,
}: WordExampleActionsProps) {
  const notebook = useVocabularyToggle({
    targetType: 'word',
    contentId: wordId,
    // The examples don't say it themselves.
    vocabularyId: useRememberedEntry(wordId),
    label: spelling,
    sourceBookId: currentBookId,
  })
  // A layout effect registers the toggle before the browser paints, so a key pressed on a visible
  // row finds the current one.
  useLayoutEffect(() => {
    rowFavorites.set(rowId, notebook)
    return () => {
      // Another instance may already have put its toggle under the same row id. Comparing first
      // keeps a late cleanup from removing that newer entry.
      if (rowFavorites.get(rowId) === notebook) rowFavorites.delete(rowId)
    }
  }, [rowFavorites, rowId, notebook])

  // The error comes first, because `seen` says nothing reliable until the state has loaded. The
  // name includes the word for those who hear the page; the tip does without it.
  const mark = seenError
    ? { name: `重试${spelling}的分析标记`, tip: '分析标记状态加载失败，点击重试' }
    : seen
      ? { name: `取消${spelling}的分析标记`, tip: '取消分析标记' }
      : { name: `为${spelling}添加分析标记`, tip: '添加分析标记' }
  // With `seenReady` false the mark is disabled, unless `seenError` is true: then the button must
  // stay usable for the retry. A pending change disables it in either case, and
  // `focusableWhenDisabled` keeps the keyboard focus there meanwhile.
  return (
    <Actions>
      <AddToVocabularyButton
        size="icon-sm"
        added={notebook.isFavorite}
        pending={notebook.isPending}
        onToggle={notebook.toggle}
        addLabel={`将${spelling}加入生词本`}
        addedLabel={`将${spelling}从生词本移除`}
        tooltip={notebook.isFavorite ? vocabularyToggleLabels.remove : vocabularyToggleLabels.add}
      />
      <LateTip text={mark.tip}>
        <Button
          variant="ghost-muted"
          size="icon-sm"
          aria-label={mark.name}
          aria-pressed={seen}
          disabled={(!seenReady && !seenError) || seenPending}
          focusableWhenDisabled
          onClick={seenError ? onRetrySeen : onToggleSeen}
        >
          <IconWeightSwap icon={PuzzleIcon} active={seen} />
        </Button>
      </LateTip>
    </Actions>
  )
}

/** For an example that the server has no word for. */
export function WordExampleActionsDisabled({ spelling }: { readonly spelling: string }) {
  // The labels give the reason why neither button can be used.
  return (
    <Actions>
      <AddToVocabularyButton
        size="icon-sm"
        added={false}
        disabled
        onToggle={() => {}}
        addLabel={`${spelling}暂无可收藏的单词标识`}
      />
      <Button
        variant="ghost-muted"
        size="icon-sm"
        aria-label={`${spelling}暂无可添加分析标记的单词标识`}
        aria-pressed={false}
        disabled
      >
        <PuzzleIcon />
      </Button>
    </Actions>
  )
}
