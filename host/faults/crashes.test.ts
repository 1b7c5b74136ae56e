import { mkdtempSync, rmSync, writeFileSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import type { BrowserWindow } from 'electron'
import { afterEach, expect, test, vi } from 'vitest'
import type { DiagnosticsExportResult } from '@/shared/contracts/bridge/diagnostics'
import { showMissingFilesDialog, showPageCrashDialog } from './crash-dialogs'
import { installCrashHooks } from './crash-hooks'
import { missingProgramFiles } from './program-files'

/**
 * Mock factories are moved above the imports, so what they use must be created there too, and the
 * emitter has to be imported dynamically. The path is read from a mutable object on each call,
 * which lets a test set it later.
 */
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
  // Each call of installCrashHooks adds listeners to the shared app; left in place, those of an
  // earlier test would hear later events too.
  shell.app.removeAllListeners()
  vi.unstubAllGlobals()
  vi.useRealTimers()
})

/** A host that hears what becomes of its processes. */
function watchProcesses() {
  // Holds back the callbacks that the hooks defer with setImmediate, and lets a test move the
  // clock that measures the time between two kills.
  vi.useFakeTimers()
  const recordFault = vi.fn<(failure: unknown) => string>(() => '04HMASW9NF6Y')
  const onPageCrash = vi.fn()
  const onPageKilled = vi.fn()
  installCrashHooks({ recordFault, onPageCrash, onPageKilled })
  const pageGone = (page: object, reason: string, exitCode = 5): void => {
    shell.app.emit('render-process-gone', {}, page, { reason, exitCode })
  }
  return { recordFault, onPageCrash, onPageKilled, pageGone }
}

test('a crash is a fault, a clean end or a kill is none', () => {
  const { recordFault, onPageCrash, onPageKilled, pageGone } = watchProcesses()
  const page = { getURL: () => 'app://bundle/books/12/day-9f8b7c6d-1111-4222-8333-444455556666?x=1' }
  // As an unsigned 32-bit number this code is 3,221,225,477, which is 0xC0000005 in hexadecimal.
  const crashed = { reason: 'crashed', exitCode: -1073741819 }

  // The clean exit is ignored, and the first kill only asks for a reload. For child processes
  // neither reason counts as a crash.
  for (const reason of ['clean-exit', 'killed']) {
    pageGone(page, reason)
    shell.app.emit('child-process-gone', {}, { ...crashed, reason, type: 'GPU' })
  }
  expect(recordFault).not.toHaveBeenCalled()

  pageGone(page, crashed.reason, crashed.exitCode)
  // An empty address cannot be parsed and becomes the unknown page. This reason is neither a clean
  // exit nor a kill, so it is recorded as a fault.
  pageGone({ getURL: () => '' }, 'launch-failed')
  // Without a name the service name is used before the type, hence audio and not Utility in the
  // message.
  shell.app.emit('child-process-gone', {}, { ...crashed, type: 'Utility', serviceName: 'audio' })
  expect(recordFault.mock.calls.map(([failure]) => String(failure))).toEqual([
    'Error: 页面进程崩溃（crashed，退出码 0xC0000005）：/books/:n/:id',
    'Error: 页面进程崩溃（launch-failed，退出码 0x00000005）：未知页面',
    'Error: 子进程崩溃（audio，crashed，退出码 0xC0000005）',
  ])

  // Neither may load the page while the shell still tells of its end.
  expect(onPageCrash).not.toHaveBeenCalled()
  expect(onPageKilled).not.toHaveBeenCalled()
  vi.runAllTimers()
  expect(onPageCrash).toHaveBeenNthCalledWith(1, page, '04HMASW9NF6Y')
  expect(onPageCrash).toHaveBeenCalledTimes(2)
  expect(onPageKilled.mock.calls).toEqual([[page]])
})

