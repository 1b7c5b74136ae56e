import { applyUserSettingsPatch, settingsSnapshot } from '@/ui/core/preferences/preferences-store'

/** Whether practice leaves out words that were done before; kept on this computer. */
interface HideDone {
  readonly hide_done: boolean
}

export function readHideDone(): HideDone {
  return { hide_done: settingsSnapshot().learning.hide_done }
}

export function writeHideDone(hide_done: boolean): HideDone {
  applyUserSettingsPatch({ learning: { hide_done } })
  return { hide_done }
}
