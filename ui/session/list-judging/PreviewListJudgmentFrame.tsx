import type { ReactNode } from 'react'
import type { KeyAction } from '@/shared/contracts/keys/catalog'
import type { PreviewListJudgment } from './use-preview-list-judgment'

/** What a page wants read before the first judgment in its list. */
export type JudgmentConfirmationNote =
  | {
      readonly status: 'ready'
      readonly items: readonly string[]
      readonly seen: boolean
      readonly onSeen: () => void
    }
  | { readonly status: 'pending' }
  | { readonly status: 'failed'; readonly retry: () => void; readonly retrying: boolean }

/** What a list needs for its words to be ticked and judged. */
export interface ListInteraction {
  readonly activeWordId: string | null
  readonly selection: {
    readonly selectedIds: ReadonlySet<string>
    readonly onSelectedIdsChange: (ids: ReadonlySet<string>) => void
  }
  readonly onPhoneticClick: (wordId: string) => void
  readonly selectAllLabel: string
  readonly selectAllShortcut: KeyAction
  /** The row to scroll to and focus; `key` tells one request from the next. */
  readonly followRequest: { readonly wordId: string; readonly key: number } | null
  readonly onFollowSettled: (row: HTMLElement | null) => void
}

interface PreviewListJudgmentFrameProps<Row> {
  readonly bookId: string
  /** The rows that can be judged, as they are shown. */
  readonly rows: readonly Row[]
  readonly judgment: PreviewListJudgment<Row>
  readonly note?: JudgmentConfirmationNote | undefined
  readonly children: (interaction: ListInteraction) => ReactNode
}

/** A preview's list whose words can be ticked and judged together. */
export function PreviewListJudgmentFrame<Row extends { readonly id: string; readonly spelling: string }>(
  _: PreviewListJudgmentFrameProps<Row>,
): ReactNode {
  return 'NOT BUILT'
}
