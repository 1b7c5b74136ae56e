import { useId, useMemo } from 'react'
import { withFullWordDetail } from '@/ui/session/screen/with-word-detail'
import { useWordCardDetail } from '@/ui/word/content/use-word-card-detail'
import { useContentSupplyDemands } from '@/ui/word/supply/use-content-supply-demands'
import type { DayWords } from './day-run'

/** The word of a Day on the card. Its details are there before the learner may see them, so that judging shows them at once. */
export function useDayWord(bookId: string, words: DayWords, index: number | null) {
  const listed = index === null ? undefined : words[index]
  useContentSupplyDemands({
    scope: `learning-session-current:${useId()}`,
    demands: listed ? [{ wordId: listed.id, bookId, priority: 'now' }] : [],
  })
  const detail = useWordCardDetail(listed?.id, bookId, { level: 'complete', sentenceProjection: 'full' })
  const { parts = null } = detail
  const word = useMemo(() => {
    if (!listed) return null
    const { id, spelling, pronunciation, definition_cn, review_round, review_example } = listed
    const line = { id, spelling, pronunciation, definition_cn, review_round, review_example }
    return withFullWordDetail(line, parts)
  }, [listed, parts])
  return { word, detail }
}
