/*
 * Draws one earlier session as a row with title, caption and at most one button. The record's
 * status, together with what the list found out about restarting, gives the intent, and the intent
 * gives the button's label, look and target. Pressing it closes the list and the dialog and then
 * opens the page for the record. The skeleton uses the same line classes, so that loaded rows fit
 * into its place.
 */
import { useRouter } from '@tanstack/react-router'
import type { SessionRecord } from '@/shared/contracts/learning/record-answers'
import { Button } from '@/ui/kit/buttons/Button'
import { Skeleton } from '@/ui/kit/surfaces/Skeleton'
import { SkeletonText } from '@/ui/kit/surfaces/SkeletonText'
import type { RecordIntent } from '@/ui/session/records/record-intent'
import { studyRecordTarget } from './study-record-target'
import { studyRecordCaption, studyRecordProgress, studyRecordTitle } from './study-record-texts'

/** Lines break between the parts of a text, not inside them. */
const rowClass = 'flex flex-col py-1.5 break-keep wrap-anywhere'
/**
 * The minimum height holds the line at one size, whether or not the row has a button.
 */
const titleLineClass = 'flex min-h-control-sm items-center gap-2'
const captionClass = 'text-caption text-muted-foreground tabular-nums'

interface StudyRecordRowProps {
  readonly record: SessionRecord
  /**
   * Comes from the list, which compares the loaded records with each other; a row by itself can't
   * tell.
   */
  readonly isRestartable: boolean
  /** Closes the list. */
  readonly onClose: () => void
  /** Closes the dialog around, too, before another page opens. */
  readonly onLeave: () => void
}

export function StudyRecordRow({ record, isRestartable, onClose, onLeave }: StudyRecordRowProps) {
  const router = useRouter()
  const title = studyRecordTitle(record)
  const intent = intentFor(record, isRestartable)
  const isContinued = intent === 'continue'
  // The popover and the dialog are closed before the router moves on, so neither is left open over
  // the page that comes next.
  const open = (chosen: RecordIntent['intent']) => {
    onClose()
    onLeave()
    const place = studyRecordTarget(record, chosen, Date.now())
    // The page that the dialog lies on takes the record up itself; the way back must not lead to it once more.
    const isSamePage = router.buildLocation(place).pathname === router.state.location.pathname
    // Just the path is compared: a target that differs in its search parameters alone still
    // replaces the history entry. Any other path adds a new one.
    void router.navigate({ ...place, replace: isSamePage })
  }
  return (
    <li data-testid="study-record-row" data-status={record.status} className={rowClass}>
      <div className={titleLineClass}>
        <div className="min-w-0 flex-1">{title}</div>
        {intent && (
          <Button
            type="button"
            variant={isContinued ? 'outline' : 'ghost'}
            size="sm"
            aria-label={
              isContinued ? `接着${title}，已过 ${studyRecordProgress(record)}` : `重新开始${title}`
            }
            onClick={() => open(intent)}
          >
            {isContinued ? '接着' : '重新开始'}
          </Button>
        )}
      </div>
      <div className={captionClass}>{studyRecordCaption(record)}</div>
    </li>
  )
}

/**
 * A session in progress can be gone on with, whatever isRestartable says. One that is over and
 * can't be restarted gives null, and its row has no button.
 */
function intentFor({ status }: SessionRecord, isRestartable: boolean): RecordIntent['intent'] | null {
  if (status === 'in_progress') return 'continue'
  return isRestartable ? 'restart' : null
}

/** As high as a row to come. */
export function StudyRecordRowSkeleton() {
  return (
    <li aria-hidden="true" className={rowClass}>
      <div className={titleLineClass}>
        <Skeleton className="h-3.5 w-40 rounded-sm" />
      </div>
      <SkeletonText lastLineClassName="w-56" className={captionClass} />
    </li>
  )
}
