/*
 * Draws one word of a recap list as a wide button, with a checkbox and a notebook button laid over
 * its ends. What all rows share arrives in one `rows` object, and choices and ticks go back
 * through its callbacks; the row itself keeps nothing but whether the list has come to rest over
 * it. A click chooses the word, or in selection mode flips its tick, unless another book exempts
 * the word.
 */
import { memo, useEffect, useState } from 'react'
import type { RecapWord } from '@/shared/contracts/learning/recap'
import { ListCheckbox } from '@/ui/kit/fields/ListCheckbox'
import { SelectionReveal } from '@/ui/kit/selection/SelectionReveal'
import { selectionRevealHostClass } from '@/ui/kit/selection/selection-classes'
import { listRowSurfaceClass, listRowSurfaceHostClass } from '@/ui/kit/surfaces/list-surfaces'
import { whenAtRest } from '@/ui/kit/surfaces/when-at-rest'
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import { LateTip } from '@/ui/kit/tooltips/LateTip'
import { judgmentTones } from '@/ui/word/labels/judgment-tones'
import { meaningText } from '@/ui/word/markup/meaning-text'
import { highlightQuery, searchHighlightClass } from '@/ui/word/tiles/search-highlight'
import { WordEntryRow } from '@/ui/word/tiles/WordEntryRow'
import { WordEntryRowOverlay, wordEntryRowHostClass } from '@/ui/word/tiles/WordEntryRowOverlay'
import { isCjkQuery } from '@/ui/word/tiles/word-query'
import { RecapNotebookButton } from './RecapNotebookButton'
import type { RecapRows } from './recap-rows'

/**
 * `isActive` and `isTicked` are passed apart from `rows`, so that choosing or ticking a word needs
 * no new `rows` and leaves the other memoised rows undrawn.
 */
interface RecapWordRowProps {
  readonly rows: RecapRows
  readonly word: RecapWord
  readonly index: number
  readonly wordCount: number
  readonly isActive: boolean
  readonly isTicked: boolean
}

/** The names of other books would leave no room for the word. */
const cutExemptLabelClass = '**:data-[word-cell=status]:max-w-18'

/**
 * An empty string sets the attribute and undefined leaves it out. React would write `false` on a
 * data attribute as the text "false", which a selector for its mere presence still matches.
 */
const mark = (isSet: boolean) => (isSet ? '' : undefined)

export const RecapWordRow = memo(function RecapWordRow({
  rows,
  word,
  index,
  wordCount,
  isActive,
  isTicked,
}: RecapWordRowProps) {
  const { word_id, spelling, pronunciation, definition, latest_study_judgment: judgment } = word
  const { info, isSelecting, canSelect, isDisabled, searchQuery } = rows
  // What only passes by while the list is scrolled does without its controls.
  const [isAtRest, setAtRest] = useState(false)
  // The value of `whenAtRest` serves as the clean-up of the effect, so a row that is gone before
  // the list rests does not wait on. Once at rest, a row stays so until it is unmounted.
  useEffect(() => (isAtRest ? undefined : whenAtRest(() => setAtRest(true))), [isAtRest])
  const exemptLabel = rows.exemptLabelOf(word)
  const isTickable = canSelect && exemptLabel === null
  const highlight = (text: string) => highlightQuery(text, searchQuery, word_id, searchHighlightClass)
  // A query in Chinese characters is marked in the meaning, another one in the spelling, and an
  // empty one in neither.
  const findsMeanings = isCjkQuery(searchQuery)
  const button = (
    <button
      type="button"
      disabled={isDisabled}
      aria-current={(!isSelecting && isActive) || undefined}
      aria-pressed={isSelecting ? isTicked : undefined}
      aria-label={
        isSelecting
          ? `选择单词：${spelling}`
          : `单词：${spelling}，音标：${pronunciation}，释义：${meaningText(definition)}`
      }
      aria-description={exemptLabel ?? (judgment ? judgmentTones[judgment].label : undefined)}
      className={mergeClassNames(listRowSurfaceClass, 'block w-full px-control-inset-md py-1.5 text-start')}
      onClick={() => {
        // An exempt word can still be chosen for reading, but in selection mode its click does
        // nothing. Its button isn't disabled for that, only faded.
        if (!isSelecting) rows.onChoose(word)
        else if (isTickable) rows.onTick(word, !isTicked)
      }}
    >
      <WordEntryRow
        spelling={spelling}
        meaning={definition}
        showMeaning={info.showDefinition}
        conceal={rows.isConcealed}
        concealStatic={isSelecting}
        leading={canSelect && <span className="size-icon-sm shrink-0" />}
        slots={isSelecting ? undefined : info.narrowSlots(word_id)}
        renderSpelling={searchQuery && !findsMeanings ? highlight : undefined}
        renderMeaning={findsMeanings ? highlight : undefined}
        className={mergeClassNames(
          (isDisabled || exemptLabel !== null) && 'opacity-60',
          exemptLabel !== null && cutExemptLabelClass,
        )}
      />
    </button>
  )
  // The overlays are siblings of the button because HTML allows no button inside another. Position
  // and size are told outright, since the list may draw just some of its rows. A pointer or the
  // focus brings the controls at once, without the wait for rest.
  return (
    <li
      aria-label={`单词条目：${spelling}`}
      aria-posinset={index + 1}
      aria-setsize={wordCount}
      data-active={mark(isActive)}
      data-selected={mark(isSelecting && isTicked)}
      className={mergeClassNames(
        listRowSurfaceHostClass,
        wordEntryRowHostClass,
        isTickable && selectionRevealHostClass,
      )}
      onPointerMove={() => setAtRest(true)}
      onFocus={() => setAtRest(true)}
    >
      <LateTip text={exemptLabel ?? ''}>{button}</LateTip>
      {isTickable && (isAtRest || isSelecting) && (
        <WordEntryRowOverlay side="start">
          <SelectionReveal>
            <ListCheckbox
              aria-label={`选择单词：${spelling}`}
              checked={isTicked}
              onCheckedChange={(on) => rows.onTick(word, on)}
            />
          </SelectionReveal>
        </WordEntryRowOverlay>
      )}
      {isAtRest && !isSelecting && (
        <WordEntryRowOverlay side="end">
          <RecapNotebookButton rows={rows} word={word} />
        </WordEntryRowOverlay>
      )}
    </li>
  )
})
