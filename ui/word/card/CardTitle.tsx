/*
 * Renders the word as the card's heading, fitted to the width of the container that the header
 * passes in. The phase, recall before the details are revealed and detail after, drives both the
 * fitting and the layout animation, so the title moves once at the reveal.
 */
import { motion } from 'motion/react'
import { type RefObject, useCallback } from 'react'
import { usePrefersReducedMotion } from '@/ui/kit/motion/reduced-motion'
import { springSmooth } from '@/ui/kit/motion/transitions'
import { useFitText } from '@/ui/kit/page/use-fit-text'
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import { NoteTitleMarkSlot } from '@/ui/word/notes/NoteTitleMark'
import { measureNoteTitleMarkReserve } from '@/ui/word/notes/title-mark-reserve'
import { useWordCard } from './word-card-context'
import { sessionTitleRowClass, type TitlePhase, wordTitleClass } from './word-title'

interface CardTitleProps {
  readonly containerRef: RefObject<HTMLElement | null>
}

/** The word itself, as large as the card allows. */
export function CardTitle({ containerRef }: CardTitleProps) {
  const { word, detailsRevealed = true, spellingPresentation } = useWordCard()
  const reducedMotion = usePrefersReducedMotion()
  const isMasked = spellingPresentation === 'masked'
  // In a masked spelling the prompt replaces the word in the heading itself, so the text being
  // fitted is the prompt too.
  const text = isMasked ? '听音拼写' : word.spelling
  const phase: TitlePhase = detailsRevealed ? 'detail' : 'recall'
  // Memoized so that useFitText gets the same function on every render. It reports the room the
  // note mark needs beside the centred title.
  const reserve = useCallback(
    ({ target }: { readonly target: Element }) => measureNoteTitleMarkReserve(target, 'centered-reserved'),
    [],
  )
  // Until ready is true the heading is transparent but still laid out, so it can be measured
  // without an unfitted size being seen.
  const { ref, ready } = useFitText({ text, containerRef, stateKey: phase, reserve })
  return (
    <div className={sessionTitleRowClass}>
      <motion.h1
        // Another word appears in its place; only the same word moves.
        key={word.id}
        ref={ref}
        lang={isMasked ? undefined : 'en'}
        data-phase={phase}
        layout={!reducedMotion}
        layoutDependency={phase}
        transition={{ layout: springSmooth }}
        className={mergeClassNames(wordTitleClass('session'), 'flex max-w-full', !ready && 'opacity-0')}
      >
        <NoteTitleMarkSlot>{text}</NoteTitleMarkSlot>
      </motion.h1>
    </div>
  )
}
