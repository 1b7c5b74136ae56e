import type { ReactNode } from 'react'
import { NoteIcon } from '@/ui/kit/icons/icons'
import { PopoverTrigger } from '@/ui/kit/popups/popover'
import { type NoteHostContextValue, useNoteHostContext } from './note-host-context'

interface TitleProps {
  readonly children: ReactNode
}

const OPEN_DELAY_MS = 500
const CLOSE_DELAY_MS = 150

/** A title that shows whether there is a note, and the note when one hovers. */
export function NoteTitleMark({ children }: TitleProps) {
  const host = useNoteHostContext()
  return host ? <HostedTitle host={host}>{children}</HostedTitle> : children
}

function HostedTitle({ host, children }: TitleProps & { readonly host: NoteHostContextValue }) {
  return (
    <PopoverTrigger
      ref={host.anchorRef}
      openOnHover
      delay={OPEN_DELAY_MS}
      closeDelay={CLOSE_DELAY_MS}
      // Only the pointer that rests on it opens anything: pressed, it is a title like any other, and leaves the keys to
      // the page.
      onClick={(event) => event.preventBaseUIHandler()}
      onKeyDown={(event) => event.preventBaseUIHandler()}
      nativeButton={false}
      role="presentation"
      tabIndex={-1}
      aria-haspopup={false}
      aria-expanded={undefined}
      aria-controls={undefined}
      render={<span />}
      className="inline-flex max-w-full items-center gap-1.5"
    >
      {children}
      {host.available.showMark && (
        <NoteIcon
          filled
          data-slot="note-title-mark-icon"
          aria-label="有笔记"
          className="size-4 shrink-0 text-muted-foreground"
        />
      )}
    </PopoverTrigger>
  )
}

/** The same for a centred title, which stays centred either way. */
export function NoteTitleMarkSlot({ children }: TitleProps) {
  const host = useNoteHostContext()
  if (!host) return children
  const reserve = <span data-slot="note-title-mark-balance" aria-hidden="true" className="w-4 shrink-0" />
  return (
    <span className="inline-flex max-w-full items-center gap-1.5">
      {reserve}
      <NoteTitleMark>{children}</NoteTitleMark>
      {!host.available.showMark && reserve}
    </span>
  )
}
