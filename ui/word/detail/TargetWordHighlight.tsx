// NOT BUILT
interface TargetWordHighlightProps {
  readonly text: string
  readonly word: string
  /** The form in which the word stands in this text, where it is known. */
  readonly surface?: string | null
}

export function TargetWordHighlight({ text }: TargetWordHighlightProps) {
  return text
}
