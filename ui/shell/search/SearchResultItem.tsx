/*
 * Draws one result as an option inside a link to its word or root. It marks where the query was
 * found in the spelling and the meaning, and adds a piece of the memory text when that is what
 * matched. The data attributes are read from outside: the arrow keys find a row's neighbour in the
 * other column by its section and rank.
 */
import { CommandItem } from '@/ui/kit/command/command'
import { RootTypeLabel } from '@/ui/word/labels/RootTypeLabel'
import { MarkupLink } from '@/ui/word/links/MarkupLink'
import {
  findQueryMatches,
  highlightQuery,
  renderHighlights,
  searchHighlightClass,
} from '@/ui/word/tiles/search-highlight'
import { WordEntryRow } from '@/ui/word/tiles/WordEntryRow'
import type { SearchResult } from './search-requests'

interface SearchResultItemProps {
  readonly result: SearchResult
  readonly rank: number
  readonly query: string
  readonly onChoose: (result: SearchResult, rank: number) => void
}

export function SearchResultItem({ result, rank, query, onChoose }: SearchResultItemProps) {
  const { id, category, title, subtitle, matchText, highlight } = result
  // Ranges that came with the hit win; only when no such entry is found does findQueryMatches look
  // for the query in the spelling. An empty list counts as ranges here, and is passed on as it is.
  const inTitle = highlight.find((found) => found.field_label === '拼写' && found.matched_text_ranges)
  // A root links by its own type, as its category doesn't tell the kind. In the meaning, || lets
  // empty texts fall through: a matchText of '' and a null subtitle end at 查看详情.
  return (
    <MarkupLink identifier={title} targetType={category === 'word' ? 'word' : result.type} targetId={id}>
      <CommandItem
        role="option"
        tabIndex={-1}
        value={`${category}-${id}`}
        data-search-result-id={id}
        data-search-result-section={category === 'word' ? 'word' : 'root_family'}
        data-search-result-rank={rank}
        onClick={() => onChoose(result, rank)}
        // What it opened takes the focus, and with it the list's highlight.
        className="data-popup-open:bg-accent"
      >
        <WordEntryRow
          className="flex-1"
          spelling={title}
          meaning={matchText || subtitle || '查看详情'}
          leading={category === 'root' && <RootTypeLabel rootType={result.type} />}
          renderSpelling={(spelling) =>
            renderHighlights(
              spelling,
              inTitle?.matched_text_ranges ?? findQueryMatches(spelling, query),
              id,
              searchHighlightClass,
            )
          }
          renderMeaning={(meaning) => (
            <>
              {highlightQuery(meaning, query, id)}
              <MemorySnippet result={result} />
            </>
          )}
        />
      </CommandItem>
    </MarkupLink>
  )
}

/** Where the memory text holds the query: nothing else in the row would say why it was found. */
function MemorySnippet({ result: { id, highlight } }: { readonly result: SearchResult }) {
  // The first field beside the spelling that has ranges decides alone: if it isn't 巧记, nothing is
  // added, even when a later entry is. Unlike in the title, an empty list of ranges is passed
  // over.
  const elsewhere = highlight.find(
    (found) => found.field_label !== '拼写' && found.matched_text_ranges?.length,
  )
  if (elsewhere?.field_label !== '巧记' || !elsewhere.snippet_text) return null
  return (
    <>
      <span aria-hidden="true"> · </span>
      {renderHighlights(elsewhere.snippet_text, elsewhere.matched_text_ranges ?? [], `${id}-memory`)}
    </>
  )
}
