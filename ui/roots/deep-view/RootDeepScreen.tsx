/*
 * Wraps the deep view in the providers for link popovers, the book that examples are drawn from
 * and the note on the root. It also passes on the session's own way of reading its word, so that
 * this still works while the view is open.
 */
import { useMemo, useRef } from 'react'
import { MarkupPopoverProvider } from '@/ui/roots/explorer/MarkupPopoverProvider'
import { useWordCapabilities } from '@/ui/word/keys/use-word-capabilities'
import { ExampleScopeBookProvider, useSessionWordRead } from '@/ui/word/links/reading-contexts'
import { NoteHost } from '@/ui/word/notes/NoteHost'
import { RootDeepLearningView, type RootDeepLearningViewProps } from './RootDeepLearningView'

/** A root's deep view with what its links, examples and note need around them. */
export function RootDeepScreen(props: RootDeepLearningViewProps) {
  const { root, bookId } = props
  const { id, root_type, spelling } = root
  // Names the root on display, so that links to it can be told from links to others. The memo
  // keeps the same array until the root changes.
  const lockedTargets = useMemo(() => [{ targetType: root_type, targetId: id }], [root_type, id])
  const frameRef = useRef<HTMLDivElement>(null)
  const readSessionWord = useSessionWordRead()
  useWordCapabilities(frameRef, { read: readSessionWord ?? undefined })
  return (
    <MarkupPopoverProvider lockedTargets={lockedTargets}>
      <ExampleScopeBookProvider bookId={bookId}>
        <NoteHost target={{ kind: 'root', rootId: id, rootSpelling: spelling, sourceBookId: bookId }}>
          <div ref={frameRef} className="min-h-0 flex-1">
            {/* Another root, or another book's view of it, starts anew. */}
            <RootDeepLearningView key={`${id} ${bookId}`} {...props} />
          </div>
        </NoteHost>
      </ExampleScopeBookProvider>
    </MarkupPopoverProvider>
  )
}
