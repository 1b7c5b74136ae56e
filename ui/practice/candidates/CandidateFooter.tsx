import { useLayoutEffect, useRef, useState } from 'react'
import { formatCount } from '@/ui/core/phrases/numbers'
import { Button } from '@/ui/kit/buttons/Button'
import { ignoreHeldEnter } from '@/ui/kit/buttons/held-enter'
import { PlayIcon } from '@/ui/kit/icons/icons'
import { ShortcutTooltip } from '@/ui/kit/shortcuts/ShortcutTooltip'
import { SkeletonCover } from '@/ui/kit/surfaces/SkeletonCover'
import { SkeletonInline } from '@/ui/kit/surfaces/SkeletonInline'

type PageStep = -1 | 1

const steps = [
  { by: -1, label: '上一页', chordKey: 'ArrowLeft' },
  { by: 1, label: '下一页', chordKey: 'ArrowRight' },
] as const satisfies readonly { readonly by: PageStep; readonly label: string; readonly chordKey: string }[]

const START_LABEL = '从这一页开始'
const rowClass = 'flex flex-wrap items-center justify-center gap-x-6 gap-y-2'

const pageText = (page: number, pageCount: number) =>
  `第 ${formatCount(page + 1)} 页，共 ${formatCount(pageCount)} 页`

interface CandidateFooterProps {
  readonly isLoading: boolean
  /** From 0. */
  readonly page: number
  readonly pageCount: number
  readonly canStart: boolean
  readonly onTurn: (by: PageStep) => void
  readonly onStart: () => void
}

/** Turns the pages, and starts from the one on screen. */
export function CandidateFooter({
  isLoading,
  page,
  pageCount,
  canStart,
  onTurn,
  onStart,
}: CandidateFooterProps) {
  /** Of the buttons, the one that had the focus last. */
  const [inUse, setInUse] = useState<PageStep | 'start'>('start')
  const inUseRef = useRef<HTMLButtonElement>(null)
  // While a page loads there are no buttons. Whoever has gone on to another control meanwhile stays there.
  useLayoutEffect(() => {
    const focused = document.activeElement
    if (!isLoading && (!focused || focused.contains(inUseRef.current)))
      inUseRef.current?.focus({ preventScroll: true })
  }, [isLoading])
  const focusProps = (button: typeof inUse) => ({
    ref: button === inUse ? inUseRef : undefined,
    onFocus: () => setInUse(button),
  })

  if (isLoading) return <FooterSkeleton />
  return (
    <div className={rowClass}>
      <p role="status" className="text-caption text-muted-foreground tabular-nums">
        {pageText(page, pageCount)}
      </p>
      <div className="flex items-center gap-2">
        {steps.map(({ by, label, chordKey }) => (
          <ShortcutTooltip key={by} label={label} action="list.page" chordKey={chordKey}>
            <Button
              {...focusProps(by)}
              type="button"
              variant="outline"
              disabled={by === -1 ? page === 0 : page >= pageCount - 1}
              focusableWhenDisabled
              onClick={() => onTurn(by)}
            >
              {label}
            </Button>
          </ShortcutTooltip>
        ))}
      </div>
      <Button
        {...focusProps('start')}
        type="button"
        size="lg"
        disabled={!canStart}
        onClick={onStart}
        onKeyDown={ignoreHeldEnter}
        className="min-w-44"
      >
        <PlayIcon />
        {START_LABEL}
      </Button>
    </div>
  )
}

function FooterSkeleton() {
  return (
    <div className={rowClass}>
      <SkeletonInline sample={pageText(0, 10)} className="text-caption" />
      <div className="flex items-center gap-2">
        {steps.map(({ by, label }) => (
          <SkeletonCover key={by}>
            <Button variant="outline">{label}</Button>
          </SkeletonCover>
        ))}
      </div>
      <SkeletonCover className="rounded-2xl">
        <Button size="lg" className="min-w-44">
          <PlayIcon />
          {START_LABEL}
        </Button>
      </SkeletonCover>
    </div>
  )
}
