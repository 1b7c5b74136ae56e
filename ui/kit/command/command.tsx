import { Autocomplete } from '@base-ui/react/autocomplete'
import type { ComponentProps, ComponentPropsWithRef, ReactNode } from 'react'
import {
  Dialog,
  DialogContentNoClose,
  DialogDescription,
  DialogHeader,
  type DialogSize,
  DialogTitle,
} from '@/ui/kit/dialogs/dialog'
import { InputGroup } from '@/ui/kit/fields/InputGroup'
import { InputGroupAddon } from '@/ui/kit/fields/InputGroupAddon'
import { CheckIcon, SearchIcon } from '@/ui/kit/icons/icons'
import { ScrollView } from '@/ui/kit/surfaces/ScrollView'
import { scrollViewStickyHeaderProps } from '@/ui/kit/surfaces/scroll-view-props'
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import type { PartProps } from '@/ui/kit/theme/part-props'

export interface CommandProps extends ComponentPropsWithRef<'div'> {
  /** The text that is searched for; the caller decides which options match it. */
  readonly inputValue: string
  readonly onInputValueChange: (value: string) => void
  /** `embedded` takes the surface of the pane or dialog around it. */
  readonly variant?: 'default' | 'embedded'
}

/** A list of options under a search text. It is always open, and choosing an option leaves the text as it is. */
export function Command({
  inputValue,
  onInputValueChange,
  variant = 'default',
  className,
  ...rest
}: CommandProps) {
  const changeText: Autocomplete.Root.Props<string>['onValueChange'] = (text, details) => {
    if (details.reason === 'item-press') details.cancel()
    else onInputValueChange(text)
  }
  return (
    <Autocomplete.Root<string> inline open mode="none" value={inputValue} onValueChange={changeText}>
      <div
        data-slot="command"
        data-variant={variant}
        {...rest}
        className={mergeClassNames(
          'flex min-h-0 flex-col text-control',
          variant === 'default' &&
            'rounded-lg bg-popover p-1 text-popover-foreground [--sf-surface:var(--popover)]',
          className,
        )}
      />
    </Autocomplete.Root>
  )
}

export interface CommandInputProps extends PartProps<typeof Autocomplete.Input> {
  /** `layered` is the head of a dialog, without a frame of its own. */
  readonly surface?: 'default' | 'layered'
}

const bareFrameClass =
  'rounded-none border-0 bg-transparent shadow-none has-[input:focus-visible]:ring-0 dark:bg-transparent'

export function CommandInput({ surface = 'default', className, ...rest }: CommandInputProps) {
  const isLayered = surface === 'layered'
  return (
    <div
      data-slot="command-input-wrapper"
      data-surface={surface}
      className={isLayered ? 'shrink-0 border-b px-1 py-2' : 'shrink-0 p-1'}
    >
      <InputGroup size="sm" className={isLayered ? bareFrameClass : undefined}>
        <Autocomplete.Input
          data-slot="command-input"
          {...rest}
          className={mergeClassNames(
            'w-full min-w-0 bg-transparent px-control-inset-md text-control outline-none placeholder:text-muted-foreground disabled:cursor-not-allowed disabled:opacity-50',
            className,
          )}
        />
        <InputGroupAddon className={isLayered ? undefined : 'opacity-50'}>
          <SearchIcon />
        </InputGroupAddon>
      </InputGroup>
    </div>
  )
}

interface CommandListProps {
  /** Of what the options are, or where they come from. */
  readonly 'aria-label': string
  /** As high as its options, as the column around it, or always the same for results that come and go. */
  readonly height?: 'default' | 'fill' | 'results'
  readonly className?: string
  readonly children?: ReactNode
}

const heights = {
  default: { root: '', viewport: 'max-h-72', content: '' },
  fill: { root: 'min-h-0 flex-1', viewport: 'h-full', content: '' },
  results: { root: 'h-128 min-h-0 shrink', viewport: 'h-full', content: 'h-full' },
}

export function CommandList({
  'aria-label': label,
  height = 'default',
  className,
  children,
}: CommandListProps) {
  const { root, viewport, content } = heights[height]
  return (
    <ScrollView
      data-slot="command-list"
      data-height={height}
      gutter="overlay"
      className={mergeClassNames(root, className)}
      viewportClassName={viewport}
      contentClassName={content}
    >
      <Autocomplete.List aria-label={label} className={mergeClassNames('outline-none', content)}>
        {children}
      </Autocomplete.List>
    </ScrollView>
  )
}

