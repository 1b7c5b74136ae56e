import { SubsectionTitle } from '@/ui/kit/surfaces/SubsectionTitle'

export const sectionHeadingId = (sectionId: string): string => `root-section-${sectionId}`

interface SectionHeadingProps {
  readonly sectionId: string
  readonly children: string
}

/** Names its section, for those who hear the page as well. */
export function SectionHeading({ sectionId, children }: SectionHeadingProps) {
  return (
    <SubsectionTitle id={sectionHeadingId(sectionId)} variant="reading" className="shrink-0">
      {children}
    </SubsectionTitle>
  )
}
