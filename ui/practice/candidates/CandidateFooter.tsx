import { type ReactNode, useRef } from 'react'
import { formatCount } from '@/ui/core/phrases/numbers'
import { Button } from '@/ui/kit/buttons/Button'
import { ignoreHeldEnter } from '@/ui/kit/buttons/held-enter'
import { useFocusWhenFree } from '@/ui/kit/buttons/use-focus-when-free'
import { PlayIcon } from '@/ui/kit/icons/icons'
import { ShortcutTooltip } from '@/ui/kit/shortcuts/ShortcutTooltip'
import { Skeleton } from '@/ui/kit/surfaces/Skeleton'
import { SkeletonInline } from '@/ui/kit/surfaces/SkeletonInline'
import { mergeClassNames } from '@/ui/kit/theme/class-names'

type PageStep = -1 | 1

const steps = [
  { by: -1, label: '上一页', chordKey: 'ArrowLeft' },
  { by: 1, label: '下一页', chordKey: 'ArrowRight' },
] as const satisfies readonly { readonly by: PageStep; readonly label: string; readonly chordKey: string }[]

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
  const startRef = useRef<HTMLButtonElement>(null)
  useFocusWhenFree(startRef, true)
  return (
    <div className="flex flex-wrap items-center justify-center gap-x-6 gap-y-2">
      <p role="status" className="text-caption text-muted-foreground tabular-nums">
        {isLoading ? <SkeletonInline sample={pageText(0, 10)} /> : pageText(page, pageCount)}
      </p>
      <div className="flex items-center gap-2">
        {steps.map(({ by, label, chordKey }) => (
          <ButtonPlace key={by} isLoading={isLoading}>
            <ShortcutTooltip label={label} action="list.page" chordKey={chordKey}>
              <Button
                type="button"
                variant="outline"
                disabled={isLoading || (by === -1 ? page === 0 : page >= pageCount - 1)}
                focusableWhenDisabled
                onClick={() => onTurn(by)}
              >
                {label}
              </Button>
            </ShortcutTooltip>
          </ButtonPlace>
        ))}
      </div>
      <ButtonPlace isLoading={isLoading} className="rounded-2xl">
        <Button
          ref={startRef}
          type="button"
          size="lg"
          disabled={isLoading || !canStart}
          focusableWhenDisabled
          onClick={onStart}
          onKeyDown={ignoreHeldEnter}
          className="min-w-44"
        >
          <PlayIcon />
          从这一页开始
        </Button>
      </ButtonPlace>
    </div>
  )
}

interface ButtonPlaceProps {
  readonly isLoading: boolean
  /** Of the placeholder. */
  readonly className?: string
  readonly children: ReactNode
}

/** Covers its button while a page loads. The button stays beneath, so that it keeps the focus. */
function ButtonPlace({ isLoading, className, children }: ButtonPlaceProps) {
  return (
    <span className={mergeClassNames('relative inline-flex', isLoading && '[&>button]:opacity-0!')}>
      {children}
      {isLoading && (
        <Skeleton
          as="span"
          className={mergeClassNames(
            'absolute inset-0 [button:focus-visible~&]:ring-3 [button:focus-visible~&]:ring-(--focus-ring)',
            className,
          )}
        />
      )}
    </span>
  )
}
