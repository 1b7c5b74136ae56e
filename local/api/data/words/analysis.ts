/*
 * Turns a long sentence, kept by hand as short tuples and a flat list of notes, into the
 * structured analysis of SentenceAnalysis. Pieces become segments in the same order, so numbers
 * that refer to pieces stay valid for segments. Notes are gathered by kind into labelled sections,
 * whose order comes from the table of labels and not from the order in which the notes were
 * written.
 */
import type { GrammarRole, LongSentence, Note, NoteKind, Pair } from './types'

export interface SentenceAnalysis {
  readonly version: 2
  readonly segments: readonly {
    readonly text: string
    readonly gloss: string
    readonly spine: boolean
    readonly role?: GrammarRole
    readonly roleLabel?: string
  }[]
  /**
   * Index into segments, counted from 0, of the first one that contains the word studied; -1 when
   * none does.
   */
  readonly targetRef: number
  readonly sections: readonly {
    readonly kind: NoteKind
    readonly items: readonly {
      readonly dimension: string
      readonly text: string
      readonly keyword?: string
      /**
       * Indexes into segments, also counted from 0, taken over unchanged from the note.
       */
      readonly refs?: readonly number[]
      readonly examples?: readonly Pair[]
    }[]
  }[]
}

/**
 * The order of the keys is the order of the sections in every analysis. The Record type demands a
 * label for each NoteKind, so a new kind cannot be left out here and lose its notes.
 */
const DIMENSIONS: Readonly<Record<NoteKind, string>> = {
  structure: '句子结构',
  difficulty: '理解难点',
  target: '目标词',
  transfer: '表达迁移',
  culture: '语言与文化',
}

/** Subject, verb and what completes them carry the sentence; the other roles only add to it. */
const SPINE: ReadonlySet<GrammarRole | undefined> = new Set(['subj', 'pred', 'obj', 'scomp', 'ocomp'])

/**
 * Notes of one kind keep their order among themselves. The kind is taken off each item, since the
 * section carries it. As the rest of the note is spread after the label, a dimension of its own
 * would win over the general one.
 */
function sectionOf(kind: NoteKind, notes: readonly Note[]) {
  const items = notes
    .filter((note) => note.kind === kind)
    .map(({ kind: _, ...item }) => ({ dimension: DIMENSIONS[kind], ...item }))
  return { kind, items }
}

/**
 * The surface is the word as it stands in the sentence, inflected if need be. It is looked for
 * without regard to case and as a part of a piece, so "respect" finds "respected " at index 3 in
 * the sentence of that entry; a phrase cut across two pieces is not found. Role and label are
 * spread in only when present, so that their keys are absent rather than undefined. Kinds without
 * notes are dropped: respect has no culture note and gets four sections, encourage has one and
 * gets five.
 */
export function analysisOf(long: LongSentence, surface: string): SentenceAnalysis {
  const kinds = Object.keys(DIMENSIONS) as NoteKind[]
  return {
    version: 2,
    segments: long.pieces.map(([text, gloss, role, roleLabel]) => ({
      text,
      gloss,
      spine: SPINE.has(role),
      ...(role && { role }),
      ...(roleLabel && { roleLabel }),
    })),
    targetRef: long.pieces.findIndex(([text]) => text.toLowerCase().includes(surface.toLowerCase())),
    sections: kinds.map((kind) => sectionOf(kind, long.notes)).filter(({ items }) => items.length > 0),
  }
}
