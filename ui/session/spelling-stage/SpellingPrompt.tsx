import { Skeleton } from '@/ui/kit/surfaces/Skeleton'
import type { TypedForm } from '@/ui/session/spelling/spelling-options'

interface SpellingPromptProps {
  readonly form: TypedForm
  readonly word: { readonly sense?: string | undefined }
}

/** What the learner has of the word: its meaning, when they are to know its spelling by that. */
export function SpellingPrompt({ form, word }: SpellingPromptProps) {
  if (form !== 'meaning_recall') return null
  const sense = word.sense?.trim()
  return sense ? (
    <p className="line-clamp-3 max-w-full text-center text-l1 text-balance wrap-anywhere">{sense}</p>
  ) : (
    <Skeleton role="status" aria-label="释义加载中" className="h-[1.3em] w-48 text-l1" />
  )
}
