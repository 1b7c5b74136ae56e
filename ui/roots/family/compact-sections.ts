import { splitLabelledMarkup } from './root-family'

export interface CompactSection {
  readonly title?: string
  readonly text: string
}

/** The word itself, its sound and its meaning, which are known already where the text is shown in short. */
const HEAD_LINES = 3

/** The text of a base's word without its head, under short titles. A title without a text is left out. */
export function compactSectionsOf(rawMarkup: string): readonly CompactSection[] {
  const sections: CompactSection[] = []
  let title: string | undefined
  for (const part of splitLabelledMarkup(rawMarkup.split('\n').slice(HEAD_LINES).join('\n'))) {
    if (part.kind === 'label') {
      title = part.label === '带你背：' ? '巧记' : part.label.replace(/：$/, '')
      continue
    }
    const text = part.text.trim()
    if (!text) continue
    sections.push(title ? { title, text } : { text })
    title = undefined
  }
  return sections
}
