import { createContext, type ReactNode, useContext } from 'react'

/** Parts of the card that change more often than the card around them. */
export interface CardSlots {
  readonly shelf: ReactNode
  readonly eyebrow: ReactNode
  readonly spelled: (details: ReactNode) => ReactNode
}

const Slots = createContext<CardSlots | null>(null)

/**
 * What the card is given in place of these parts stays the same, so that a key press draws the shelf anew and not the
 * wings of the card.
 */
export const CardSlotsProvider = Slots

function Slot({ name }: { readonly name: Exclude<keyof CardSlots, 'spelled'> }) {
  return useContext(Slots)?.[name]
}

function SpelledSlot({ details }: { readonly details: ReactNode }) {
  return useContext(Slots)?.spelled(details)
}

export const shelfSlot = <Slot name="shelf" />
export const eyebrowSlot = <Slot name="eyebrow" />
export const spelledSlot = (details: ReactNode) => <SpelledSlot details={details} />
