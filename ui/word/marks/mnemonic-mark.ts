/*
 * Sets or removes the mnemonic mark of one word and offers an undo after setting it. Toggle and
 * undo both pass through `changeMnemonicMark`, which sends a new mark directly but lets a removal
 * wait for the learner's consent. `send` then gives `writeMarks` the early cache change, the
 * request and what to do with the answer.
 */
import { toast } from 'sonner'
import { showUndoToast } from '@/ui/word/notebook/undo-toast'
import { applyMnemonicChange } from './mark-caches'
import { buildMarkEvent, type MarkConfirmation } from './mark-events'
import { markMnemonic, unmarkMnemonic } from './mark-writes'
import { runWithRevokeConfirmation } from './revoke-decision'
import { type MarkScene, writeMarks } from './write-marks'

/**
 * Views count running mutations by this key, so one word's write does not make another look busy.
 */
export const mnemonicWriteKey = (wordId: string) => ['mnemonic-mark', wordId]

interface MnemonicChange {
  readonly wordId: string
  readonly nextMarked: boolean
  /** A failed undo is told by its toast. */
  readonly origin: 'toggle' | 'undo'
}

function send(
  scene: MarkScene,
  { wordId, nextMarked, origin }: MnemonicChange,
  confirmation: MarkConfirmation = null,
) {
  const { client, context, source } = scene
  return writeMarks(scene, {
    key: mnemonicWriteKey(wordId),
    show: () => applyMnemonicChange(client, wordId, nextMarked),
    send() {
      const event = buildMarkEvent(context, confirmation)
      return nextMarked ? markMnemonic(wordId, event, source) : unmarkMnemonic(wordId, event)
    },
    // The server's answer replaces the early guess, and brings the `marked_at` that the guess was
    // made without.
    accept: ({ word_id, marked, marked_at }) => applyMnemonicChange(client, word_id, marked, marked_at),
    tellFailed() {
      if (origin === 'toggle') toast.error('巧记标记更新失败', { description: '已恢复原状态，重试一次' })
    },
  })
}

async function changeMnemonicMark(scene: MarkScene, change: MnemonicChange) {
  if (change.nextMarked) return send(scene, change)
  const request = { markKind: 'mnemonic', wordId: change.wordId } as const
  const sendConfirmed = (confirmation: MarkConfirmation) => send(scene, change, confirmation)
  // Null means that the marks stay. It becomes `cancelled`, which callers can tell from an answer
  // of the server.
  return (await runWithRevokeConfirmation(scene.beforeRevoke, request, sendConfirmed)) ?? 'cancelled'
}

/** Sets the mark, which can be undone for a while, or takes it away. Whatever fails has been told when it ends. */
export async function toggleMnemonicMark(
  scene: MarkScene,
  wordId: string,
  nextMarked: boolean,
): Promise<void> {
  // The rejection ends here as null, because the failure has been told on the way. An undo is
  // offered only when the answer itself says `marked`.
  const result = await changeMnemonicMark(scene, { wordId, nextMarked, origin: 'toggle' }).catch(() => null)
  if (!nextMarked || result === null || result === 'cancelled' || !result.marked) return
  showUndoToast({
    title: '已添加巧记标记',
    undoneTitle: '已撤销巧记标记',
    undoFailedDescription: '未能撤销这次标记，稍后重试。',
    // An undo is a removal and so asks `beforeRevoke` again. Its rejection is not caught here but
    // left to the undo toast.
    onUndo: () => changeMnemonicMark(scene, { wordId, nextMarked: false, origin: 'undo' }),
  })
}
