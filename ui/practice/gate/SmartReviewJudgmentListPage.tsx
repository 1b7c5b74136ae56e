// NOT BUILT
export function SmartReviewJudgmentListPage({ bookId }: { readonly bookId: string }) {
  return <p>{bookId}</p>
}
