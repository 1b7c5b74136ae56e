import type { KeyPlatform } from '@/shared/contracts/keys/chord'
import { formatChordRun, groupDigitRuns } from '@/ui/core/keys/chord-text'
import type { LiveBinding } from '@/ui/core/keys/key-binding'
import { Kbd } from '@/ui/kit/shortcuts/Kbd'
import { mergeClassNames } from '@/ui/kit/theme/class-names'

interface ShortcutRowProps {
  readonly shortcut: LiveBinding
  /** Whose key names to show; the learner's own unless said otherwise. */
  readonly platform?: KeyPlatform
  readonly className?: string
}

/** An action with its keys, as a term and its definition. */
export function ShortcutRow({ shortcut: { label, chords }, platform, className }: ShortcutRowProps) {
  return (
    <div
      className={mergeClassNames(
        'flex min-h-control-lg items-center justify-between gap-4 px-control-inset-lg py-1.5',
        className,
      )}
    >
      <dt>{label}</dt>
      <dd className="flex flex-wrap justify-end gap-1">
        {groupDigitRuns(chords).map((run) => (
          <Kbd key={formatChordRun(run, platform)} run={run} platform={platform} decorative={false} />
        ))}
      </dd>
    </div>
  )
}
