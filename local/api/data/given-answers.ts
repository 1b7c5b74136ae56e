import type { Account } from './account'

/** Writes of one set share their ids: a repeated one gets its first answer and has no second effect. */
export type WriteSet = 'study' | 'mark'

export function givenAnswer(
  account: Account,
  set: WriteSet,
  writeId: string,
): Record<string, unknown> | undefined {
  return account.given_answers.get(`${set}:${writeId}`)?.data
}

export function keepAnswer(
  account: Account,
  set: WriteSet,
  writeId: string,
  data: Record<string, unknown>,
  judgmentId?: string,
): void {
  const answer_id = judgmentId === undefined ? {} : { answer_id: judgmentId }
  account.given_answers.put({ id: `${set}:${writeId}`, data, ...answer_id })
}
