/*
 * Gives the Chinese wording for a side; whatever isn't `review` reads as learning.
 */
import type { Side } from '@/shared/contracts/learning/enumerations'

export const sideActionLabel = (side: Side): string => (side === 'review' ? '复习' : '学习')
export const sideDoneLabel = (side: Side): string => (side === 'review' ? '已复习' : '已背')
