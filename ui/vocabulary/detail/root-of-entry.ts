import { useQuery } from '@tanstack/react-query'
import { useWordAccent } from '@/ui/word/content/word-accent'
import { rootMarkupDetailQuery } from '@/ui/word/content/word-queries'
import type { RootType } from '@/ui/word/labels/root-type'

/** What names the root or affix of an entry. */
export interface EntryRoot {
  readonly type: RootType
  readonly id: string
}

export const useRootOfEntry = ({ type, id }: EntryRoot) =>
  useQuery(rootMarkupDetailQuery(type, id, useWordAccent()))
