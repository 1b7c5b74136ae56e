/** The lower panel's share of a stack, in percent of its height. */
export const STACK_SHARE = { min: 20, max: 80, unmeasured: 20 }

export const clampStackShare = (percent: number) =>
  Math.min(Math.max(percent, STACK_SHARE.min), STACK_SHARE.max)

interface StackBox {
  readonly bottom: number
  readonly height: number
}

/** None while the stack has no height. */
export const shareBelow = (y: number, { bottom, height }: StackBox): number | undefined =>
  height > 0 ? ((bottom - y) / height) * 100 : undefined

/** Which view the content of the lower panel shows, and how often it has changed from one to another. */
export interface StackContent {
  readonly reporter: string | null
  readonly identity: string | null
  readonly epoch: number
}

export const noStackContent: StackContent = { reporter: null, identity: null, epoch: 0 }

/** Content that goes says so after its successor has come, and is then passed over. */
export function reportedContent(
  before: StackContent,
  reporter: string,
  identity: string | null,
): StackContent {
  if (identity === before.identity && reporter === before.reporter) return before
  if (identity === null && reporter !== before.reporter) return before
  const isAnotherView = before.identity !== null && identity !== null && identity !== before.identity
  return { reporter, identity, epoch: before.epoch + (isAnotherView ? 1 : 0) }
}
