/*
 * Picks the icon, the words and the clearing button for a list that was narrowed until nothing was
 * left. Filters come before the search: when both are active only the filters are named, and the
 * search gets its turn once they are cleared.
 */
import type { ReactNode } from 'react'
import { FilterIcon, SearchIcon } from '@/ui/kit/icons/icons'
import { ClearNarrowingButton } from './ClearNarrowingButton'
import type { EmptyIcon } from './EmptyPanel'

export interface NarrowedList {
  readonly hasActiveFilters: boolean
  readonly clearFilters: () => void
  readonly search?: { readonly query: string; readonly clear: () => void } | undefined
  /** What the list holds. */
  readonly noun?: string
}

export interface NarrowedEmptyState {
  readonly icon: EmptyIcon
  readonly title: string
  readonly description?: string
  readonly action: ReactNode
}

/** What `Empty` says of a list that filters or a search have emptied; null when nothing narrows the list. */
export function narrowedEmptyState({
  hasActiveFilters,
  clearFilters,
  search,
  noun = '词',
}: NarrowedList): NarrowedEmptyState | null {
  if (hasActiveFilters) {
    return {
      icon: FilterIcon,
      title: `没有符合筛选条件的${noun}`,
      action: <ClearNarrowingButton label="清除筛选" narrowedBy="filters" onClear={clearFilters} />,
    }
  }
  // A query of mere spaces counts as no search, and ` qwerty ` is quoted as qwerty.
  const query = search?.query.trim()
  if (!search || !query) return null
  return {
    icon: SearchIcon,
    title: `没有匹配「${query}」的${noun}`,
    description: '换一个搜索词。',
    action: <ClearNarrowingButton label="清除搜索" narrowedBy="search" onClear={search.clear} />,
  }
}
