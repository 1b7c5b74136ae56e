import { PresenceContext } from 'motion/react'
import { type ComponentProps, memo } from 'react'
import { SessionWordCard } from '@/ui/session/canvas/SessionWordCard'
import { Unhurried } from './Unhurried'

/** The card fades out as a whole: were its parts told, all of them would be drawn once more. */
export const UnhurriedWordCard = memo(function UnhurriedWordCard(
  props: ComponentProps<typeof SessionWordCard>,
) {
  return (
    <PresenceContext value={null}>
      <Unhurried>
        <SessionWordCard {...props} />
      </Unhurried>
    </PresenceContext>
  )
})
