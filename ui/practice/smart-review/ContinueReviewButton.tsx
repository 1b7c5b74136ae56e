import { useNextStepFocus } from '@/ui/day/preview-shell/use-next-step-focus'
import { Button } from '@/ui/kit/buttons/Button'
import { ignoreHeldEnter } from '@/ui/kit/buttons/held-enter'

interface ContinueReviewButtonProps {
  /** There is nothing else to go on with. */
  readonly isMain: boolean
  readonly onPress: () => void
}

/** Goes on past today's target. */
export function ContinueReviewButton({ isMain, onPress }: ContinueReviewButtonProps) {
  const buttonRef = useNextStepFocus()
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
