/*
 * Gathers the facts by which settings are shown or left out. Only the column preference is
 * watched; desktop and keyboard are read again just when it changes, and until then callers get
 * the same object.
 */
import { useMemo } from 'react'
import { isDesktopRuntime } from '@/ui/core/desktop/desktop-runtime'
import { detectKeyPlatform } from '@/ui/core/keys/key-platform'
import { useLocalPreferencesStore } from '@/ui/core/preferences/preferences-store'
import type { SettingsVisibilityFacts } from './settings-entry'

export function useSettingsVisibilityFacts(): SettingsVisibilityFacts {
  const canvasColumnHidingAllowed = useLocalPreferencesStore((state) => state.canvasColumns.hidingAllowed)
  return useMemo(
    () => ({
      canvasColumnHidingAllowed,
      desktopRuntime: isDesktopRuntime(),
      keyPlatform: detectKeyPlatform(),
    }),
    [canvasColumnHidingAllowed],
  )
}
