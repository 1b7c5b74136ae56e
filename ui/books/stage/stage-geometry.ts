/** Lengths in CSS pixels, from the centre of the stage. */
export const CARD = { width: 128, height: 192 }

const FAN = { step: 96, denseStep: 72, denseFrom: 7, curve: 12, degrees: 5, lift: 40 }
const SHELF = { step: 84, top: 0.55 * CARD.height - 16, scale: 0.5, opacity: 0.92 }
const LIFTED: CardPose = { x: -224, y: -CARD.height / 2 - 112, rotate: 0, scale: 1.4, opacity: 1 }
const HOVER = { rise: 10, shelvedRise: 6, growth: 0.02 }
/** Room that stays free at each end of a long row. */
const MARGIN = 48

/** Where a card stands: its top left corner before it is turned and scaled about its middle. */
export interface CardPose {
  readonly x: number
  readonly y: number
  readonly rotate: number
  readonly scale: number
  readonly opacity: number
}

/** Every card comes from here when the stage opens. */
export const ENTRANCE: CardPose = {
  x: -CARD.width / 2,
  y: -CARD.height - 60,
  rotate: 0,
  scale: 0.9,
  opacity: 0,
}

export interface CardPlace {
  readonly index: number
  readonly count: number
  readonly stageWidth: number
}

/** Cards stand closer than they should only where the stage is too narrow for them. */
function fittedStep(step: number, cardWidth: number, { count, stageWidth }: CardPlace): number {
  return count < 2 ? step : Math.min(step, (stageWidth - 2 * MARGIN - cardWidth) / (count - 1))
}

/** The fan is symmetric, highest in the middle, its outer cards lower and tilted outwards. */
export function fanPose(place: CardPlace): CardPose {
  const middle = (place.count - 1) / 2
  const offset = place.index - middle
  const step = fittedStep(place.count >= FAN.denseFrom ? FAN.denseStep : FAN.step, CARD.width, place)
  const drop = middle > 0 ? (offset ** 2 * FAN.curve) / middle : 0
  return {
    x: offset * step - CARD.width / 2,
    y: -CARD.height / 2 - FAN.lift + drop,
    rotate: offset * FAN.degrees,
    scale: 1,
    opacity: 1,
  }
}

function shelfPose(place: CardPlace): CardPose {
  const step = fittedStep(SHELF.step, CARD.width * SHELF.scale, place)
  return {
    x: (place.index - (place.count - 1) / 2) * step - CARD.width / 2,
    y: SHELF.top,
    rotate: 0,
    scale: SHELF.scale,
    opacity: SHELF.opacity,
  }
}

/** What the learner does with a card, and with the others. */
export interface CardState {
  /** The card itself was lifted out. */
  readonly isFocused: boolean
  /** Another card was, so that this one stands on the shelf. */
  readonly isShelved: boolean
  readonly isHovered: boolean
  readonly hasKeyboardFocus: boolean
}

export function cardPose(place: CardPlace, { isFocused, isShelved, isHovered }: CardState): CardPose {
  if (isFocused) return LIFTED
  const pose = isShelved ? shelfPose(place) : fanPose(place)
  if (!isHovered) return pose
  const rise = isShelved ? HOVER.shelvedRise : HOVER.rise
  return { ...pose, y: pose.y - rise, scale: pose.scale + HOVER.growth }
}

/** Which card covers which. */
export function cardLayer(index: number, state: CardState): number {
  if (state.isFocused) return 40
  if (state.hasKeyboardFocus) return 35
  if (state.isHovered) return 30
  return index + (state.isShelved ? 5 : 1)
}
