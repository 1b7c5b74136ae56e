import { audioLoadTimeoutMs } from './retry-with-backoff'

/** Addresses that differ only in their signature lead to one sound, and have one name here. */
export function normalizeAudioUrl(address: string): string {
  if (!URL.canParse(address, location.href)) return address
  const { origin, pathname } = new URL(address, location.href)
  return origin + pathname
}

export function stopAndRewind(audio: HTMLAudioElement): void {
  audio.pause()
  // Even a seek to where it stands would delay the next start.
  if (audio.currentTime > 0) audio.currentTime = 0
}

export function isAudioReady({ readyState }: HTMLAudioElement): boolean {
  return readyState >= HTMLMediaElement.HAVE_FUTURE_DATA
}

/** Waits until the element can play, or says why it can't. */
export function waitForAudioReady(
  audio: HTMLAudioElement,
  forceReload: boolean,
  signal?: AbortSignal,
): Promise<void> {
  const aborted = () => new DOMException('audio load aborted', 'AbortError')
  if (signal?.aborted) return Promise.reject(aborted())
  if (!forceReload && isAudioReady(audio)) return Promise.resolve()

  return new Promise((resolve, reject) => {
    const listening = new AbortController()
    const once = { signal: listening.signal }
    const end = (settle: () => void) => () => {
      listening.abort()
      clearTimeout(timer)
      settle()
    }
    const timer = setTimeout(
      end(() => reject(new Error('audio load timeout'))),
      audioLoadTimeoutMs,
    )
    audio.addEventListener('canplay', end(resolve), once)
    audio.addEventListener(
      'error',
      end(() => reject(new Error('audio load failed'))),
      once,
    )
    signal?.addEventListener(
      'abort',
      end(() => reject(aborted())),
      once,
    )
    if (forceReload) audio.load()
  })
}
