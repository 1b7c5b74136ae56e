import type { DiagnosticsExportResult } from './diagnostics'
import type { OsSupportStatus } from './os-support'
import type { ProxiedRequest, ProxiedResponse } from './requests'
import type { InstallRecovery, UpdateStatus } from './updates'
import type { WindowControlAction, WindowTheme } from './window'

/** Ends a subscription; a second call does nothing. */
export type Unsubscribe = () => void

/**
 * Settles the page's open work before the window closes.
 * An answer whose `settled` is false reports a failure; any other value counts as settled.
 */
export type SettlementHandler = () => unknown

/** The object `desktop` that the bridge script puts on the page before any page code runs. */
export interface DesktopBridge {
  readonly isDesktop: true
  readonly platform: string
  readonly arch: string
  getHardwareId(): Promise<string>
  getAppVersion(): Promise<string>
  getOsSupport(): Promise<OsSupportStatus>
  request(request: ProxiedRequest): Promise<ProxiedResponse>
  refreshSession(): Promise<ProxiedResponse>
  getAccessToken(): Promise<string | null>
  clearSession(): Promise<void>
  checkForUpdates(): Promise<UpdateStatus>
  requestBackgroundUpdateCheck(): Promise<void>
  getUpdateInstallRecovery(): Promise<InstallRecovery>
  startDownload(): Promise<UpdateStatus>
  onUpdateStatus(listener: (status: UpdateStatus) => void): Unsubscribe
  onSystemResumed(listener: () => void): Unsubscribe
  notify(title: string, body: string): Promise<void>
  openNotificationSettings(): Promise<boolean>
  exportDiagnostics(): Promise<DiagnosticsExportResult>
  setWindowTheme(theme: WindowTheme): Promise<void>
  readonly windowControls: {
    perform(action: WindowControlAction): Promise<void>
    subscribeMaximized(listener: (maximized: boolean) => void): Unsubscribe
  }
  onBeforeQuit(handler: SettlementHandler): Unsubscribe
  setInstallationId(installationId: string): Promise<void>
  getClockOffsetSeconds(): Promise<number | null>
}
