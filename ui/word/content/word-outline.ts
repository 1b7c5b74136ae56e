import type { WordDetail } from '@/shared/contracts/content/word-detail'

type KnownOfWord = Pick<WordDetail, 'id' | 'spelling'> & Partial<WordDetail>

/** A word as far as a list has told of it, for views that show it before the rest has come. */
export function outlineWord({ id, spelling, ...known }: KnownOfWord): WordDetail {
  return {
    id,
    spelling,
    pronunciation: '',
    pronunciation_us: '',
    pronunciation_uk: '',
    pronunciations: { us: '', uk: '' },
    audio_url: null,
    audio_url_us: null,
    audio_url_uk: null,
    audio_urls: { us: null, uk: null },
    definition_cn: null,
    memory_markup: null,
    root_affix_accumulation: null,
    etymology_markup: null,
    markup_links: [],
    root_markups: [],
    relations: [],
    analysis_seen_marks: [],
    from_root_seen: false,
    vocabulary_id: null,
    content_book_id: null,
    quota_deferrals: [],
    ...known,
  }
}
