import { type KeyboardEvent, memo, type ReactNode, useRef, useState } from 'react'
import type { KeyAction } from '@/shared/contracts/keys/catalog'
import { CloseButton } from '@/ui/kit/buttons/CloseButton'
import { FadePresence } from '@/ui/kit/motion/FadePresence'
import { overlayPopoverSurfaceClass } from '@/ui/kit/popups/overlay-surfaces'
import { ShortcutTooltip } from '@/ui/kit/shortcuts/ShortcutTooltip'
import { Separator } from '@/ui/kit/surfaces/Separator'
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import { SelectionCount } from './SelectionCount'
import { useReturnedFocus } from './use-returned-focus'
import { useSelectionBarPlacement } from './use-selection-bar-placement'

export interface SelectionActionBarProps {
  readonly selectedCount: number
  /** The most that can be selected, so that the count keeps its width. */
  readonly selectionCapacity: number
  readonly label: string
  readonly onClear: () => void
  readonly clearDisabled?: boolean
  /** The key action whose keys the clear button names. */
  readonly clearShortcut?: KeyAction | undefined
  readonly notice?: ReactNode
  readonly children?: ReactNode
}

const clearLabel = '取消选择'

interface BarActionsProps {
  readonly isOpen: boolean
  readonly children: ReactNode
}

/** Buttons that go or change with the selection would make the bar jump while it fades out. */
const BarActions = memo(
  ({ children }: BarActionsProps) => children,
  (_shown, { isOpen }) => !isOpen,
)

/** What can be done with all that is selected. It shows while something is, or while it has something to say. */
export function SelectionActionBar({
  selectedCount,
  selectionCapacity,
  label,
  onClear,
  clearDisabled = false,
  clearShortcut,
  notice,
  children,
}: SelectionActionBarProps) {
  const capsuleRef = useRef<HTMLDivElement>(null)
  const hasSelection = selectedCount > 0
  const isOpen = hasSelection || Boolean(notice)
  // What is withdrawn fades out with the bar, not before it.
  const [last, setLast] = useState({ notice, hasSelection })
  if (isOpen && (last.notice !== notice || last.hasSelection !== hasSelection)) {
    setLast({ notice, hasSelection })
  }
  const shown = isOpen ? { notice, hasSelection } : last
  const hasNotice = Boolean(shown.notice)
  useSelectionBarPlacement(capsuleRef, isOpen)
  const focusWatch = useReturnedFocus(capsuleRef, { isOpen, hasSelection })

  function clearOnEscape(event: KeyboardEvent<HTMLElement>) {
    // Dialogs and menus of the actions answer the key themselves.
    const isInside = event.target instanceof Node && event.currentTarget.contains(event.target)
    if (event.key !== 'Escape' || !hasSelection || !isInside) return
    event.preventDefault()
    event.stopPropagation()
    if (!clearDisabled) onClear()
  }

  const clearButton = (
    <CloseButton
      label={clearLabel}
      disabled={clearDisabled}
      className="group-data-wrapped/bar:absolute group-data-wrapped/bar:end-2 group-data-wrapped/bar:top-2"
      onClick={onClear}
    />
  )
  return (
    <FadePresence
      ref={capsuleRef}
      tier="fast"
      visible={isOpen}
      inert={!isOpen}
      aria-hidden={!isOpen || undefined}
      role="region"
      aria-label={label}
      data-slot="selection-action-bar"
      data-state={isOpen ? 'open' : 'closed'}
      className={mergeClassNames(
        overlayPopoverSurfaceClass,
        'group/bar flex items-center gap-1 rounded-lg p-1 data-wrapped:flex-wrap data-wrapped:p-2 data-wrapped:pe-10',
      )}
      onKeyDown={clearOnEscape}
      {...focusWatch}
    >
      {hasNotice && (
        <div
          data-slot="selection-action-bar-notice"
          className="min-h-control-sm content-center px-2 group-data-wrapped/bar:w-full group-data-wrapped/bar:px-0"
        >
          {shown.notice}
        </div>
      )}
      {hasNotice && shown.hasSelection && (
        <Separator orientation="vertical" className="group-data-wrapped/bar:hidden" />
      )}
      {(shown.hasSelection || !hasNotice) && (
        <>
          <SelectionCount count={selectedCount || 1} capacity={selectionCapacity} />
          <BarActions isOpen={isOpen}>{children}</BarActions>
          {clearShortcut ? (
            <ShortcutTooltip label={clearLabel} action={clearShortcut}>
              {clearButton}
            </ShortcutTooltip>
          ) : (
            clearButton
          )}
        </>
      )}
    </FadePresence>
  )
}
