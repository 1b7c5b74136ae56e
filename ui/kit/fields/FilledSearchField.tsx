/*
 * Draws a controlled search input with an icon in front and, while there is text, a clear button
 * behind it. Typing and clearing both go through `onValueChange`; the field keeps no text of its
 * own, so the caller must feed the new value back. The text props are shared with the expandable
 * field, so a change to them reaches both.
 */
import type { Ref } from 'react'
import { controlSurfaceInteractiveClass } from '@/ui/kit/buttons/control-surface'
import { SearchIcon } from '@/ui/kit/icons/icons'
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import { SearchClearButton } from './SearchClearButton'
import {
  type SearchFieldSize,
  searchFieldSizes,
  searchFrameClass,
  searchInputClass,
} from './search-field-sizes'

export interface SearchFieldText {
  readonly value: string
  /**
   * Gets the whole new text at each change, and an empty string when the clear button calls back.
   */
  readonly onValueChange: (value: string) => void
  /**
   * Goes to the input, and in the expandable field to the trigger as well.
   */
  readonly ariaLabel: string
  readonly placeholder?: string
  readonly maxLength?: number
  readonly size?: SearchFieldSize
  readonly clearLabel?: string
}

export interface FilledSearchFieldProps extends SearchFieldText {
  /** `list-item` lines the icon up with those of the list below. */
  readonly iconColumn?: 'slot' | 'list-item'
  /**
   * Lets the caller reach the input element, for instance to focus it.
   */
  readonly inputRef?: Ref<HTMLInputElement>
}

/** A search field that is always open. */
export function FilledSearchField({
  value,
  onValueChange,
  ariaLabel,
  placeholder,
  maxLength,
  size = 'default',
  clearLabel = '清除搜索',
  iconColumn = 'slot',
  inputRef,
}: FilledSearchFieldProps) {
  const sizes = searchFieldSizes[size]
  // Compared with the empty string, untrimmed: a single space counts as text and shows the clear
  // button.
  const hasText = value !== ''
  return (
    <search
      data-slot="search-field"
      data-variant="filled"
      data-size={size}
      data-icon-column={iconColumn}
      className={mergeClassNames(
        controlSurfaceInteractiveClass,
        searchFrameClass,
        'flex min-w-0 flex-1 items-center',
        sizes.field,
        iconColumn === 'list-item' && 'gap-(--spacing-control-inset-sm) ps-control-inset-md',
        hasText ? 'pe-1' : 'pe-2',
      )}
    >
      <span
        className={mergeClassNames(
          'flex shrink-0 items-center justify-center text-muted-foreground',
          iconColumn === 'slot' ? `h-full ${sizes.icon} -ms-px` : 'size-icon-md',
        )}
      >
        <SearchIcon className="size-icon-md" />
      </span>
      <input
        ref={inputRef}
        type="search"
        spellCheck={false}
        aria-label={ariaLabel}
        placeholder={placeholder}
        maxLength={maxLength}
        value={value}
        onChange={(event) => onValueChange(event.target.value)}
        className={searchInputClass}
      />
      {hasText && <SearchClearButton label={clearLabel} onClear={() => onValueChange('')} />}
    </search>
  )
}
