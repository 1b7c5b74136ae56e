/*
 * Shows the question that stands between ticking words and judging them, either as a modal dialog
 * or as a popover at the judgment button. The confirmation passed in owns the state: its pending
 * judgment picks the form and the texts, and its submit and close are what the buttons and
 * dismissals call. Both forms wrap their content so that the word at the cursor can be read aloud,
 * and both settle where the focus goes when they close.
 */
import { type ReactNode, type RefObject, useRef } from 'react'
import { formatCount } from '@/ui/core/phrases/numbers'
import { Button } from '@/ui/kit/buttons/Button'
import {
  AlertDialog,
  AlertDialogAction,
  AlertDialogContent,
  AlertDialogFooter,
  AlertDialogHeader,
  AlertDialogTitle,
} from '@/ui/kit/dialogs/alert-dialog'
import { Popover, PopoverClose, PopoverContent, PopoverFooter, PopoverTitle } from '@/ui/kit/popups/popover'
import { useWordCapabilities } from '@/ui/word/keys/use-word-capabilities'
import { judgmentTones } from '@/ui/word/labels/judgment-tones'
import type { PendingJudgment } from './confirmation-note'
import { judgmentButtonAnchor } from './judgment-button-anchor'
import type { Confirmation } from './use-judgment-confirmation'

interface JudgmentConfirmationProps {
  readonly confirmation: Confirmation
  /** Around the list and its bar. */
  readonly rootRef: RefObject<HTMLElement | null>
  /** Takes the focus afterwards. */
  readonly focusTarget: () => HTMLElement | null
  /** Reads the word at the cursor aloud. */
  readonly onRead: () => void
}

/**
 * Title and button are built from the same label, so they can't name different judgments. The
 * title also gives the number of words, the button doesn't.
 */
function textsOf({ judgment, wordIds }: PendingJudgment) {
  const { label } = judgmentTones[judgment]
  return { title: `${formatCount(wordIds.length)} 个词将记为${label}`, submit: `记为${label}` }
}

/** Asks whether the ticked words are to be judged. */
export function JudgmentConfirmation(props: JudgmentConfirmationProps) {
  const { pending } = props.confirmation
  // What is pending and whether the form is open are separate: with `open` false and a judgment
  // still pending, the form stays mounted and keeps its texts while it closes.
  if (!pending) return null
  return pending.form === 'dialog' ? (
    <ConfirmationDialog {...props} pending={pending} />
  ) : (
    <ConfirmationPopover {...props} pending={pending} />
  )
}

interface FormProps extends JudgmentConfirmationProps {
  readonly pending: PendingJudgment
}

function ConfirmationDialog({ confirmation, pending, focusTarget, onRead }: FormProps) {
  const { open, note, submit, close } = confirmation
  const texts = textsOf(pending)
  // The form never opens itself: `open` comes from the confirmation, and only a wish to close is
  // passed on. There is no cancel button here, so dismissing the dialog is what leads to close().
  return (
    <AlertDialog open={open} onOpenChange={(isOpen) => !isOpen && close()}>
      <AlertDialogContent size={note ? 'md' : 'default'} finalFocus={focusTarget}>
        <ReadsWord onRead={onRead}>
          <AlertDialogHeader>
            <AlertDialogTitle>{texts.title}</AlertDialogTitle>
          </AlertDialogHeader>
          {note && (
            <ol className="list-decimal space-y-2 ps-5 text-muted-foreground marker:text-faint-foreground">
              {note.items.map((item) => (
                <li key={item}>{item}</li>
              ))}
            </ol>
          )}
          <AlertDialogFooter>
            <AlertDialogAction onClick={submit}>{texts.submit}</AlertDialogAction>
          </AlertDialogFooter>
        </ReadsWord>
      </AlertDialogContent>
    </AlertDialog>
  )
}

function ConfirmationPopover({ confirmation, pending, rootRef, focusTarget, onRead }: FormProps) {
  // The note isn't read here. A pending judgment with something to explain needs the dialog form,
  // or the learner won't see it.
  const { open, submit, close } = confirmation
  const popupRef = useRef<HTMLDivElement>(null)
  const submitRef = useRef<HTMLButtonElement>(null)
  const texts = textsOf(pending)

  /** A learner who has gone on elsewhere by now stays there. */
  function finalFocus(): HTMLElement | null | false {
    const focused = document.activeElement
    // Focus counts as free when nothing has it, when it fell back to the body, or when it is still
    // inside the popup. If the learner has clicked into a field elsewhere, the result is false and
    // the focus isn't moved.
    const isFree = focused === null || focused === document.body || popupRef.current?.contains(focused)
    return isFree ? focusTarget() : false
  }

  // The anchor is a function, so the button of the pending judgment is looked up under the root
  // when the position is needed. Focus starts on the submit button, which lets Enter confirm at
  // once.
  return (
    <Popover open={open} onOpenChange={(isOpen) => !isOpen && close()}>
      <PopoverContent
        ref={popupRef}
        opensByItself
        side="top"
        anchor={() => judgmentButtonAnchor(rootRef.current, pending.judgment)}
        initialFocus={submitRef}
        finalFocus={finalFocus}
        className="w-auto"
      >
        <ReadsWord onRead={onRead}>
          <PopoverTitle className="text-body font-medium">{texts.title}</PopoverTitle>
          <PopoverFooter>
            <PopoverClose render={<Button size="sm" variant="outline" />}>取消</PopoverClose>
            <Button ref={submitRef} type="button" size="sm" onClick={submit}>
              {texts.submit}
            </Button>
          </PopoverFooter>
        </ReadsWord>
      </PopoverContent>
    </Popover>
  )
}

interface ReadsWordProps {
  readonly onRead: () => void
  readonly children: ReactNode
}

/** The word at the cursor can still be heard while the question is open. */
function ReadsWord({ onRead, children }: ReadsWordProps) {
  // Marks the area for which reading is registered. Both forms need it inside their own content,
  // around title and buttons alike.
  const ref = useRef<HTMLDivElement>(null)
  useWordCapabilities(ref, { read: onRead })
  // This element sits between the popup and its parts, so it takes over the popup's gap; without
  // that, title and buttons would lose their spacing.
  return (
    <div ref={ref} className="flex flex-col gap-[inherit]">
      {children}
    </div>
  )
}
