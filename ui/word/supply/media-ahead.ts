import { currentPixelRatio, rewriteContentImageUrl } from '@/ui/word/content/content-image-url'

export type MediaKind = 'image' | 'sound'

/** Begins to load an address. Returns a function that stops it. */
export type LoadMedia = (kind: MediaKind, address: string) => () => void

export interface MediaAhead {
  hold(holder: string, kind: MediaKind, address: string): void
  release(holder: string): void
  clear(): void
}

/** Has the browser load pictures and sounds before a screen shows them: each once, however many words share it. */
export function createMediaAhead(load: LoadMedia): MediaAhead {
  const loading = new Map<string, { readonly stop: () => void; readonly holders: Set<string> }>()

  return {
    hold(holder, kind, address) {
      const known = loading.get(address)
      if (known) known.holders.add(holder)
      else loading.set(address, { stop: load(kind, address), holders: new Set([holder]) })
    },
    release(holder) {
      for (const [address, { stop, holders }] of loading) {
        if (!holders.delete(holder) || holders.size > 0) continue
        loading.delete(address)
        stop()
      }
    },
    clear() {
      for (const { stop } of loading.values()) stop()
      loading.clear()
    },
  }
}

export const loadInBrowser: LoadMedia = (kind, address) => {
  if (kind === 'image') {
    const image = new Image()
    image.src = address
    return () => image.removeAttribute('src')
  }
  const sound = new Audio()
  sound.preload = 'auto'
  sound.src = address
  return () => {
    sound.removeAttribute('src')
    sound.load()
  }
}

const PICTURES = /!\[[^\]]*\]\(\s*<?((?:https:\/)?\/[^\s<>)]+)/g

/** The addresses under which the text will ask for its pictures. */
export function picturesIn(markup: string | null): readonly string[] {
  return [...(markup ?? '').matchAll(PICTURES)].map(([, address = '']) =>
    rewriteContentImageUrl(address, currentPixelRatio()),
  )
}
