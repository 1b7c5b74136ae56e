import { type ReactNode, useLayoutEffect, useRef } from 'react'

/** As wide as its text is in the heavier type of a pill that is on, so that its neighbours stay where they are. */
export function SteadyLabel({ children }: { readonly children: ReactNode }) {
  const twinRef = useRef<HTMLSpanElement>(null)
  useLayoutEffect(() => {
    const twin = twinRef.current
    if (twin) twin.dataset.text = twin.parentElement?.textContent ?? ''
  })
  return (
    <span className="inline-grid grid-cols-[max-content] justify-items-center">
      {children}
      <span
        ref={twinRef}
        aria-hidden="true"
        className="invisible h-0 font-semibold before:content-[attr(data-text)]"
      />
    </span>
  )
}
