/*
 * Draws the search field of a command list: an autocomplete input and a search icon within one
 * input group. The text isn't held here but comes from the autocomplete root around it, so the
 * field has to stand inside one. The caller's props and classes go to the input, not to the
 * wrapper.
 */
import { Autocomplete } from '@base-ui/react/autocomplete'
import { InputGroup } from '@/ui/kit/fields/InputGroup'
import { InputGroupAddon } from '@/ui/kit/fields/InputGroupAddon'
import { SearchIcon } from '@/ui/kit/icons/icons'
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import type { PartProps } from '@/ui/kit/theme/part-props'

export interface CommandInputProps extends PartProps<typeof Autocomplete.Input> {
  /** `layered` is the head of a dialog, without a frame of its own. */
  readonly surface?: 'default' | 'layered'
}

/**
 * Takes border, background, shadow and focus ring off the input group, so that `layered` shows
 * just the wrapper's bottom border.
 */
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
