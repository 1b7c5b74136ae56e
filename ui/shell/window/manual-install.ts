import type { InstallRecovery, UpdateStatus } from '@/shared/contracts/bridge/updates'

type ManualInstallReason = 'not-applied' | 'read-only-location' | 'retry-failed' | 'blocked-during-download'

interface UpdateFacts {
  readonly status: UpdateStatus | null
  readonly recovery: InstallRecovery | null
  /** The learner has asked for another automatic update. */
  readonly retriedAutoUpdate: boolean
  /** The last attempt has ended with a message. */
  readonly hasFailed: boolean
}

export const isAdvancing = (status: UpdateStatus | null) =>
  status?.status === 'downloading' || status?.status === 'downloaded'

/** Why the learner has to install by hand; null as long as the update can come by itself. */
export function manualInstallReason({
  status,
  recovery,
  retriedAutoUpdate,
  hasFailed,
}: UpdateFacts): ManualInstallReason | null {
  const blocked =
    status?.status === 'error' && status.error?.kind === 'integrity' ? 'blocked-during-download' : null
  const leftBehind = recovery?.reason ?? null
  if (!retriedAutoUpdate) return leftBehind ?? blocked
  if (isAdvancing(status)) return null
  return hasFailed ? 'retry-failed' : (leftBehind ?? 'blocked-during-download')
}

interface ManualInstallWords {
  readonly title: string
  readonly description: string
  readonly offersRetry: boolean
}

const incomplete: ManualInstallWords = {
  title: '这次自动更新没有完成',
  description:
    '每台电脑的系统设置不同，有时也会被安全软件误拦，自动更新就可能装不上。请按下面的步骤手动安装新版本。',
  offersRetry: true,
}

export const manualInstallWords: Readonly<Record<ManualInstallReason, ManualInstallWords>> = {
  'not-applied': incomplete,
  'blocked-during-download': incomplete,
  'retry-failed': {
    ...incomplete,
    description: '又试了一次，自动更新还是没能完成。请按下面的步骤手动安装新版本。',
  },
  'read-only-location': {
    title: '请先把岚帆放进「应用程序」',
    description: '岚帆放在「应用程序」文件夹里才能自动更新。请按下面的步骤重新安装一次。',
    offersRetry: false,
  },
}