test('a page that is killed again within ten seconds counts as crashed', () => {
  const { onPageCrash, onPageKilled, pageGone } = watchProcesses()
  const page = { getURL: () => 'app://bundle/' }
  // The pause follows each event, so the kills come at 0, 10,000 and 19,999 ms. The second is
  // exactly 10,000 ms after the first, which is no longer within the interval; the third follows
  // after 9,999 ms and counts as a crash.
  for (const [reason, pauseMs] of [
    ['killed', 10_000],
    ['abnormal-exit', 9999],
    ['memory-eviction', 0],
  ] as const) {
    pageGone(page, reason)
    vi.advanceTimersByTime(pauseMs)
  }
  vi.runAllTimers()
  expect(onPageKilled).toHaveBeenCalledTimes(2)
  expect(onPageCrash).toHaveBeenCalledOnce()
})

function crash(result: DiagnosticsExportResult = { status: 'saved' }, exits = false) {
  const reopenPage = vi.fn()
  const window = { isDestroyed: () => false } as BrowserWindow
  const exportDiagnostics = vi.fn(async () => result)
  const feedbackId = '04HMASW9NF6Y'
  const pageCrash = { window, feedbackId, exportDiagnostics, isExiting: () => exits, reopenPage }
  return { pageCrash, reopenPage, exportDiagnostics }
}

test('one dialog at a time offers the export, and the page comes back whatever happens', async () => {
  const failed = crash({ status: 'failed', reason: '磁盘已满' })
  shell.showMessageBox.mockResolvedValue({ response: 0 })
  // The first call registers the window before it waits for anything, so the second finds it there
  // and returns without asking or reopening. The two messages are thus the question and the
  // failure notice of one call.
  await Promise.all([showPageCrashDialog(failed.pageCrash), showPageCrashDialog(failed.pageCrash)])
  expect(shell.showMessageBox.mock.calls.map(([, { message }]) => message)).toEqual([
    '页面意外关闭了',
    '没能导出诊断文件：磁盘已满',
  ])
  expect(failed.reopenPage).toHaveBeenCalledOnce()

  const reopened = crash()
  shell.showMessageBox.mockResolvedValue({ response: 1 })
  await showPageCrashDialog(reopened.pageCrash)
  expect(reopened.exportDiagnostics).not.toHaveBeenCalled()
  expect(reopened.reopenPage).toHaveBeenCalledOnce()

  // A dialog that fails passes its error on to the caller, but the page is reopened first.
  const broken = crash()
  shell.showMessageBox.mockRejectedValue(new Error('no display'))
  await expect(showPageCrashDialog(broken.pageCrash)).rejects.toThrow('no display')
  expect(broken.reopenPage).toHaveBeenCalledOnce()
})

test('nobody is asked while the application leaves', async () => {
  // The check for leaving comes before the part that reopens the page in every case, so nothing is
  // reopened here.
  const { pageCrash, reopenPage } = crash({ status: 'saved' }, true)
  await showPageCrashDialog(pageCrash)
  expect(shell.showMessageBox).not.toHaveBeenCalled()
  expect(reopenPage).not.toHaveBeenCalled()
})

test('a Windows installation without its files says so', async () => {
  const folder = mkdtempSync(join(tmpdir(), 'program-'))
  shell.installed.exe = join(folder, 'lanfan.exe')
  expect(missingProgramFiles()).toEqual([])
  // The missing library is reported once the platform reads as Windows.
  vi.stubGlobal('process', { ...process, platform: 'win32' })
  expect(missingProgramFiles()).toEqual(['ffmpeg.dll'])
  writeFileSync(join(folder, 'ffmpeg.dll'), '')
  expect(missingProgramFiles()).toEqual([])
  rmSync(folder, { recursive: true })

  shell.showMessageBox.mockResolvedValue({ response: 0 })
  const exportDiagnostics = vi.fn(async () => ({ status: 'canceled' }) as const)
  await showMissingFilesDialog('04HMASW9NF6Y', exportDiagnostics)
  // There is no window yet to attach to, so the export gets null as its parent.
  expect(exportDiagnostics).toHaveBeenCalledWith(null)
  // A canceled export is no failure, so no second box follows.
  expect(shell.showMessageBox).toHaveBeenCalledOnce()
  // Without a parent window the options are the first argument of the call; in the page dialog
  // they are the second.
  expect(shell.showMessageBox.mock.calls[0]?.[0].detail).toMatch(/客服。\n\n反馈编号：04HMASW9NF6Y$/)
})
