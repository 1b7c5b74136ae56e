import { type ComponentProps, memo, useDeferredValue } from 'react'
import { SessionWordCard } from '@/ui/session/canvas/SessionWordCard'

/**
 * The word card, drawn anew only once the learner has seen an answer to the key. A new word, in a card of its own, is
 * there at once.
 */
export const UnhurriedWordCard = memo(function UnhurriedWordCard(
  props: ComponentProps<typeof SessionWordCard>,
) {
  return <SessionWordCard {...useDeferredValue(props)} />
})
