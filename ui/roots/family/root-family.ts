/*
 * Turns what the server sends about a root into the readonly shapes that its views draw. Outlines
 * pass through rootSectionsWithRoles, which drops sections with nothing to show and gives the
 * others a role; the detail and the split by roles both build on it, so they agree on what is
 * visible. Loaded pages are reduced to their items and a possible quota notice, and the texts of
 * items are then cut at labels or named for tabs. A picked word ends up as a RootWordClick,
 * whether it came from a link or from a row of examples.
 */
import type { MarkupLinkRecord, MarkupTextBlock } from '@/shared/contracts/content/markup-block'
import type { MarkupSource } from '@/shared/contracts/content/markup-source'
import type { MorphemeKind } from '@/shared/contracts/content/morphemes'
import type { QuotaDeferral } from '@/shared/contracts/content/quota-deferral'
import type {
  RootFamilyOutline,
  RootFamilySectionPage,
  RootSection,
} from '@/shared/contracts/content/root-family'
import { findQuotaDeferral } from '@/ui/word/content/quota-aware-query-fn'
import { toTypedMarkupLinks } from '@/ui/word/detail/typed-links'
import type { ExploredRoot } from '@/ui/word/links/content-explorer'
import { listMarkupLinkTokens, splitMarkupHead } from '@/ui/word/markup/link-tokens'
import { meaningText } from '@/ui/word/markup/meaning-text'

export type RootSectionRole = 'memory' | 'meta' | 'source' | 'examples' | 'synonyms' | 'other'

/**
 * A section as the server sent it, plus its role. Hidden and empty sections don't get this far
 * when made by rootSectionsWithRoles.
 */
export interface RootFamilySection extends Readonly<RootSection> {
  readonly role: RootSectionRole
}

export interface RootIdentity {
  readonly id: string
  readonly spelling: string
  readonly rootType: MorphemeKind
}

/** What a root is, in short. */
export interface RootSummary {
  readonly identity: RootIdentity
  readonly meaning: string
  /** What helps to remember it; absent when nothing does. */
  readonly memory?: string
  readonly markupLinks: readonly MarkupLinkRecord[]
  readonly vocabularyId: string | null
}

export interface RootFamilyDetail {
  readonly identity: RootIdentity
  readonly meaning: string
  readonly wordCount: number
  readonly vocabularyId: string | null
  readonly sections: readonly RootFamilySection[]
}

/** One loaded page of a section. */
export interface RootSectionPage {
  readonly items: readonly MarkupTextBlock[]
  /** Present while the server withholds items of the page. */
  readonly quotaDeferral?: QuotaDeferral
}

/**
 * A Map finds only its own entries; a plain object would answer for a heading such as
 * "constructor" with an inherited property. The match is exact, so other headings fall through to
 * rootSectionRole.
 */
const rolesByHeading: ReadonlyMap<string, RootSectionRole> = new Map([
  ['巧记', 'memory'],
  ['元词汇', 'meta'],
  ['来源', 'source'],
  ['词汇举例', 'examples'],
])

/** Null: the section isn't shown. */
export function rootSectionRole({
  normalized_heading: heading,
}: Pick<RootSection, 'normalized_heading'>): RootSectionRole | null {
  // Has to come before the fallback, which would show this section as "other".
  if (heading === '带你背') return null
  // Exact headings go first, then the prefix: 同近义词根 and 同近义词辨析 both become "synonyms", and 拓展
  // becomes "other".
  return rolesByHeading.get(heading) ?? (heading.startsWith('同近义') ? 'synonyms' : 'other')
}

/** The sections that have something to show, each with what it is for. */
export function rootSectionsWithRoles({
  sections,
}: Pick<RootFamilyOutline['content'], 'sections'>): readonly RootFamilySection[] {
  return sections.flatMap((section) => {
    // False for a section without items and null for a hidden one; either way flatMap gets an
    // empty list and the section is gone. The others keep their order.
    const role = section.item_count > 0 && rootSectionRole(section)
    return role ? [{ ...section, role }] : []
  })
}

