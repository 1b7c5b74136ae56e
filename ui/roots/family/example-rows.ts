/*
 * Turns the examples of a root into rows for the word table. An item's first line gives the word
 * and its meaning, its links give the word id, and the remaining lines become the analysis. Each
 * row has the fields for the columns at its top level and carries the parsed example along for
 * opening, marking and explaining the word.
 */
import type { MarkupTextBlock } from '@/shared/contracts/content/markup-block'
import type { ListColumnId, ListColumnPage } from '@/ui/word/columns/list-columns'
import { listMarkupLinkTokens, splitMarkupHead } from '@/ui/word/markup/link-tokens'
import { meaningText } from '@/ui/word/markup/meaning-text'
import type { WordTableRowRecord } from '@/ui/word/table/word-table'
import { countLinkTokensTo, type ExampleRow, type RootSectionPage } from './root-family'

const columns: readonly ListColumnId[] = ['phonetic', 'definition', 'marks']

export const wordExamplesColumns: ListColumnPage = {
  scope: 'word-examples',
  available: columns,
  defaults: columns,
}

/** The first line of an example names the word and its meaning; what follows takes the word apart. */
export function parseExampleItem(item: MarkupTextBlock, index: number): ExampleRow {
  // The first line prefers the display text, the analysis prefers the raw markup; each falls back
  // to the other when empty. Display `respect v. 尊敬\n旧` with raw `[[respect]] v.\n像 [[respect]]`
  // gives the head `respect v. 尊敬` and the analysis `像 [[respect]]`.
  const display = splitMarkupHead(item.display_text ?? '')
  const raw = splitMarkupHead(item.raw_markup)
  const head = display.head.trim() || raw.head
  const analysis = raw.rest || display.rest
  const words = item.markup_links.filter(({ target_type }) => target_type === 'word')
  // Takes the first link in the line that leads to a word, passing over links to roots.
  const token = listMarkupLinkTokens(head).find(({ target }) =>
    words.some((word) => word.target_identifier === target),
  )
  // The space added to both texts below makes the match end where a word ends: `respect` fits the
  // line `respect` but not `respected adj.`.
  const plain = meaningText(head)
  // Without a link in the first line, a word that only the analysis mentions must not be taken for the example.
  const link = words.find(({ target_identifier: target }) =>
    token
      ? target === token.target
      : `${plain} `.startsWith(`${target} `) || countLinkTokensTo(analysis, target) === 0,
  )
  // Tries the link's shown form, its target, the first word of the line, and last a number counted
  // from one.
  const spelling =
    (token?.display ?? link?.target_identifier)?.trim() || plain.split(' ', 1)[0] || `词汇举例 ${index + 1}`
  return {
    id: item.id,
    spelling,
    pronunciation: item.pronunciation?.trim() || null,
    definition: (token ? meaningText(head.replace(token.raw, '')) : withoutStart(plain, spelling)) || null,
    analysis,
    wordId: link?.target_id?.trim() || undefined,
    orderIndex: item.order_index,
    markupLinks: item.markup_links,
  }
}

function withoutStart(text: string, start: string): string {
  // Case is ignored. A line that doesn't begin with the word is kept whole, as `v. 尊敬` is for
  // `respect`.
  const isStart = text.toLowerCase().startsWith(start.toLowerCase())
  return isStart ? text.slice(start.length).trim() : text
}

/** An example as the table shows it. */
export interface ExampleTableRow extends WordTableRowRecord {
  readonly example: ExampleRow
}

/**
 * The pages are joined before the items are numbered, so a fallback name counts through the whole
 * section and not per page.
 */
export function exampleTableRows(pages: readonly RootSectionPage[]): readonly ExampleTableRow[] {
  return pages
    .flatMap(({ items }) => items)
    .map((item, index) => {
      const example = parseExampleItem(item, index)
      const { id, spelling: word, pronunciation: phonetic, definition } = example
      return { id, word, phonetic, definition, example }
    })
}
