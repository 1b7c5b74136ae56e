/*
 * Draws the preview's frame before there is a queue, with the same shell, tools and list as the
 * real page, so that little moves when that page takes its place. The buttons for the daily limit
 * and for starting lie under skeleton covers, with '00' holding the place of the count. The view
 * switch and the toolbar are drawn uncovered.
 */
import { Button } from '@/ui/kit/buttons/Button'
import { CalendarCheckIcon, PlayIcon } from '@/ui/kit/icons/icons'
import { PreviewWordViewSwitch } from '@/ui/kit/lists/PreviewWordViewSwitch'
import { SkeletonCover } from '@/ui/kit/surfaces/SkeletonCover'
import { usePreviewDisplayMode } from '@/ui/session/preview-shell/preview-view-state'
import { SessionPreviewShell } from '@/ui/session/preview-shell/SessionPreviewShell'
import { SessionPreviewToolbar } from '@/ui/session/preview-shell/SessionPreviewToolbar'
import { SessionPreviewWordList } from '@/ui/session/preview-shell/SessionPreviewWordList'
import { pendingReviewFacts, reviewFrame } from './review-frame'
import { dailyReviewLabel } from './SmartReviewSettingsPopover'
import { useReviewList } from './use-review-list'

/** The preview while it is not yet known what it will hold. */
export function SmartReviewLoading() {
  // No book and no queue: the hook is called for the display and the controls that the list and
  // the toolbar need.
  const { list } = useReviewList('', undefined)
  // The same key as on the real page, so both read the same view setting.
  const { view, changeView } = usePreviewDisplayMode('fsrs-preview')
  return (
    <SessionPreviewShell
      {...reviewFrame}
      sessionFactsPending={pendingReviewFacts}
      tools={
        <>
          <SkeletonCover className="rounded-md">
            <Button variant="secondary">
              <CalendarCheckIcon />
              {dailyReviewLabel('00')}
            </Button>
          </SkeletonCover>
          <PreviewWordViewSwitch view={view} onViewChange={changeView} />
          <SessionPreviewToolbar controls={list.controls} />
        </>
      }
      contentBusy
      content={
        <SessionPreviewWordList
          host="fsrs-preview"
          words={[]}
          view={view}
          display={list.display}
          pending={{ selection: true }}
        />
      }
      footer={
        <SkeletonCover className="rounded-2xl">
          <Button size="lg" className="min-w-44">
            <PlayIcon />
            开始复习
          </Button>
        </SkeletonCover>
      }
    />
  )
}
