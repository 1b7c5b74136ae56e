/*
 * Shows the command list twice, framed on the page and embedded in a palette dialog opened by a
 * button. Both use the same component, but each instance holds its own query, so typing in one
 * leaves the other alone.
 */
import { useState } from 'react'
import { Button } from '@/ui/kit/buttons/Button'
import { BookOpenIcon, HistoryIcon } from '@/ui/kit/icons/icons'
import {
  Command,
  CommandEmpty,
  CommandGroup,
  CommandInput,
  CommandItem,
  CommandList,
  CommandPaletteDialog,
} from './command'

export const title = '命令列表'

const words = ['abandon', 'benevolent', 'candid', 'diligent', 'eloquent', 'frugal', 'genuine', 'humble']

/**
 * Choosing a word writes it into the query through `onSelect`, since the command itself leaves the
 * text as it is; the list then narrows to the words containing it.
 */
function Words({ inDialog = false }: { inDialog?: boolean }) {
  const [query, setQuery] = useState('')
  // The filtering happens here, by case-sensitive substring; an empty query matches all words. The
  // disabled option is the third one found, not a fixed word: `candid` at first, but `eloquent`
  // after typing `en`.
  const found = words.filter((word) => word.includes(query))
  return (
    <Command
      inputValue={query}
      onInputValueChange={setQuery}
      variant={inDialog ? 'embedded' : 'default'}
      className={inDialog ? undefined : 'border'}
    >
      <CommandInput aria-label="搜索单词" placeholder="搜索单词" surface={inDialog ? 'layered' : 'default'} />
      <CommandList aria-label="搜索结果" height={inDialog ? 'results' : 'default'}>
        {found.length === 0 && <CommandEmpty>没有匹配「{query}」的单词</CommandEmpty>}
        {found.length > 0 && (
          <CommandGroup heading="单词" headingSticky>
            {found.map((word, index) => (
              <CommandItem key={word} value={word} disabled={index === 2} onSelect={setQuery}>
                {index === 0 ? <HistoryIcon /> : <BookOpenIcon />}
                {word}
              </CommandItem>
            ))}
          </CommandGroup>
        )}
      </CommandList>
    </Command>
  )
}

export default function CommandShowcase() {
  const [open, setOpen] = useState(false)
  return (
    <div className="flex flex-col items-start gap-4">
      <div className="w-80">
        <Words />
      </div>
      <Button variant="outline" onClick={() => setOpen(true)}>
        打开搜索
      </Button>
      <CommandPaletteDialog open={open} onOpenChange={setOpen} size="2xl" title="全局搜索">
        <Words inDialog />
      </CommandPaletteDialog>
    </div>
  )
}
