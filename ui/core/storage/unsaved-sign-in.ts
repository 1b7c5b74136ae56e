/** What the learner is told when the sign-in could not be kept; shown until dismissed, once at a time. */
export const unsavedSignInNotice = {
  id: 'storage-credential-unsaved',
  title: '登录状态没能保存到这台设备',
  description: '本机存储空间可能已满。清理出一些空间后重新打开岚帆，下次打开可能需要重新登录。',
} as const

export type UnsavedSignInListener = (notice: typeof unsavedSignInNotice) => void

let tell: UnsavedSignInListener | null = null
let untold = false

/** Storage draws nothing itself. A failure from before anyone listened is told at once. */
export function onUnsavedSignIn(listener: UnsavedSignInListener): () => void {
  tell = listener
  if (untold) reportUnsavedSignIn()
  return () => {
    if (tell === listener) tell = null
  }
}

export function reportUnsavedSignIn(): void {
  untold = tell === null
  try {
    tell?.(unsavedSignInNotice)
  } catch {
    // The warning line stands; a notice that cannot be shown must not break the write that failed.
  }
}
