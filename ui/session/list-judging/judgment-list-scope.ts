import type { ListJudgeRequest } from '@/shared/contracts/learning/judgment-lists'

type PreviewedPage = Extract<ListJudgeRequest, { source: 'practice_preview_list' }>['practice_page']

/** The list in which words are judged. */
export type JudgmentListScope = { readonly bookId: string } & (
  | { readonly source: 'home_list' | 'smart_review_list' | 'fsrs_preview_list' }
  | { readonly source: 'planned_day_list'; readonly dayId: string }
  | { readonly source: 'practice_preview_list'; readonly page: Readonly<PreviewedPage> }
)

/** What tells lists of one source and book apart. */
function scopeIdOf(scope: JudgmentListScope): readonly string[] {
  if (scope.source === 'planned_day_list') return [scope.dayId]
  if (scope.source === 'practice_preview_list') return [scope.page.side, scope.page.mode]
  return []
}

export const activityKeyOf = (scope: JudgmentListScope) =>
  [scope.source, scope.bookId, ...scopeIdOf(scope)].join(':')

/** Where the list's unconfirmed judgments are stored. */
export const bucketKeyOf = (scope: JudgmentListScope) =>
  [scope.bookId, scope.source, ...scopeIdOf(scope)].join(':')
