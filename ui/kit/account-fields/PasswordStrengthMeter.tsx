/*
 * Shows how many password rules are met as a row of bars, and which ones as a list below. Both are
 * drawn from the same result of checkPasswordRules on each render, so they can't disagree. The
 * bars carry the meter role, while the list says in hidden text whether each rule is met.
 */
import { motion } from 'motion/react'
import { CheckIcon, MinusIcon } from '@/ui/kit/icons/icons'
import { usePrefersReducedMotion } from '@/ui/kit/motion/reduced-motion'
import { springSnap } from '@/ui/kit/motion/transitions'
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import { checkPasswordRules } from './password-rules'

/**
 * The order is that of the list. A further rule also needs another entry in the tones, which run
 * from none met to all met, and another column in the grid of bars.
 */
const ruleLabels = [
  ['hasMinLength', '至少 8 位'],
  ['hasUpperCase', '大写字母'],
  ['hasLowerCase', '小写字母'],
  ['hasNumber', '数字'],
] as const

/** By how many rules are met. */
const tones = ['bg-muted-foreground', 'bg-destructive', 'bg-destructive', 'bg-warning', 'bg-success']
/**
 * Each bar starts this much after the one to its left: the fourth waits 0.09 seconds.
 */
const BAR_DELAY_SECONDS = 0.03

export function PasswordStrengthMeter({ password = '' }: { readonly password?: string | undefined }) {
  const reducedMotion = usePrefersReducedMotion()
  const rules = checkPasswordRules(password)
  // This count chooses one tone for all the bars and is also the value of the meter.
  const met = ruleLabels.filter(([rule]) => rules[rule]).length
  return (
    <div data-slot="password-strength" className="flex flex-col gap-2">
      {/* biome-ignore lint/a11y/useSemanticElements: the browser's own meter can't be drawn like this */}
      <div
        role="meter"
        aria-label="密码强度"
        aria-valuemin={0}
        aria-valuemax={ruleLabels.length}
        aria-valuenow={met}
        className="grid grid-cols-4 gap-1"
      >
        {ruleLabels.map(([rule], index) => {
          // Bars fill from the left by count, not by their own rule. With three rules met the
          // first three are filled in bg-warning, even when the second rule is the one that fails.
          const isFilled = index < met
          // Used only for filling: a bar that empties, or a learner who prefers less movement,
          // gets the change at once.
          const growth = { ...springSnap, delay: index * BAR_DELAY_SECONDS }
          return (
            <span key={rule} className="h-1 overflow-hidden rounded-full bg-fill-soft">
              <motion.span
                initial={false}
                animate={{ scaleX: isFilled ? 1 : 0 }}
                transition={isFilled && !reducedMotion ? growth : { duration: 0 }}
                className={`block size-full origin-left ${tones[met]}`}
              />
            </span>
          )
        })}
      </div>
      <ul className="grid grid-cols-2 gap-x-4 gap-y-1 text-caption">
        {ruleLabels.map(([rule, label]) => {
          // Here each entry does show its own rule.
          const isMet = rules[rule]
          const Mark = isMet ? CheckIcon : MinusIcon
          return (
            <li
              key={rule}
              className={mergeClassNames(
                'flex items-center gap-1',
                isMet ? 'text-(--readable-success)' : 'text-muted-foreground',
              )}
            >
              <Mark className="size-icon-xs shrink-0" />
              {label}
              <span className="sr-only">{isMet ? '，已满足' : '，未满足'}</span>
            </li>
          )
        })}
      </ul>
    </div>
  )
}
