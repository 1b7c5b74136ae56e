/*
 * Puts a question from a store outside React on screen as an alert dialog and hands the answer
 * back through the question's own settle function. The pending question opens the dialog; a second
 * copy, kept in local state, supplies the text, so that the words outlast the question.
 */
import { useRef, useState } from 'react'
import { useStore } from 'zustand'
import type { MarkRevokeImpact } from '@/shared/contracts/learning/marks'
import {
  AlertDialog,
  AlertDialogAction,
  AlertDialogContent,
  AlertDialogDescription,
  AlertDialogFooter,
  AlertDialogHeader,
  AlertDialogTitle,
} from '@/ui/kit/dialogs/alert-dialog'
import { markRevokeConfirmationStore } from '@/ui/word/marks/revoke-confirmation'

/**
 * Days [3, 5] become "Day 3、Day 5"; an empty list joins to an empty string, so the general wording
 * takes over.
 */
const formatRevertedDays = (dayNumbers: readonly number[]) =>
  dayNumbers.map((day) => `Day ${day}`).join('、') || '有学习 Day'

const costsOf = ({ books }: MarkRevokeImpact) => [
  ...books.map(
    ({ book_name, reverted_day_numbers }) =>
      `「${book_name}」的 ${formatRevertedDays(reverted_day_numbers)} 会变回没学完。`,
  ),
  '复习阶段会暂时关闭，学完即重新开放。',
]

/** Asks before finished Days fall back with a mark. Whatever closes it but the one button keeps the mark. */
export function RevokeMarkConfirmationDialog() {
  const question = useStore(markRevokeConfirmationStore, ({ pending }) => pending)
  // While the dialog fades out, it says what it said when it was open.
  const [asked, setAsked] = useState(question)
  // Setting state while rendering is allowed here because the comparison stops it after one more
  // pass. A null question is skipped, which leaves the last text standing.
  if (question && question !== asked) setAsked(question)
  const keepRef = useRef<HTMLButtonElement>(null)
  return (
    <AlertDialog open={question !== null} onOpenChange={() => question?.settle(false)}>
      <AlertDialogContent initialFocus={keepRef}>
        <AlertDialogHeader>
          <AlertDialogTitle>撤掉这个标记？</AlertDialogTitle>
          <AlertDialogDescription className="whitespace-pre-line">
            {asked && costsOf(asked.impact).join('\n')}
          </AlertDialogDescription>
        </AlertDialogHeader>
        <AlertDialogFooter cancel={{ label: '保留标记', primary: true, ref: keepRef }}>
          <AlertDialogAction variant="outline" onClick={() => question?.settle(true)}>
            仍然撤掉
          </AlertDialogAction>
        </AlertDialogFooter>
      </AlertDialogContent>
    </AlertDialog>
  )
}
