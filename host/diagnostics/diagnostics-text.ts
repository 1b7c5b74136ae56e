/*
 * Turns facts that were collected beforehand into the single text of the support archive: a
 * header, the dump list, the update lines and both logs. The builder opens no files itself, and it
 * takes even the export time from its input. Redaction runs last, over the joined text, so header
 * fields and log lines pass through it alike.
 */
import { redactText } from '@/shared/contracts/redaction/redact'
import { recentFaultIds } from '../faults/recent-faults'
import type { AttachedDump, CrashDump } from './crash-dumps'

export interface DiagnosticsFacts {
  readonly exportedAt: number
  readonly version: string
  readonly system: string
  /** Null until the page has told it in this run. */
  readonly installationId: string | null
  readonly currentLog: string
  /**
   * Null prints （无） under its heading, whereas an empty log would leave that section blank.
   */
  readonly previousLog: string | null
  readonly crashDumps: readonly CrashDump[]
  /**
   * Here just the names are read, to mark entries of crashDumps as attached.
   */
  readonly attachedDumps: readonly AttachedDump[]
  readonly updateLines: readonly string[]
}

const LISTED_FAULTS = 20

/** Created on first use, since it would slow down the host's start noticeably. */
const createBeijingClock = () =>
  new Intl.DateTimeFormat('zh-CN', {
    timeZone: 'Asia/Shanghai',
    hourCycle: 'h23',
    year: 'numeric',
    month: '2-digit',
    day: '2-digit',
    hour: '2-digit',
    minute: '2-digit',
    second: '2-digit',
  })

/** What a support colleague in China reads first: the text of the archive. */
export function buildDiagnosticsText(facts: DiagnosticsFacts): string {
  const beijingClock = createBeijingClock()
  const { currentLog, previousLog, crashDumps } = facts
  // The older log goes first to keep the ids in time order: with F1 to F10 there and F11 to F25 in
  // the current log, the limit of 20 yields F25 down to F6.
  const faultIds = recentFaultIds(`${previousLog ?? ''}\n${currentLog}`, LISTED_FAULTS)
  const attached = new Set(facts.attachedDumps.map(({ name }) => name))
  const lines = [
    '岚帆 诊断文件',
    `导出时间：${beijingClock.format(facts.exportedAt)}（北京时间）`,
    `应用版本：${facts.version}`,
    `系统：${facts.system}`,
    `本机安装标识：${facts.installationId ?? '本次运行尚未读取'}`,
    `最近 ${LISTED_FAULTS} 条故障的反馈编号（最新在前）：${faultIds.join('、') || '无'}`,
    `崩溃转储（标「已附」的在压缩包 crash-dumps 目录里）：${crashDumps.length > 0 ? '' : '无'}`,
    ...crashDumps.map(
      ({ name, modifiedAt }) =>
        `  ${name}  ${beijingClock.format(modifiedAt)}${attached.has(name) ? '  已附' : ''}`,
    ),
    '',
    '===== 自动更新 =====',
    ...facts.updateLines,
    '',
    '===== 当前日志 =====',
    currentLog,
    '',
    '===== 旧档日志 =====',
    previousLog ?? '（无）',
  ]
  return redactText(lines.join('\n'))
}
