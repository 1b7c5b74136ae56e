import { bookSelectionCopy } from '@/ui/core/phrases/book-selection'

export const blockedStateActionLabels = {
  'select-book': bookSelectionCopy.select,
  retry: '重试',
  'go-login': '去登录',
  acknowledge: '知道了',
  'export-diagnostics': '导出诊断文件',
} as const

export type BlockedStateAction = keyof typeof blockedStateActionLabels

export interface CopyableField {
  readonly label: string
  readonly value: string
}

/** Why a surface can't show its content, and what helps. */
export interface BlockedState {
  readonly title: string
  readonly description?: string | undefined
  /** A dialog offers the last one first. */
  readonly actions: readonly BlockedStateAction[]
  readonly showSupportContact: boolean
  /** What the learner may have to tell support. */
  readonly copyableFields?: readonly CopyableField[] | undefined
}
