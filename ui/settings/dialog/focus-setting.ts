import type { SettingsEntry } from '@/ui/settings/entries/settings-entry'

/**
 * Puts the keyboard on a setting of the pane that is shown, without scrolling to it: the next Tab leads to its control
 * and brings it into view. On its control itself, a key meant to scroll would change what nobody sees.
 */
export function focusSetting(pane: HTMLElement, { label, group }: SettingsEntry): void {
  const panel = pane.querySelector<HTMLElement>('[role=tabpanel]:not([hidden])')
  if (!panel) return
  const find = (within: HTMLElement, mark: string, name: string) =>
    within.querySelector<HTMLElement>(`[${mark}="${CSS.escape(name)}"]`)
  const groupPlace = group ? find(panel, 'data-settings-group-title', group) : null
  const place =
    find(groupPlace ?? panel, 'data-settings-row-label', label) ??
    find(panel, 'data-settings-group-title', label)
  const target = place ?? panel
  target.focus({ preventScroll: true })
}
