/*
 * Decides which page or panel a notification leads to. A path in its metadata counts only if it is
 * one of the listed pages; otherwise the type code decides, and an unknown code leads nowhere.
 */
import type { AppNotification } from './notification'

const knownPages = ['/', '/book-plan', '/dashboard', '/data-center', '/root-quorvane', '/vocabulary'] as const

type KnownPage = (typeof knownPages)[number]

type NotificationTarget =
  { readonly kind: 'route'; readonly to: KnownPage } | { readonly kind: 'account-settings' }

/**
 * Tried in this order, and the first that holds a known page wins: '/nowhere' as `targetPath`
 * gives way to '/data-center' as `href`.
 */
const targetKeys = ['targetPath', 'target_path', 'path', 'url', 'href']

const accountSettings: NotificationTarget = { kind: 'account-settings' }

const targetsByType: Readonly<Record<string, NotificationTarget>> = {
  security: accountSettings,
  permission: accountSettings,
  content: { kind: 'route', to: '/vocabulary' },
  system_alert: { kind: 'route', to: '/dashboard' },
  business_alert: { kind: 'route', to: '/dashboard' },
}

function knownPage(value: unknown): KnownPage | undefined {
  // The notebook's old name; older notifications still have it.
  return value === '/wordbook' ? '/vocabulary' : knownPages.find((page) => page === value)
}

/** Where a notification leads: to the page it names, else to where its kind is dealt with. */
export function notificationTarget({
  type,
  metadata,
}: Pick<AppNotification, 'type' | 'metadata'>): NotificationTarget | undefined {
  const to = targetKeys.map((key) => knownPage(metadata?.[key])).find((page) => page !== undefined)
  if (to) return { kind: 'route', to }
  // Looks at own keys only, or the code 'constructor' would find what each object inherits.
  return Object.hasOwn(targetsByType, type.code) ? targetsByType[type.code] : undefined
}
