/*
 * Types the traffic between page and host in two tables: calls, which the page starts and which
 * have an answer, and pushes, which the host starts and which have none. Arguments are tuples in
 * both, so an empty one means that the channel carries nothing. An answer of `undefined` marks a
 * call made for its effect alone. The tables exist only for the compiler, so they check no value
 * at run time; validators such as `validateUpdateStatus` do that.
 */
import type { DiagnosticsExportResult } from './diagnostics'
import type { OsSupportStatus } from './os-support'
import type { ProxiedRequest, ProxiedResponse } from './requests'
import type { SettlementSummary } from './settlement'
import type { InstallRecovery, UpdateStatus } from './updates'
import type { WindowControlAction, WindowTheme } from './window'

/**
 * Every call that the page can make to the host: channel, arguments and answer.
 * Both sides are typed by this table, so a channel cannot mean two things.
 */
export interface PageCalls {
  'app:hardware-id': { args: []; answer: string }
  'app:version': { args: []; answer: string }
  'app:os-support': { args: []; answer: OsSupportStatus }
  'app:request': { args: [request: ProxiedRequest]; answer: ProxiedResponse }
  'app:session:refresh': { args: []; answer: ProxiedResponse }
  'app:session:access-token': { args: []; answer: string | null }
  'app:session:clear': { args: []; answer: undefined }
  'app:update-check': { args: []; answer: UpdateStatus }
  'app:update-check-background': { args: []; answer: undefined }
  'app:update-install-recovery': { args: []; answer: InstallRecovery }
  'app:update-download': { args: []; answer: UpdateStatus }
  'app:notify': { args: [title: string, body: string]; answer: undefined }
  'app:open-notification-settings': { args: []; answer: boolean }
  'app:export-diagnostics': { args: []; answer: DiagnosticsExportResult }
  'app:window-theme': { args: [theme: WindowTheme]; answer: undefined }
  'app:window-control': { args: [action: WindowControlAction]; answer: undefined }
  'app:window-maximized': { args: []; answer: boolean }
  'app:session-settled': { args: [summary: SettlementSummary]; answer: undefined }
  'app:installation-id': { args: [installationId: string]; answer: undefined }
  'app:clock-offset': { args: []; answer: number | null }
}

/**
 * Derived from the table: a new entry widens this union by itself, and a renamed one makes uses of
 * the old name fail to compile.
 */
export type PageCallChannel = keyof PageCalls

/** What the host sends to the page unasked. */
export interface HostPushes {
  'app:update-status': [status: UpdateStatus]
  'app:system-resumed': []
  'app:window-maximized-changed': [maximized: boolean]
  'app:before-quit': []
}

export type HostPushChannel = keyof HostPushes
