/*
 * Shows the list controls together on one page, working on seven sample words. The search text and
 * the chosen filters live in the list view state, which hands back the words that are left; they
 * are written out below the toolbar. The view switch and the conceal button only keep their own
 * state here and do not change how the words are drawn.
 */
import { useState } from 'react'
import { BookOpenIcon, TagIcon } from '@/ui/kit/icons/icons'
import { BookObject } from './BookObject'
import { ConcealToggleButton } from './ConcealToggleButton'
import { ListFilterButton } from './ListFilterButton'
import { ListToolbar } from './ListToolbar'
import { ListToolbarExpandableSearch, ListToolbarFilledSearch } from './ListToolbarSearch'
import type { ListFilterDimension } from './list-filters'
import { localFilterExecution } from './local-filters'
import { PreviewWordViewSwitch, type WordView } from './PreviewWordViewSwitch'
import { useListViewState } from './use-list-view-state'

export const title = '列表工具'

interface Word {
  readonly spelling: string
  readonly kinds: readonly string[]
  readonly book: string
}

/**
 * The words have eleven different kinds between them, enough for the kind filter to get its search
 * field, which comes with ten. The two books stay below that.
 */
const words: readonly Word[] = [
  { spelling: 'above', kinds: ['介词', '副词', '形容词'], book: 'gaokao' },
  { spelling: 'although', kinds: ['连词'], book: 'gaokao' },
  { spelling: 'anybody', kinds: ['代词'], book: 'gaokao' },
  { spelling: 'dozen', kinds: ['数词', '名词'], book: 'cet4' },
  { spelling: 'hurrah', kinds: ['感叹词', '动词'], book: 'cet4' },
  { spelling: 'ought', kinds: ['情态动词'], book: 'cet4' },
  { spelling: 'the', kinds: ['冠词'], book: 'gaokao' },
]

/**
 * The books are declared, so 雅思 is offered although no word belongs to it. The kinds have no
 * declared options and come from the words themselves, where one word may have several: "above" is
 * found under three.
 */
const dimensions: readonly ListFilterDimension<Word>[] = [
  {
    key: 'book',
    label: '词书',
    icon: <BookOpenIcon />,
    options: [
      { value: 'gaokao', label: '高考' },
      { value: 'cet4', label: '大学英语四级' },
      { value: 'ielts', label: '雅思' },
    ],
    of: ({ book }) => book,
    optionsNote: '只列出学过的词书',
  },
  { key: 'kind', label: '词性', icon: <TagIcon />, of: ({ kinds }) => kinds },
]

/**
 * Defined once outside the component because it is part of the execution's `deps`; a function made
 * anew on each render would make them differ each time.
 */
const searchMatch = ({ spelling }: Word, text: string) => spelling.includes(text)

export default function ListsShowcase() {
  const [view, setView] = useState<WordView>('list')
  const [concealed, setConcealed] = useState(false)
  const list = useListViewState({
    scope: 'kit-page',
    dimensions,
    execution: localFilterExecution(words, { searchMatch }),
  })
  // Both search fields get the same props, so what is typed into one also stands in the other.
  const search = {
    value: list.searchQuery,
    onValueChange: list.setSearchQuery,
    ariaLabel: '搜索单词',
    placeholder: '搜索单词',
  }
  return (
    <div className="flex flex-col gap-5">
      <ListToolbar aria-label="单词列表">
        <ListToolbarFilledSearch {...search} />
        <PreviewWordViewSwitch view={view} onViewChange={setView} />
        <ListToolbarExpandableSearch {...search} />
        <ConcealToggleButton concealed={concealed} onToggle={() => setConcealed(!concealed)} />
        <ListFilterButton view={list} />
      </ListToolbar>
      <p>{list.result.map(({ spelling }) => spelling).join('、') || '没有匹配的单词'}</p>
      <div className="flex gap-8">
        {['高考', '大学英语四级', '雅思'].map((name, index) => (
          <BookObject
            key={name}
            className="h-40 w-28"
            coverClassName={index === 1 ? 'bg-book-stage-selected-background' : undefined}
          >
            <span className="absolute top-4 right-3 text-l2 [writing-mode:vertical-rl]">{name}</span>
          </BookObject>
        ))}
      </div>
    </div>
  )
}
