import type { MouseEvent } from 'react'
import { overlayInverseSurfaceClass } from '@/ui/kit/popups/overlay-surfaces'

/** Takes the keyboard past the sidebar; seen only by whoever comes to it with Tab. */
export function SkipLink({ targetId }: { readonly targetId: string }) {
  // The address stays as it is: a fragment would be one more page to go back to.
  function skip(event: MouseEvent) {
    event.preventDefault()
    document.getElementById(targetId)?.focus()
  }
  return (
    <a
      href={`#${targetId}`}
      onClick={skip}
      className={`${overlayInverseSurfaceClass} sr-only focus:not-sr-only focus:fixed focus:start-3 focus:top-3 focus:z-[calc(var(--titlebar-actions-z)+1)] focus:rounded-md focus:px-control-inset-lg focus:py-1.5 focus:text-control focus:ring-3 focus:ring-(--focus-ring) focus:outline-none`}
    >
      跳到主要内容
    </a>
  )
}
