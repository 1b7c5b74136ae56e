/*
 * Stacks two panels with a handle between them. CSS sizes the lower one until a drag or a key
 * press on the handle stores a percentage. That percentage belongs to a key made of the content,
 * its view and the collapsed flags, and is dropped as soon as the key changes. Meanwhile the real
 * heights are measured for the handle only, so that a change starts from what is on the screen.
 */
import { type ReactNode, useCallback, useRef, useState } from 'react'
import { ResizableControlledHandle } from '@/ui/kit/columns/ResizableControlledHandle'
import { useControlledResize } from '@/ui/kit/columns/use-controlled-resize'
import { useElementResize } from '@/ui/kit/surfaces/use-element-resize'
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import { type ReportStackContent, StackContentContext } from './aside-context'
import { clampStackShare, noStackContent, reportedContent, STACK_SHARE, shareBelow } from './stack-size'

export interface ContentAsideStackProps {
  /**
   * If either panel is missing, the other takes the full height and there is no handle.
   */
  readonly top?: ReactNode
  readonly bottom?: ReactNode
  /** The word, or whatever else both panels are about. */
  readonly contentKey: string
  /**
   * Only informs the stack, which adapts heights and handle; collapsing the panel itself is left
   * to the caller.
   */
  readonly topCollapsed?: boolean
  readonly bottomCollapsed?: boolean
  readonly handleLabel: string
}

/**
 * A height together with the key it was set under; under any other key it doesn't count.
 */
interface DraggedShare {
  readonly percent: number
  readonly resetKey: string
}

/**
 * Two panels, one above the other. The lower one is as high as its content up to a limit, until the learner drags it;
 * that height holds as long as the same content is shown in both.
 */
export function ContentAsideStack({
  top,
  bottom,
  contentKey,
  topCollapsed = false,
  bottomCollapsed = false,
  handleLabel,
}: ContentAsideStackProps) {
  const stackRef = useRef<HTMLDivElement>(null)
  const bottomRef = useRef<HTMLDivElement>(null)
  const hasBoth = Boolean(top && bottom)

  const [content, setContent] = useState(noStackContent)
  // The updater form needs no dependencies, so the function stays the same and the content's
  // reporting effect doesn't run again with each render.
  const reportContent = useCallback<ReportStackContent>(
    (reporter, identity) => setContent((before) => reportedContent(before, reporter, identity)),
    [],
  )
  // With "abandon" at epoch 3 and both panels open this is abandon|3|false|false; collapsing the
  // upper one makes it abandon|3|true|false.
  const resetKey = [contentKey, content.epoch, topCollapsed, bottomCollapsed].join('|')

  const [dragged, setDragged] = useState<DraggedShare | null>(null)
  // Clearing is needed besides the comparison below: if the old key came back, the old height
  // would come back with it. The condition is false after clearing, so setting state during render
  // doesn't loop.
  if (dragged && dragged.resetKey !== resetKey) setDragged(null)
  const percent = dragged?.resetKey === resetKey ? dragged.percent : null
  const drag = (share: number) => setDragged({ percent: clampStackShare(share), resetKey })

  const measuredShare = useMeasuredShare(stackRef, bottomRef, hasBoth)
  // A dragged height comes first, then the measured one; the constant serves only until something
  // has been measured.
  const share = percent ?? measuredShare ?? STACK_SHARE.unmeasured
  const enabled = hasBoth && !topCollapsed && !bottomCollapsed
  // The handle sits above the panel it sizes, so moving it up makes the value grow. An automatic
  // height may lie outside the drag limits, and the range widens to hold it: with a lower limit of
  // 20, a measured 12.4 gives a minimum of 12. Drags are still clamped.
  const handle = useControlledResize({
    axis: 'y',
    grows: 'negative',
    step: 1,
    value: share,
    min: Math.min(STACK_SHARE.min, Math.floor(share)),
    max: Math.max(STACK_SHARE.max, Math.ceil(share)),
    enabled,
    generation: resetKey,
    measure: () => stackRef.current?.getBoundingClientRect(),
    valueAt: shareBelow,
    onDraft: drag,
    // A commit without a value leaves the share as the drafts have set it.
    onCommit: (next) => {
      if (next !== undefined) drag(next)
    },
  })

  // Only the lower panel is given the report function of this stack, so a new view in the upper
  // one doesn't reset the height.
  return (
    <div
      ref={stackRef}
      data-slot="content-aside-stack"
      data-mode={percent === null ? 'auto' : 'dragged'}
      data-top-collapsed={topCollapsed ? '' : undefined}
      className="flex size-full min-h-0 min-w-0 flex-col"
    >
      {top && (
        <div
          data-slot="content-aside-stack-top"
          className={hasBoth && topCollapsed ? 'min-h-0 flex-none' : 'min-h-0 flex-1'}
        >
          {top}
        </div>
      )}
      {hasBoth && (
        <ResizableControlledHandle
          {...handle}
          data-slot="content-aside-stack-handle"
          aria-label={handleLabel}
          aria-disabled={!enabled}
          tabIndex={enabled ? 0 : -1}
        />
      )}
      {bottom && (
        <div
          ref={bottomRef}
          data-slot="content-aside-stack-bottom"
          className={mergeClassNames(
            'flex min-h-0 flex-col',
            bottomHeightClass(hasBoth, topCollapsed, percent),
          )}
          style={percent === null ? undefined : { height: `${percent}%` }}
        >
          <StackContentContext value={reportContent}>{bottom}</StackContentContext>
        </div>
      )}
    </div>
  )
}

/**
 * A dragged panel must not flex, or its inline percentage wouldn't hold. Otherwise the content
 * sets the height up to two fifths, 240 of 600 pixels. Content that fills the body has no height
 * to go by and gets the two fifths outright, or all the remaining room once the upper panel is
 * collapsed.
 */
function bottomHeightClass(hasBoth: boolean, topCollapsed: boolean, percent: number | null): string {
  if (!hasBoth) return 'flex-1'
  if (percent !== null) return 'flex-none'
  return topCollapsed
    ? 'flex-initial has-data-body-fill:flex-1'
    : 'max-h-2/5 flex-none has-data-body-fill:h-2/5'
}

type ElementRef = { readonly current: HTMLElement | null }

/**
 * Gives the lower panel's share in percent: 150 of 600 pixels is 25. A stack without height is
 * skipped, as it would mean dividing by zero. The last result stays when measuring is disabled.
 */
function useMeasuredShare(stackRef: ElementRef, bottomRef: ElementRef, enabled: boolean): number | null {
  const [measured, setMeasured] = useState<number | null>(null)
  const measure = () => {
    const [stack, bottom] = [stackRef.current, bottomRef.current]
    if (stack && bottom && stack.clientHeight > 0)
      setMeasured((bottom.offsetHeight / stack.clientHeight) * 100)
  }
  useElementResize(stackRef, measure, { disabled: !enabled })
  useElementResize(bottomRef, measure, { disabled: !enabled })
  return measured
}
