// NOT BUILT
import type { MarkupLinkRecord } from '@/shared/contracts/content/markup-block'
import type { MorphemeKind } from '@/shared/contracts/content/morphemes'

/** The links whose kind this version knows. */
export function toTypedMarkupLinks(_links: readonly MarkupLinkRecord[]): readonly MarkupLinkRecord[] {
  return []
}

/** A root that the analysis of a word's formation links to. */
export interface RootCandidate {
  readonly key: string
  readonly identifier: string
  readonly displayText: string
  readonly targetType: MorphemeKind
  readonly targetId: string
}

export function etymologyRootCandidates(
  _markup: string | null | undefined,
  _links: readonly MarkupLinkRecord[],
): readonly RootCandidate[] {
  return []
}
