const GENERIC_HINT = '稍后重试'

/** What went wrong, and why, as one sentence that says nothing twice. */
export function joinSceneReason(title: string, detail?: string | null): string {
  const scene = title.trim()
  const reason = detail?.trim() ?? ''
  if (reason === '' || reason === scene) return scene
  return reason.includes(scene) ? reason : `${scene}，${reason}`
}

/** The reason, unless it is only the generic advice to try again. */
export function meaningfulReason(detail?: string | null): string | undefined {
  const reason = detail?.trim()
  return reason && reason !== GENERIC_HINT ? reason : undefined
}
