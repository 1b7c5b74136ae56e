import { RootDeepContent } from '@/ui/roots/deep-view/RootDeepContent'
import { type EntryRoot, useRootOfEntry } from './root-of-entry'

interface AffixDeepContentProps {
  readonly root: EntryRoot
  readonly bookId: string | null | undefined
}

/** The way from an entry to everything that its root teaches. */
export function AffixDeepContent({ root, bookId }: AffixDeepContentProps) {
  const { data } = useRootOfEntry(root)
  return data && <RootDeepContent root={data} bookId={bookId} placement="inline" />
}
