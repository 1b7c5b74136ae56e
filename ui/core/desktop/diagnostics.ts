import type { DiagnosticsExportResult } from '@/shared/contracts/bridge/diagnostics'
import { getDesktopBridge } from './desktop-runtime'

export function canExportDiagnostics(): boolean {
  return typeof getDesktopBridge()?.exportDiagnostics === 'function'
}

/** Asks the host for the support archive; a failure is an answer with its reason, never a rejection. */
export async function exportDesktopDiagnostics(): Promise<DiagnosticsExportResult> {
  const bridge = getDesktopBridge()
  if (typeof bridge?.exportDiagnostics !== 'function') {
    return { status: 'failed', reason: '当前环境没有本机日志' }
  }
  try {
    return await bridge.exportDiagnostics()
  } catch (error) {
    return { status: 'failed', reason: error instanceof Error ? error.message : String(error) }
  }
}
