/*
 * Names the screen that each session entry leads back to, and the label for it. Both records are
 * exhaustive, so a new entry or target must be added here to compile.
 */
import type { SessionEntry } from '@/ui/session/kinds/session-kinds'

/** Where a session leads back to. */
export type ReturnTarget = 'preview' | 'book-plan' | 'vocabulary' | 'recap'

export const RETURN_TARGET_LABELS: Readonly<Record<ReturnTarget, string>> = {
  preview: '返回预览',
  'book-plan': '返回词书计划',
  vocabulary: '返回生词本',
  recap: '返回复盘',
}

export const RETURN_TARGET_BY_MODE: Readonly<Record<SessionEntry, ReturnTarget>> = {
  'planned-study': 'preview',
  'planned-review': 'preview',
  fsrs: 'preview',
  rage: 'preview',
  speed: 'preview',
  vocabulary: 'vocabulary',
  recap: 'recap',
}
