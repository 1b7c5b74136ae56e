import type { MarkupTargetType } from '@/shared/contracts/content/markup-block'
import type { MarkupSource } from '@/shared/contracts/content/markup-source'
import type { QuotaDeferral } from '@/shared/contracts/content/quota-deferral'
import { findQuotaDeferral } from '@/ui/word/content/quota-aware-query-fn'
import type { ExploredContent } from '@/ui/word/links/content-explorer'
import type { MarkupPopoverTarget } from '@/ui/word/links/markup-popover'
import { meaningText } from '@/ui/word/markup/meaning-text'
import type { NoteTarget } from '@/ui/word/notes/note-target'

/** What the head of a popover says of its word or root. */
export interface PopoverSubject {
  readonly type: MarkupTargetType
  readonly id: string
  readonly title: string
  readonly phonetic: string
  /** Of a root; what a word means stands among its details. */
  readonly meaning: string
  /** Null: it should have a sound, and has none. Undefined: it has none by nature, or nobody knows yet. */
  readonly audioUrl: string | null | undefined
}

/** Until the content has arrived, there is only what the link says. */
export function describeSubject(
  { identifier, targetType, targetId }: MarkupPopoverTarget,
  content: ExploredContent | undefined,
): PopoverSubject {
  if (!content) {
    return {
      type: targetType,
      id: targetId,
      title: identifier,
      phonetic: '',
      meaning: '',
      audioUrl: undefined,
    }
  }
  const { id, spelling } = content.data
  const title = spelling || identifier
  if (content.kind === 'word') {
    const { pronunciation, audio_url } = content.data
    return { type: 'word', id, title, phonetic: pronunciation, meaning: '', audioUrl: audio_url || null }
  }
  // A base reads like the word that it is learned by.
  const { root_type, meaning, meta_word: word } = content.data
  return {
    type: root_type,
    id,
    title,
    phonetic: word?.pronunciation ?? '',
    meaning: meaningText(word ? word.definitions : meaning),
    audioUrl: word && (word.audio_url || null),
  }
}

/** The part of the content that is withheld for now. */
export function withheldPart(content: ExploredContent): QuotaDeferral | undefined {
  return content.kind === 'word'
    ? content.data.content_deferral
    : findQuotaDeferral(content.data.quota_deferrals, 'root_affix_section')
}

/** The book in which the links of a popover are read: that of its own link, or else the word's. */
export function chainContextBook(
  source: MarkupSource | null,
  content: ExploredContent | undefined,
): string | null {
  if (source && source.source_type !== 'sentence') return source.source_context_book_id
  return content?.kind === 'word' ? content.data.content_book_id : null
}

export function noteOfSubject(
  { type, id, title }: PopoverSubject,
  source: MarkupSource | null,
  content: ExploredContent | undefined,
): NoteTarget {
  if (type !== 'word') return { kind: 'root', rootId: id, rootSpelling: title }
  const sourceBookId = content?.kind === 'word' ? content.data.content_book_id : null
  return { kind: 'word', wordId: id, wordSpelling: title, sourceBookId, contentSource: source }
}
