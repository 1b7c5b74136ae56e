/*
 * Lists the words behind a fact, group by group, in a scrolling area between the panel's header
 * and footer. The groups share one grid and one read-aloud scope, so their columns line up and the
 * read key works across them. Each group runs its own virtual list, which decides the rows to
 * draw. The detail's total is given separately and may be larger than the number of words at hand.
 */
import { formatCount } from '@/ui/core/phrases/numbers'
import { Badge } from '@/ui/kit/buttons/Badge'
import { ScrollView } from '@/ui/kit/surfaces/ScrollView'
import { FactPanelFooter } from './FactPanelFooter'
import { FactPanelHeader } from './FactPanelHeader'
import { ListReadAloudScope } from './ListReadAloudScope'
import type { FactWord, FactWordGroup, WordsDetail } from './session-fact'
import { useVirtualWordList } from './use-virtual-word-list'
import { WordListRow } from './WordListRow'
import { wordListGridClass, wordListSpanClass } from './word-list-grid'

interface FactWordsPanelProps {
  readonly detail: WordsDetail
  readonly close: () => void
}

/** The words that a fact counts, as far as they are known here. */
export function FactWordsPanel({ detail, close }: FactWordsPanelProps) {
  const { title, total, groups, note, actions } = detail
  // With a total of 120 and groups of 30 and 20, this is 50, and the footer says that the first 50
  // are listed. When nothing is missing that note is undefined, which the footer drops.
  const listed = groups.reduce((count, { words }) => count + words.length, 0)
  return (
    <>
      <FactPanelHeader title={title} count={`共 ${formatCount(total)} 个`} />
      <ScrollView
        gutter="overlay"
        aria-label={title}
        className="-mx-1 flex min-h-0 flex-col"
        viewportClassName="max-h-72 min-h-0"
        contentClassName="px-1"
      >
        <ListReadAloudScope>
          <div className={wordListGridClass}>
            {groups.map((group) => (
              <WordGroup key={group.key} group={group} title={title} isOneOfMany={groups.length > 1} />
            ))}
          </div>
        </ListReadAloudScope>
      </ScrollView>
      <FactPanelFooter
        notes={[listed < total ? `这里列出前 ${formatCount(listed)} 个。` : undefined, note]}
        actions={actions}
        close={close}
      />
    </>
  )
}

interface WordGroupProps {
  readonly group: FactWordGroup
  /** Names the group where it has no label. */
  readonly title: string
  /**
   * The heading counts its words only when there are several groups; for a single one the panel's
   * header already gives a number.
   */
  readonly isOneOfMany: boolean
}

/**
 * How many rows the virtual list draws beyond those in view.
 */
const ROWS_AHEAD = 8

/**
 * These stand outside the component so that the hook gets the same functions on every render.
 */
const keyOf = (word: FactWord) => word.id
const spellingOf = (word: FactWord) => word.spelling
const meaningOf = (word: FactWord) => word.meaning

function WordGroup({ group: { label, words }, title, isOneOfMany }: WordGroupProps) {
  // `rows` can be just a part of `words`, so each row states its place in the full list: index 0
  // of 200 words is announced as 1 of 200.
  const { rows, rowRef, listProps, sizer } = useVirtualWordList({
    words,
    getKey: keyOf,
    getSpelling: spellingOf,
    getMeaning: meaningOf,
    overscan: ROWS_AHEAD,
  })
  return (
    // biome-ignore lint/a11y/useSemanticElements: no field set: it holds no fields
    <div role="group" aria-label={label ?? title} className={wordListSpanClass}>
      {label && (
        <p className="col-span-full flex items-baseline justify-between gap-3 pt-2 pb-1 text-caption text-muted-foreground">
          <span>{label}</span>
          {isOneOfMany && <span className="tabular-nums">{formatCount(words.length)} 个</span>}
        </p>
      )}
      <ul {...listProps} className={wordListSpanClass}>
        {sizer}
        {rows.map(({ index, key, word }) => (
          <WordListRow
            key={key}
            ref={rowRef}
            data-fact-word={word.id}
            aria-posinset={index + 1}
            aria-setsize={words.length}
            spelling={word.spelling}
            meaning={word.meaning}
            wordId={word.wordId}
            trailing={trailingOf(word)}
          />
        ))}
      </ul>
    </div>
  )
}

/**
 * What a word brings along itself comes before its tag. Even a null counts as given and leaves the
 * end of the row empty; a badge is built only when `trailing` is undefined and the tag is not
 * empty.
 */
function trailingOf({ trailing, tag, tagTone }: FactWord) {
  if (trailing !== undefined) return trailing
  if (!tag) return undefined
  return (
    <Badge variant={tagTone === 'warning' ? 'warning-soft' : 'soft'} size="sm" className="min-w-14">
      {tag}
    </Badge>
  )
}
