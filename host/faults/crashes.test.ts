import { mkdtempSync, rmSync, writeFileSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import type { BrowserWindow } from 'electron'
import { afterEach, expect, test, vi } from 'vitest'
import type { DiagnosticsExportResult } from '@/shared/contracts/bridge/diagnostics'
import { showMissingFilesDialog, showPageCrashDialog } from './crash-dialogs'
import { installCrashHooks } from './crash-hooks'
import { missingProgramFiles } from './program-files'

const shell = await vi.hoisted(async () => {
  const { EventEmitter } = await import('node:events')
  const installed = { exe: '' }
  const app = Object.assign(new EventEmitter(), { isPackaged: true, getPath: () => installed.exe })
  return { app, installed, showMessageBox: vi.fn() }
})
vi.mock('electron', () => ({
  app: shell.app,
  crashReporter: { start: () => undefined },
  dialog: { showMessageBox: shell.showMessageBox },
}))

afterEach(() => {
  shell.showMessageBox.mockReset()
  vi.unstubAllGlobals()
})

test('a crash is a fault, a clean end or a kill is none', () => {
  const recordFault = vi.fn<(failure: unknown) => string>(() => '04HMASW9NF6Y')
  const onPageCrash = vi.fn()
  installCrashHooks({ recordFault, onPageCrash })
  const page = { getURL: () => 'app://bundle/books/12/day-9f8b7c6d-1111-4222-8333-444455556666?x=1' }
  const crashed = { reason: 'crashed', exitCode: -1073741819 }

  for (const reason of ['clean-exit', 'killed']) {
    shell.app.emit('render-process-gone', {}, page, { ...crashed, reason })
    shell.app.emit('child-process-gone', {}, { ...crashed, reason, type: 'GPU' })
  }
  expect(recordFault).not.toHaveBeenCalled()

  shell.app.emit('render-process-gone', {}, page, crashed)
  shell.app.emit('render-process-gone', {}, { getURL: () => '' }, { reason: 'oom', exitCode: 5 })
  shell.app.emit('child-process-gone', {}, { ...crashed, type: 'Utility', serviceName: 'audio' })
  expect(recordFault.mock.calls.map(([failure]) => String(failure))).toEqual([
    'Error: 页面进程崩溃（crashed，退出码 0xC0000005）：/books/:n/:id',
    'Error: 页面进程崩溃（oom，退出码 0x00000005）：未知页面',
    'Error: 子进程崩溃（audio，crashed，退出码 0xC0000005）',
  ])
  expect(onPageCrash).toHaveBeenNthCalledWith(1, page, '04HMASW9NF6Y')
  expect(onPageCrash).toHaveBeenCalledTimes(2)
})

function crash(result: DiagnosticsExportResult = { status: 'saved' }, exits = false) {
  const reload = vi.fn()
  const window = { isDestroyed: () => false, webContents: { reload } } as unknown as BrowserWindow
  const exportDiagnostics = vi.fn(async () => result)
  const pageCrash = { window, feedbackId: '04HMASW9NF6Y', exportDiagnostics, isExiting: () => exits }
  return { pageCrash, reload, exportDiagnostics }
}

test('one dialog at a time offers the export, and the page comes back whatever happens', async () => {
  const failed = crash({ status: 'failed', reason: '磁盘已满' })
  shell.showMessageBox.mockResolvedValue({ response: 0 })
  await Promise.all([showPageCrashDialog(failed.pageCrash), showPageCrashDialog(failed.pageCrash)])
  expect(shell.showMessageBox.mock.calls.map(([, { message }]) => message)).toEqual([
    '页面意外关闭了',
    '没能导出诊断文件：磁盘已满',
  ])
  expect(failed.reload).toHaveBeenCalledOnce()

  const reopened = crash()
  shell.showMessageBox.mockResolvedValue({ response: 1 })
  await showPageCrashDialog(reopened.pageCrash)
  expect(reopened.exportDiagnostics).not.toHaveBeenCalled()
  expect(reopened.reload).toHaveBeenCalledOnce()

  const broken = crash()
  shell.showMessageBox.mockRejectedValue(new Error('no display'))
  await expect(showPageCrashDialog(broken.pageCrash)).rejects.toThrow('no display')
  expect(broken.reload).toHaveBeenCalledOnce()
})

test('nobody is asked while the application leaves', async () => {
  const { pageCrash, reload } = crash({ status: 'saved' }, true)
  await showPageCrashDialog(pageCrash)
  expect(shell.showMessageBox).not.toHaveBeenCalled()
  expect(reload).not.toHaveBeenCalled()
})

test('a Windows installation without its files says so', async () => {
  const folder = mkdtempSync(join(tmpdir(), 'program-'))
  shell.installed.exe = join(folder, 'lanfan.exe')
  expect(missingProgramFiles()).toEqual([])
  vi.stubGlobal('process', { ...process, platform: 'win32' })
  expect(missingProgramFiles()).toEqual(['ffmpeg.dll'])
  writeFileSync(join(folder, 'ffmpeg.dll'), '')
  expect(missingProgramFiles()).toEqual([])
  rmSync(folder, { recursive: true })

  shell.showMessageBox.mockResolvedValue({ response: 0 })
  const exportDiagnostics = vi.fn(async () => ({ status: 'canceled' }) as const)
  await showMissingFilesDialog('04HMASW9NF6Y', exportDiagnostics)
  expect(exportDiagnostics).toHaveBeenCalledWith(null)
  expect(shell.showMessageBox).toHaveBeenCalledOnce()
  expect(shell.showMessageBox.mock.calls[0]?.[0].detail).toMatch(/客服。\n\n反馈编号：04HMASW9NF6Y$/)
})
