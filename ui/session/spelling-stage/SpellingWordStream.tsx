/*
 * Shows the word as a row of cells until it is revealed, and then as a title fitted to its row.
 * For each cell shownLetter picks the text and the look, and the look decides the colour and
 * whether the letter counts as typed. The cells are hidden from screen readers, which get the text
 * of spokenWord instead; both work from the same cells and the same shown object, so that they
 * agree.
 */
import './spelling-stage.css'
import { type CSSProperties, useRef } from 'react'
import { useFitText } from '@/ui/kit/page/use-fit-text'
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import type { TypedForm } from '@/ui/session/spelling/spelling-options'
import type { SpellingWordState } from '@/ui/session/spelling/spelling-word'
import { sessionTitleRowClass, wordTitleClass } from '@/ui/word/card/word-title'
import { NoteTitleMarkSlot } from '@/ui/word/notes/NoteTitleMark'
import { type ShownLetter, type SpellingCells, shownLetter, spokenWord } from './word-letters'

interface SpellingWordStreamProps {
  readonly cells: SpellingCells
  readonly form: TypedForm
  /** Where the next letter goes. */
  readonly caretIndex: number
  readonly phase: SpellingWordState['phase']
  /**
   * The key that was refused, echoed in the cell at its position. Its seq is the React key of the
   * echo: the same wrong letter twice in one place, with seq 4 and then 5, mounts a new element
   * instead of leaving the old one standing.
   */
  readonly reject: SpellingWordState['reject']
  /** The word as it is written. */
  readonly plainText: string
}

const LOOK_CLASSES: Readonly<Record<ShownLetter['look'], string>> = {
  correct: 'text-foreground',
  incorrect: 'text-destructive forced-colors:bg-[Highlight] forced-colors:text-[color:HighlightText]',
  faint: 'text-muted-foreground/50',
  empty: '',
}

/** The word letter by letter. Every letter is as wide as any other, so that the seats give nothing away. */
export function SpellingWordStream(props: SpellingWordStreamProps) {
  const { cells, form, caretIndex, phase, reject, plainText } = props
  if (phase === 'revealed') return <RevealedWord spelling={plainText} />
  // Gives the style sheet the number of cells. Blanks count too, since each has a cell, marked by
  // data-blank.
  const style: CSSProperties & Record<'--spelling-letters', number> = { '--spelling-letters': cells.length }
  const shown = { phase, isTraced: form === 'tracing', spelling: plainText }
  return (
    <div data-slot="spelling-word" data-phase={phase} className="flex w-full justify-center">
      <span className="sr-only">{spokenWord(cells, shown, caretIndex)}</span>
      <span aria-hidden="true" lang="en" className="spelling-word font-mono" style={style}>
        {cells.map((cell) => {
          const { text, look } = shownLetter(cell, shown)
          // Also decides the key of the letter's element. Going from untyped to 'a', or from 'a'
          // to 'b', changes the key and mounts a new element; going from empty to faint keeps the
          // key '' and reuses the one there.
          const isTyped = look === 'correct' || look === 'incorrect'
          return (
            <span
              key={cell.index}
              data-caret={(phase === 'typing' && cell.index === caretIndex) || undefined}
              data-blank={cell.expected.trim() === '' || undefined}
              className="spelling-cell"
            >
              <span
                key={isTyped ? text : ''}
                data-typed={isTyped || undefined}
                className={mergeClassNames('spelling-letter', LOOK_CLASSES[look])}
              >
                {text}
              </span>
              {reject?.position === cell.index && (
                <span key={reject.seq} className="spelling-echo">
                  {reject.actual}
                </span>
              )}
            </span>
          )
        })}
      </span>
    </div>
  )
}

/**
 * A component of its own, so that its hooks run only for a revealed word and not behind a
 * condition in the stream.
 */
function RevealedWord({ spelling }: { readonly spelling: string }) {
  const rowRef = useRef<HTMLDivElement>(null)
  // Until the fit is ready the title is transparent but still takes up its place, so an unfitted
  // size isn't seen and the row keeps its content.
  const { ref, ready } = useFitText({ text: spelling, containerRef: rowRef })
  return (
    <div ref={rowRef} data-slot="spelling-word" data-phase="revealed" className={sessionTitleRowClass}>
      <h1
        ref={ref}
        lang="en"
        className={mergeClassNames(
          wordTitleClass('session'),
          'flex max-w-full [--fit-font-size-max:2.25rem] [--fit-font-size-min:1.875rem]',
          !ready && 'opacity-0',
        )}
      >
        <NoteTitleMarkSlot>{spelling}</NoteTitleMarkSlot>
      </h1>
    </div>
  )
}
