/*
 * Shows a failure in place of the page and reports it. The raw error is normalized once; that
 * result feeds both the report, sent from an effect, and the button that copies the details.
 */
import { useEffect, useMemo } from 'react'
import { normalizeError } from '@/ui/core/failures/normalize-error'
import { reportFault } from '@/ui/core/failures/report-fault'
import { Button } from '@/ui/kit/buttons/Button'
import { CopyButton } from '@/ui/kit/feedback/CopyButton'
import { Empty } from '@/ui/kit/feedback/Empty'
import { errorReportCopy } from '@/ui/kit/feedback/error-report'
import { WarningCircleIcon } from '@/ui/kit/icons/icons'

interface RouteErrorProps {
  readonly error: unknown
  /** Which part of the page failed, for the report. */
  readonly boundary: string
  /**
   * A window fills the viewport's height, a region only that of its parent.
   */
  readonly placement: 'window' | 'region'
}

/** In place of a page that could not be drawn. */
export function RouteError({ error, boundary, placement }: RouteErrorProps) {
  // Memoized so the effect below sees the same object on each render; a fresh one could report the
  // same error again.
  const failure = useMemo(() => normalizeError(error), [error])
  useEffect(() => reportFault(failure, { error, extra: { boundary } }), [failure, error, boundary])
  // May be empty, in which case no copy button is shown. The other two buttons load the page anew
  // instead of using the router, which drops the state in memory.
  const copy = errorReportCopy(failure)
  return (
    <div className={placement === 'window' ? 'flex h-dvh flex-col' : 'flex h-full flex-col'}>
      <Empty
        tone="error"
        fill
        icon={WarningCircleIcon}
        title="页面加载失败"
        description="重新加载通常可以恢复。仍然失败时，返回首页重新进入。"
        action={
          <>
            <Button onClick={() => window.location.reload()}>重试</Button>
            <Button variant="outline" onClick={() => window.location.assign('/')}>
              返回首页
            </Button>
            {copy && <CopyButton {...copy} variant="ghost" />}
          </>
        }
      />
    </div>
  )
}
