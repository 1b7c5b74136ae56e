import type { ReactNode } from 'react'
import { catalogChords } from '@/shared/contracts/keys/catalog'
import { Button } from '@/ui/kit/buttons/Button'
import { RotateCcwIcon } from '@/ui/kit/icons/icons'
import { ShortcutTooltip } from '@/ui/kit/shortcuts/ShortcutTooltip'
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import { sessionActionWidthClass } from './nav-row-layout'

interface SessionNavRowProps {
  readonly canGoBack: boolean
  readonly isOffline?: boolean
  readonly prevDisabled?: boolean
  readonly onPrev: () => void
  readonly leading?: ReactNode
  readonly children?: ReactNode
}

/** The way back and the way on. */
export function SessionNavRow({
  canGoBack,
  isOffline = false,
  prevDisabled = false,
  onPrev,
  leading,
  children,
}: SessionNavRowProps) {
  return (
    <div data-slot="session-nav-row" className="@container flex justify-center px-3 pt-4 pb-6">
      {/* In a very narrow card the way back stands above the grades, which need the whole line. */}
      <div className="relative flex min-w-0 items-center justify-center gap-2 @max-[400px]:has-data-[slot=session-judgment-row]:flex-wrap">
        {leading && !isOffline && (
          // Beside the row as long as there is room, so that the row stands still when it comes.
          <div className="flex shrink-0 @min-[470px]:absolute @min-[470px]:end-full @min-[470px]:me-2">
            {leading}
          </div>
        )}
        {canGoBack && !isOffline && <SessionPrevButton onPrev={onPrev} disabled={prevDisabled} />}
        {children}
      </div>
    </div>
  )
}

/** While a judgment is sent, these are disabled for a moment that nobody has to see. */
const briefDisablingClass =
  'transition-[color,background-color,border-color,box-shadow,scale,opacity] disabled:delay-150'

interface SessionPrevButtonProps {
  readonly onPrev: () => void
  readonly disabled?: boolean
}

function SessionPrevButton({ onPrev, disabled = false }: SessionPrevButtonProps) {
  return (
    <ShortcutTooltip label="上一个" action="session.prev">
      <Button
        type="button"
        variant="outline"
        size="lg"
        data-slot="session-nav-prev"
        disabled={disabled}
        onClick={onPrev}
        className={briefDisablingClass}
      >
        上一个
      </Button>
    </ShortcutTooltip>
  )
}

interface SessionNextButtonProps {
  readonly canGoNext: boolean
  readonly isLastWord?: boolean
  readonly isOffline?: boolean
  readonly label?: string | undefined
  readonly disabled?: boolean
  readonly emphasized?: boolean
  /** A word is passed by this button alone, so that the second half of a double click would pass the next one unread. */
  readonly passesUnjudged?: boolean
  readonly onNext: () => void
}

export function SessionNextButton({
  canGoNext,
  isLastWord = false,
  isOffline = false,
  label = '下一个',
  disabled = false,
  emphasized = false,
  passesUnjudged = false,
  onNext,
}: SessionNextButtonProps) {
  if (!canGoNext || isOffline) return null
  const text = isLastWord ? '完成' : label
  return (
    <ShortcutTooltip label={text} action={isLastWord ? 'session.finish' : 'session.next'}>
      <Button
        type="button"
        size="lg"
        data-slot="session-nav-next"
        data-complete-nudge={emphasized ? '' : undefined}
        disabled={disabled}
        onClick={(event) => {
          if (!passesUnjudged || event.detail !== 2) onNext()
        }}
        className={mergeClassNames(
          sessionActionWidthClass,
          briefDisablingClass,
          emphasized && 'border-ring ring-3 ring-(--focus-ring)',
        )}
      >
        {text}
      </Button>
    </ShortcutTooltip>
  )
}

interface SessionRejudgeButtonProps {
  /** Without it the button is disabled. */
  readonly onRejudge?: (() => void) | undefined
}

export function SessionRejudgeButton({ onRejudge }: SessionRejudgeButtonProps) {
  return (
    <ShortcutTooltip label="重新判断" chords={catalogChords('session.rejudge')}>
      <Button
        type="button"
        variant="outline"
        size="icon-lg"
        data-slot="session-nav-rejudge"
        aria-label="重新判断"
        disabled={!onRejudge}
        onClick={onRejudge}
        className={mergeClassNames('rounded-2xl', briefDisablingClass)}
      >
        <RotateCcwIcon />
      </Button>
    </ShortcutTooltip>
  )
}
