import { useCallback, useLayoutEffect, useRef, useState } from 'react'
import { useElementResize } from '@/ui/kit/surfaces/use-element-resize'
import { fitHero, isSameFit, unlimitedHero } from './hero-fit'

const lineHeightOf = (element: HTMLElement | null) =>
  element ? Number.parseFloat(getComputedStyle(element).lineHeight) : 0

const heightOf = (element: HTMLElement | null) => element?.offsetHeight ?? 0

interface HeroTexts {
  readonly sentence: string
  readonly translation: string | null
}

/**
 * How much of the sentence and its translation the reader has room for. All is measured on a copy of the whole block
 * that no limit touches: an answer can't change what the next one is taken from.
 */
export function useHeroFit(panelHeight: number, { sentence, translation }: HeroTexts) {
  const copy = useRef<HTMLDivElement>(null)
  const sentenceCopy = useRef<HTMLParagraphElement>(null)
  const translationCopy = useRef<HTMLParagraphElement>(null)
  const [fit, setFit] = useState(unlimitedHero)

  const measure = useCallback(() => {
    const texts = { sentence: heightOf(sentenceCopy.current), translation: heightOf(translationCopy.current) }
    const next = fitHero({
      ...texts,
      panel: panelHeight,
      chrome: heightOf(copy.current) - texts.sentence - texts.translation,
      sentenceLine: lineHeightOf(sentenceCopy.current),
      translationLine: lineHeightOf(translationCopy.current),
    })
    setFit((before) => (isSameFit(before, next) ? before : next))
  }, [panelHeight])

  // biome-ignore lint/correctness/useExhaustiveDependencies: another text is measured before it is painted
  useLayoutEffect(measure, [measure, sentence, translation])
  useElementResize(copy, measure)
  return { fit, refs: { copy, sentenceCopy, translationCopy } }
}
