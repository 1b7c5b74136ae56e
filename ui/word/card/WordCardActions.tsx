/*
 * Turns the card's actions into the props of the action bar, and renders nothing when there is no
 * bookmark, note or leading tool to show.
 */
import type { ReactNode } from 'react'
import { WordActionBar } from '@/ui/word/actions/WordActionBar'
import { type CardActions, useWordCard } from './word-card-context'

interface WordCardActionsProps extends CardActions {
  readonly leading?: ReactNode
}

/** What can be done with the word, in the corner of its card. */
export function WordCardActions({ vocabularyAction, noteMorph, leading }: WordCardActionsProps) {
  const { hasJudged } = useWordCard()
  // Yields the action itself, not a boolean, once the word is judged. Before that the bookmark is
  // missing even if an action was given.
  const bookmark = hasJudged && vocabularyAction
  if (!bookmark && !noteMorph && !leading) return null
  return (
    <WordActionBar
      variant="card"
      leading={leading}
      note={noteMorph !== undefined}
      bookmark={
        bookmark
          ? {
              added: bookmark.hasAdded,
              pending: bookmark.isLoading,
              disabled: bookmark.disabled,
              onToggle: bookmark.onClick,
            }
          : undefined
      }
    />
  )
}
