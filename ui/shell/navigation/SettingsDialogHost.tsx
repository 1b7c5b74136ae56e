import { useRouter } from '@tanstack/react-router'
import { useCallback, useEffect, useMemo, useState } from 'react'
import { isRecord } from '@/shared/contracts/values/record'
import { bindingFromCatalog } from '@/ui/core/keys/key-binding'
import { useKeyBindings } from '@/ui/core/keys/use-key-bindings'
import { createLazyView, Lazy } from '@/ui/kit/surfaces/lazy-view'
import type { SettingsCategory } from '@/ui/settings/entries/categories'
import { OPEN_SETTINGS_EVENT } from '@/ui/settings/entries/open-settings'
import type { AppNotification } from '@/ui/settings/notifications/notification'
import { notificationTarget } from '@/ui/settings/notifications/notification-target'
import { useNotifications } from '@/ui/settings/notifications/use-notifications'

const lazySettingsDialog = createLazyView(
  async () => (await import('@/ui/settings/dialog/SettingsDialog')).SettingsDialog,
)

interface SettingsView {
  readonly isOpen: boolean
  readonly category: SettingsCategory
  /** The group of the pane at which it opens. */
  readonly group?: string | undefined
}

const firstView: SettingsView = { isOpen: false, category: 'general', group: undefined }

/** Where others may send the learner. Asked for any other, the settings open where they were. */
const requestableCategories: readonly SettingsCategory[] = ['general', 'display', 'notifications', 'account']

function requestedView(event: Event): Partial<SettingsView> {
  const detail: unknown = event instanceof CustomEvent ? event.detail : undefined
  const requested = isRecord(detail) ? detail : {}
  const category = requestableCategories.find((known) => known === (requested.category || 'general'))
  const group = typeof requested.group === 'string' ? requested.group : undefined
  return { ...(category && { category }), group }
}

interface SettingsDialogHostProps {
  readonly unreadCount: number
}

/** Opens the settings from everywhere. They stay as the learner left them, and are there at once the next time. */
export function SettingsDialogHost({ unreadCount }: SettingsDialogHostProps) {
  const [view, setView] = useState<SettingsView | null>(null)
  // Read from the start: their pane has them when it opens, and only there a failure is shown.
  const notificationList = useNotifications()
  const changeView = useCallback(
    (change: Partial<SettingsView>) => setView((last) => ({ ...(last ?? firstView), ...change })),
    [],
  )

  useEffect(() => {
    const open = (event: Event) => changeView({ ...requestedView(event), isOpen: true })
    window.addEventListener(OPEN_SETTINGS_EVENT, open)
    return () => window.removeEventListener(OPEN_SETTINGS_EVENT, open)
  }, [changeView])

  useEffect(() => {
    const request = requestIdleCallback(() => void lazySettingsDialog.preload())
    return () => cancelIdleCallback(request)
  }, [])

  // Not by the event: what a press of a key itself changes is drawn before the next key comes.
  const bindings = useMemo(
    () => [bindingFromCatalog('global.settings', () => changeView({ ...firstView, isOpen: true }))],
    [changeView],
  )
  useKeyBindings({ enabled: true, layer: 'global', bindings })

  return (
    view && (
      <HostedSettings
        view={view}
        onChange={changeView}
        notificationList={notificationList}
        unreadCount={unreadCount}
      />
    )
  )
}

interface HostedSettingsProps extends SettingsDialogHostProps {
  readonly view: SettingsView
  readonly onChange: (change: Partial<SettingsView>) => void
  readonly notificationList: ReturnType<typeof useNotifications>
}

function HostedSettings({ view, onChange, notificationList, unreadCount }: HostedSettingsProps) {
  const { isOpen, category, group } = view
  const router = useRouter()
  const { notifications, refetch, loadMore, markAsRead, markAllAsRead, ...state } = notificationList
  const showsNotifications = isOpen && category === 'notifications'
  useEffect(() => {
    if (showsNotifications) void refetch({ cancelRefetch: false })
  }, [showsNotifications, refetch])

  function follow(notification: AppNotification): void {
    const target = notificationTarget(notification)
    if (target?.kind === 'account-settings') {
      onChange({ category: 'account' })
      return
    }
    onChange({ isOpen: false })
    if (target) void router.navigate({ to: target.to })
  }

  return (
    <Lazy
      view={lazySettingsDialog}
      // Until the dialog is there, this alone keeps what the learner types from the page behind it.
      fallback={<div role="dialog" aria-label="设置" aria-busy="true" />}
      props={{
        open: isOpen,
        onOpenChange: (next) => onChange({ isOpen: next }),
        category,
        group,
        onCategoryChange: (next) => onChange({ category: next }),
        notifications: {
          initialNotifications: notifications,
          unreadCount,
          isLoading: state.isLoading,
          canLoadMore: state.canLoadMore,
          isLoadingMore: state.isLoadingMore,
          isMutating: state.isMutating,
          errorMessage: state.errorMessage,
          onRetry: state.retry,
          onMarkAsRead: markAsRead,
          onMarkAllAsRead: markAllAsRead,
          onLoadMore: loadMore,
          onOpenNotification: follow,
        },
      }}
    />
  )
}
