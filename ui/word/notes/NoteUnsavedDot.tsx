import { mergeClassNames } from '@/ui/kit/theme/class-names'

/** The note has a text that is only on this computer. */
export function NoteUnsavedDot({ className }: { readonly className?: string }) {
  return (
    <span
      data-slot="note-entry-unsaved-dot"
      aria-hidden="true"
      className={mergeClassNames('size-1.5 rounded-full bg-primary', className)}
    />
  )
}
