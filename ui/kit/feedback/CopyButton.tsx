/*
 * Copies a text on a press and shows how it went: a check mark and another label on success, or a
 * value to select by hand on failure. `copy` awaits `writeClipboardText` and stores the outcome
 * with the text it belongs to, and the render derives everything shown from that pair.
 */
import { useRef, useState } from 'react'
import { Button, type ButtonProps } from '@/ui/kit/buttons/Button'
import { CheckIcon, CopyIcon } from '@/ui/kit/icons/icons'
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import { writeClipboardText } from './clipboard'

/** What a copy button copies, and what it says about it. */
export interface ErrorReportCopy {
  readonly text: string
  readonly idleLabel: string
  readonly copiedLabel: string
  /** What the learner copies by hand when the clipboard refuses. */
  readonly fallback: { readonly label: string; readonly value: string }
  /** Told of every press, however the copying ends. */
  readonly onCopy?: () => void
}

export interface CopyButtonProps
  extends ErrorReportCopy,
    Pick<ButtonProps, 'size' | 'variant' | 'className'> {}

type CopyOutcome = 'copied' | 'failed'

export function CopyButton({
  text,
  idleLabel,
  copiedLabel,
  fallback,
  onCopy,
  size,
  variant = 'outline',
  className,
}: CopyButtonProps) {
  const [last, setLast] = useState<{ readonly text: string; readonly outcome: CopyOutcome }>()
  // A ref, since counting a press needs no render and `copy` must read the latest number after its
  // await.
  const attempts = useRef(0)
  // An outcome holds only for the text it was stored with: when `text` changes, the button is back
  // to its idle label without an effect to reset it.
  const outcome = last?.text === text ? last.outcome : undefined
  const failure = `复制失败，${fallback.label}`

  async function copy() {
    onCopy?.()
    attempts.current += 1
    const attempt = attempts.current
    const isTaken = await writeClipboardText(text)
    // Only the latest press may report. If press 1 is still waiting when press 2 raises the count
    // to 2, the result of 1 is dropped.
    if (attempt === attempts.current) setLast({ text, outcome: isTaken ? 'copied' : 'failed' })
  }

  // The status span stays mounted while empty, because screen readers announce changes in a live
  // region that already exists.
  return (
    <span
      data-slot="copy-button"
      className={mergeClassNames('inline-flex flex-wrap items-center gap-x-2 gap-y-1', className)}
    >
      <Button type="button" variant={variant} size={size} onClick={copy}>
        {outcome === 'copied' ? (
          <CheckIcon data-icon="inline-start" />
        ) : (
          <CopyIcon data-icon="inline-start" />
        )}
        {outcome === 'copied' ? copiedLabel : idleLabel}
      </Button>
      <span role="status" className="sr-only">
        {outcome === 'copied' && copiedLabel}
        {outcome === 'failed' && `${failure} ${fallback.value}`}
      </span>
      {outcome === 'failed' && (
        <span className="text-caption text-muted-foreground">
          {failure} <code className="font-mono tabular-nums select-all">{fallback.value}</code>
        </span>
      )}
    </span>
  )
}
