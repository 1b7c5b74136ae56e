import type { MarkupLinkRecord } from '@/shared/contracts/content/markup-block'
import type { MarkupSource } from '@/shared/contracts/content/markup-source'
import type { RootWordClick } from '@/ui/roots/family/root-family'

/** A word picked in a root's family, as far as the family tells of it. */
export interface InspectorWord {
  readonly id: string
  readonly spelling: string
  readonly definition_cn: string | null
  readonly markup_links: readonly MarkupLinkRecord[]
  readonly contentSource: MarkupSource | null
}

export const toInspectorWord = (word: RootWordClick): InspectorWord => ({
  // A word without an id is asked for by its spelling.
  id: word.id || word.word_id || word.spelling,
  spelling: word.spelling,
  definition_cn: word.definition_cn || word.definition || null,
  markup_links: word.markup_links,
  contentSource: word.source,
})
