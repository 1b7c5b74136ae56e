import type { HostPushChannel, PageCallChannel, PageCalls } from '@/shared/contracts/bridge/channels'
import type { DesktopBridge, SettlementHandler, Unsubscribe } from '@/shared/contracts/bridge/desktop'
import { type SettlementSummary, summarizeSettlement } from '@/shared/contracts/bridge/settlement'
import { validateInstallRecovery, validateUpdateStatus } from '@/shared/contracts/bridge/updates'

type PushListener = (event: unknown, payload?: unknown) => void

/** The shell's message channels, as narrow as the bridge needs them. */
export interface HostChannels {
  invoke<Channel extends PageCallChannel>(
    channel: Channel,
    ...args: PageCalls[Channel]['args']
  ): Promise<PageCalls[Channel]['answer']>
  on(channel: HostPushChannel, listener: PushListener): unknown
  removeListener(channel: HostPushChannel, listener: PushListener): unknown
}

export interface Computer {
  readonly platform: string
  readonly arch: string
}

/** Everything that the page can ask of the host, or hear from it. */
export function createDesktop(host: HostChannels, { platform, arch }: Computer): DesktopBridge {
  const settlementHandlers = new Set<SettlementHandler>()

  function listen(channel: HostPushChannel, hear: (payload: unknown) => void): Unsubscribe {
    const listener: PushListener = (_event, payload) => hear(payload)
    host.on(channel, listener)
    return () => {
      host.removeListener(channel, listener)
    }
  }

  listen('app:before-quit', async () => {
    await host.invoke('app:session-settled', await settleAll(settlementHandlers))
  })

  return {
    isDesktop: true,
    platform,
    arch,
    getHardwareId: () => host.invoke('app:hardware-id'),
    getAppVersion: () => host.invoke('app:version'),
    getOsSupport: () => host.invoke('app:os-support'),
    request: (request) => host.invoke('app:request', request),
    refreshSession: () => host.invoke('app:session:refresh'),
    getAccessToken: () => host.invoke('app:session:access-token'),
    clearSession: () => host.invoke('app:session:clear'),
    checkForUpdates: () => host.invoke('app:update-check'),
    requestBackgroundUpdateCheck: () => host.invoke('app:update-check-background'),
    async getUpdateInstallRecovery() {
      const recovery = validateInstallRecovery(await host.invoke('app:update-install-recovery'))
      if (recovery) return recovery
      console.warn('[desktop] 安装恢复事实不符合契约，按照常自动更新处理')
      return { reason: null, downloadUrl: null }
    },
    startDownload: () => host.invoke('app:update-download'),
    onUpdateStatus: (listener) =>
      listen('app:update-status', (payload) => {
        const status = validateUpdateStatus(payload)
        if (status) listener(status)
        else console.warn('[desktop] 更新状态不符合契约，已丢弃该次广播', payload)
      }),
    onSystemResumed: (listener) => listen('app:system-resumed', () => listener()),
    notify: (title, body) => host.invoke('app:notify', title, body),
    openNotificationSettings: () => host.invoke('app:open-notification-settings'),
    exportDiagnostics: () => host.invoke('app:export-diagnostics'),
    setWindowTheme: (theme) => host.invoke('app:window-theme', theme),
    windowControls: {
      perform: (action) => host.invoke('app:window-control', action),
      subscribeMaximized(listener) {
        /** A push, or the end of the subscription, makes the answer to the first question stale. */
        let answerIsStale = false
        const stopListening = listen('app:window-maximized-changed', (maximized) => {
          answerIsStale = true
          listener(maximized === true)
        })
        host.invoke('app:window-maximized').then(
          (maximized) => {
            if (!answerIsStale) listener(maximized === true)
          },
          (error: unknown) => console.warn('[desktop] 窗口最大化状态未读到', error),
        )
        return () => {
          answerIsStale = true
          stopListening()
        }
      },
    },
    onBeforeQuit(handler) {
      settlementHandlers.add(handler)
      return () => {
        settlementHandlers.delete(handler)
      }
    },
    setInstallationId: (installationId) => host.invoke('app:installation-id', installationId),
    getClockOffsetSeconds: () => host.invoke('app:clock-offset'),
  }
}

/** Asks all handlers at once, so that one that fails does not stop the others. */
async function settleAll(handlers: ReadonlySet<SettlementHandler>): Promise<SettlementSummary> {
  const outcomes = await Promise.allSettled([...handlers].map(async (handler) => handler()))
  return summarizeSettlement(
    outcomes.map((outcome) => (outcome.status === 'fulfilled' ? outcome.value : { settled: false })),
  )
}
