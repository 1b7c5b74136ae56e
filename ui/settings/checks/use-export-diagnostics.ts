/*
 * Runs the export as a mutation and turns its result into what a settings row needs: whether to
 * offer it, whether it is running, and a text with a failure flag. The text is empty until there
 * is a result that was saved or failed.
 */
import { useMutation } from '@tanstack/react-query'
import type { DiagnosticsExportResult } from '@/shared/contracts/bridge/diagnostics'
import { canExportDiagnostics, exportDesktopDiagnostics } from '@/ui/core/desktop/diagnostics'

const SAVED = '诊断文件已保存，客服需要时把它发过去即可。'

/** Saves the support archive, and tells in words what came of it. */
export function useExportDiagnostics({ savedMessage = SAVED }: { readonly savedMessage?: string } = {}) {
  const { data: result, isPending, mutate } = useMutation({ mutationFn: exportDesktopDiagnostics })
  return {
    canExport: canExportDiagnostics(),
    // Wrapped so that a click event passed to it doesn't become the variables of the mutation.
    exportDiagnostics: () => mutate(),
    pending: isPending,
    message: resultText(result, savedMessage),
    failed: result?.status === 'failed',
  }
}

function resultText(result: DiagnosticsExportResult | undefined, savedMessage: string): string {
  if (result?.status === 'saved') return savedMessage
  return result?.status === 'failed' ? `没能导出诊断文件：${result.reason}` : ''
}
