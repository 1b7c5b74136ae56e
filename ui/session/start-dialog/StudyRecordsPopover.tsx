/*
 * Puts a button into the dialog's footer that opens the list of earlier sessions beside the
 * dialog. The popover holds whether it is open and whether finished sessions are left out; the
 * list below does the loading. A shared store remembers whether the button shows its label. A row
 * that is pressed first closes this popover through onClose and then the dialog through onLeave.
 */
import { useId, useRef, useState } from 'react'
import { Button } from '@/ui/kit/buttons/Button'
import { Switch } from '@/ui/kit/fields/Switch'
import { HistoryIcon } from '@/ui/kit/icons/icons'
import { Popover, PopoverContent, PopoverTitle, PopoverTrigger } from '@/ui/kit/popups/popover'
import { useSessionPlansStore } from '@/ui/session/plans/session-plans-store'
import { StudyRecordsList } from './StudyRecordsList'

/** In a narrow window it gets narrower: above the dialog there would be no room for a list. */
const BESIDE_DIALOG = { fallbackAxisSide: 'none' } as const

interface StudyRecordsPopoverProps {
  /** Closes the dialog around, before another page opens. */
  readonly onLeave: () => void
  /** Without its label, whatever the learner has seen. */
  readonly compact: boolean
}

/** The learner's earlier sessions, to be gone on with or begun anew. */
export function StudyRecordsPopover({ onLeave, compact }: StudyRecordsPopoverProps) {
  // Needed to find the dialog around the button, and itself the anchor if there is none.
  const triggerRef = useRef<HTMLButtonElement>(null)
  const [open, setOpen] = useState(false)
  // Kept here and not in the list, because the list is mounted anew when this changes.
  const [unfinishedOnly, setUnfinishedOnly] = useState(false)
  // Once this is set the label is drawn next to the icon, unless compact forbids it.
  const isLabelShown = useSessionPlansStore(({ studyRecordsLabelShown }) => studyRecordsLabelShown)
  const showLabel = useSessionPlansStore(({ showStudyRecordsLabel }) => showStudyRecordsLabel)
  // Runs whenever the pointer enters or the focus arrives; the check spares the store a write when
  // the label is already on.
  const noticeTrigger = () => {
    if (!isLabelShown) showLabel()
  }
  // Ties the visible text to the switch. A fixed id would clash if two of these were on one page.
  const switchId = useId()

  // The anchor is the whole dialog, so the list opens to its left and not over the fields. The key
  // of the list changes with the switch: that throws away its cursors, which belong to the other
  // selection, and starts again from the first page. The aria-label names the button also while
  // just the icon is drawn.
  return (
    <Popover open={open} onOpenChange={setOpen}>
      <PopoverTrigger
        ref={triggerRef}
        render={<Button type="button" variant="ghost-muted" size="md" />}
        aria-label="学习记录"
        data-testid="study-records-trigger"
        onPointerEnter={noticeTrigger}
        onFocus={noticeTrigger}
        className="-ms-control-inset-md"
      >
        <HistoryIcon />
        {isLabelShown && !compact && <span data-testid="study-records-label">学习记录</span>}
      </PopoverTrigger>
      <PopoverContent
        side="left"
        align="end"
        collisionAvoidance={BESIDE_DIALOG}
        anchor={() => triggerRef.current?.closest('[data-slot=dialog-content]') ?? triggerRef.current}
        className="w-84 max-w-(--available-width) gap-1.5"
      >
        <div className="flex items-center justify-between gap-4">
          <PopoverTitle>学习记录</PopoverTitle>
          <label htmlFor={switchId} className="flex items-center gap-2 text-caption text-muted-foreground">
            只看未结束
            <Switch
              id={switchId}
              size="sm"
              aria-label="只看未结束"
              checked={unfinishedOnly}
              onCheckedChange={setUnfinishedOnly}
            />
          </label>
        </div>
        <StudyRecordsList
          key={String(unfinishedOnly)}
          unfinishedOnly={unfinishedOnly}
          onClose={() => setOpen(false)}
          onLeave={onLeave}
        />
      </PopoverContent>
    </Popover>
  )
}
