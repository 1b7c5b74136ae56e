// NOT BUILT
export interface AskedWordAudio {
  readonly wordId: string | null
  readonly bookId: string | null
  readonly enabled?: boolean
  /** The address that came with the word. */
  readonly embeddedAudioUrl?: string | null | undefined
}

export interface CurrentWordAudio {
  readonly audioUrl: string | null
  readonly isError: boolean
  readonly isDegraded: boolean
  readonly rateLimited: boolean
  /** Asks for the address at once, however quickly the learner moved on. */
  readonly signNow: () => void
  readonly refetch: () => Promise<void>
}

export function useCurrentWordAudio(_asked: AskedWordAudio): CurrentWordAudio {
  return {
    audioUrl: null,
    isError: false,
    isDegraded: false,
    rateLimited: false,
    signNow() {},
    refetch: () => Promise.resolve(),
  }
}
