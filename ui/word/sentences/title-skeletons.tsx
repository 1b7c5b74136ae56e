import { Button } from '@/ui/kit/buttons/Button'
import { SpeakerMuteIcon } from '@/ui/kit/icons/icons'
import { SkeletonCover } from '@/ui/kit/surfaces/SkeletonCover'
import { OverflowTabsPlaceholder } from '@/ui/kit/tabs/OverflowTabsPlaceholder'

/** The title row of a sentence zone whose word is still loading. */
export const SentenceZoneTabsSkeleton = () => (
  <OverflowTabsPlaceholder
    samples={['真题', '长难句']}
    trailing={
      <SkeletonCover className="rounded-full">
        <Button type="button" variant="quiet" size="icon-lg" aria-label="朗读">
          <SpeakerMuteIcon />
        </Button>
      </SkeletonCover>
    }
  />
)

/** The title row of a root panel whose word is still loading. */
export const RootCandidateTabsSkeleton = () => <OverflowTabsPlaceholder samples={['example']} />
