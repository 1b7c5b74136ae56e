import { useState } from 'react'
import { BookOpenIcon, TagIcon } from '@/ui/kit/icons/icons'
import { DropdownMenuCheckboxItem, DropdownMenuSeparator } from '@/ui/kit/popups/dropdown-menu'
import { BookObject } from './BookObject'
import { ConcealToggleButton } from './ConcealToggleButton'
import { ListFilterClearAll } from './ListFilterClearAll'
import { ListFilterCount } from './ListFilterCount'
import { ListFilterMenu } from './ListFilterMenu'
import { ListFilterNoMatchNote } from './ListFilterNoMatchNote'
import { ListFilterSearch } from './ListFilterSearch'
import { ListFilterSubmenu } from './ListFilterSubmenu'
import { ListToolbar } from './ListToolbar'
import { ListToolbarExpandableSearch, ListToolbarFilledSearch } from './ListToolbarSearch'
import { PreviewWordViewSwitch, type WordView } from './PreviewWordViewSwitch'

export const title = '列表工具'

const kinds = ['名词', '动词', '形容词', '副词', '介词', '连词', '代词', '数词', '冠词', '感叹词']

export default function ListsShowcase() {
  const [query, setQuery] = useState('')
  const [view, setView] = useState<WordView>('list')
  const [concealed, setConcealed] = useState(false)
  const [chosen, setChosen] = useState<readonly string[]>(['名词', '动词'])
  const search = { value: query, onValueChange: setQuery, ariaLabel: '搜索单词', placeholder: '搜索单词' }
  return (
    <div className="flex flex-col gap-5">
      <ListToolbar aria-label="单词列表">
        <ListToolbarFilledSearch {...search} />
        <PreviewWordViewSwitch view={view} onViewChange={setView} />
        <ListToolbarExpandableSearch {...search} />
        <ConcealToggleButton concealed={concealed} onToggle={() => setConcealed(!concealed)} />
        <ListFilterMenu activeCount={chosen.length}>
          <ListFilterSubmenu icon={<BookOpenIcon />} label="词书" valueLabel="全部">
            <ListFilterNoMatchNote count={12} />
          </ListFilterSubmenu>
          <ListFilterSubmenu icon={<TagIcon />} label="词性" valueLabel={`${chosen.length} 项`}>
            <ListFilterSearch aria-label="搜索词性选项" placeholder="搜索词性">
              {(text) =>
                kinds
                  .filter((kind) => kind.includes(text))
                  .map((kind, index) => (
                    <DropdownMenuCheckboxItem
                      key={kind}
                      checked={chosen.includes(kind)}
                      onCheckedChange={(checked) =>
                        setChosen(checked ? [...chosen, kind] : chosen.filter((other) => other !== kind))
                      }
                    >
                      {kind}
                      <ListFilterCount value={index * 620} />
                    </DropdownMenuCheckboxItem>
                  ))
              }
            </ListFilterSearch>
          </ListFilterSubmenu>
          <DropdownMenuSeparator />
          <ListFilterClearAll onAction={() => setChosen([])} />
        </ListFilterMenu>
      </ListToolbar>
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
