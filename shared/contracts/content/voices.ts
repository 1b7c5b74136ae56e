/**
 * Lists the accents and sentence voices, with types derived from them.
 */
export const ACCENTS = ['us', 'uk'] as const
export type Accent = (typeof ACCENTS)[number]

export const SENTENCE_VOICES = ['female-1', 'male-1'] as const
export type SentenceVoice = (typeof SENTENCE_VOICES)[number]
