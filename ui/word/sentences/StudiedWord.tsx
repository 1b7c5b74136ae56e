import { findTargetWordMatches } from '@/ui/word/detail/target-word'

export interface StudiedWordForm {
  readonly word: string
  /** The form in which the word stands in the sentence, where it is known. */
  readonly surface: string | null
}

interface StudiedWordProps extends StudiedWordForm {
  readonly text: string
}

/** A piece of a sentence in which the studied word stands out, where it first occurs. */
export function StudiedWord({ text, word, surface }: StudiedWordProps) {
  const [match] = findTargetWordMatches(text, word, { surface })
  if (!match) return text
  return (
    <>
      {text.slice(0, match.start)}
      <span data-target-hit="true" className="font-semibold text-primary-text">
        {text.slice(match.start, match.end)}
      </span>
      {text.slice(match.end)}
    </>
  )
}
