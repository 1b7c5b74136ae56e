/*
 * Draws how a word is formed, as linked text after a small badge, beneath the word's row. A label
 * at the start of the text is cut off, since the badge shows it.
 */
import { Badge } from '@/ui/kit/buttons/Badge'
import { RootFamilyText } from './RootFamilyText'
import type { ExampleRow, OnRootWordClick } from './root-family'

interface WordExampleAnalysisProps {
  readonly item: ExampleRow
  readonly rootId: string
  readonly onWordClick?: OnRootWordClick | undefined
}

/** The badge says it already. */
const ownLabel = /^\s*词根词缀分析[：:]\s*/

/** How an example is formed from the root. */
export function WordExampleAnalysis({ item, ...reading }: WordExampleAnalysisProps) {
  // The row's fields go back into the shape of a content item, with the links copied into a new
  // array.
  const { analysis, orderIndex: order_index, markupLinks } = item
  // An analysis of nothing but whitespace counts as none, so no lone badge appears.
  if (!analysis.trim()) return null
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
      <RootFamilyText
        {...reading}
        text={analysis.replace(ownLabel, '')}
        item={{ display_text: null, order_index, markup_links: [...markupLinks] }}
        className="text-caption text-muted-foreground"
      />
    </div>
  )
}
