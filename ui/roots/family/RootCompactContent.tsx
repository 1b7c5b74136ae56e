import type { ExploredRoot } from '@/ui/word/links/content-explorer'

export interface RootCompactContentProps {
  readonly root: ExploredRoot
  readonly bookId?: string | null | undefined
}

/** NOT BUILT */
export function RootCompactContent({ root }: RootCompactContentProps) {
  return <p>{root.memory_method}</p>
}
