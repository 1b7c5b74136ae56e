import type { MutationKey, QueryClient } from '@tanstack/react-query'
import type { MarkupSource } from '@/shared/contracts/content/markup-source'
import { invalidateArrangements } from '@/ui/core/cache/invalidation'
import type { MarkEntryContext } from '@/ui/word/links/mark-context'
import type { TakeBack } from './mark-caches'
import { beginMarkWrite, endMarkWrite } from './mark-write-order'
import { isRevokeConfirmationRequired, type RevokeAsker } from './revoke-decision'

/** Where the learner stands while setting marks. */
export interface MarkScene {
  readonly client: QueryClient
  readonly context: MarkEntryContext
  readonly source: MarkupSource | null | undefined
  /** Without it marks are taken away unasked. */
  readonly beforeRevoke: RevokeAsker | undefined
}

interface MarkWriting<Answer> {
  /** Lets views see what is being sent. */
  readonly key: MutationKey
  /** Shows the change before the server has it. */
  readonly show: () => TakeBack
  readonly send: () => Promise<Answer>
  readonly accept: (answer: Answer) => void
  readonly tellFailed: () => void
}

/** Sends a change that the screen shows already, and takes it back when it fails. */
export function writeMarks<Answer>(
  { client, beforeRevoke }: MarkScene,
  { key, show, send, accept, tellFailed }: MarkWriting<Answer>,
): Promise<Answer> {
  async function write(): Promise<Answer> {
    try {
      await beginMarkWrite(client)
      const takeBack = show()
      try {
        const answer = await send()
        accept(answer)
        void invalidateArrangements(client)
        return answer
      } catch (error) {
        takeBack()
        const isAskedAgain = beforeRevoke && isRevokeConfirmationRequired(error)
        if (!isAskedAgain) tellFailed()
        throw error
      }
    } finally {
      void endMarkWrite(client)
    }
  }
  return client
    .getMutationCache()
    .build<Answer, Error, void, unknown>(client, {
      mutationKey: key,
      mutationFn: write,
      meta: { errorHandledLocally: true },
    })
    .execute()
}
