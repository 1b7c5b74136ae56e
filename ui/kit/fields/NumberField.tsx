/*
 * Wraps the Base UI number field with stepper buttons, a notice for steps beyond a bound and an
 * optional animated number. Value changes from the primitive pass through `request`, which checks
 * the bounds before it tells the caller. The key handler adds to this: Enter and Escape complete
 * the typed number when a commit handler is given, and arrow keys pressed at a bound go to
 * `request` as well. While the input lacks the focus, an animated copy can lie over its
 * transparent text.
 */
import { NumberField as NumberFieldPrimitive } from '@base-ui/react/number-field'
import type { KeyboardEvent } from 'react'
import { flushSync } from 'react-dom'
import { isImeComposing } from '@/ui/core/keys/key-guards'
import { controlSurfaceClass } from '@/ui/kit/buttons/control-surface'
import { MinusIcon, PlusIcon } from '@/ui/kit/icons/icons'
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import type { PartProps } from '@/ui/kit/theme/part-props'
import { AnimatedNumber, type AnimatedNumberProps } from './AnimatedNumber'

export interface NumberFieldProps
  extends Omit<
    PartProps<typeof NumberFieldPrimitive.Root>,
    'value' | 'defaultValue' | 'onValueChange' | 'format'
  > {
  /**
   * Null is an empty field. It can't be at a bound, so it never leads to `onClamp`.
   */
  readonly value: number | null
  /**
   * May be called with the value unchanged, as when an arrow key pushes against a bound.
   */
  readonly onValueChange?: (value: number | null) => void
  /** The learner asks for more than the bound that the value has already reached. */
  readonly onClamp?: (bound: 'min' | 'max') => void
  readonly ariaLabel?: string
  readonly placeholder?: string
  /**
   * Reaches both the primitive and the animated copy, so that the two read alike when the focus
   * swaps them.
   */
  readonly format?: AnimatedNumberProps['format']
  /** The number counts to its new value while nobody types. */
  readonly animated?: boolean
  /** Without it, the part with the focus is tinted. */
  readonly focusRing?: boolean
  readonly inputClassName?: string
}

/**
 * The three aria attributes are taken out of `rest` so that they land on the input, which has the
 * spinbutton role, and not on the root.
 */
