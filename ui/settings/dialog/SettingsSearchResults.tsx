/*
 * Lists the settings found for the typed text, each with its category as a badge, and hands the
 * clicked entry to its owner. It draws no field of its own: the text comes in as a prop, and the
 * key handler of the rail finds the options through the ref and clicks the one to take. Mouse and
 * Enter thus end in the same onChoose.
 */
import type { Ref } from 'react'
import { Badge } from '@/ui/kit/buttons/Badge'
import { Command, CommandEmpty, CommandItem, CommandList } from '@/ui/kit/command/command'
import { LabelDescription } from '@/ui/kit/fields/LabelDescription'
import { SETTINGS_CATEGORY_LABEL } from '@/ui/settings/entries/categories'
import { searchSettings } from '@/ui/settings/entries/search-settings'
import type { SettingsEntry } from '@/ui/settings/entries/settings-entry'
import { useSettingsVisibilityFacts } from '@/ui/settings/entries/use-visibility-facts'

interface SettingsSearchResultsProps {
  readonly ref: Ref<HTMLDivElement>
  readonly query: string
  readonly onQueryChange: (query: string) => void
  readonly onChoose: (entry: SettingsEntry) => void
}

export function SettingsSearchResults({ ref, query, onQueryChange, onChoose }: SettingsSearchResultsProps) {
  const found = searchSettings(query, useSettingsVisibilityFacts())
  return (
    <Command
      ref={ref}
      variant="embedded"
      inputValue={query}
      onInputValueChange={onQueryChange}
      className="flex-1 px-4 pb-4"
    >
      {found.length === 0 && <CommandEmpty>没有匹配「{query.trim()}」的设置项</CommandEmpty>}
      <CommandList aria-label="搜索结果" height="fill">
        {found.map((entry) => {
          // A missing group becomes an empty text, so the value below doesn't contain the word
          // "undefined".
          const { category, group = '', label, description } = entry
          // Tells equal labels apart by where they stand: label X in groups A and B of account
          // gives account:A:X and account:B:X, and general::X without a group. Entries that agree
          // in all three would clash as keys.
          const value = `${category}:${group}:${label}`
          return (
            <CommandItem key={value} value={value} onClick={() => onChoose(entry)}>
              <span className="flex min-w-0 flex-1 flex-col">
                <span className="font-medium">{label}</span>
                {description && (
                  <LabelDescription as="span" className="truncate text-nowrap">
                    {description}
                  </LabelDescription>
                )}
              </span>
              <Badge variant="secondary">{SETTINGS_CATEGORY_LABEL[category]}</Badge>
            </CommandItem>
          )
        })}
      </CommandList>
    </Command>
  )
}
