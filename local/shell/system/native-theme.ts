/*
 * Keeps whether the system looks dark, first taken from the settings, and emits `updated` when
 * that really changes.
 */
import { EventEmitter } from 'node:events'
import type { NativeTheme } from 'electron'
import { settings } from './settings'

class LocalNativeTheme extends EventEmitter implements Pick<NativeTheme, 'shouldUseDarkColors'> {
  shouldUseDarkColors = settings.isDark

  /** As when the learner changes the system's appearance. */
  setDark(isDark: boolean): void {
    if (isDark === this.shouldUseDarkColors) return
    // Set before the event, which carries no value: listeners read this field.
    this.shouldUseDarkColors = isDark
    this.emit('updated')
  }
}

export const nativeTheme = new LocalNativeTheme()