/**
 * The fields that a root and the content of an outline have in common, so one function can make
 * the identity from either.
 */
type RootLine = Pick<ExploredRoot, 'id' | 'spelling' | 'root_type'>

export const rootIdentity = ({ id, spelling, root_type }: RootLine): RootIdentity => ({
  id,
  spelling,
  rootType: root_type,
})

export function normalizeRootSummary(root: ExploredRoot): RootSummary {
  // Null becomes undefined and "  " becomes "". Both are falsy, so the spread below adds no memory
  // key at all, and views can test for its presence.
  const memory = root.memory_method?.trim()
  return {
    identity: rootIdentity(root),
    meaning: root.meaning.trim(),
    ...(memory && { memory }),
    markupLinks: toTypedMarkupLinks(root.markup_links),
    vocabularyId: root.vocabulary_id,
  }
}

export function normalizeRootDetail(content: RootFamilyOutline['content']): RootFamilyDetail {
  return {
    identity: rootIdentity(content),
    meaning: content.meaning.trim(),
    wordCount: content.word_count,
    vocabularyId: content.vocabulary_id,
    sections: rootSectionsWithRoles(content),
  }
}

export interface RootByRoles extends RootSummary {
  readonly meta: RootFamilySection | undefined
  /**
   * This section is in reference too, which leaves out just the roles "meta" and "memory"; a view
   * that draws both has to skip it in one of them.
   */
  readonly examples: RootFamilySection | undefined
  /** Everything but the memory text and the meta words. */
  readonly reference: readonly RootFamilySection[]
}

export function splitRootSectionsByRole(
  summary: RootSummary,
  content: Pick<RootFamilyOutline['content'], 'sections'>,
): RootByRoles {
  const sections = rootSectionsWithRoles(content)
  return {
    ...summary,
    meta: sections.find(({ role }) => role === 'meta'),
    examples: sections.find(({ role }) => role === 'examples'),
    reference: sections.filter(({ role }) => role !== 'meta' && role !== 'memory'),
  }
}

/**
 * Keeps one entry for each page, in order, rather than joining the items. A page whose items are
 * all withheld therefore still carries its notice. Undefined pages, before anything is loaded,
 * give an empty list.
 */
export function flattenRootSectionPages(
  pages: readonly RootFamilySectionPage[] | undefined,
): readonly RootSectionPage[] {
  return (pages ?? []).map(({ content, quota_deferrals }) => {
    const quotaDeferral = findQuotaDeferral(quota_deferrals, 'root_affix_section')
    // The key is left out when no deferral fits, as its type allows it to be absent but keeps it
    // from being set to undefined by habit.
    return { items: content.items, ...(quotaDeferral && { quotaDeferral }) }
  })
}

/** What a root's view hands on when the learner picks one of its words. */
export interface RootWordClick {
  /**
   * The id of the word when a link gives one, otherwise its spelling as it stands in the link;
   * word_id tells the two apart.
   */
  readonly id: string
  readonly word_id?: string | undefined
  readonly spelling: string
  readonly definition: string
  readonly definition_cn?: string | undefined
  readonly display_text?: string | undefined
  readonly order_index: number
  readonly markup_links: readonly MarkupLinkRecord[]
  readonly source: MarkupSource | null
}

export type OnRootWordClick = (word: RootWordClick) => void

export function wordClickFromLink(
  identifier: string,
  link: MarkupLinkRecord | undefined,
  item: Pick<MarkupTextBlock, 'display_text' | 'order_index' | 'markup_links'>,
  source: MarkupSource | null,
): RootWordClick {
  // With || an empty id counts as missing, like null. A link to "look" without an id gives the id
  // "look" and leaves word_id undefined.
  const wordId = link?.target_id || undefined
  const text = item.display_text ?? undefined
  // Without a display text, definition is "" as it must be a string, while definition_cn and
  // display_text stay undefined. The list of links is copied, the links in it are shared.
  return {
    id: wordId ?? identifier,
    word_id: wordId,
    spelling: identifier,
    definition: text ?? '',
    definition_cn: text,
    display_text: text,
    order_index: item.order_index,
    markup_links: [...item.markup_links],
    source,
  }
}

