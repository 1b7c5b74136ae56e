/*
 * Builds the Chinese phrases that announce a book, where each optional part brings its own leading
 * comma so that a missing part leaves no gap.
 */
import type { Book } from '@/shared/contracts/books/book'
import { type BookSelectionState, examTagLabel, lifecycleLabel } from '@/ui/core/books/book'

/** What is heard of a book's state after its name. */
export function bookStageEntryLabel(
  state: BookSelectionState,
  { lifecycle_status, expected_launch_at }: Book,
): string {
  if (state === 'selected') return '，当前词书'
  if (state === 'available') return ''
  const launch = expected_launch_at ? `，预计上线 ${expected_launch_at}` : ''
  // A preparing book expected 明年春季 gives "，整理中，预计上线 明年春季".
  return `，${lifecycleLabel(lifecycle_status)}${launch}`
}

export function bookCardLabel(state: BookSelectionState, book: Book): string {
  return `${book.name}，${examTagLabel(book.target_exam)}${bookStageEntryLabel(state, book)}，点击查看详情`
}

export const bookProgressName = ({ name }: Book) => `${name}学习进度`
export const NOT_STARTED = '尚未开始'
