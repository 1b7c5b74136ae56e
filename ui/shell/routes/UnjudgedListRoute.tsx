/*
 * Draws the judgment list of the book in the address; the key starts it afresh for another book.
 */
import { useParams } from '@tanstack/react-router'
import { JudgmentListPage } from '@/ui/practice/unjudged/JudgmentListPage'

export function UnjudgedListRoute() {
  const { bookId } = useParams({ from: '/_app/learn/unjudged/$bookId' })
  return <JudgmentListPage key={bookId} bookId={bookId} source="home_list" />
}
