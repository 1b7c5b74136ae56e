import { useState } from 'react'
import { LoadingButton } from '@/ui/kit/buttons/LoadingButton'
import {
  AlertDialog,
  AlertDialogContent,
  AlertDialogDescription,
  AlertDialogFooter,
  AlertDialogHeader,
  AlertDialogTitle,
} from '@/ui/kit/dialogs/alert-dialog'
import { useVocabularyMutations } from '@/ui/vocabulary/notebook/use-vocabulary-mutations'
import type { VocabularyItem } from '@/ui/word/notebook/vocabulary-item'

interface MarkMasteredDialogProps {
  /** The word that is to be marked; null closes the dialog. */
  readonly entry: VocabularyItem | null
  readonly onClose: () => void
}

/** Asks before a word counts as known, which can't be taken back. */
export function MarkMasteredDialog({ entry, onClose }: MarkMasteredDialogProps) {
  // While the dialog fades out, it says what it said when it was open.
  const [asked, setAsked] = useState(entry)
  if (entry && entry !== asked) setAsked(entry)
  return (
    <AlertDialog open={entry !== null} onOpenChange={(open) => open || onClose()}>
      <AlertDialogContent>
        {/* A late answer for one word doesn't close the question about the next. */}
        {asked && <MarkMasteredQuestion key={asked.id} entry={asked} onClose={onClose} />}
      </AlertDialogContent>
    </AlertDialog>
  )
}

function MarkMasteredQuestion({ entry, onClose }: { readonly entry: VocabularyItem; onClose(): void }) {
  const { masterOne } = useVocabularyMutations()
  const { isPending } = masterOne
  return (
    <>
      <AlertDialogHeader>
        <AlertDialogTitle>标记「{entry.spelling || '该生词'}」为认识？</AlertDialogTitle>
        <AlertDialogDescription>
          标记后这个词仍留在生词本里，可以在上方统计栏一次性移除。这一步不能撤销。
        </AlertDialogDescription>
      </AlertDialogHeader>
      <AlertDialogFooter cancel={{ disabled: isPending }}>
        <LoadingButton pending={isPending} onClick={() => masterOne.mutate(entry.id, { onSuccess: onClose })}>
          标记为认识
        </LoadingButton>
      </AlertDialogFooter>
    </>
  )
}
