/*
 * Renders a trigger button and an input side by side and widens or folds the frame around them.
 * The field is expanded while it is open or holds text. To move the focus across such a change, a
 * handler notes the target in a ref and sets the state, and the layout effect moves the focus once
 * the new state is rendered. A blur out of the frame folds an empty field; Escape clears it, folds
 * it and hands the focus back to the trigger.
 */
import { type FocusEvent, type KeyboardEvent, useId, useLayoutEffect, useRef, useState } from 'react'
import type { KeyAction } from '@/shared/contracts/keys/catalog'
import { isImeComposing } from '@/ui/core/keys/key-guards'
import { Button } from '@/ui/kit/buttons/Button'
import { controlSurfaceInteractiveClass } from '@/ui/kit/buttons/control-surface'
import { SearchIcon } from '@/ui/kit/icons/icons'
import { LiveShortcutTooltip } from '@/ui/kit/shortcuts/LiveShortcutTooltip'
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import type { SearchFieldText } from './FilledSearchField'
import { SearchClearButton } from './SearchClearButton'
import { EXPANDED_WIDTH_PX, searchFieldSizes, searchFrameClass, searchInputClass } from './search-field-sizes'

export interface ExpandableSearchFieldProps extends SearchFieldText {
  readonly triggerTooltip?: string
  readonly shortcut?: { readonly action: KeyAction; readonly chordKey?: string }
  /** The toolbar that counts focus inside the field as its own. */
  readonly overlayOwner?: string
}

/** A button that opens into a search field, to save room. */
export function ExpandableSearchField({
  value,
  onValueChange,
  ariaLabel,
  placeholder,
  maxLength,
  size = 'default',
  clearLabel = '清除搜索',
  triggerTooltip = '搜索',
  shortcut,
  overlayOwner,
}: ExpandableSearchFieldProps) {
  const sizes = searchFieldSizes[size]
  const inputId = useId()
  const inputRef = useRef<HTMLInputElement>(null)
  const triggerRef = useRef<HTMLButtonElement>(null)
  // Holds a focus request across a render; null means that none is waiting. A ref will do, since
  // the request itself changes nothing on screen.
  const nextFocus = useRef<'input' | 'trigger' | null>(null)
  /** The focus comes back from the field that was just closed, which must not open it again. */
  const isReturning = useRef(false)
  // A field mounted with text starts open, so deleting that text while typing doesn't fold it
  // under the cursor.
  const [isOpen, setIsOpen] = useState(value !== '')
  const hasText = value !== ''
  const isExpanded = isOpen || hasText

  // The element that is to get the focus may only just have become focusable.
  useLayoutEffect(() => {
    // Checked after each render, so a request waits until its side is rendered: `trigger` stays
    // pending while text still keeps the field expanded.
    if (nextFocus.current === 'input' && isExpanded) {
      nextFocus.current = null
      inputRef.current?.focus()
    } else if (nextFocus.current === 'trigger' && !isExpanded) {
      nextFocus.current = null
      // `focus()` fires the focus event before it returns, so the flag has to be up just around
      // that call.
      isReturning.current = true
      triggerRef.current?.focus()
      isReturning.current = false
    }
  })

  const open = () => {
    // A mouse press can get here twice, by focus and then by click; the second time just focuses
    // the input.
    if (isExpanded) return inputRef.current?.focus()
    nextFocus.current = 'input'
    setIsOpen(true)
  }
  const openUnlessReturning = () => {
    if (!isReturning.current) open()
  }
  const closeWhenLeft = ({ currentTarget, relatedTarget }: FocusEvent) => {
    // A move between trigger, input and clear button stays inside. When nothing else takes the
    // focus, `relatedTarget` is null and counts as leaving.
    if (currentTarget.contains(relatedTarget)) return
    // Drops a request not yet served, or a later render would pull the focus back.
    nextFocus.current = null
    setIsOpen(false)
  }
  const closeByEscape = (event: KeyboardEvent) => {
    if (event.key !== 'Escape' || isImeComposing(event.nativeEvent)) return
    event.preventDefault()
    // One press closes one thing: what lies around the field stays open.
    event.stopPropagation()
    nextFocus.current = 'trigger'
    // Text alone would keep the field expanded, and the trigger would not get its focus.
    onValueChange('')
    setIsOpen(false)
  }

  return (
    <search
      data-slot="search-field"
      data-variant="expandable"
      data-size={size}
      data-expanded={isExpanded}
      data-expanded-width={EXPANDED_WIDTH_PX}
      data-overlay-owner={overlayOwner}
      onBlur={closeWhenLeft}
      style={{ width: isExpanded ? EXPANDED_WIDTH_PX : sizes.collapsedPx, minWidth: sizes.collapsedPx }}
      className={mergeClassNames(
        'flex items-center overflow-hidden rounded-md transition-[width,background-color,border-radius] motion-reduce:duration-0',
        sizes.field,
        isExpanded
          ? `${controlSurfaceInteractiveClass} ${searchFrameClass} duration-(--motion-duration-base) ease-(--motion-ease-out)`
          : 'duration-(--motion-duration-fast) ease-(--motion-ease-exit)',
      )}
    >
      <LiveShortcutTooltip label={triggerTooltip} {...shortcut} disabled={isExpanded}>
        <Button
          ref={triggerRef}
          data-slot="search-field-trigger"
          variant="ghost"
          size={sizes.button}
          tabIndex={isExpanded ? -1 : undefined}
          aria-label={ariaLabel}
          aria-controls={inputId}
          aria-expanded={isExpanded}
          onClick={open}
          onFocus={openUnlessReturning}
          className={mergeClassNames(
            isExpanded &&
              '-m-px text-muted-foreground hover:bg-transparent hover:text-muted-foreground aria-expanded:bg-transparent',
          )}
        >
          <SearchIcon className="size-icon-md" />
        </Button>
      </LiveShortcutTooltip>
      <input
        ref={inputRef}
        id={inputId}
        type="search"
        spellCheck={false}
        aria-label={ariaLabel}
        placeholder={placeholder}
        maxLength={maxLength}
        value={value}
        tabIndex={isExpanded ? undefined : -1}
        onChange={(event) => onValueChange(event.target.value)}
        onFocus={() => setIsOpen(true)}
        onKeyDown={closeByEscape}
        className={mergeClassNames(searchInputClass, !isExpanded && 'pointer-events-none opacity-0')}
      />
      {hasText && <SearchClearButton label={clearLabel} onClear={() => onValueChange('')} className="me-1" />}
    </search>
  )
}
