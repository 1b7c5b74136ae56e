import { useState } from 'react'
import { formatCount } from '@/ui/core/phrases/numbers'
import { Button } from '@/ui/kit/buttons/Button'
import { LoadingButton } from '@/ui/kit/buttons/LoadingButton'
import {
  AlertDialog,
  AlertDialogContent,
  AlertDialogDescription,
  AlertDialogFooter,
  AlertDialogHeader,
  AlertDialogTitle,
} from '@/ui/kit/dialogs/alert-dialog'
import { InlineFeedback } from '@/ui/kit/feedback/InlineFeedback'
import { useVocabularyMutations } from '@/ui/vocabulary/notebook/use-vocabulary-mutations'

interface RemoveKnownAfterBatchProps {
  /** Those in the notebook whose words were judged as known in this pass. */
  readonly entryIds: readonly string[]
}

/** Offers to take out of the notebook what the learner knows by now. */
export function RemoveKnownAfterBatch({ entryIds }: RemoveKnownAfterBatchProps) {
  const { removeBatch } = useVocabularyMutations()
  const { isPending } = removeBatch
  const [open, setOpen] = useState(false)
  /** Stays while the removal is tried again. */
  const [failure, setFailure] = useState<string | null>(null)
  // Once they are removed, the button still says what it did, and keeps the focus. They may be brought back, too.
  const [shownCount, setShownCount] = useState(entryIds.length)
  const isRemoved = entryIds.length === 0
  if (!isRemoved && shownCount !== entryIds.length) setShownCount(entryIds.length)
  if (shownCount === 0) return null

  function changeOpen(next: boolean): void {
    if (isPending) return
    setOpen(next)
    setFailure(null)
  }
  const remove = () =>
    removeBatch.mutate([...entryIds], {
      onSuccess() {
        setOpen(false)
        setFailure(null)
      },
      onError: (error: unknown) => setFailure(error instanceof Error ? error.message : '稍后重试'),
    })

  const question = `移除本轮判为认识的 ${formatCount(shownCount)} 个词`
  return (
    <>
      <Button
        size="lg"
        variant="outline"
        disabled={isRemoved}
        focusableWhenDisabled
        onClick={() => changeOpen(true)}
      >
        {question}
      </Button>
      <AlertDialog open={open} onOpenChange={changeOpen}>
        <AlertDialogContent>
          <AlertDialogHeader>
            <AlertDialogTitle>{question}？</AlertDialogTitle>
            <AlertDialogDescription>
              移除后它们不再出现在生词本，可以在提示条上点击「撤销」。保留则继续留在列表里，随时可以再复习。
            </AlertDialogDescription>
          </AlertDialogHeader>
          {failure !== null && (
            <InlineFeedback
              message={`批量移除失败，${failure}`}
              onAction={remove}
              actionPending={isPending}
            />
          )}
          <AlertDialogFooter cancel={{ label: '保留在生词本', disabled: isPending }}>
            <LoadingButton variant="destructive-solid" pending={isPending} onClick={remove}>
              批量移除
            </LoadingButton>
          </AlertDialogFooter>
        </AlertDialogContent>
      </AlertDialog>
    </>
  )
}
