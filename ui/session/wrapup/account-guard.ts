/** The learner who began the session is not signed in any more: nothing of it may be sent or taken in. */
export class StaleAccountError extends Error {
  override readonly name = 'StaleAccountError'

  constructor() {
    super('账号已切换，这一场的收尾作废')
  }
}

export interface AccountGuard {
  /** Who began the session. */
  readonly accountId: string | null
  isStale(): boolean
  /** Sends only under the account that began the session, and throws away what comes back under another one. */
  ask<Answer>(send: () => Promise<Answer>): Promise<Answer>
}

export function createAccountGuard(activeAccountId: () => string | null): AccountGuard {
  const accountId = activeAccountId()
  const isStale = () => activeAccountId() !== accountId
  return {
    accountId,
    isStale,
    async ask(send) {
      if (isStale()) throw new StaleAccountError()
      const [outcome] = await Promise.allSettled([send()])
      if (isStale()) throw new StaleAccountError()
      if (outcome.status === 'rejected') throw outcome.reason
      return outcome.value
    },
  }
}
