/*
 * Puts one word's card together: the given props become the card context, which surrounds the
 * parts, and a note host for the same word surrounds the card. Children replace the standard
 * arrangement; without them the card shows header, hint and details, or the details alone in the
 * canvas layout.
 */
import { memo, type ReactNode } from 'react'
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import { ReviewHintPanel } from '@/ui/word/canvas/ReviewHintPanel'
import { WordCardDetails } from '@/ui/word/canvas/WordCardDetails'
import { WordCard } from '@/ui/word/card/WordCard'
import { WordCardHeader } from '@/ui/word/card/WordCardHeader'
import type { WordCardContext } from '@/ui/word/card/word-card-context'
import { NoteHost } from '@/ui/word/notes/NoteHost'

type Defaulted = 'mode'

/**
 * Callers may leave out `mode`, which the context requires; the component fills it with 'study'.
 */
type SessionWordCardProps = Omit<WordCardContext, Defaulted> &
  Partial<Pick<WordCardContext, Defaulted>> & { readonly children?: ReactNode }

const parts = { Header: WordCardHeader, Hint: ReviewHintPanel, Details: WordCardDetails } as const

function WordCardOfSession({ children, mode = 'study', ...given }: SessionWordCardProps) {
  // A new object each time this runs; `memo` on the export limits that to changed props.
  const card: WordCardContext = { ...given, mode }
  // The fallback to `hasJudged` holds for this function alone, where it uncovers a masked spelling
  // in the note title. `card` keeps `detailsRevealed` as the caller gave it.
  const { word, hasJudged, detailsRevealed = hasJudged, density, detailsLayout, actions } = card
  const isCanvas = detailsLayout === 'canvas'
  return (
    <NoteHost
      target={{ kind: 'word', wordId: word.id, wordSpelling: word.spelling, ...actions?.noteMorph }}
      titleConcealed={card.spellingPresentation === 'masked' && !detailsRevealed}
    >
      <WordCard value={card}>
        <div
          className={mergeClassNames(
            'flex flex-col',
            isCanvas ? 'size-full min-h-0' : ['workspace-panel gap-6', density === 'compact' ? 'p-4' : 'p-8'],
          )}
        >
          {children ?? (
            <>
              {/* The canvas has them in its centre. */}
              {!isCanvas && (
                <>
                  <parts.Header />
                  <parts.Hint />
                </>
              )}
              <parts.Details />
            </>
          )}
        </div>
      </WordCard>
    </NoteHost>
  )
}

/** The word card of a study session. Its parts are there for callers that put them together in another way. */
export const SessionWordCard = Object.assign(memo(WordCardOfSession), parts)
