import type { Accent } from '@/shared/contracts/content/voices'
import type { WordDetailRecord } from '@/ui/word/content/word-detail-record'

/** How the word is said in the accent; what names no accent serves for both. */
export function pickPronunciation(word: WordDetailRecord, accent: Accent): string {
  const inAccent = accent === 'uk' ? word.pronunciation_uk : word.pronunciation_us
  return inAccent || word.pronunciations?.[accent] || word.pronunciation
}

export function pickAudioUrl(word: WordDetailRecord, accent: Accent): string | null {
  const inAccent = accent === 'uk' ? word.audio_url_uk : word.audio_url_us
  return inAccent || word.audio_urls?.[accent] || word.audio_url || null
}

/** The word with one address for its sound, whatever came with it: that of its accent, signed anew. */
export function withAudioUrl(word: WordDetailRecord, audioUrl: string | null): WordDetailRecord {
  const none = { us: null, uk: null }
  return { ...word, audio_url: audioUrl, audio_url_us: null, audio_url_uk: null, audio_urls: none }
}
