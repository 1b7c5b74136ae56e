import type { ReactNode } from 'react'
import { nothingPressed } from './pressed-codes'
import { SpellingKeyboard } from './SpellingKeyboard'
import { TypingLayout } from './TypingLayout'

interface SpellingCuePlaceholderProps {
  /** Stands where the word will. */
  readonly cue?: ReactNode
}

/** The stage with nothing live on it yet. */
export function SpellingCuePlaceholder({ cue }: SpellingCuePlaceholderProps) {
  return <TypingLayout word={cue} keyboard={<SpellingKeyboard pressedCodes={nothingPressed} disabled />} />
}
