import { toast } from 'sonner'
import type { JudgmentRequest } from '@/shared/contracts/learning/judgments'

const NOTICE_MS = 3000

/** What one session screen tells of judgments that the server has not answered yet. */
export function createOfflineNotices() {
  let lastKeptFor: string | null = null
  /** Words that a judgment of this screen put into the notebook, or will put there once it arrives. */
  const autoAddedWords = new Set<string>()

  return {
    /** Said once for each session. */
    judgmentKept({ mode, session_id, day_id }: JudgmentRequest): void {
      const session = `${mode}:${session_id ?? day_id ?? ''}`
      if (session === lastKeptFor) return
      lastKeptFor = session
      toast('已离线缓存', { description: '本次判断会在网络恢复后自动同步', duration: NOTICE_MS })
    },

    /** Foresees what the server will do to the notebook. */
    notebookChangeAhead({ word_id, judgment, is_correction, auto_add_vocabulary }: JudgmentRequest): void {
      if (judgment === 'unknown') {
        if (!is_correction && auto_add_vocabulary) autoAddedWords.add(word_id)
      } else if (is_correction && autoAddedWords.delete(word_id)) {
        toast('已从生词本移除，联网后可在生词本恢复', { duration: NOTICE_MS })
      }
    },

    notebookChanged(wordId: string, change: 'added' | 'removed'): void {
      if (change === 'added') autoAddedWords.add(wordId)
      else autoAddedWords.delete(wordId)
    },
  }
}
