/*
 * Turns text into WAV sound through espeak-ng and keeps the results in a folder, named by a hash
 * of speaker and text. A request first joins one already under way for the same name, then looks
 * for a kept file, and only then starts the synthesiser. If that fails, a generated tone is
 * returned instead.
 */
import { spawn } from 'node:child_process'
import { createHash } from 'node:crypto'
import { mkdirSync } from 'node:fs'
import { readFile, rename, writeFile } from 'node:fs/promises'
import { join } from 'node:path'
import type { Accent, SentenceVoice } from '@/shared/contracts/content/voices'
import { hashOf } from '../data/hash'

/** "en" is the British voice; under its other name, "en-gb", espeak-ng ignores the variant. */
const SPEAKERS: Readonly<Record<Accent, string>> = { us: 'en-us', uk: 'en' }
const VARIANTS: Readonly<Record<SentenceVoice, string>> = { 'female-1': 'f3', 'male-1': 'm3' }

const SAMPLE_RATE = 22_050
const SECONDS_A_LETTER = 0.07

/** A quiet tone about as long as the text would take, for machines without a speech synthesiser. */
function toneFor(text: string, speaker: string): Buffer {
  const pitch = 220 + 220 * hashOf(`${speaker}/${text}`)
  // Ten characters make about one second, or 22,050 samples.
  const samples = Math.round(SAMPLE_RATE * (0.3 + text.length * SECONDS_A_LETTER))
  // A header of 44 bytes, then one channel of 16-bit samples, two bytes each.
  const sound = Buffer.alloc(44 + samples * 2)
  sound.write('RIFF', 0)
  sound.writeUInt32LE(36 + samples * 2, 4)
  sound.write('WAVEfmt ', 8)
  sound.writeUInt32LE(16, 16)
  sound.writeUInt16LE(1, 20)
  sound.writeUInt16LE(1, 22)
  sound.writeUInt32LE(SAMPLE_RATE, 24)
  sound.writeUInt32LE(SAMPLE_RATE * 2, 28)
  sound.writeUInt16LE(2, 32)
  sound.writeUInt16LE(16, 34)
  sound.write('data', 36)
  sound.writeUInt32LE(samples * 2, 40)
  for (let index = 0; index < samples; index += 1) {
    // The volume rises and falls over 1000 samples, about 45 ms, so the tone does not start or
    // stop with a click.
    const fade = Math.min(1, index / 1000, (samples - index) / 1000)
    sound.writeInt16LE(
      Math.round(900 * fade * Math.sin((index * 2 * Math.PI * pitch) / SAMPLE_RATE)),
      44 + index * 2,
    )
  }
  return sound
}

/** The length fields of a sound written to a pipe are left open; players want them filled in. */
function withLengths(sound: Buffer): Buffer {
  // The first field counts everything after its own 8 bytes, the second the samples alone, which
  // presumes a header of exactly 44 bytes.
  sound.writeUInt32LE(sound.length - 8, 4)
  sound.writeUInt32LE(sound.length - 44, 40)
  return sound
}

function speak(text: string, voice: string): Promise<Buffer> {
  return new Promise((resolve, reject) => {
    const speaker = spawn('espeak-ng', ['-v', voice, '-s', '150', '--stdin', '--stdout'], {
      // Ctrl+C in the terminal isn't meant for it.
      detached: true,
      windowsHide: true,
    })
    const chunks: Buffer[] = []
    speaker.once('error', reject)
    speaker.stdout.on('data', (chunk: Buffer) => chunks.push(chunk))
    // Waits for "close" rather than "exit", because only then has the output been read to its end.
    speaker.once('close', (code) => {
      if (code === 0) resolve(withLengths(Buffer.concat(chunks)))
      else reject(new Error(`espeak-ng ended with ${code}`))
    })
    // A process that fails to start or ends early can break this pipe, and without a listener the
    // error would be thrown outside the promise.
    speaker.stdin.on('error', reject)
    speaker.stdin.end(text)
  })
}

/** Speaks texts when they are first asked for and keeps the files. */
export class SoundFiles {
  readonly #folder: string
  readonly #making = new Map<string, Promise<Buffer>>()
  #toldWhy = false

  constructor(folder: string) {
    this.#folder = folder
    mkdirSync(folder, { recursive: true })
  }

  read(text: string, accent: Accent, voice?: SentenceVoice): Promise<Buffer> {
    const speaker = SPEAKERS[accent] + (voice ? `+${VARIANTS[voice]}` : '')
    const name = createHash('sha1').update(`${speaker}/${text}`).digest('hex')
    // Nothing is awaited between looking up and storing the promise, so two requests for the same
    // sound cannot both start making it.
    const making = this.#making.get(name) ?? this.#keptOrMade(name, text, speaker)
    this.#making.set(name, making)
    return making.finally(() => this.#making.delete(name))
  }

  async #keptOrMade(name: string, text: string, speaker: string): Promise<Buffer> {
    const path = join(this.#folder, `${name}.wav`)
    const kept = await readFile(path).catch(() => null)
    if (kept) return kept
    try {
      const sound = await speak(text, speaker)
      // The file gets its final name only once it is complete, so a reader or a later run never
      // takes half a sound for a kept one.
      await writeFile(`${path}.tmp`, sound)
      await rename(`${path}.tmp`, path)
      return sound
    } catch (failure) {
      if (!this.#toldWhy) process.stderr.write(`[声音] espeak-ng 不可用，改用提示音：${String(failure)}\n`)
      this.#toldWhy = true
      // The tone is not written to the folder, so a later request tries the synthesiser again.
      return toneFor(text, speaker)
    }
  }
}
