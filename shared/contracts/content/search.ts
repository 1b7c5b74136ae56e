/*
 * Describes a search answer: the understood intent and two pages of hits, words and root families,
 * which extend one common hit shape.
 */
import { MORPHEME_KINDS } from './morphemes'
import { answerPage } from './paging'
import { answerObject, z } from './schema'

/**
 * SearchResults reads a missing intent as 'spelling'; one outside this list fails the parse.
 */
export const SEARCH_INTENTS = ['spelling', 'meaning', 'morpheme', 'inflection', 'typo'] as const
/** How the server has understood the query. */
export type SearchIntent = (typeof SEARCH_INTENTS)[number]

const hit = answerObject({
  id: z.string(),
  title: z.string(),
  subtitle: z.string().nullable(),
  match_text: z.string(),
  highlight: z.array(
    answerObject({
      field_label: z.string(),
      matched_text_ranges: z.array(answerObject({ start: z.number(), end: z.number() })).nullable(),
      snippet_text: z.string(),
    }),
  ),
})

export const WordHit = hit.extend({ definition_text: z.string().optional() })
export type WordHit = z.infer<typeof WordHit>

/**
 * An unlisted `type` becomes null, so one unfamiliar kind doesn't cost the learner the whole
 * answer.
 */
export const RootHit = hit.extend({ type: z.enum(MORPHEME_KINDS).nullish().catch(null) })
export type RootHit = z.infer<typeof RootHit>

/** The section that was not asked for is empty. */
export const SearchResults = answerObject({
  intent: z.enum(SEARCH_INTENTS).default('spelling'),
  sections: answerObject({ words: answerPage(WordHit), root_families: answerPage(RootHit) }),
})
export type SearchResults = z.infer<typeof SearchResults>
