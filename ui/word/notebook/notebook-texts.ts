export const vocabularyAddedTitle = '已加入生词本'
export const vocabularyRemovedTitle = '已从生词本移除'
export const vocabularyAddedToastMs = 1500

/** What the toast says when an entry was taken out, and when that is taken back. */
export const removalUndoTexts = {
  undoneTitle: '已恢复到生词本',
  undoFailedDescription: '未能恢复这条生词，稍后重试。',
} as const
