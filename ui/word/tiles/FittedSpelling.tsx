import './fitted-spelling.css'
import { type CSSProperties, useMemo, useSyncExternalStore } from 'react'
import { fontAtSize, measureTextWidth, type TextFont, textFontOf } from '@/ui/kit/page/text-width'

/** Widths grow with the font, so any size will do. */
const MEASURED_SIZE_PX = 100

let font: TextFont | undefined
let isFontLoaded = false

function spellingFont(): TextFont {
  font ??= { ...textFontOf(document.documentElement), weight: '600' }
  return font
}

/** Until then, words are measured in the typeface that stands in. */
function waitForFont(onLoaded: () => void): () => void {
  if (isFontLoaded) return () => {}
  let isWaiting = true
  const settle = () => {
    isFontLoaded = true
    if (isWaiting) onLoaded()
  }
  document.fonts.load(fontAtSize(spellingFont(), MEASURED_SIZE_PX), 'a').then(settle, settle)
  return () => {
    isWaiting = false
  }
}

/**
 * A word on one line, smaller where it would not fit. The style sheet works out its size from its width, so that a
 * wall of tiles scrolls without measuring any of them on the page.
 */
export function FittedSpelling({ text }: { readonly text: string }) {
  const hasFont = useSyncExternalStore(waitForFont, () => isFontLoaded)
  // biome-ignore lint/correctness/useExhaustiveDependencies: in another typeface it is another width.
  const width = useMemo(
    () => measureTextWidth(text, spellingFont(), MEASURED_SIZE_PX) / MEASURED_SIZE_PX,
    [text, hasFont],
  )
  const style: CSSProperties & Record<'--spelling-width', number> = { '--spelling-width': width }
  return (
    <span lang="en" className="fitted-spelling" style={style}>
      <span>{text}</span>
    </span>
  )
}