export function NumberField({
  value,
  onValueChange,
  min,
  max,
  onClamp,
  ariaLabel,
  placeholder,
  animated = false,
  focusRing = true,
  className,
  inputClassName,
  'aria-invalid': ariaInvalid,
  'aria-errormessage': ariaErrorMessage,
  'aria-describedby': ariaDescribedBy,
  ...rest
}: NumberFieldProps) {
  const request = (requested: number | null) => {
    if (requested !== null && value !== null) {
      // Both numbers must be at the bound: with `min` 1, going from 2 to 1 reports nothing, while
      // asking for 0 or 1 at 1 reports `min`.
      if (min !== undefined && requested <= min && value <= min) onClamp?.('min')
      if (max !== undefined && requested >= max && value >= max) onClamp?.('max')
    }
    // Passes the request on unaltered, also after `onClamp`.
    onValueChange?.(requested)
  }

  /**
   * The primitive takes a number for complete only when the learner leaves the field. Escape often closes what holds the
   * field, and would take along the number that was being typed.
   */
  const complete = ({ currentTarget }: KeyboardEvent<HTMLElement>) => {
    // Drawn before the field is left for good by the same press, which would complete the number once more.
    flushSync(() => currentTarget.blur())
    // Gives the focus back so that typing can go on, without scrolling the page.
    currentTarget.focus({ preventScroll: true })
  }

  /** The primitive says nothing of a step that leaves the value where it is. */
  const pushAgainstBound = (event: KeyboardEvent) => {
    // Other keys give undefined and lead to no request, as does an arrow whose bound isn't set.
    const bound = event.key === 'ArrowDown' ? min : event.key === 'ArrowUp' ? max : undefined
    const isStep = !event.ctrlKey && !event.metaKey
    // `request(bound)` meets its own test, since value and request both equal the bound: with
    // `max` 10, ArrowUp at 10 reports `max`.
    if (isStep && bound !== undefined && value === bound && !rest.disabled && !rest.readOnly) request(bound)
  }

  const stepperClass = mergeClassNames(
    'flex h-full w-control-md shrink-0 items-center justify-center border-input text-muted-foreground outline-none transition-colors hover:bg-accent hover:text-foreground',
    'aria-disabled:pointer-events-none aria-disabled:opacity-40',
    focusRing
      ? 'focus-visible:border-ring focus-visible:inset-ring-3 focus-visible:inset-ring-(--focus-ring)'
      : 'focus-visible:bg-accent focus-visible:text-foreground',
  )
  // Null has no digits to animate, so the input stays visible with its placeholder; 0 is a number
  // and is shown.
  const shown = animated && value !== null ? value : undefined

  return (
    <NumberFieldPrimitive.Root
      data-slot="number-field"
      locale="zh-CN"
      {...rest}
      {...{ value, min, max }}
      onValueChange={request}
      className={mergeClassNames('inline-flex', className)}
    >
      <NumberFieldPrimitive.Group
        className={mergeClassNames(
          controlSurfaceClass,
          'inline-flex h-control-md items-center overflow-hidden rounded-lg border transition-colors focus-within:border-ring',
          focusRing && 'focus-within:ring-3 focus-within:ring-(--focus-ring)',
          'has-aria-invalid:border-destructive data-disabled:pointer-events-none data-disabled:border-input data-disabled:opacity-50',
        )}
      >
        <NumberFieldPrimitive.Decrement aria-label="减少" className={`${stepperClass} border-e`}>
          <MinusIcon className="size-icon-sm" />
        </NumberFieldPrimitive.Decrement>
        <div className="relative h-full w-16 shrink-0">
          <NumberFieldPrimitive.Input
            role="spinbutton"
            aria-roledescription="数字输入"
            aria-label={ariaLabel}
            aria-valuemin={min}
            aria-valuemax={max}
            aria-valuenow={value ?? undefined}
            {...(ariaInvalid === undefined ? undefined : { 'aria-invalid': ariaInvalid })}
            {...(ariaErrorMessage === undefined ? undefined : { 'aria-errormessage': ariaErrorMessage })}
            {...(ariaDescribedBy === undefined ? undefined : { 'aria-describedby': ariaDescribedBy })}
            placeholder={placeholder}
            onKeyDown={(event) => {
              // Enter and Escape pressed while an input method composes belong to it and must not
              // complete the number.
              if (isImeComposing(event.nativeEvent)) return
              const isEnd = event.key === 'Enter' || event.key === 'Escape'
              // Without a commit handler, Enter and Escape find no bound in `pushAgainstBound` and
              // do nothing there.
              if (isEnd && rest.onValueCommitted) complete(event)
              else pushAgainstBound(event)
            }}
            className={mergeClassNames(
              'peer size-full bg-transparent px-control-inset-md text-center text-control tabular-nums outline-none placeholder:text-muted-foreground disabled:cursor-not-allowed',
              !focusRing && 'focus:bg-accent',
              shown !== undefined && 'not-focus:text-transparent not-focus:caret-transparent',
              inputClassName,
            )}
          />
          {shown !== undefined && (
            <AnimatedNumber
              value={shown}
              format={rest.format}
              animateOnMount={false}
              aria-hidden="true"
              className="motion-fade pointer-events-none absolute inset-0 flex items-center justify-center text-control transition-opacity peer-focus:opacity-0"
            />
          )}
        </div>
        <NumberFieldPrimitive.Increment aria-label="增加" className={`${stepperClass} border-s`}>
          <PlusIcon className="size-icon-sm" />
        </NumberFieldPrimitive.Increment>
      </NumberFieldPrimitive.Group>
    </NumberFieldPrimitive.Root>
  )
}
