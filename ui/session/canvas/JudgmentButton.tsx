/*
 * Draws one judgment as a button with a tooltip, and answers a press on the button itself. Icon,
 * colours and the default label are looked up in judgmentTones by the value. A confirmation swaps
 * the colours, replays the icon's entrance and, at a milestone, puts a badge above the button.
 */
import type { KeyChord } from '@/shared/contracts/keys/chord'
import type { Judgment } from '@/shared/contracts/learning/enumerations'
import { Badge } from '@/ui/kit/buttons/Badge'
import { Button } from '@/ui/kit/buttons/Button'
import { ShortcutTooltip } from '@/ui/kit/shortcuts/ShortcutTooltip'
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import { judgmentTones } from '@/ui/word/labels/judgment-tones'
import type { JudgmentFeedback } from './judgment-feedback'

interface JudgmentButtonProps {
  readonly value: Judgment
  readonly label?: string | undefined
  readonly size?: 'sm' | 'default' | 'lg'
  /**
   * Without a chord the tooltip gets an empty list of keys and shows just the label.
   */
  readonly chord?: KeyChord | undefined
  /** Keeps the tooltip with the key closed. */
  readonly hintSuppressed?: boolean
  /**
   * Undefined leaves the attribute out, which makes this a plain button; false makes it a toggle
   * that isn't pressed.
   */
  readonly pressed?: boolean | undefined
  readonly disabled?: boolean
  /** For a button that is disabled by its own press. */
  readonly focusableWhenDisabled?: boolean
  readonly onClick: () => void
  /**
   * Its seq is the key of the icon. When it goes from 4 to 5, React mounts a new icon and the
   * scaling plays again, even if the same grade is confirmed twice.
   */
  readonly confirmed?: JudgmentFeedback | null
  /**
   * Changes the look alone; the button still takes presses unless it is disabled.
   */
  readonly dimmed?: boolean
}

const pressedClass =
  'aria-pressed:border-(--control-surface-pressed-edge) aria-pressed:bg-(--control-surface-pressed)'

/** One grade to judge a word by. */
export function JudgmentButton({
  value,
  label = judgmentTones[value].label,
  size = 'lg',
  chord,
  hintSuppressed = false,
  pressed,
  disabled = false,
  focusableWhenDisabled = false,
  onClick,
  confirmed = null,
  dimmed = false,
}: JudgmentButtonProps) {
  // The icon gets a capital name because JSX reads a lower-case one as an HTML element.
  const { icon: Icon, iconClass, confirmedClass } = judgmentTones[value]
  return (
    <ShortcutTooltip label={label} chords={chord ? [chord] : []} disabled={hintSuppressed}>
      <Button
        type="button"
        variant="secondary"
        size={size}
        data-judgment={value}
        data-judgment-confirmed={confirmed ? '' : undefined}
        aria-pressed={pressed}
        disabled={disabled}
        focusableWhenDisabled={focusableWhenDisabled}
        onClick={onClick}
        className={mergeClassNames(
          'relative',
          pressedClass,
          // The answer to a press must not fade in.
          confirmed && `${confirmedClass} transition-[translate,scale]`,
          dimmed && 'opacity-50',
        )}
      >
        <Icon
          key={confirmed?.seq}
          data-icon="inline-start"
          aria-hidden
          className={
            confirmed
              ? 'transition-[scale] duration-(--motion-duration-base) ease-(--motion-ease-out) motion-safe:starting:scale-50'
              : iconClass
          }
        />
        {label}
        {confirmed?.milestone && <StreakBadge count={confirmed.milestone} />}
      </Button>
    </ShortcutTooltip>
  )
}

/**
 * Placed absolutely against the button, so its coming moves neither icon nor label. It lies
 * outside the button's edge but is its child, so without pointer-events-none a click on it would
 * count as a press.
 */
function StreakBadge({ count }: { readonly count: number }) {
  return (
    <span className="pointer-events-none absolute inset-x-0 bottom-full mb-1.5 flex justify-center">
      <Badge
        variant="success"
        size="sm"
        data-judgment-milestone={count}
        className="motion-fade tabular-nums transition-[opacity,translate] motion-safe:starting:translate-y-1 motion-safe:starting:opacity-0"
      >
        ×{count}连击
      </Badge>
    </span>
  )
}
