/*
 * Draws the large start button inside a tooltip for the `home.start` shortcut; the key itself is
 * bound elsewhere, in the home view.
 */
import { LoadingButton } from '@/ui/kit/buttons/LoadingButton'
import { PlayIcon } from '@/ui/kit/icons/icons'
import { ShortcutTooltip } from '@/ui/kit/shortcuts/ShortcutTooltip'

interface StartButtonProps {
  readonly label: string
  readonly isStarting: boolean
  /**
   * Called without the click event, so a function with optional parameters of its own can be
   * passed.
   */
  readonly onStart: () => unknown
}

/** The one thing to press on the home screen. */
export function StartButton({ label, isStarting, onStart }: StartButtonProps) {
  return (
    <ShortcutTooltip label={label} action="home.start">
      <LoadingButton
        size="lg"
        pending={isStarting}
        onClick={() => onStart()}
        className="h-control-stacked gap-2 rounded-full px-7 text-l2"
      >
        <PlayIcon className="size-icon-lg" />
        {label}
      </LoadingButton>
    </ShortcutTooltip>
  )
}
