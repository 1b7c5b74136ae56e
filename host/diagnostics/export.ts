/*
 * Connects the archive writer to the real application: a save dialog, the facts of this run and
 * the file system. The writer receives these as three functions and first asks for the target,
 * then collects, then writes. Collecting tolerates absent logs and an absent dump folder, so that
 * a damaged installation can still export what it has.
 */
import { readFile, writeFile } from 'node:fs/promises'
import { join } from 'node:path'
import { app, type BrowserWindow, dialog, type SaveDialogOptions } from 'electron'
import type { DiagnosticsExportResult } from '@/shared/contracts/bridge/diagnostics'
import { getAppInstallationId } from '../faults/installation-id'
import { systemFolder } from '../files/system-folder'
import { currentLogPath } from '../log/host-log'
import { previousLogPath } from '../log/log-file'
import { thisInstallation } from '../updates/installation'
import { updateDiagnosticsLines } from '../updates/update-diagnostics'
import { installRecovery } from '../updates/updates'
import { writeDiagnosticsArchive } from './archive'
import { listCrashDumps, pickAttachedDumps } from './crash-dumps'
import type { DiagnosticsFacts } from './diagnostics-text'

/** Asks where to save, then writes the support archive there. Without a window the dialog stands by itself. */
export function exportDiagnosticsArchive(window: BrowserWindow | null): Promise<DiagnosticsExportResult> {
  return writeDiagnosticsArchive({
    chooseTarget: () => askForTarget(window),
    collect,
    // A rejected write ends as a failed result with a reason, not as a rejection of the export.
    write: (path, archive) => writeFile(path, archive),
  })
}

async function askForTarget(window: BrowserWindow | null): Promise<string | null> {
  // The first ten characters of the ISO form are the UTC date, such as 2026-01-04.
  const date = new Date().toISOString().slice(0, 10)
  // Without a downloads folder the join leaves the bare file name as the suggestion.
  const options: SaveDialogOptions = {
    title: '导出诊断文件',
    defaultPath: join(systemFolder('downloads') ?? '', `岚帆诊断-${date}.zip`),
    filters: [{ name: '压缩文件', extensions: ['zip'] }],
  }
  const answer = await (window ? dialog.showSaveDialog(window, options) : dialog.showSaveDialog(options))
  // Null is what makes the writer report the export as canceled.
  return answer.canceled ? null : answer.filePath
}

/**
 * Null stands both for no path and for a file that cannot be read, so neither case stops the
 * export.
 */
async function readLog(path: string | null): Promise<string | null> {
  return path && readFile(path, 'utf8').catch(() => null)
}

async function collect(): Promise<DiagnosticsFacts> {
  const logPath = currentLogPath()
  const dumpFolder = systemFolder('crashDumps')
  // The listing comes before the reading of logs and dumps below; a dump that grows or disappears
  // in between is left out of the attachments but stays in the list.
  const crashDumps = dumpFolder ? await listCrashDumps(dumpFolder) : []
  return {
    exportedAt: Date.now(),
    version: app.getVersion(),
    system: [process.platform, process.getSystemVersion(), process.arch].join(' '),
    installationId: getAppInstallationId(),
    currentLog: (await readLog(logPath)) ?? '',
    previousLog: await readLog(logPath && previousLogPath(logPath)),
    crashDumps,
    attachedDumps: await pickAttachedDumps(crashDumps),
    updateLines: updateDiagnosticsLines(thisInstallation(), installRecovery()),
  }
}
