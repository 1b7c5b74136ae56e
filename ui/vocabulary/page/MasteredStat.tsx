/*
 * Shows the count of known words and, while it is above zero, a button that leads to their
 * removal. The button only opens a question; the removal is the caller's, started through onRemove
 * and reported back through isRemoving. That flag keeps the button visible as pending and disables
 * both choices in the dialog.
 */
import { useState } from 'react'
import { formatCount } from '@/ui/core/phrases/numbers'
import { LoadingButton } from '@/ui/kit/buttons/LoadingButton'
import {
  AlertDialog,
  AlertDialogAction,
  AlertDialogContent,
  AlertDialogDescription,
  AlertDialogFooter,
  AlertDialogHeader,
  AlertDialogTitle,
} from '@/ui/kit/dialogs/alert-dialog'
import { TrashIcon } from '@/ui/kit/icons/icons'
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import { type Figure, VocabularyFigure } from './VocabularyFigure'

interface MasteredStatProps {
  readonly figure: Figure
  readonly isRemoving: boolean
  readonly onRemove: () => void
}

/** How many words the learner knows already, and the way to be rid of them. */
export function MasteredStat({ figure, isRemoving, onRemove }: MasteredStatProps) {
  // The dialog stands beside the figure and not inside its action, so it stays mounted when the
  // count falls to 0 and the button goes.
  const [isAsking, setIsAsking] = useState(false)
  // "loading" and "failed" count as 0 here, so there is no button before a number is known, while
  // the figure itself still shows which of the two it is.
  const count = typeof figure === 'number' ? figure : 0
  // The button is hidden by opacity and stays in the page, so the keyboard can reach it and focus
  // brings it into sight. Coarse pointers, which can't hover, get it without that.
  return (
    <div className="group/mastered ms-auto">
      <VocabularyFigure
        label="已认识"
        figure={figure}
        action={
          count > 0 && (
            <LoadingButton
              variant="ghost-muted"
              size="xs"
              aria-label="移除全部已认识的生词"
              pending={isRemoving}
              className={mergeClassNames(
                'motion-fade transition-opacity group-focus-within/mastered:opacity-100 group-hover/mastered:opacity-100 pointer-coarse:opacity-100',
                !isRemoving && 'opacity-0',
              )}
              onClick={() => setIsAsking(true)}
            >
              <TrashIcon />
              移除
            </LoadingButton>
          )
        }
      />
      <AlertDialog open={isAsking} onOpenChange={setIsAsking}>
        <AlertDialogContent>
          <AlertDialogHeader>
            <AlertDialogTitle>移除全部已认识的生词？</AlertDialogTitle>
            <AlertDialogDescription>
              将把 {formatCount(count)} 条已判认识的生词从生词本移除；可以在提示条上点击「撤销」。
            </AlertDialogDescription>
          </AlertDialogHeader>
          <AlertDialogFooter cancel={{ disabled: isRemoving }}>
            <AlertDialogAction variant="destructive" disabled={isRemoving} onClick={onRemove}>
              移除生词
            </AlertDialogAction>
          </AlertDialogFooter>
        </AlertDialogContent>
      </AlertDialog>
    </div>
  )
}
