import { PresenceContext } from 'motion/react'
import { type ComponentProps, memo, useLayoutEffect } from 'react'
import { SessionWordCard } from '@/ui/session/canvas/SessionWordCard'
import { getConcealedNoteWordId, setConcealedNoteWordId } from '@/ui/word/notes/concealed-word'
import { Unhurried } from './Unhurried'

interface ConcealedNoteProps {
  readonly wordId: string
  readonly isRevealed: boolean
}

/**
 * Told with the card: otherwise the way into the note would be there before the card opens. A card that fades out may be
 * drawn after the next word has come, whose note stays hidden.
 */
function ConcealedNote({ wordId, isRevealed }: ConcealedNoteProps) {
  useLayoutEffect(() => {
    if (!isRevealed) setConcealedNoteWordId(wordId)
    else if (getConcealedNoteWordId() === wordId) setConcealedNoteWordId(null)
  }, [wordId, isRevealed])
  return null
}

/** The card fades out as a whole: were its parts told, all of them would be drawn once more. */
export const UnhurriedWordCard = memo(function UnhurriedWordCard(
  props: ComponentProps<typeof SessionWordCard>,
) {
  return (
    <PresenceContext value={null}>
      <Unhurried>
        <ConcealedNote wordId={props.word.id} isRevealed={props.detailsRevealed ?? false} />
        <SessionWordCard {...props} />
      </Unhurried>
    </PresenceContext>
  )
})
