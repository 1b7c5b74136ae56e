/*
 * Sets a title above whatever content it is given, as one section with even spacing, so that the
 * parts of a detail look alike.
 */
import type { ReactNode } from 'react'
import { SubsectionTitle } from '@/ui/kit/surfaces/SubsectionTitle'

interface DetailSubsectionProps {
  readonly title: string
  readonly children: ReactNode
}

/** One subject of what an entry tells. */
export function DetailSubsection({ title, children }: DetailSubsectionProps) {
  return (
    <section className="flex flex-col gap-2">
      <SubsectionTitle>{title}</SubsectionTitle>
      {children}
    </section>
  )
}
