/*
 * Builds items, pages, sections and roots in the shape of the contracts, each with defaults that
 * the caller can override. An item's links are read from its own markup, so text and links agree
 * without being written twice.
 */
import type { MarkupTextBlock } from '@/shared/contracts/content/markup-block'
import type { RootFamilySectionPage } from '@/shared/contracts/content/root-family'
import type { ExploredRoot } from '@/ui/word/links/content-explorer'
import { listMarkupLinkTokens } from '@/ui/word/markup/link-tokens'
import { type RootFamilySection, rootSectionRole } from './root-family'

/** A root's family as the server gives it, for showcases and tests. */

/** Links with a hyphen lead to roots, the others to words; the id is the target itself. */
const linksOf = (markup: string) =>
  listMarkupLinkTokens(markup).map(({ target }) => ({
    target_identifier: target,
    target_type: target.includes('-') ? 'root' : 'word',
    target_id: target,
  }))

/**
 * The markup is also the id, so two items with the same text in one list need an `id` in `fields`.
 * Links given there replace the derived ones.
 */
export const sampleItem = (raw_markup: string, fields: Partial<MarkupTextBlock> = {}): MarkupTextBlock => ({
  id: raw_markup,
  display_text: null,
  pronunciation: null,
  raw_markup,
  order_index: 0,
  markup_links: linksOf(raw_markup),
  ...fields,
})

/**
 * By default the page is the last one, with no cursor and a total equal to its items. Pass a
 * `cursor` and a larger `total` for a section that goes on.
 */
export const samplePage = (
  items: readonly MarkupTextBlock[],
  { cursor = null, total = items.length }: Partial<RootFamilySectionPage['content']> = {},
  quota_deferrals: RootFamilySectionPage['quota_deferrals'] = [],
): RootFamilySectionPage => ({ content: { items: [...items], cursor, total }, quota_deferrals })

export const sampleSection = (heading: string, item_count = 1): RootFamilySection => {
  // The heading is id and normalized heading at once, and it decides the role; a heading without a
  // role of its own gets `other`.
  const section = { id: heading, heading, normalized_heading: heading, heading_level: 2, item_count }
  return { ...section, role: rootSectionRole(section) ?? 'other' }
}

/**
 * `fields` replaces whole values, so a given array isn't merged with the default.
 */
export const sampleRoot = (fields: Partial<ExploredRoot> = {}): ExploredRoot => ({
  id: 'spect',
  spelling: 'spect',
  root_type: 'root',
  meaning: '看',
  memory_method: null,
  markup_links: [],
  vocabulary_id: null,
  word_count: 0,
  quota_deferrals: [],
  ...fields,
})
