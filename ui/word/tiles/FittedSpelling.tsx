import './fitted-spelling.css'
import { type CSSProperties, useMemo, useSyncExternalStore } from 'react'
import { fontAtSize, measureTextWidth, type TextFont, textFontOf } from '@/ui/kit/page/text-width'

/** Widths grow with the font, so any size will do. */
const MEASURED_SIZE_PX = 100
const SPELLING_WEIGHT = '600'

let spellingFont: TextFont | null = null

/** The font of spellings, once it has arrived; until then words are measured in the one that stands in. */
function loadedFont(): TextFont | null {
  if (spellingFont) return spellingFont
  const font = { ...textFontOf(document.documentElement), weight: SPELLING_WEIGHT }
  if (document.fonts.check(fontAtSize(font, MEASURED_SIZE_PX), 'a')) spellingFont = font
  return spellingFont
}

function subscribeFont(onChange: () => void): () => void {
  if (spellingFont) return () => {}
  document.fonts.addEventListener('loadingdone', onChange)
  return () => document.fonts.removeEventListener('loadingdone', onChange)
}

/** In units of the font size. */
function useSpellingWidth(text: string): number {
  const font = useSyncExternalStore(subscribeFont, loadedFont)
  return useMemo(
    () =>
      measureTextWidth(
        text,
        font ?? { ...textFontOf(document.documentElement), weight: SPELLING_WEIGHT },
        MEASURED_SIZE_PX,
      ) / MEASURED_SIZE_PX,
    [text, font],
  )
}

/**
 * A word on one line, smaller where it would not fit. The style sheet works out the size from the word's width, so
 * that a wall of tiles scrolls without any of them being measured on the page.
 */
export function FittedSpelling({ text }: { readonly text: string }) {
  const width = useSpellingWidth(text)
  const style: CSSProperties & Record<'--spelling-width', number> = { '--spelling-width': width }
  return (
    <span lang="en" className="fitted-spelling" style={style}>
      <span>{text}</span>
    </span>
  )
}
