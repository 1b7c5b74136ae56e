import { useCallback, useLayoutEffect, useRef, useState } from 'react'
import { useElementResize } from '@/ui/kit/surfaces/use-element-resize'
import { fitHero, isSameFit, unlimitedHero } from './hero-fit'

const lineHeightOf = (element: HTMLElement | null) =>
  element ? Number.parseFloat(getComputedStyle(element).lineHeight) : 0

const heightOf = (element: HTMLElement | null) => element?.offsetHeight ?? 0

/**
 * How much of the sentence and its translation the reader has room for. The two are measured on copies that no limit
 * touches, so that an answer never changes what the next one is taken from.
 */
export function useHeroFit(panelHeight: number) {
  const frame = useRef<HTMLDivElement>(null)
  const sentence = useRef<HTMLParagraphElement>(null)
  const translation = useRef<HTMLParagraphElement>(null)
  const sentenceCopy = useRef<HTMLParagraphElement>(null)
  const translationCopy = useRef<HTMLParagraphElement>(null)
  const [fit, setFit] = useState(unlimitedHero)

  const measure = useCallback(() => {
    const next = fitHero({
      panel: panelHeight,
      chrome: heightOf(frame.current) - heightOf(sentence.current) - heightOf(translation.current),
      sentence: heightOf(sentenceCopy.current),
      translation: heightOf(translationCopy.current),
      sentenceLine: lineHeightOf(sentenceCopy.current),
      translationLine: lineHeightOf(translationCopy.current),
    })
    setFit((before) => (isSameFit(before, next) ? before : next))
  }, [panelHeight])

  useLayoutEffect(measure)
  useElementResize(sentenceCopy, measure)
  useElementResize(translationCopy, measure)
  return { fit, refs: { frame, sentence, translation, sentenceCopy, translationCopy } }
}
