/*
 * Builds the lines about updates that go into a diagnostics text, from the start's verdict, two
 * state files, the place of the executable and, on macOS, the installer's log. Content from the
 * state files passes a parser or a pattern first, and what does not pass is replaced by a fixed
 * word. The code only reads, so it can run at any time without changing what the next start finds.
 */
import type { InstallRecovery } from '@/shared/contracts/bridge/updates'
import { isRecord } from '@/shared/contracts/values/record'
import { type InstallAttemptRecord, parseInstallAttempt } from './install-attempt'
import { classifyInstallLocation, INSTALL_LOCATION_LABELS } from './install-location'
import type { Installation } from './installation'
import { readShipItLog, summarizeShipItLog } from './ship-it-log'
import { readStateFile, stateFile } from './state-files'
import { parseVersion } from './versions'

/**
 * The line and failure counts in the summary cover only this tail, not the whole log.
 */
const SHIP_IT_TAIL_BYTES = 4096
/**
 * Lets through a key shaped like `some-reason:1.3.6>1.3.7`. Anchored at both ends and without
 * slashes or spaces, it cannot carry a path.
 */
const REPORTED_KEY = /^[a-z-]+:[\d.>]+$/
const PLATFORM_LABELS: Readonly<Record<string, string>> = { darwin: 'macOS', win32: 'Windows' }

/** The version rebuilt from its numbers, so that nothing else of a damaged file gets into the text. */
const versionText = (version: string): string | null => parseVersion(version)?.join('.') ?? null

function describeInstallAttempt(attempt: InstallAttemptRecord): string {
  const { fromVersion, targetVersion, attemptedAt, installer = '未记' } = attempt
  const from = versionText(fromVersion) ?? '无法识别'
  const target = versionText(targetVersion) ?? '无法识别'
  return `从 ${from} 到 ${target}，时刻 ${timeText(attemptedAt)}，安装方式 ${installer}`
}

/** A damaged file can hold a number that is no time. */
function timeText(time: number): string {
  // A number such as 1e20 lies outside the range of Date, and `toISOString` would then throw and
  // cost the whole text.
  const date = new Date(time)
  return Number.isNaN(date.getTime()) ? '无法识别' : date.toISOString()
}

function attemptText(record: unknown): string {
  // Null stands for a missing file only. A damaged one arrives as an empty record and goes on to
  // the parser.
  if (record === null) return '无'
  const attempt = parseInstallAttempt(record)
  return attempt ? describeInstallAttempt(attempt) : '损坏'
}

function reportedText(record: unknown): string {
  const key = isRecord(record) ? record.key : null
  return typeof key === 'string' && REPORTED_KEY.test(key) ? key : '无'
}

/** What support reads about updates: only facts of known form, none of the learner's folders. */
export function updateDiagnosticsLines(installation: Installation, recovery: InstallRecovery): string[] {
  const { platform, executable, userDataFolder, homeFolder } = installation
  // A target that is absent and one that cannot be parsed both give null, and the first line then
  // leaves out its bracket.
  const target = recovery.targetVersion === undefined ? null : versionText(recovery.targetVersion)
  const location = INSTALL_LOCATION_LABELS[classifyInstallLocation(platform, executable)]
  const lines = [
    `本次启动判定：${recovery.reason ?? '正常'}${target === null ? '' : `（目标 ${target}）`}`,
    `安装尝试记录：${attemptText(readStateFile(stateFile.attempt(userDataFolder)))}`,
    `已上报的判定：${reportedText(readStateFile(stateFile.reported(userDataFolder)))}`,
    `运行位置：${PLATFORM_LABELS[platform] ?? '其他平台'} · ${location}`,
  ]
  // Other platforms end with four lines; macOS adds a fifth, even when there is no log to read.
  if (platform !== 'darwin') return lines
  const tail = readShipItLog(homeFolder, SHIP_IT_TAIL_BYTES)
  return [...lines, `macOS 更新安装器：${tail ? summarizeShipItLog(tail.text) : '没有错误日志'}`]
}
