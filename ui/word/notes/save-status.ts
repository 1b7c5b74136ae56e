/**
 * Reduces the facts about a note's text and its saves to the one status to show. The order of the
 * checks is the rule: a running save hides an earlier failure, and a failure hides unsaved
 * changes.
 */
export type NoteSaveStatus = 'saving' | 'failed' | 'willDelete' | 'dirty' | 'saved' | 'savedAt' | 'none'

interface NoteSaveFacts {
  readonly value: string
  /** The learner has changed it since the last save. */
  readonly isDirty: boolean
  readonly isSaving: boolean
  readonly justSaved: boolean
  readonly saveFailed: boolean
  readonly savedAt: string | null
}

export function noteSaveStatus(facts: NoteSaveFacts): NoteSaveStatus {
  // Spaces and line breaks alone count as blank, so a changed text of that kind announces a
  // deletion.
  const isBlank = facts.value.trim() === ''
  if (facts.isSaving) return 'saving'
  if (facts.saveFailed) return 'failed'
  if (facts.isDirty) return isBlank ? 'willDelete' : 'dirty'
  if (isBlank) return 'none'
  if (facts.justSaved) return 'saved'
  return facts.savedAt ? 'savedAt' : 'none'
}

export const NOTE_STATUS_TEXTS = {
  saving: '保存中…',
  failed: '保存失败，内容仍在本机',
  willDelete: '保存后删除该笔记',
  dirty: '未保存的修改',
  saved: '已保存',
} as const
