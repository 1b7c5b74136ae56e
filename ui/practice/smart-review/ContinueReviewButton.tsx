/*
 * Draws the button for reviewing beyond today's target: filled when it is the main action,
 * outlined when a start button stands beside it.
 */
import { useRef } from 'react'
import { Button } from '@/ui/kit/buttons/Button'
import { ignoreHeldEnter } from '@/ui/kit/buttons/held-enter'
import { useFocusWhenFree } from '@/ui/kit/buttons/use-focus-when-free'

interface ContinueReviewButtonProps {
  /** There is nothing else to go on with. */
  readonly isMain: boolean
  readonly onPress: () => void
}

/** Goes on past today's target. */
export function ContinueReviewButton({ isMain, onPress }: ContinueReviewButtonProps) {
  const buttonRef = useRef<HTMLButtonElement>(null)
  // Asks for the focus just as the main action, so as not to compete with the start button.
  useFocusWhenFree(buttonRef, isMain)
  return (
    <Button
      ref={buttonRef}
      size="lg"
      variant={isMain ? 'default' : 'outline'}
      onClick={onPress}
      onKeyDown={ignoreHeldEnter}
      className="min-w-44"
    >
      继续复习
    </Button>
  )
}
