/**
 * Words as they are written by hand. What follows from these texts (ids, links, sounds, inflected forms) is
 * derived in `library.ts`, so that no two places can disagree.
 *
 * Markup is light Markdown. A link names its target: `[[respect]]` a word, `[[re-]]` a prefix, `[[-tion]]` a
 * suffix, `[[-spect-]]` a root, `[[respect（词基）|respect]]` a word base; after "|" stands the text shown.
 */

/** An English text and its Chinese translation. */
export type Pair = readonly [english: string, chinese: string]

export const RELATION_TYPES = ['near_synonym', 'synonym', 'antonym', 'derivative'] as const
export type RelationType = (typeof RELATION_TYPES)[number]

export type Exam = 'gaokao' | 'cet4' | 'cet6' | 'kaoyan'

export type GrammarRole = 'subj' | 'pred' | 'obj' | 'scomp' | 'ocomp' | 'attr' | 'adv' | 'appos'

/** A piece of a long sentence with the blanks and marks that follow it. Pieces without a role connect. */
export type Piece = readonly [text: string, gloss: string, role?: GrammarRole, roleLabel?: string]

export type NoteKind = 'structure' | 'difficulty' | 'target' | 'transfer' | 'culture'

export interface Note {
  readonly kind: NoteKind
  readonly text: string
  readonly keyword?: string
  /** Places of the pieces that the note is about. */
  readonly refs?: readonly number[]
  readonly examples?: readonly Pair[]
}

export interface LongSentence {
  /** Joined they are the sentence. */
  readonly pieces: readonly Piece[]
  readonly translation: string
  readonly notes: readonly Note[]
  /** Only where the sentence is meant to differ from its analysis. */
  readonly sentence?: string
}

export interface ExamSentence {
  readonly text: Pair
  /** The paper that it is shown under; a sentence without one is for reference. All are written for this library. */
  readonly paper?: readonly [exam: Exam, year: number]
}

export interface WordEntry {
  readonly spelling: string
  /** A line for each part of speech: "v. 尊敬；尊重". */
  readonly meaning: string | null
  /** Shown in its place in the lists of a Day. */
  readonly shortMeaning?: string
  readonly example?: Pair
  readonly memory?: string
  readonly accumulation?: string
  readonly etymology?: string
  readonly collocations?: readonly Pair[]
  /** Spellings of other words of the library. */
  readonly relations?: Readonly<Partial<Record<RelationType, readonly string[]>>>
  readonly exams?: readonly ExamSentence[]
  readonly long?: LongSentence
  readonly silent?: true
}