export interface CommandGroupProps extends PartProps<typeof Autocomplete.Group> {
  readonly heading?: ReactNode
  readonly headingClassName?: string
  /** The heading stays in sight while its options scroll. */
  readonly headingSticky?: boolean
}

export function CommandGroup({
  heading,
  headingClassName,
  headingSticky = false,
  className,
  children,
  ...rest
}: CommandGroupProps) {
  return (
    <Autocomplete.Group data-slot="command-group" {...rest} className={mergeClassNames('p-1', className)}>
      {heading && (
        <Autocomplete.GroupLabel
          data-slot="command-group-heading"
          {...(headingSticky ? scrollViewStickyHeaderProps : undefined)}
          className={mergeClassNames(
            'px-control-inset-md py-1.5 font-medium text-control-sm text-muted-foreground',
            headingSticky && 'sticky top-0 z-(--sf-sticky-layer) bg-(--sf-surface,var(--popover))',
            headingClassName,
          )}
        >
          {heading}
        </Autocomplete.GroupLabel>
      )}
      {children}
    </Autocomplete.Group>
  )
}

export interface CommandItemProps extends Omit<PartProps<typeof Autocomplete.Item>, 'value' | 'onSelect'> {
  readonly value?: string
  /** Called for a click and for Enter, unless `onClick` prevented the default. */
  readonly onSelect?: (value: string) => void
}

const itemClass = [
  'group/command-item relative flex min-h-control-lg cursor-default select-none items-center gap-2 rounded-md px-control-inset-md py-1.5 outline-none',
  'in-data-[slot=dialog-content]:rounded-lg',
  'data-highlighted:bg-accent data-highlighted:text-accent-foreground data-selected:bg-accent',
  "[&_svg]:pointer-events-none [&_svg]:shrink-0 [&_svg:not([class*='size-'])]:size-icon-md",
].join(' ')

export function CommandItem({
  value,
  disabled = false,
  onClick,
  onSelect,
  className,
  children,
  ...rest
}: CommandItemProps) {
  if (disabled) return <DisabledItem className={className}>{children}</DisabledItem>
  const choose: CommandItemProps['onClick'] = (event) => {
    onClick?.(event)
    if (!event.defaultPrevented) onSelect?.(value ?? '')
  }
  return (
    <Autocomplete.Item
      data-slot="command-item"
      {...rest}
      value={value}
      onClick={choose}
      className={mergeClassNames(itemClass, className)}
    >
      {children}
      <CheckIcon className="ms-auto hidden group-data-selected/command-item:block" />
    </Autocomplete.Item>
  )
}

/** The list doesn't know it, so the highlight steps over it. */
function DisabledItem({ className, children }: Pick<CommandItemProps, 'className' | 'children'>) {
  return (
    <div
      role="option"
      aria-disabled="true"
      aria-selected="false"
      tabIndex={-1}
      data-slot="command-item"
      data-disabled=""
      className={mergeClassNames(itemClass, 'pointer-events-none opacity-50', className)}
    >
      {children}
    </div>
  )
}

/** Says, also aloud, that nothing was found. */
export function CommandEmpty({ className, ...rest }: ComponentPropsWithRef<'div'>) {
  return (
    <div
      data-slot="command-empty"
      role="status"
      aria-live="polite"
      aria-atomic="true"
      {...rest}
      className={mergeClassNames('px-4 py-6 text-center text-control text-muted-foreground', className)}
    />
  )
}

export interface CommandPaletteDialogProps extends Omit<ComponentProps<typeof Dialog>, 'children'> {
  /** Title and description are for assistive technology alone. */
  readonly title?: string
  readonly description?: string
  readonly size?: DialogSize
  readonly className?: string
  readonly children?: ReactNode
}

/** A search over everything else. It hangs from the top, so that it stays put while its list grows and shrinks. */
export function CommandPaletteDialog({
  title = 'Command Palette',
  description = 'Search for a command to run...',
  size,
  className,
  children,
  ...rest
}: CommandPaletteDialogProps) {
  return (
    <Dialog {...rest}>
      <DialogContentNoClose
        data-command-palette=""
        size={size}
        flush
        scroll="content"
        // Whoever opens it wants to type, also after a press of the mouse.
        initialFocus
        className={mergeClassNames('top-24 bottom-auto my-0 max-h-[calc(100dvh-(--spacing(36)))]', className)}
      >
        <DialogHeader className="sr-only">
          <DialogTitle>{title}</DialogTitle>
          <DialogDescription>{description}</DialogDescription>
        </DialogHeader>
        {children}
      </DialogContentNoClose>
    </Dialog>
  )
}
