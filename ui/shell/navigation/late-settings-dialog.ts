import { createLateView } from '@/ui/kit/surfaces/late-view'

/** Its panes are many, and most visits to the application need none of them. */
export const lateSettingsDialog = createLateView(
  async () => (await import('@/ui/settings/dialog/SettingsDialog')).SettingsDialog,
)
