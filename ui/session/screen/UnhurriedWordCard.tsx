import { PresenceContext } from 'motion/react'
import { type ComponentProps, memo, useLayoutEffect } from 'react'
import { SessionWordCard } from '@/ui/session/canvas/SessionWordCard'
import { setConcealedNoteWordId } from '@/ui/word/notes/concealed-word'
import { Unhurried } from './Unhurried'

/** Told with the card: otherwise the way into the note would be there before the card opens. */
function ConcealedNote({ wordId }: { readonly wordId: string | null }) {
  useLayoutEffect(() => setConcealedNoteWordId(wordId), [wordId])
  return null
}

/** The card fades out as a whole: were its parts told, all of them would be drawn once more. */
export const UnhurriedWordCard = memo(function UnhurriedWordCard(
  props: ComponentProps<typeof SessionWordCard>,
) {
  return (
    <PresenceContext value={null}>
      <Unhurried>
        <ConcealedNote wordId={props.detailsRevealed ? null : props.word.id} />
        <SessionWordCard {...props} />
      </Unhurried>
    </PresenceContext>
  )
})
