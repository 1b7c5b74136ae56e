import { SubsectionTitle } from '@/ui/kit/surfaces/SubsectionTitle'
import { RootSectionSkeleton } from './section-skeletons'

/** Has the shape of the text that helps to remember a root, while it is on the way. */
export function RootMemorySkeleton() {
  return (
    <div aria-hidden="true" className="flex flex-col gap-2">
      <SubsectionTitle variant="reading">巧记</SubsectionTitle>
      <RootSectionSkeleton />
    </div>
  )
}
