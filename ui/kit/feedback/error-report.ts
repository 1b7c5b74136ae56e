/*
 * Turns a normalized error into a plain-text report, and into the props of a button that copies
 * it. `errorReportCopy` lets through only failures whose verdict is a fault, and formats the
 * report once for both the button and the fault reporting. Version and platform are read at that
 * moment, unless the caller of `formatErrorReport` passes an environment, as the tests do.
 */
import { internalReasonOf } from '@/shared/contracts/failures/internal-reason'
import { FALLBACK_APP_VERSION, getKnownAppVersion } from '@/ui/core/desktop/app-version'
import { getDesktopPlatform, isDesktopRuntime } from '@/ui/core/desktop/desktop-runtime'
import { errorDetailObject } from '@/ui/core/failures/error-detail'
import type { NormalizedError } from '@/ui/core/failures/normalize-error'
import { reportCopiedFault } from '@/ui/core/failures/report-fault'
import type { ErrorReportCopy } from './CopyButton'

interface Environment {
  readonly appVersion: string
  readonly platform: string
}

/**
 * A platform that is not listed keeps its raw name: `linux` would give 桌面端 linux.
 */
const platformNames: Readonly<Record<string, string>> = { darwin: 'macOS', win32: 'Windows' }

function platformLabel(): string {
  if (!isDesktopRuntime()) return '浏览器'
  const platform = getDesktopPlatform()
  return platform ? `桌面端 ${platformNames[platform] ?? platform}` : '桌面端'
}

/**
 * A function rather than a constant, so that a version that becomes known after this module has
 * loaded still gets into the report.
 */
const currentEnvironment = (): Environment => ({
  appVersion: getKnownAppVersion() ?? FALLBACK_APP_VERSION,
  platform: platformLabel(),
})

/** What a learner sends to support: a line for everything known of the failure. */
export function formatErrorReport(
  { userMessage, code, debugInfo, rawDetail }: NormalizedError,
  { appVersion, platform }: Environment = currentEnvironment(),
): string {
  const lines: readonly (readonly [label: string, value: string | null | undefined])[] = [
    ['标题', userMessage],
    ['错误码', code],
    ['反馈编号', debugInfo.requestId],
    ['发生时间', debugInfo.timestamp],
    ['请求端点', debugInfo.endpoint],
    ['原始技术信息', debugInfo.originalMessage],
    ['内部原因', internalReasonOf(errorDetailObject(rawDetail))],
    ['应用版本', appVersion],
    ['平台', platform],
  ]
  // Null, undefined and empty values are dropped, so that no label stands without a value.
  return lines
    .filter(([, value]) => value)
    .map(([label, value]) => `${label}：${value}`)
    .join('\n')
}

/** Lets the learner copy the report of a fault; an ordinary failure needs none. */
export function errorReportCopy(failure: NormalizedError | null | undefined): ErrorReportCopy | null {
  if (!failure?.verdict.isFault) return null
  const text = formatErrorReport(failure)
  return {
    text,
    idleLabel: '复制报错信息',
    copiedLabel: '已复制报错信息',
    fallback: { label: '反馈编号', value: failure.debugInfo.requestId },
    // Passes on the very text the button holds, so both sides have the same report.
    onCopy: () => reportCopiedFault(failure, text),
  }
}
