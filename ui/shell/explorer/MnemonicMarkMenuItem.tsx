/*
 * Draws the menu item for a word's mnemonic mark, which turns into a retry when the mark could not
 * be read.
 */
import { IconWeightSwap } from '@/ui/kit/icons/IconWeightSwap'
import { LightbulbIcon } from '@/ui/kit/icons/icons'
import { DropdownMenuItem } from '@/ui/kit/popups/dropdown-menu'
import { mnemonicMarkToggleLabel } from '@/ui/word/labels/mark-labels'

interface MnemonicMarkMenuItemProps {
  readonly marked: boolean
  readonly pending: boolean
  /** Whether it is set could not be read. */
  readonly failed: boolean
  readonly retry: () => void
  readonly toggle: () => void
}

/**
 * `failed` decides the click whatever `marked` says, since toggling an unknown mark could undo
 * what the learner wants to keep. `pending` blocks both actions.
 */
export function MnemonicMarkMenuItem({ marked, pending, failed, retry, toggle }: MnemonicMarkMenuItemProps) {
  return (
    <DropdownMenuItem disabled={pending} onClick={failed ? retry : toggle}>
      <IconWeightSwap icon={LightbulbIcon} active={marked} className={marked ? 'text-info' : undefined} />
      {mnemonicMarkToggleLabel({ unavailable: failed, marked })}
    </DropdownMenuItem>
  )
}
