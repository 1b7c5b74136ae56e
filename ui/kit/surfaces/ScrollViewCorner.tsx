import type { ReactNode } from 'react'
import { useRegisterCorner } from './scroll-view-corner'

/** An action that floats at the bottom right of the scroll view around it. Place it last in the content. */
export function ScrollViewCorner({ children }: { readonly children: ReactNode }) {
  useRegisterCorner()
  return (
    <>
      <div data-scroll-view-corner-reserve="" aria-hidden="true" />
      <div data-scroll-view-corner="">
        <div data-scroll-view-corner-action="">{children}</div>
      </div>
    </>
  )
}
