import type { MarkupLinkRecord } from '@/shared/contracts/content/markup-block'
import type { MarkupSource } from '@/shared/contracts/content/markup-source'

/** A word picked in a root's family, as far as the family tells of it. */
export interface InspectorWord {
  readonly id: string
  readonly spelling: string
  readonly definition_cn: string | null
  readonly markup_links: readonly MarkupLinkRecord[]
  readonly contentSource: MarkupSource | null
}
