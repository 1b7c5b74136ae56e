/*
 * Lists the titles kept from earlier searches, or examples of what to type when there are none,
 * and hands a chosen title to its caller, which makes it the query.
 */
import { useState } from 'react'
import { CommandGroup, CommandItem, CommandList } from '@/ui/kit/command/command'
import { Empty } from '@/ui/kit/feedback/Empty'
import { HistoryIcon, SearchIcon } from '@/ui/kit/icons/icons'
import { readRecentSearchViews } from './recent-views'

/** What the search offers before anything is typed. It reads the views when it appears. */
export function RecentSearchViews({ onChoose }: { readonly onChoose: (title: string) => void }) {
  // The function itself is passed, so storage is read once for each mount and not at each render.
  // A view recorded later shows after the next mount.
  const [views] = useState(readRecentSearchViews)
  return (
    <CommandList aria-label="最近查看" height="results" className="h-72 flex-none">
      {views.length > 0 ? (
        <CommandGroup heading="最近查看">
          {views.map((title) => (
            <CommandItem key={title} value={`recent-${title}`} onSelect={() => onChoose(title)}>
              <HistoryIcon className="text-muted-foreground" />
              <span className="truncate">{title}</span>
            </CommandItem>
          ))}
        </CommandGroup>
      ) : (
        <Empty
          fill
          icon={SearchIcon}
          title="搜索单词、中文释义、词根词缀"
          description="例如 abandon、放弃、pre-。"
        />
      )}
    </CommandList>
  )
}
