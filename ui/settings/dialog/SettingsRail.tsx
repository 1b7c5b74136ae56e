/*
 * Draws the search field with the list of categories below it. It holds no state: the text and the
 * choice go up to the owner, and the results lie outside, reached only through a ref. Keys pressed
 * in the field bubble to the element around it, which passes them to handleResultKey.
 */
import type { Ref, RefObject } from 'react'
import { SearchField } from '@/ui/kit/fields/SearchField'
import {
  BellIcon,
  GraduationCapIcon,
  InfoIcon,
  KeyboardIcon,
  PaletteIcon,
  UserCircleIcon,
} from '@/ui/kit/icons/icons'
import { TabsList, TabsTrigger } from '@/ui/kit/tabs/tabs'
import {
  SETTINGS_CATEGORIES,
  SETTINGS_CATEGORY_LABEL,
  type SettingsCategory,
} from '@/ui/settings/entries/categories'
import { handleResultKey } from './result-keys'

interface SettingsRailProps {
  readonly searchRef: Ref<HTMLInputElement>
  readonly query: string
  readonly onQueryChange: (query: string) => void
  /** Holds what the search found. */
  readonly resultsRef: RefObject<HTMLElement | null>
  /**
   * Called on a click even for the category already shown, so the owner can use it to leave the
   * search for the same pane.
   */
  readonly onCategoryChoice: (category: SettingsCategory) => void
}

const categoryIcons = {
  general: GraduationCapIcon,
  display: PaletteIcon,
  shortcuts: KeyboardIcon,
  notifications: BellIcon,
  account: UserCircleIcon,
  about: InfoIcon,
}

export function SettingsRail({
  searchRef,
  query,
  onQueryChange,
  resultsRef,
  onCategoryChoice,
}: SettingsRailProps) {
  // The ref is read at each key press, not while rendering, because results come and go with the
  // search. With none there, handleResultKey returns at once and leaves the key alone.
  return (
    <div className="flex w-(--settings-rail-width) shrink-0 flex-col border-e bg-sidebar dark:bg-surface-inset">
      {/* biome-ignore lint/a11y/noStaticElementInteractions: the keys are those of the field inside */}
      <div
        className="flex shrink-0 px-control-inset-sm pt-2"
        onKeyDown={(event) => handleResultKey(event, resultsRef.current, () => onQueryChange(''))}
      >
        <SearchField
          variant="filled"
          iconColumn="list-item"
          ariaLabel="搜索设置项"
          placeholder="搜索"
          inputRef={searchRef}
          value={query}
          onValueChange={onQueryChange}
        />
      </div>
      <TabsList variant="rail" aria-label="设置分类">
        {SETTINGS_CATEGORIES.map((category) => {
          // JSX takes no indexed expression as a tag, and reads a lower-case name as an HTML
          // element.
          const Icon = categoryIcons[category]
          return (
            <TabsTrigger key={category} value={category} onClick={() => onCategoryChoice(category)}>
              <Icon />
              {SETTINGS_CATEGORY_LABEL[category]}
            </TabsTrigger>
          )
        })}
      </TabsList>
    </div>
  )
}
