import {
  SENTENCE_SECTION_KINDS,
  type SentenceAnalysisV2,
  type SentenceSectionKind,
} from '@/shared/contracts/content/sentence-analysis'

export const explanationKindLabels: Readonly<Record<SentenceSectionKind, string>> = {
  structure: '结构',
  difficulty: '难点',
  target: '目标词',
  transfer: '表达迁移',
  culture: '语言与文化',
}

type ExplanationItem = SentenceAnalysisV2['sections'][number]['items'][number]

interface EntryFacts {
  /** Its place among the entries. */
  readonly id: number
  readonly kind: SentenceSectionKind
  readonly dimension: string
  readonly keyword: string
  /** The segments that it speaks about. */
  readonly refs: readonly number[]
}

/** One thing that the reader explains; the overview lists the segments themselves. */
export type ReaderEntry =
  | (EntryFacts & { readonly view: 'overview'; readonly item: null })
  | (EntryFacts & { readonly view: 'prose'; readonly item: ExplanationItem })

export function buildReaderEntries({ sections }: SentenceAnalysisV2): readonly ReaderEntry[] {
  const items = SENTENCE_SECTION_KINDS.flatMap((kind) =>
    sections
      .filter((section) => section.kind === kind)
      .flatMap((section) => section.items.map((item) => ({ kind, item }))),
  )
  return [
    { id: 0, kind: 'structure', view: 'overview', dimension: '', keyword: '', refs: [], item: null },
    ...items.map(
      ({ kind, item }, index): ReaderEntry => ({
        id: index + 1,
        kind,
        view: 'prose',
        dimension: item.dimension,
        keyword: item.keyword ?? '',
        refs: item.refs ?? [],
        item,
      }),
    ),
  ]
}

/** For each segment that is explained anywhere, the entries that do so. */
export function indexEntryRefs(entries: readonly ReaderEntry[]): ReadonlyMap<number, readonly number[]> {
  const entriesOf = new Map<number, number[]>()
  for (const { id, refs } of entries) {
    for (const segment of new Set(refs)) {
      const known = entriesOf.get(segment)
      if (known) known.push(id)
      else entriesOf.set(segment, [id])
    }
  }
  return entriesOf
}

/** "难点", or "难点 2" where there are several. */
export function entryLabel(entries: readonly ReaderEntry[], index: number): string {
  const entry = entries[index]
  if (!entry) return ''
  if (entry.view === 'overview') return '结构总览'
  const label = explanationKindLabels[entry.kind]
  const siblings = entries.filter(({ view, kind }) => view === 'prose' && kind === entry.kind)
  return siblings.length > 1 ? `${label} ${siblings.indexOf(entry) + 1}` : label
}

export interface TextPoints {
  readonly lead: string
  readonly points: readonly string[]
}

/** Parts a text at its circled digits; null when they make no list. */
export function splitPoints(text: string): TextPoints | null {
  const [lead = '', ...pieces] = text.split(/[①-⑨]/).map((piece) => piece.trim())
  const points = pieces.filter((piece) => piece !== '')
  return points.length >= 2 ? { lead, points } : null
}
