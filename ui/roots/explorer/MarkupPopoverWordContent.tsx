/*
 * Draws a word in a popover at once from the data it was given and asks for the sentences of its
 * book separately. When they arrive they are merged into the word. Until then, or after a failure,
 * the word carries only a status for the sections to go by, and their retry runs the same query
 * again.
 */
import { useQuery } from '@tanstack/react-query'
import { useLocalPreferencesStore } from '@/ui/core/preferences/preferences-store'
import { mergeSentenceZone, sentenceZoneUiStatus } from '@/ui/word/content/assemble-word-detail'
import { toTypedMarkupLinks } from '@/ui/word/detail/typed-links'
import { WordDetailSections } from '@/ui/word/detail/WordDetailSections'
import { type ExploredWord, useContentExplorerAdapter } from '@/ui/word/links/content-explorer'
import { POPOVER_SCENE } from './use-popover-sound'

/** What a popover tells of a word. Its sentences, which belong to a book, follow when there is one. */
export function MarkupPopoverWordContent({ word }: { readonly word: ExploredWord }) {
  const adapter = useContentExplorerAdapter()
  const { id, content_book_id: bookId, content_source: source = null } = word
  const hasBook = Boolean(bookId)
  const showLearnedRootHint = useLocalPreferencesStore((state) => state.learning.show_learned_root_hint)
  const {
    data: zone,
    isError,
    refetch,
  } = useQuery({
    ...adapter.wordSentenceZoneQuery({ wordId: id, contentBookId: bookId ?? '', source }),
    enabled: hasBook,
  })
  // Without a book the query is disabled, so the status stays undefined instead of a loading that
  // would not end.
  const status = hasBook ? sentenceZoneUiStatus(zone, isError ? 'error' : 'loading') : undefined
  return (
    <WordDetailSections
      word={zone ? mergeSentenceZone(word, zone, status) : { ...word, sentence_zone_status: status }}
      markupLinks={toTypedMarkupLinks(word.markup_links)}
      showEtymology
      showLearnedRootHint={showLearnedRootHint}
      showMaterials={false}
      autoPlayScene={POPOVER_SCENE}
      onRetrySentenceZone={() => void refetch()}
    />
  )
}
