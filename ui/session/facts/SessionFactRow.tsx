import { SkeletonCover } from '@/ui/kit/surfaces/SkeletonCover'
import { SkeletonShell } from '@/ui/kit/surfaces/SkeletonShell'
import { FactChip } from './FactChip'
import type { SessionFact } from './session-fact'

interface PendingSample {
  /** A text as long as the one to come. */
  readonly label: string
  readonly expandable: boolean
}

interface SessionFactRowProps {
  readonly facts: readonly SessionFact[]
  /** In place of the facts while they load. */
  readonly pendingSamples?: readonly PendingSample[] | undefined
  readonly label?: string
}

const rowClass = 'flex flex-wrap items-center gap-2'

/** What is to be known of a session, as a row of chips. */
export function SessionFactRow({ facts, pendingSamples, label = '这一次的情况' }: SessionFactRowProps) {
  if (pendingSamples) {
    return (
      <SkeletonShell className={rowClass}>
        {pendingSamples.map((sample, index) => (
          <SkeletonCover key={sample.label} className="rounded-full">
            <FactChip fact={sampleFact(sample, index === 0)} />
          </SkeletonCover>
        ))}
      </SkeletonShell>
    )
  }
  return (
    <ul aria-label={label} data-slot="session-fact-row" className={rowClass}>
      {facts.map((fact) => (
        <li key={fact.key} className="flex">
          <FactChip fact={fact} />
        </li>
      ))}
    </ul>
  )
}

function sampleFact({ label, expandable }: PendingSample, emphasis: boolean): SessionFact {
  const fact = { key: label, icon: 'scale', label, emphasis } as const
  return expandable ? { ...fact, detail: { kind: 'breakdown', title: label, rows: [] } } : fact
}
