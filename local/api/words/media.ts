/*
 * Answers a media path with the bytes of a picture or a sound, or says why there are none.
 * mediaFile tries the picture addresses first and checks the expiry only for sounds, which soundOf
 * then reads by word or sentence. Sample pictures are kept in a map by name, so each name is
 * painted once.
 */
import { ACCENTS, SENTENCE_VOICES } from '@/shared/contracts/content/voices'
import { SECOND } from '../data/clock'
import { wordsById } from '../data/words/library'
import { samplePicture, supportPicture } from './pictures'
import { sentenceById } from './sentences'
import type { SoundFiles } from './sound-files'

export interface MediaFile {
  readonly type: 'image/png' | 'audio/wav'
  readonly bytes: Buffer
}

const painted = new Map<string, Buffer>()

function pictureNamed(name: string): Buffer {
  const picture = painted.get(name) ?? samplePicture(name)
  painted.set(name, picture)
  return picture
}

export type MediaAnswer = MediaFile | 'missing' | 'expired'

async function soundOf(sounds: SoundFiles, kind: string, name: string): Promise<MediaAnswer> {
  // A name that does not match leaves the accent undefined and ends as 'missing' below.
  const [, id = '', sentAccent, sentVoice] =
    /^([0-9a-f-]{36})-(us|uk)(?:-(female-1|male-1))?$/.exec(name) ?? []
  const accent = ACCENTS.find((known) => known === sentAccent)
  const voice = SENTENCE_VOICES.find((known) => known === sentVoice)
  if (!accent) return 'missing'
  if (kind === 'word') {
    const word = wordsById.get(id)
    // A voice belongs to sentences only: a word's address with a voice is 'missing', and so is a
    // sentence's address without one.
    if (!word?.has_sound || voice) return 'missing'
    return { type: 'audio/wav', bytes: await sounds.read(word.spelling, accent) }
  }
  if (!voice) return 'missing'
  return { type: 'audio/wav', bytes: await sounds.read(sentenceById(id).sentence, accent, voice) }
}

/** A picture or a sound by its address under `/media/`; addresses of sounds hold for an hour. */
export async function mediaFile(
  sounds: SoundFiles,
  path: string,
  expires: string | undefined,
  now: number,
): Promise<MediaAnswer> {
  if (path === '/media/support-qr.png') return { type: 'image/png', bytes: supportPicture() }
  const picture = /^\/media\/img\/([^/]+)\.png$/.exec(path)?.[1]
  if (picture) return { type: 'image/png', bytes: pictureNamed(picture) }
  const [, kind, name] = /^\/media\/(word|sentence)\/([^/]+)\.wav$/.exec(path) ?? []
  if (!kind || !name) return 'missing'
  // The comparison is negated on purpose for bad input: a missing or unreadable expiry becomes
  // NaN, for which `>` is false, so the answer is 'expired'. Turning it round to `<=` would let
  // such an address through.
  if (!(Number(expires) * SECOND > now)) return 'expired'
  return soundOf(sounds, kind, name)
}
