import { MARKUP_TARGET_TYPES, type MarkupLinkRecord } from '@/shared/contracts/content/markup-block'
import { isMorphemeKind, type MorphemeKind } from '@/shared/contracts/content/morphemes'
import { listMarkupLinkTokens } from '@/ui/word/markup/link-tokens'

/** The links whose kind this version knows. */
export function toTypedMarkupLinks(links: readonly MarkupLinkRecord[]): readonly MarkupLinkRecord[] {
  return links
    .filter(({ target_type: type }) => MARKUP_TARGET_TYPES.some((known) => known === type))
    .map(({ target_identifier, target_type, target_id }) => ({ target_identifier, target_type, target_id }))
}

/** A root that the analysis of a word's formation links to. */
export interface RootCandidate {
  readonly key: string
  readonly identifier: string
  readonly displayText: string
  readonly targetType: MorphemeKind
  readonly targetId: string
}

/** The roots in the order in which the text names them, each once. */
export function etymologyRootCandidates(
  markup: string | null | undefined,
  links: readonly MarkupLinkRecord[],
): readonly RootCandidate[] {
  const candidates = new Map<string, RootCandidate>()
  for (const { target, display } of markup ? listMarkupLinkTokens(markup) : []) {
    const link = links.find(({ target_identifier: identifier }) => identifier === target)
    if (!link?.target_id || !isMorphemeKind(link.target_type) || candidates.has(link.target_id)) continue
    candidates.set(link.target_id, {
      key: link.target_id,
      identifier: target,
      displayText: display,
      targetType: link.target_type,
      targetId: link.target_id,
    })
  }
  return [...candidates.values()]
}
