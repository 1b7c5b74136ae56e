import { useId, useState } from 'react'
import type { SessionCenter } from './session-center'

export interface ToldWord {
  readonly center: SessionCenter
  readonly detailsRevealed: boolean
  /** The grade just given to this word. */
  readonly givenLabel: string | null
  /** The grade that the learner is about to change. */
  readonly rejudgedLabel: string | null
}

/** What has become of the word in front, for those who don't see it. */
export function wordStatusText({
  center,
  detailsRevealed,
  givenLabel,
  rejudgedLabel,
}: ToldWord): string | null {
  if (center.kind === 'browse') return null
  const place = `第 ${center.currentIndex + 1} / ${center.totalWords} 个`
  if (center.kind === 'spelling') return place
  if (center.kind === 'seen') return center.isSubmitting ? `已看过 · ${place}` : null
  if (!center.hasJudged) return null
  if (rejudgedLabel !== null) return `重新判断，目前为${rejudgedLabel}`
  const judged = givenLabel === null ? '已判断' : `已记为${givenLabel}`
  return `${judged} · ${place}${detailsRevealed ? '；已展开详情' : ''}`
}

/**
 * A live line that arrives together with its text is not read out: what has the focus then describes itself by it. Only
 * until the line says something else, which would be heard twice.
 */
export function useStatusOnArrival(told: string) {
  const statusId = useId()
  const [arrived, setArrived] = useState<string | null>(told)
  if (arrived !== null && arrived !== told) setArrived(null)
  return { statusId, describedBy: arrived === told ? statusId : undefined }
}

interface WordStatusProps {
  readonly id: string
  /** Null while it is to be guessed. */
  readonly spelling: string | null
  readonly text: string | null
}

export function WordStatus({ id, spelling, text }: WordStatusProps) {
  return (
    <p id={id} aria-live="polite" aria-atomic="true" className="sr-only">
      {spelling !== null && (
        <>
          当前单词：<span lang="en">{spelling}</span>
          {text !== null && '；'}
        </>
      )}
      {text}
    </p>
  )
}
