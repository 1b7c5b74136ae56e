import { Badge } from '@/ui/kit/buttons/Badge'
import { MarkupSourceProvider, useMarkupSource } from '@/ui/word/links/reading-contexts'
import { MarkupText, type RenderMarkupLink } from '@/ui/word/markup/MarkupText'
import { renderNavigableMarkupLink } from '@/ui/word/markup/render-markup-link'
import { type ExampleRow, type OnRootWordClick, wordClickFromLink } from './root-family'

interface WordExampleAnalysisProps {
  readonly item: ExampleRow
  readonly rootId: string
  readonly onWordClick?: OnRootWordClick | undefined
}

/** The badge says it already. */
const ownLabel = /^\s*词根词缀分析[：:]\s*/

/** How an example is formed from the root. */
export function WordExampleAnalysis({ item, rootId, onWordClick }: WordExampleAnalysisProps) {
  const place = { type: 'root', id: rootId, field: 'root_family_section' } as const
  const source = useMarkupSource(place.type, place.id, place.field)
  if (!item.analysis.trim()) return null

  const { orderIndex: order_index, markupLinks } = item
  const block = { display_text: null, order_index, markup_links: [...markupLinks] }
  const renderLink: RenderMarkupLink = (props) =>
    renderNavigableMarkupLink(
      props,
      onWordClick && {
        onSelect: (identifier, link) => onWordClick(wordClickFromLink(identifier, link, block, source)),
        ariaLabel: (identifier) => `查看${identifier}的详情`,
      },
    )
  return (
    <div
      data-slot="word-example-analysis"
      // Under the word, also behind a checkbox.
      className="px-3 pb-3 text-caption in-[.wt-selection-enabled]:ps-[calc(--spacing(3)+var(--selection-leading-track)+var(--wt-column-gap))]"
    >
      <span className="float-start me-2 flex h-[1lh] items-center">
        <Badge variant="outline" size="sm">
          分析
        </Badge>
      </span>
      <MarkupSourceProvider source={place}>
        <MarkupText
          text={item.analysis.replace(ownLabel, '')}
          markupLinks={markupLinks}
          renderMarkupLink={renderLink}
          className="text-caption text-muted-foreground"
        />
      </MarkupSourceProvider>
    </div>
  )
}
