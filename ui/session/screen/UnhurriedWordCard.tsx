import { PresenceContext } from 'motion/react'
import { type ComponentProps, memo, useDeferredValue } from 'react'
import { SessionWordCard } from '@/ui/session/canvas/SessionWordCard'

/**
 * The word card, drawn anew only once the learner has seen an answer to the key. A new word, in a card of its own, is
 * there at once. The card fades out as a whole: were its parts told, all of them would be drawn once more.
 */
export const UnhurriedWordCard = memo(function UnhurriedWordCard(
  props: ComponentProps<typeof SessionWordCard>,
) {
  return (
    <PresenceContext value={null}>
      <SessionWordCard {...useDeferredValue(props)} />
    </PresenceContext>
  )
})
