import type { SettingsEntry } from '@/ui/settings/entries/settings-entry'

/**
 * Puts the keyboard on a setting of the pane that is shown, without scrolling to it: the next Tab leads to its control
 * and brings it into view. On its control itself, a key meant to scroll would change what nobody sees.
 */
export function focusSetting(pane: HTMLElement, { label, group }: SettingsEntry): void {
  // The pane before it may still be leaving.
  const panel = pane.querySelector<HTMLElement>('[role=tabpanel]:not([inert])')
  if (!panel) return
  const groupPlace = group ? findSettingsGroup(panel, group) : null
  const place =
    findMarked(groupPlace ?? panel, 'data-settings-row-label', label) ?? findSettingsGroup(panel, label)
  const target = place ?? panel
  target.focus({ preventScroll: true })
}

export const findSettingsGroup = (within: HTMLElement, title: string) =>
  findMarked(within, 'data-settings-group-title', title)

function findMarked(within: HTMLElement, mark: string, name: string): HTMLElement | null {
  return within.querySelector<HTMLElement>(`[${mark}="${CSS.escape(name)}"]`)
}
