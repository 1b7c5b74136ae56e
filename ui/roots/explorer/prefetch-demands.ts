/*
 * Turns what a popover shows into an ordered list of content demands, without fetching anything
 * itself. The popover's own word comes first with priority 'now'. The links in its text fields are
 * then walked in reading order and matched with the word's link records, and up to three distinct
 * other words follow with priority 'later'.
 */
import type { MarkupTargetType } from '@/shared/contracts/content/markup-block'
import type { MarkupSource } from '@/shared/contracts/content/markup-source'
import type { ExploredWord } from '@/ui/word/links/content-explorer'
import { buildMarkupSource } from '@/ui/word/links/markup-source'
import { listMarkupLinkTokens } from '@/ui/word/markup/link-tokens'
import type { ContentDemand } from '@/ui/word/supply/content-demand'

const MOST_LINKED_WORDS = 3
/** In the order in which they are read. */
const linkingFields = ['memory_markup', 'root_affix_accumulation', 'etymology_markup'] as const

interface PopoverContents {
  readonly targetType: MarkupTargetType
  readonly targetId: string
  readonly source: MarkupSource | null
  readonly chainContextBookId: string | null
  /** Absent until it has arrived. */
  readonly word: ExploredWord | undefined
}

/** The word of a popover now, and later the first words that the learner can go on to from there. */
export function popoverPrefetchDemands({
  targetType,
  targetId,
  source,
  chainContextBookId,
  word,
}: PopoverContents): readonly ContentDemand[] {
  if (targetType !== 'word') return []
  const anyBook = { bookId: null, sentenceProjection: 'free' } as const
  const demands: ContentDemand[] = [{ ...anyBook, wordId: targetId, priority: 'now', source }]
  // Before the word arrives there are no texts to search, and outside a book only the shown word
  // is demanded.
  if (!word || chainContextBookId === null) return demands

  for (const field of linkingFields) {
    for (const { target } of listMarkupLinkTokens(word[field] ?? '')) {
      // The list already holds the shown word, so a length of 4 means three linked words.
      if (demands.length > MOST_LINKED_WORDS) return demands
      const link = word.markup_links.find(({ target_identifier }) => target_identifier === target)
      const wordId = link?.target_type === 'word' ? link.target_id : null
      // Comparing with the whole list drops repeats and also a link from the word to itself.
      if (!wordId || demands.some((demand) => demand.wordId === wordId)) continue
      const place = buildMarkupSource({ type: 'word', id: word.id, field }, chainContextBookId)
      demands.push({ ...anyBook, wordId, priority: 'later', source: place })
    }
  }
  return demands
}
