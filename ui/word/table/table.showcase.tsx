/*
 * Shows the word table in its main forms, all fed from one list of sample entries. The entries are
 * split into rows for the table and facts looked up by id for the info columns. `Example` adds the
 * rows and measured widths, and `Selectable` wraps it with a selection, info columns and actions.
 * Both spread their remaining props last, so a single example can replace any of these defaults.
 */
import { useState } from 'react'
import { Button } from '@/ui/kit/buttons/Button'
import { BookmarkIcon, TrashIcon } from '@/ui/kit/icons/icons'
import { useRootFontSize } from '@/ui/kit/theme/root-font-size'
import { measureTextColumnWidth } from '@/ui/word/columns/column-widths'
import type { ListWordFacts } from '@/ui/word/columns/list-cells'
import type { ListColumnId } from '@/ui/word/columns/list-columns'
import { useInfoColumns } from '@/ui/word/columns/use-info-columns'
import { WordTable } from './WordTable'
import type { WordTableProps, WordTableRowRecord } from './word-table'

export const title = '单词表'

/**
 * The samples include awkward cases: an empty phonetic, a very long word, a definition with two
 * parts of speech, and entries with few facts or none.
 */
const entries: readonly (readonly [
  word: string,
  phonetic: string,
  definition: string,
  facts: ListWordFacts,
])[] = [
  ['abandon', '/əˈbændən/', 'v. 放弃；抛弃；离弃', { missCount: 3, status: judged('unknown') }],
  ['benevolent', '/bəˈnevələnt/', 'adj. 仁慈的；乐善好施的', { missCount: 1, status: judged('fuzzy') }],
  ['candid', '/ˈkændɪd/', 'adj. 坦率的；直言不讳的', { status: judged('recognized') }],
  ['dwindle', '/ˈdwɪndl/', 'v. 逐渐减少；缩小', { missCount: 12, status: { kind: 'pending' } }],
  ['elaborate', '/ɪˈlæbərət/', 'adj. 精心制作的；复杂的 v. 详细说明；精心制作；阐述', {}],
  ['frugal', '/ˈfruːɡl/', 'adj. 节俭的；简朴的', { status: { kind: 'mastered' } }],
  ['gregarious', '', 'adj. 合群的；爱交际的', { status: { kind: 'skipped', reason: '已认识' } }],
  ['hinder', '/ˈhɪndə(r)/', 'v. 阻碍；妨碍', { missCount: 2, status: judged('fuzzy') }],
  ['incomprehensibility', '/ɪnˌkɒmprɪˌhensəˈbɪləti/', 'n. 不可理解；难懂', { missCount: 4 }],
  ['jeopardy', '/ˈdʒepədi/', 'n. 危险；危境', { status: { kind: 'unjudged' } }],
  ['keen', '/kiːn/', 'adj. 渴望的；敏锐的；热心的', { status: judged('recognized') }],
  ['lucid', '/ˈluːsɪd/', 'adj. 表达清楚的；易懂的', { status: { kind: 'reviewed' } }],
]

/**
 * `as const` keeps `kind` and `judgment` as literals; widened to string they would no longer fit a
 * union of statuses.
 */
function judged(judgment: 'recognized' | 'fuzzy' | 'unknown') {
  return { kind: 'judged', judgment, fresh: false } as const
}

/**
 * The word doubles as the id, so an entry listed twice would give two rows the same id and leave
 * one set of facts in the map.
 */
const rows: readonly WordTableRowRecord[] = entries.map(([word, phonetic, definition]) => ({
  id: word,
  word,
  phonetic,
  definition,
}))
const ids = rows.map(({ id }) => id)
const facts = new Map(entries.map(([word, , , known]) => [word, known]))
const factsOf = (id: string) => facts.get(id)

/**
 * Measures all the entries, not the rows an example shows, so a slice of three rows gets the same
 * column widths as the full list.
 */
function useTextWidths() {
  const rootFontSize = useRootFontSize()
  const widthOf = (header: string, texts: readonly string[], weight?: number) =>
    measureTextColumnWidth(
      header,
      texts.map((text) => ({ text })),
      rootFontSize,
      weight,
    )
  return {
    wordColumnWidth: widthOf('单词', ids),
    phoneticColumnWidth: widthOf(
      '音标',
      entries.map(([, phonetic]) => phonetic),
      400,
    ),
  }
}

function Example({ name, ...props }: { name: string } & Partial<WordTableProps<WordTableRowRecord>>) {
  const widths = useTextWidths()
  return (
    <section className="flex flex-col gap-2">
      <h3 className="text-section">{name}</h3>
      <WordTable rows={rows} label={name} {...widths} {...props} />
    </section>
  )
}

/**
 * `slots` has to agree with the number of buttons that `render` returns, here two.
 */
const actions = {
  slots: 2,
  render: ({ word }: WordTableRowRecord) => (
    <>
      <Button variant="ghost" size="icon-sm" aria-label={`收藏 ${word}`}>
        <BookmarkIcon />
      </Button>
      <Button variant="ghost" size="icon-sm" aria-label={`移出 ${word}`}>
        <TrashIcon />
      </Button>
    </>
  ),
}

/**
 * Kept outside the component so that the array is the same one on every render.
 */
const columns: readonly ListColumnId[] = ['missCount', 'status']

function Selectable({ name, ...props }: { name: string } & Partial<WordTableProps<WordTableRowRecord>>) {
  // Each use holds its own selection. The set counts on the first render only, and ids that are
  // not among the rows shown, as in the narrow example, tick nothing there.
  const [selectedIds, setSelectedIds] = useState<ReadonlySet<string>>(new Set(['benevolent', 'dwindle']))
  const { infoColumns, isDimmed } = useInfoColumns({ visible: columns, ids, factsOf })
  return (
    <Example
      name={name}
      selection={{ selectedIds, onSelectedIdsChange: setSelectedIds }}
      selectAllShortcut="list.selectAll"
      infoColumns={infoColumns}
      actions={actions}
      getRowState={({ id }) => ({ dimmed: isDimmed(id) })}
      {...props}
    />
  )
}

/**
 * The narrow example passes `actions={undefined}`, which overrides the actions from `Selectable`
 * because a spread copies undefined too. Its slice, rows 5 to 9, holds the longest word.
 */
export default function TableShowcase() {
  return (
    <div className="flex flex-col gap-section">
      <Example name="只看" rows={rows.slice(0, 5)} defaultSort={{ columnId: 'word', direction: 'desc' }} />
      <Selectable name="可选择" className="wt-row-dividers" bodyHeightClassName="h-80" />
      <Example
        name="可展开"
        rows={rows.slice(2, 6)}
        renderExpanded={({ definition }) => <p className="px-inset-panel py-2 text-body">{definition}</p>}
      />
      <div className="w-80">
        <Selectable name="窄" rows={rows.slice(5, 10)} actions={undefined} />
      </div>
      <Example name="不看释义" rows={rows.slice(0, 3)} showDefinition={false} />
      <Example name="没有单词" rows={[]} />
    </div>
  )
}