/** A word of the examples, as its row shows it. */
export interface ExampleRow {
  readonly id: string
  readonly spelling: string
  readonly pronunciation: string | null
  readonly definition: string | null
  /** How the word is formed, in markup; may be empty. */
  readonly analysis: string
  readonly wordId: string | undefined
  readonly orderIndex: number
  readonly markupLinks: readonly MarkupLinkRecord[]
}

/**
 * The id is a parameter because row.wordId may be undefined; the caller has to settle on one
 * first, and row.wordId isn't read here.
 */
export function wordClickFromExampleRow(
  row: ExampleRow,
  wordId: string,
  source: MarkupSource | null,
): RootWordClick {
  const definition = row.definition ?? undefined
  return {
    id: wordId,
    word_id: wordId,
    spelling: row.spelling,
    definition: definition ?? '',
    definition_cn: definition,
    display_text: definition,
    order_index: row.orderIndex,
    markup_links: row.markupLinks,
    source,
  }
}

export type LabelledPart =
  { readonly kind: 'label'; readonly label: string } | { readonly kind: 'text'; readonly text: string }

/**
 * Compared with a whole trimmed line, including the full-width colon, so 巧记：三 or 巧记 without a
 * colon is ordinary text.
 */
const labels = new Set(['释义：', '巧记：', '词根词缀积累：', '词根词缀分析：', '带你背：'])

/** Cuts a text at the lines that only name what follows. */
export function splitLabelledMarkup(raw: string): readonly LabelledPart[] {
  // Splitting "" gives one empty line, which would come out as an empty text part.
  if (raw === '') return []
  const parts: LabelledPart[] = []
  let lines: string[] = []
  // Ends the text gathered so far, if there is any. It counts lines, not characters, so a single
  // blank line between two labels becomes the text "".
  const closeText = () => {
    if (lines.length > 0) parts.push({ kind: 'text', text: lines.join('\n') })
    lines = []
  }
  for (const line of raw.split('\n')) {
    // Trimmed for the comparison and the label only; a line of text is kept with its spaces.
    const label = line.trim()
    if (labels.has(label)) {
      closeText()
      parts.push({ kind: 'label', label })
    } else {
      lines.push(line)
    }
  }
  // No label follows the last lines, so they would be lost without this call.
  closeText()
  return parts
}

/** The word that an item is about, as far as a link names it. */
export const linkedWordOf = ({ markup_links: links }: Pick<MarkupTextBlock, 'markup_links'>) =>
  links.find(({ target_type }) => target_type === 'word')?.target_identifier

/** What the tab of a word is called by which a base is learned. */
export function metaWordTabLabel(
  item: Pick<MarkupTextBlock, 'markup_links' | 'display_text'>,
  index: number,
): string {
  const { head } = splitMarkupHead(item.display_text?.trim() ?? '')
  // The linked word comes first, then the meaning in the head of the text, then a number counted
  // from 1. || also passes over empty strings, so a tab is never left without a name.
  return linkedWordOf(item) || meaningText(head) || `元词汇 ${index + 1}`
}

/**
 * The item's id is the value, since two tabs may well have the same label.
 */
export const metaWordTabs = (items: readonly MarkupTextBlock[]) =>
  items.map((item, index) => ({ value: item.id, label: metaWordTabLabel(item, index) }))

/**
 * Counts the link tokens in the markup whose target is exactly this one; a target that differs in
 * case or hyphens isn't counted.
 */
export const countLinkTokensTo = (markup: string, target: string): number =>
  listMarkupLinkTokens(markup).filter((token) => token.target === target).length

export const ROOT_SECTION_ANCHOR_PREFIX = 'root-section-anchor-'

/**
 * Gives "root-section-anchor-meta" for the section "meta". Whoever looks for an anchor should
 * build its id here, so that both sides keep the same prefix.
 */
export const rootSectionAnchorId = (sectionId: string): string => `${ROOT_SECTION_ANCHOR_PREFIX}${sectionId}`
