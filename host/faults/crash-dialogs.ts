import { type BrowserWindow, dialog, type MessageBoxOptions } from 'electron'
import type { DiagnosticsExportResult } from '@/shared/contracts/bridge/diagnostics'
import { FEEDBACK_ID_LABEL } from '@/shared/contracts/ids/feedback-id'

const crashDialogTexts = {
  pageCrash: {
    message: '页面意外关闭了',
    detail: '请点「导出诊断文件」，把保存下来的文件发给客服，方便我们查明原因。导出后页面会重新打开。',
  },
  missingFiles: {
    message: '程序文件不完整',
    detail:
      '安装目录里有文件缺失，常见原因是被安全软件拦截。请在安全软件里恢复「岚帆」的文件并加入信任，然后重新安装。也可以先导出诊断文件发给客服。',
  },
  exportFailed: '没能导出诊断文件：',
  exportButton: '导出诊断文件',
  reopenButton: '重新打开',
  quitButton: '退出',
  confirmButton: '好',
} as const

/** The window that the dialog belongs to; null for none. */
type Parent = BrowserWindow | null
export type ExportDiagnostics = (parent: Parent) => Promise<DiagnosticsExportResult>

const EXPORT = 0
const LEAVE = 1

async function ask(parent: Parent, options: MessageBoxOptions): Promise<number> {
  const box = { title: '岚帆', noLink: true, ...options }
  const { response } = await (parent ? dialog.showMessageBox(parent, box) : dialog.showMessageBox(box))
  return response
}

/** Every crash dialog offers the export first, and names the id by which support finds the fault. */
function crashQuestion(
  { message, detail }: { readonly message: string; readonly detail: string },
  feedbackId: string,
  leaveButton: string,
): MessageBoxOptions {
  return {
    message,
    detail: `${detail}\n\n${FEEDBACK_ID_LABEL}：${feedbackId}`,
    buttons: [crashDialogTexts.exportButton, leaveButton],
    defaultId: EXPORT,
    cancelId: LEAVE,
  }
}

async function tellExportFailure(parent: Parent, reason: string): Promise<void> {
  const message = crashDialogTexts.exportFailed + reason
  await ask(parent, { type: 'error', message, buttons: [crashDialogTexts.confirmButton] })
}

const windowsWithDialog = new WeakSet<BrowserWindow>()

/** Whether the learner is being asked about a crash of this window's page, which is opened again afterwards. */
export const hasCrashDialog = (window: BrowserWindow): boolean => windowsWithDialog.has(window)

export interface PageCrash {
  readonly window: BrowserWindow
  readonly feedbackId: string
  readonly exportDiagnostics: ExportDiagnostics
  /** True while the window closes or the application quits: then nobody needs the page any more. */
  readonly isExiting: () => boolean
  readonly reopenPage: (window: BrowserWindow) => void
}

/** Offers the diagnostics export after a crash of the page, and opens the page again in every case. */
export async function showPageCrashDialog(crash: PageCrash): Promise<void> {
  const { window, feedbackId, exportDiagnostics, isExiting, reopenPage } = crash
  const isAlive = (): boolean => !window.isDestroyed() && !isExiting()
  if (!isAlive() || windowsWithDialog.has(window)) return
  windowsWithDialog.add(window)
  try {
    const question = crashQuestion(crashDialogTexts.pageCrash, feedbackId, crashDialogTexts.reopenButton)
    const answer = await ask(window, { type: 'warning', ...question })
    if (answer !== EXPORT || !isAlive()) return
    const result = await exportDiagnostics(window)
    if (result.status === 'failed' && isAlive()) await tellExportFailure(window, result.reason)
  } finally {
    windowsWithDialog.delete(window)
    if (isAlive()) reopenPage(window)
  }
}

/** The caller quits afterwards: without its files the application cannot run. */
export async function showMissingFilesDialog(
  feedbackId: string,
  exportDiagnostics: ExportDiagnostics,
): Promise<void> {
  const question = crashQuestion(crashDialogTexts.missingFiles, feedbackId, crashDialogTexts.quitButton)
  if ((await ask(null, { type: 'error', ...question })) !== EXPORT) return
  const result = await exportDiagnostics(null)
  if (result.status === 'failed') await tellExportFailure(null, result.reason)
}
