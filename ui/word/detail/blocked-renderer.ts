import type { ReactNode } from 'react'

/** Draws a failure that blocks its part of the word, or the fallback for any other. */
export type RenderBlocked = (error: unknown, fallback?: ReactNode) => ReactNode
