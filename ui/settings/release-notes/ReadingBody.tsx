import { type ReactNode, useLayoutEffect, useRef, useState } from 'react'
import { DialogBody } from '@/ui/kit/dialogs/dialog'
import { useElementResize } from '@/ui/kit/surfaces/use-element-resize'

interface ReadingBodyProps {
  readonly label: string | undefined
  /** The learner has chosen this text, and the keyboard scrolls it at once. */
  readonly takesFocus: boolean
  readonly children: ReactNode
}

/** Text without controls. The Tab key passes over it where all of it is in sight. */
export function ReadingBody({ label, takesFocus, children }: ReadingBodyProps) {
  const viewportRef = useRef<HTMLDivElement>(null)
  const [scrolls, setScrolls] = useState(false)
  useElementResize(viewportRef, ({ target }) => setScrolls(target.scrollHeight > target.clientHeight))
  useLayoutEffect(() => {
    if (takesFocus) viewportRef.current?.focus()
  }, [takesFocus])
  return (
    <DialogBody
      ref={viewportRef}
      role="region"
      aria-label={label}
      tabIndex={scrolls ? 0 : -1}
      viewportClassName={scrolls ? undefined : 'outline-none'}
    >
      {children}
    </DialogBody>
  )
}
