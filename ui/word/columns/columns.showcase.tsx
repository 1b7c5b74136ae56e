/*
 * Shows the columns of word lists with eight sample words, as a table, as narrow rows and as
 * tiles. In the first two, the remembered choice of columns goes into useInfoColumns together with
 * the ids and facts, and the view that comes back draws the cells; pills and rows thus follow the
 * same choice. The tiles take every column and have no pills. Below them stand the mark capsule
 * and the status light on their own, in states that are worth comparing.
 */
import { useState } from 'react'
import { Button } from '@/ui/kit/buttons/Button'
import { TrashIcon } from '@/ui/kit/icons/icons'
import { listContainerSurfaceClass } from '@/ui/kit/surfaces/list-surfaces'
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import { ColumnVisibilityPills } from './ColumnVisibilityPills'
import { DisplayResetRow } from './DisplayResetRow'
import { DisplaySelectRow } from './DisplaySelectRow'
import { ListDisplayPopover } from './ListDisplayPopover'
import type { ListWordFacts } from './list-cells'
import { LIST_COLUMN_IDS, type ListColumnPage } from './list-columns'
import { useColumnPreferences } from './use-column-preferences'
import { type InfoColumnsView, useInfoColumns } from './use-info-columns'
import { WordMarkCapsule } from './WordMarkCapsule'
import { WordStatusLight } from './WordStatusLight'

export const title = '单词列表的列'

const bothMarks = { analysis: true, mnemonic: true }
const noMarks = { analysis: false, mnemonic: false }
/**
 * Together the words have every kind of status and all three judgments. Some are there for one
 * case: abandon is freshly judged and 3 days overdue, so its schedule cell is empty and the status
 * hint tells of the delay; benevolent is 1234 days overdue, which makes a wide schedule cell;
 * deficit has marks that are still being read; elicit was only read, so it shows text in place of
 * the marks.
 */
const words: Readonly<Record<string, ListWordFacts>> = {
  abandon: {
    status: { kind: 'judged', judgment: 'recognized', fresh: true },
    overdueDays: 3,
    marks: bothMarks,
    sourceDay: 1,
    learned: true,
  },
  benevolent: {
    status: { kind: 'judged', judgment: 'fuzzy', fresh: false },
    overdueDays: 1234,
    marks: { analysis: true, mnemonic: false },
    round: 'R3',
  },
  candid: {
    status: { kind: 'judged', judgment: 'unknown', fresh: false },
    overdueDays: 12,
    marks: noMarks,
    missCount: 1204,
    frequency: 8,
  },
  deficit: {
    status: { kind: 'pending' },
    marks: { analysis: undefined, mnemonic: undefined },
    frequency: 1111,
  },
  elicit: { status: { kind: 'unjudged' }, marks: noMarks, browsed: true, wordCount: 86 },
  feasible: { status: { kind: 'mastered' }, sourceDay: 120, learned: true },
  genuine: { status: { kind: 'reviewed' }, missCount: 2 },
  hamper: { status: { kind: 'skipped', reason: '本轮已跳过' }, round: 'R12' },
}
/**
 * Object.keys keeps the order in which these words are written, so that is the order of the rows.
 * Both ids and factsOf are made once for the module and stay the same between renders.
 */
const ids = Object.keys(words)
const factsOf = (id: string) => words[id]

/**
 * Each page has a scope of its own, so a choice made in one display doesn't change the other.
 */
const allColumns: ListColumnPage = {
  scope: 'kit/columns',
  available: LIST_COLUMN_IDS,
  defaults: LIST_COLUMN_IDS,
}
/**
 * The defaults hold one text column and two info columns, which is all a narrow list has room for.
 * Turning on marks or frequency is therefore refused until missCount or status is turned off.
 */
const narrowColumns: ListColumnPage = {
  scope: 'kit/narrow-columns',
  available: ['phonetic', 'definition', 'marks', 'missCount', 'frequency', 'status'],
  defaults: ['definition', 'missCount', 'status'],
  narrow: true,
}
const sorts = [
  { value: 'alphabet', label: '按字母顺序' },
  { value: 'frequency', label: '按在历年真题里出现的次数从多到少' },
]

