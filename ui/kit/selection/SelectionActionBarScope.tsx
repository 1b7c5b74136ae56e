import {
  type ComponentPropsWithRef,
  type ReactNode,
  useImperativeHandle,
  useLayoutEffect,
  useRef,
} from 'react'
import { forgetBar, ReturnFocusContext } from './bar-scope'

export interface SelectionActionBarScopeProps extends ComponentPropsWithRef<'div'> {
  /** The list. */
  readonly children: ReactNode
  /** A `SelectionActionBar`, or null for a list without one. */
  readonly bar: ReactNode
  /** Takes the focus when the bar vanishes under it. */
  readonly onReturnFocus?: () => void
}

/** A list with a bar that floats over its end. */
export function SelectionActionBarScope({
  ref,
  children,
  bar,
  onReturnFocus,
  ...rest
}: SelectionActionBarScopeProps) {
  const scopeRef = useRef<HTMLDivElement>(null)
  useImperativeHandle<HTMLDivElement | null, HTMLDivElement | null>(ref, () => scopeRef.current, [])
  const hasBar = Boolean(bar)
  useLayoutEffect(() => {
    if (!hasBar && scopeRef.current) forgetBar(scopeRef.current)
  }, [hasBar])
  return (
    <div
      {...rest}
      ref={scopeRef}
      data-slot="selection-action-bar-scope"
      data-has-bar={hasBar ? '' : undefined}
    >
      <div data-slot="selection-action-bar-list">{children}</div>
      {hasBar && (
        <div data-slot="selection-action-bar-slot" data-scroll-view-layer-host="">
          <ReturnFocusContext value={onReturnFocus}>{bar}</ReturnFocusContext>
        </div>
      )}
    </div>
  )
}
