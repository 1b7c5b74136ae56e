/** For tests in the browser: the address of a tone of that length. */
export function sampleSound(seconds: number): string {
  const rate = 8000
  const samples = Math.round(seconds * rate)
  // A 44-byte WAV header, then one byte for each sample: 0.3 seconds at 8000 a second gives 2400
  // samples and 2444 bytes.
  const sound = new DataView(new ArrayBuffer(44 + samples))
  const text = (at: number, characters: string) =>
    [...characters].forEach((character, index) => {
      sound.setUint8(at + index, character.charCodeAt(0))
    })
  text(0, 'RIFF')
  // Sizes are little-endian, and this one leaves out the first 8 bytes of the file.
  sound.setUint32(4, 36 + samples, true)
  text(8, 'WAVEfmt ')
  sound.setUint32(16, 16, true)
  sound.setUint16(20, 1, true)
  sound.setUint16(22, 1, true)
  sound.setUint32(24, rate, true)
  sound.setUint32(28, rate, true)
  sound.setUint16(32, 1, true)
  sound.setUint16(34, 8, true)
  text(36, 'data')
  sound.setUint32(40, samples, true)
  for (let index = 0; index < samples; index++) {
    // Eight-bit samples are unsigned with silence at 128, so the tone swings between 88 and 168.
    sound.setUint8(44 + index, 128 + Math.round(40 * Math.sin(index / 4)))
  }
  return URL.createObjectURL(new Blob([sound], { type: 'audio/wav' }))
}
