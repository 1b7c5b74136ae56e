import type { Accent } from '@/shared/contracts/content/voices'
import { HOUR, SECOND } from '../data/clock'
import type { Learner } from '../data/learner'
import { liveEntryId } from '../data/notebook'
import { Refusal } from '../data/refusal'
import type { Settings } from '../data/state'
import { type LibraryWord, wordsById } from '../data/words/library'

const SOUND_LIFE = HOUR

export function wordById(wordId: string): LibraryWord {
  const word = wordsById.get(wordId)
  if (!word) throw new Refusal('NOT_FOUND')
  return word
}

/** A new version of the content shows in every meaning. */
export function shownMeaning(text: string | null, settings: Settings): string | null {
  if (text === null || settings.content_version === '1') return text
  return `${text}（版本 ${settings.content_version}）`
}

export function soundAddress({ clock }: Learner, path: string): string {
  return `/media/${path}.wav?Expires=${Math.floor((clock.machineNow() + SOUND_LIFE) / SECOND)}`
}

export function wordSound(learner: Learner, word: LibraryWord, accent: Accent): string | null {
  return word.has_sound ? soundAddress(learner, `word/${word.id}-${accent}`) : null
}

/** What every list shows of a word. */
export function wordLine(learner: Learner, wordId: string) {
  const word = wordById(wordId)
  return {
    spelling: word.spelling,
    pronunciation: word.pronunciations.us,
    definition_cn: shownMeaning(word.definition_cn, learner.settings),
  }
}

/** The word's detail was once opened from a root. */
export function fromRootSeen({ account }: Learner, wordId: string): boolean {
  return account.seen_from_root.includes(wordId)
}

/** What the card of a session shows before the details are there. */
export function sessionWord(learner: Learner, wordId: string) {
  return {
    id: wordId,
    ...wordLine(learner, wordId),
    from_root_seen: fromRootSeen(learner, wordId),
    audio_url: wordSound(learner, wordById(wordId), 'us'),
    vocabulary_id: liveEntryId(learner.account, wordId),
  }
}
