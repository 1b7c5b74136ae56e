import { namedId } from '../ids'

export type RootType = 'prefix' | 'suffix' | 'root' | 'base'

export interface MarkupLink {
  readonly target_identifier: string
  readonly target_type: 'word' | RootType
  readonly target_id: string | null
}

const TOKEN = /\[\[([^\]|\n]+)(?:\|([^\]|\n]+))?\]\]/g
const BASE_MARK = '（词基）'

export const wordId = (spelling: string) => namedId(`word:${spelling}`)
export const rootId = (identifier: string) => namedId(`root:${identifier}`)

/** Told by the hyphens: "re-" is a prefix, "-tion" a suffix, "-spect-" a root. */
export function targetType(identifier: string): MarkupLink['target_type'] {
  if (identifier.endsWith(BASE_MARK)) return 'base'
  const open = identifier.startsWith('-')
  if (identifier.endsWith('-')) return open ? 'root' : 'prefix'
  return open ? 'suffix' : 'word'
}

/** The name by which links reach a root or a base, whose spelling may also be that of a word. */
export function rootIdentifier(spelling: string, type: RootType): string {
  if (type === 'root') return `-${spelling}-`
  return type === 'base' ? `${spelling}${BASE_MARK}` : spelling
}

/** Every target that the texts link to, once each, in order. */
export function markupLinks(...texts: readonly (string | null | undefined)[]): readonly MarkupLink[] {
  const links = new Map<string, MarkupLink>()
  for (const text of texts) {
    for (const [, identifier = ''] of (text ?? '').matchAll(TOKEN)) {
      const type = targetType(identifier)
      const id = type === 'word' ? wordId(identifier) : rootId(identifier)
      links.set(identifier, { target_identifier: identifier, target_type: type, target_id: id })
    }
  }
  return [...links.values()]
}