function Display({ page }: { readonly page: ListColumnPage }) {
  const columns = useColumnPreferences(page)
  // Feeds only the select; the rows stay in the order of ids.
  const [sort, setSort] = useState('alphabet')
  const view = useInfoColumns({
    visible: columns.visible,
    ids,
    factsOf,
    layout: page.narrow ? 'narrow' : 'table',
  })
  return (
    <div className="flex flex-col gap-2">
      <div className="flex">
        <ListDisplayPopover>
          <ColumnVisibilityPills columns={columns} />
          <DisplaySelectRow label="排序" value={sort} options={sorts} onValueChange={setSort} />
          <DisplaySelectRow label="词书" value="全部" options={[]} onValueChange={setSort} disabled />
          <DisplayResetRow onAction={columns.reset} />
        </ListDisplayPopover>
      </div>
      {page.narrow ? <Rows view={view} /> : <Table view={view} />}
    </div>
  )
}

function Table({ view }: { readonly view: InfoColumnsView }) {
  const tracks = view.infoColumns.map(({ widthPx }) => `${widthPx}px`).join(' ')
  // The inset on each cell is the one that measureInfoColumnWidth adds twice to a column's width.
  // If it changes here alone, the widest cell no longer fits its track.
  const row = 'grid items-center gap-x-3 px-3 [&>*]:px-control-inset-xs'
  // The class names are written out whole because Tailwind finds them by searching the source; one
  // put together from the alignment would get no style.
  const justify = { start: 'justify-start', center: 'justify-center', end: 'justify-end' }
  // The header and each row are separate grids, so they line up only by sharing these tracks.
  // Columns of 64 and 80 px give "6rem 64px 80px".
  const gridTemplateColumns = `6rem ${tracks}`
  return (
    <div className={mergeClassNames(listContainerSurfaceClass, 'w-fit max-w-full overflow-x-auto')}>
      <div className={mergeClassNames(row, 'w-max py-2 font-medium')} style={{ gridTemplateColumns }}>
        <span>单词</span>
        {view.infoColumns.map(({ id, header, align = 'end' }) => (
          <span key={id} className={mergeClassNames('flex whitespace-nowrap', justify[align])}>
            {header}
          </span>
        ))}
      </div>
      {ids.map((id) => (
        <div key={id} className={mergeClassNames(row, 'h-10 w-max')} style={{ gridTemplateColumns }}>
          <span>{id}</span>
          {view.infoColumns.map(({ id: column, align = 'end', render }) => (
            <span key={column} className={mergeClassNames('flex min-w-0', justify[align])}>
              {render({ id })}
            </span>
          ))}
        </div>
      ))}
    </div>
  )
}

function Rows({ view }: { readonly view: InfoColumnsView }) {
  return (
    <div className={mergeClassNames(listContainerSurfaceClass, 'w-80')}>
      {ids.map((id) => {
        const { first, second } = view.narrowSlots(id)
        return (
          <div key={id} className="flex h-10 items-center justify-between gap-2 px-3">
            <span>{id}</span>
            <span className="flex items-center gap-2">
              {first}
              {second}
            </span>
          </div>
        )
      })}
    </div>
  )
}

/**
 * Passes no layout. The button goes to every second tile, so gridBand gets false for abandon at
 * index 0 and the button for benevolent at index 1.
 */
function Tiles() {
  const view = useInfoColumns({ visible: LIST_COLUMN_IDS, ids, factsOf })
  const action = (
    <Button variant="ghost-muted" size="icon-sm" aria-label="移除">
      <TrashIcon />
    </Button>
  )
  return (
    <div className="flex flex-wrap gap-3">
      {ids.map((id, index) => (
        <div
          key={id}
          className={mergeClassNames(
            listContainerSurfaceClass,
            'flex w-40 flex-col justify-between gap-3 p-2.5',
          )}
        >
          <span className="flex items-center justify-between">
            {id} {view.gridCorner(id)}
          </span>
          {view.gridBand(id, index % 2 === 1 && action)}
        </div>
      ))}
    </div>
  )
}

/**
 * The second dot is worked out from the first: undefined stays undefined, while true and false
 * both give false. The three capsules thus show both marks being read, only the analysis marked,
 * and neither marked.
 */
export default function ColumnsShowcase() {
  return (
    <div className="flex flex-col gap-section">
      <Display page={allColumns} />
      <Display page={narrowColumns} />
      <Tiles />
      <div className="flex items-center gap-4">
        {[undefined, true, false].map((marked) => (
          <WordMarkCapsule
            key={String(marked)}
            dots={[
              { id: 'analysis', label: '分析标记', marked },
              { id: 'mnemonic', label: '巧记标记', marked: marked && !marked },
            ]}
          />
        ))}
        <WordStatusLight />
        <WordStatusLight kind="unjudged" />
      </div>
    </div>
  )
}
