import { Outlet, useLocation } from '@tanstack/react-router'
import { useEffect } from 'react'
import { toast } from 'sonner'
import { useAuthStore } from '@/ui/core/auth/auth-store'
import { registerSignOutCleanup } from '@/ui/core/auth/local-logout'
import { useLocalPreferencesStore } from '@/ui/core/preferences/preferences-store'
import { onUnsavedSignIn } from '@/ui/core/storage/unsaved-sign-in'
import { AfterPaint } from '@/ui/kit/surfaces/AfterPaint'
import { useFontSizeAttribute } from '@/ui/kit/theme/font-size'
import { useThemeMode } from '@/ui/kit/theme/theme-mode'
import { showPersistentErrorToast } from '@/ui/kit/toasts/error-toasts'
import { ChangelogOpener } from './ChangelogOpener'
import { LazyUpdateCard } from './LazyUpdateCard'
import { PageToaster } from './PageToaster'
import { RevokeMarkConfirmationDialog } from './RevokeMarkConfirmationDialog'
import { useDoubleClickGuard } from './use-double-click-guard'
import { useLocalSettingsMigration } from './use-local-settings-migration'
import { useSoundCues } from './use-sound-cues'
import { useStudyReminders } from './use-study-reminders'

// What one learner was told means nothing to the next, and some of it stays until it is closed.
registerSignOutCleanup(() => toast.dismiss())

/** On screen for as long as the page lives: what holds on every page, whoever is signed in. */
export function RootRouteComponent() {
  const isReady = useAuthStore((state) => state._hasHydrated && state.isAuthenticated)
  const ui = useLocalPreferencesStore((state) => state.ui)
  const dailyReminder = useLocalPreferencesStore((state) => state.learning.daily_reminder)
  const theme = isReady ? ui.theme : undefined
  useLocalSettingsMigration(isReady)
  useThemeMode(theme)
  useFontSizeAttribute(isReady ? ui.font_size : undefined)
  useSoundCues(isReady, ui.sound_enabled)
  useStudyReminders(isReady ? dailyReminder : undefined)
  useUnsavedSignInNotice()
  useDoubleClickGuard()

  // The corner of a sign-in screen is in its dark half.
  const isSigningIn = useLocation({ select: ({ pathname }) => pathname.startsWith('/auth') })
  const pageTheme = theme === undefined || theme === 'auto' ? 'system' : theme
  return (
    <>
      <Outlet />
      <AfterPaint>
        <RevokeMarkConfirmationDialog />
      </AfterPaint>
      {/* From the start, since nobody keeps what is asked of it. */}
      <ChangelogOpener />
      {/* A dialog hides the page from screen readers, but for what is live by then: these may come after it. */}
      <div aria-live="off" className={isSigningIn ? 'dark' : undefined}>
        <LazyUpdateCard />
        <AfterPaint>
          <PageToaster theme={isSigningIn ? 'dark' : pageTheme} />
        </AfterPaint>
      </div>
    </>
  )
}

function useUnsavedSignInNotice(): void {
  useEffect(
    () =>
      onUnsavedSignIn(({ id, title, description }) => {
        showPersistentErrorToast(id, title, { description })
      }),
    [],
  )
}
