/*
 * Shows the words that changed elsewhere in two sections, one to skip and one to add back, each
 * with a checkbox for the whole section. The ticks live here until the learner confirms; from then
 * on the boxes are locked and show what was sent. Title, description and confirm label are worked
 * out from the drift and the current selection, so they change with each tick. Answers leave
 * through onAnswer, and a failed one is sent again through onRetry.
 */
import { type Ref, useMemo, useState } from 'react'
import type { ExclusionReason } from '@/shared/contracts/learning/enumerations'
import type { ResumeDrift, ResumeDriftItem } from '@/shared/contracts/learning/resume-drift'
import { formatCount } from '@/ui/core/phrases/numbers'
import { LoadingButton } from '@/ui/kit/buttons/LoadingButton'
import {
  AlertDialogBody,
  AlertDialogDescription,
  AlertDialogFooter,
  AlertDialogHeader,
  AlertDialogTitle,
} from '@/ui/kit/dialogs/alert-dialog'
import { InlineFeedback } from '@/ui/kit/feedback/InlineFeedback'
import { Checkbox } from '@/ui/kit/fields/Checkbox'
import { OptionLabel } from '@/ui/kit/fields/OptionLabel'
import { SkippedWordsList } from '@/ui/session/skipped/SkippedWordsList'
import { skippedWordsFromItems } from './changed-words'
import { resumeDriftTexts } from './drift-texts'
import type { DriftHost, ResumeDriftAnswer } from './resume-drift'
import type { ResumeDriftPromptState } from './use-resume-drift-prompt'

/** So few words need no folding. */
const RESUME_DRIFT_FIXED_OPEN_LIMIT = 8

const KEEP_LABEL = '照常接着学'
const everything: ResumeDriftAnswer = { skip: true, restore: true }
const nothing: ResumeDriftAnswer = { skip: false, restore: false }

export interface DriftQuestionProps {
  readonly drift: ResumeDrift
  readonly host: DriftHost
  /** Null when it isn't known. */
  readonly remainingWords: number | null
  readonly walkedNone?: boolean
  readonly status: ResumeDriftPromptState['status']
  /**
   * The ticks of the decision that was sent. When null, the local ticks are shown instead.
   */
  readonly sentSelection?: ResumeDriftAnswer | null
  readonly onAnswer: (answer: ResumeDriftAnswer) => void
  readonly onRetry?: (() => void) | undefined
  readonly primaryRef: Ref<HTMLButtonElement>
}

/**
 * The side is part of it because the same reason can occur in both sections.
 */
interface OpenGroup {
  readonly side: keyof ResumeDriftAnswer
  readonly reason: ExclusionReason
}

/** What the dialog holds; it begins anew with each question. */
export function DriftQuestion({
  drift,
  host,
  remainingWords,
  walkedNone = false,
  status,
  sentSelection = null,
  onAnswer,
  onRetry,
  primaryRef,
}: DriftQuestionProps) {
  // Both sides start ticked, so confirming at once accepts every change.
  const [ticked, setTicked] = useState(everything)
  const [openGroup, setOpenGroup] = useState<OpenGroup | null>(null)
  const isAsking = status === 'asking'
  // After sending, the ticks must match the decision under way, since a retry repeats that one and
  // not what the boxes held locally.
  const selection = isAsking ? ticked : (sentSelection ?? ticked)
  const texts = resumeDriftTexts({ drift, selection, host, remainingWords, walkedNone })

  const lists = useMemo(
    () => ({ skip: skippedWordsFromItems(drift.skip), restore: skippedWordsFromItems(drift.restore) }),
    [drift],
  )
  const all = [...drift.skip, ...drift.restore]
  // Counts both sections together: 5 to skip and 3 to add back stay open, while one word more
  // makes the groups foldable.
  const fixedOpen = all.length <= RESUME_DRIFT_FIXED_OPEN_LIMIT
  // Both sections receive the spellings of both sides, so they can be laid out alike. Foldable
  // lists get none.
  const alignSpellings = useMemo(
    () => (fixedOpen ? [...drift.skip, ...drift.restore].map(({ spelling }) => spelling) : undefined),
    [fixedOpen, drift],
  )
  // Likewise taken from both sides, so that each section knows the counts of the other.
  const alignGroupCounts = [...lists.skip.groups, ...lists.restore.groups].map(({ count }) => count)

  // A side without items yields false, which React renders as nothing, so its checkbox is missing
  // too. Its tick stays true in the selection all the same.
  const section = (side: keyof ResumeDriftAnswer, items: readonly ResumeDriftItem[], action: string) =>
    items.length > 0 && (
      <section className="flex flex-col gap-1">
        <OptionLabel className="py-1 font-medium">
          <Checkbox
            checked={selection[side]}
            disabled={!isAsking}
            onCheckedChange={(checked) => setTicked((before) => ({ ...before, [side]: checked }))}
          />
          {`${action}这 ${formatCount(items.length)} 个词`}
        </OptionLabel>
        <SkippedWordsList
          list={lists[side]}
          labels={side === 'restore' ? 'restorable' : 'skipped'}
          fullWidth
          fixedOpen={fixedOpen}
          expansion={{
            // One state serves both sections, so opening a group in one closes whichever group was
            // open in either.
            isOpen: (reason) => openGroup?.side === side && openGroup.reason === reason,
            setOpen: (reason, open) => setOpenGroup(open ? { side, reason } : null),
          }}
          alignSpellings={alignSpellings}
          alignGroupCounts={alignGroupCounts}
        />
      </section>
    )

  // The primary ref moves between the two buttons. Without a confirm label only the keep button is
  // left, so it becomes primary and takes the ref; the dialog thus still has a button to focus.
  // After a failure the confirm button retries instead of answering, which keeps the decision the
  // same.
  return (
    <>
      <AlertDialogHeader>
        <AlertDialogTitle>{texts.title}</AlertDialogTitle>
        <AlertDialogDescription>{texts.description}</AlertDialogDescription>
        {status === 'failed' && <InlineFeedback message="这次确认没有送达，再按一次会按同样的勾选提交。" />}
      </AlertDialogHeader>
      <AlertDialogBody contentClassName="flex flex-col gap-4">
        {section('skip', drift.skip, '跳过')}
        {section('restore', drift.restore, '加回')}
      </AlertDialogBody>
      <AlertDialogFooter
        cancel={{
          label: KEEP_LABEL,
          disabled: !isAsking,
          // Keeping ignores the ticks: it answers with neither side, whatever the boxes show.
          onClick: () => onAnswer(nothing),
          ...(texts.confirmLabel === null && { primary: true, ref: primaryRef }),
        }}
      >
        {texts.confirmLabel !== null && (
          <LoadingButton
            ref={primaryRef}
            pending={status === 'sending'}
            onClick={() => (status === 'failed' ? onRetry?.() : onAnswer(selection))}
          >
            {texts.confirmLabel}
          </LoadingButton>
        )}
      </AlertDialogFooter>
    </>
  )
}
