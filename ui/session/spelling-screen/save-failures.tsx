import { toast } from 'sonner'
import { shortcutHint } from '@/shared/contracts/keys/catalog'
import { formatCount } from '@/ui/core/phrases/numbers'
import { KbdLegend } from '@/ui/kit/shortcuts/KbdLegend'
import { showErrorToast } from '@/ui/kit/toasts/error-toasts'
import { type SessionEntry, sessionExitLabel } from '@/ui/session/kinds/session-kinds'

/**
 * What could not be saved: the word in front, one that the learner has gone back from, a second thought on a word, or
 * the last of it all before the session is settled.
 */
export type SaveFailure = 'word' | 'left' | 'rejudge' | 'stop'

const SPELLING_SAVE_FAILURE_TEXTS: Readonly<Record<SaveFailure, string>> = {
  word: '这个词没能保存，已经停在这个词上。',
  left: '刚才离开的词没能保存，它的判断还留着。',
  rejudge: '改判没能保存，原来的判断还在。',
  stop: '还有判断没保存，这次没有结算。',
}

/** Tells what could not be saved in a session of this kind: one message of each sort, which counts how often. */
export function createSaveFailures(entry: SessionEntry) {
  const counts = new Map<SaveFailure, number>()
  const toastId = (kind: SaveFailure) => `spelling-submit-failed:${kind}`

  return {
    tell(kind: SaveFailure): void {
      const count = (counts.get(kind) ?? 0) + 1
      counts.set(kind, count)
      const { chords } = shortcutHint('session.next')
      showErrorToast(SPELLING_SAVE_FAILURE_TEXTS[kind], {
        id: toastId(kind),
        description: (
          <>
            {count > 1 && <p>连续第 {formatCount(count)} 次没能保存。</p>}
            <KbdLegend items={[{ label: '重试', chords }]} className="text-start">
              {kind === 'stop' && `或再点一次「${sessionExitLabel(entry)}」`}
            </KbdLegend>
          </>
        ),
      })
    },

    /** What was said of earlier words is over once one is saved, or with the page. */
    clear(): void {
      for (const kind of counts.keys()) toast.dismiss(toastId(kind))
      counts.clear()
    },
  }
}

export type SaveFailures = Pick<ReturnType<typeof createSaveFailures>, 'tell' | 'clear'>
