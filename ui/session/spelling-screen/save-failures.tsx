import { toast } from 'sonner'
import { shortcutHint } from '@/shared/contracts/keys/catalog'
import { formatCount } from '@/ui/core/phrases/numbers'
import { KbdLegend } from '@/ui/kit/shortcuts/KbdLegend'
import { showErrorToast } from '@/ui/kit/toasts/error-toasts'

/**
 * What could not be saved: the word in front, one that the learner has gone back from, a second thought on a word, or
 * the last of it all before the session is settled.
 */
export type SaveFailure = 'word' | 'left' | 'rejudge' | 'stop'

const SPELLING_SAVE_FAILURE_TEXTS: Readonly<
  Record<SaveFailure, { readonly text: string; readonly wayOn?: string }>
> = {
  word: { text: '这个词没能保存，已经停在这个词上。' },
  left: { text: '刚才离开的词没能保存，它的判断还留着。' },
  rejudge: { text: '改判没能保存，原来的判断还在。' },
  stop: { text: '还有判断没保存，这次没有结算。', wayOn: '或再点一次「停止并结算」' },
}

/** Tells what could not be saved: one message of each kind, which counts how often. */
export function createSaveFailures() {
  const counts = new Map<SaveFailure, number>()
  const toastId = (kind: SaveFailure) => `spelling-submit-failed:${kind}`

  return {
    tell(kind: SaveFailure): void {
      const count = (counts.get(kind) ?? 0) + 1
      counts.set(kind, count)
      const { text, wayOn } = SPELLING_SAVE_FAILURE_TEXTS[kind]
      const { chords } = shortcutHint('session.next')
      showErrorToast(text, {
        id: toastId(kind),
        description: (
          <>
            {count > 1 && <p>连续第 {formatCount(count)} 次没能保存。</p>}
            <KbdLegend items={[{ label: '重试', chords }]} className="text-start">
              {wayOn}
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
