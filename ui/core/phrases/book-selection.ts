/** The words for choosing a book, wherever that is offered. */
export const bookSelectionCopy = {
  select: '选择词书',
  none: '还没有选择词书',
  selectBefore: (place: string): string => `请先选择词书再进入${place}`,
} as const
