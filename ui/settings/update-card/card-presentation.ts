import type { UpdateCardState } from './update-card-state'

export interface CardPresentation {
  readonly isExpanded: boolean
  readonly isDismissed: boolean
  /** What the card last expanded for. */
  readonly presented?: string
  /** The version that the learner wanted to see less of. */
  readonly collapsedVersion?: string | undefined
}

export const firstPresentation: CardPresentation = { isExpanded: true, isDismissed: false }

/** News expands the card, unless the learner has collapsed it for this version; a restart is always told. */
export function presentCard(presentation: CardPresentation, card: UpdateCardState): CardPresentation {
  const news = `${card.kind}:${card.version}`
  const isWanted = card.kind === 'downloaded' || card.version !== presentation.collapsedVersion
  if (news === presentation.presented || !isWanted) return presentation
  return { ...presentation, presented: news, isExpanded: true, isDismissed: false }
}

/** What needs the learner, or is about to restart the application, can only be made small. */
export const canDismiss = ({ kind }: UpdateCardState) =>
  kind === 'error' || kind === 'updated' || kind === 'welcome'
