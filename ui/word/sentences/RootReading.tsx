/*
 * Lays out the meaning of a root and, below it, the titled memory aid, which is wrapped in a
 * provider that names the root as the source of the markup.
 */
import type { MarkupLinkRecord } from '@/shared/contracts/content/markup-block'
import { MarkupSourceProvider } from '@/ui/word/links/reading-contexts'
import { meaningText } from '@/ui/word/markup/meaning-text'
import { TitledMarkup } from '@/ui/word/markup/TitledMarkup'

interface RootReadingProps {
  readonly rootId: string
  readonly meaning: string
  /**
   * Null, undefined and an empty text all leave out the whole section, title included.
   */
  readonly memory?: string | null | undefined
  /**
   * Belongs to `memory` and goes unused when there is none.
   */
  readonly markupLinks: readonly MarkupLinkRecord[]
}

/** What a root means, and what helps to remember it. */
export function RootReading({ rootId, meaning, memory, markupLinks }: RootReadingProps) {
  return (
    <div data-reading-focus="" className="flex flex-col gap-3">
      <p lang="zh-CN" className="text-reading text-pretty text-content-foreground">
        {meaningText(meaning)}
      </p>
      {memory && (
        <MarkupSourceProvider source={{ type: 'root', id: rootId, field: 'root_family_section' }}>
          <TitledMarkup title="巧记" text={memory} markupLinks={markupLinks} />
        </MarkupSourceProvider>
      )}
    </div>
  )
}
