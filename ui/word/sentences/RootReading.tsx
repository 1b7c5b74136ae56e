import type { MarkupLinkRecord } from '@/shared/contracts/content/markup-block'
import { SubsectionTitle } from '@/ui/kit/surfaces/SubsectionTitle'
import { MarkupSourceProvider } from '@/ui/word/links/reading-contexts'
import { MarkupText } from '@/ui/word/markup/MarkupText'
import { meaningText } from '@/ui/word/markup/meaning-text'
import { renderNavigableMarkupLink } from '@/ui/word/markup/render-markup-link'

interface RootReadingProps {
  readonly rootId: string
  readonly meaning: string
  readonly memory?: string | null | undefined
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
        <section className="flex flex-col gap-1">
          <SubsectionTitle variant="reading">巧记</SubsectionTitle>
          <MarkupSourceProvider source={{ type: 'root', id: rootId, field: 'root_family_section' }}>
            <MarkupText
              text={memory}
              markupLinks={markupLinks}
              renderMarkupLink={renderNavigableMarkupLink}
              className="text-reading text-content-foreground"
            />
          </MarkupSourceProvider>
        </section>
      )}
    </div>
  )
}
