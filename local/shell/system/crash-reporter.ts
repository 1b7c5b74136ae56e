import type { CrashReporter } from 'electron'

/** Chromium writes its dumps into the crash-dump folder from the start; nothing is ever sent. */
export const crashReporter: Pick<CrashReporter, 'start' | 'getUploadToServer'> = {
  start: () => undefined,
  getUploadToServer: () => false,
}
