/*
 * Runs the outbox engine against storage in memory, so that tests can steer failures, sign-in and
 * restarts. The builders derive a judgment's ids, order and time from one small number.
 * startOutbox joins an engine to the storage and to a session that a test changes in place, and
 * collects what the engine reports in lists. Whatever must outlive an engine lies in the storage,
 * so passing the same one to a second startOutbox call plays a restart.
 */
import type { JudgeResponse, JudgmentRequest } from '@/shared/contracts/learning/judgments'
import type { OutboxDiagnosis } from './account-outbox'
import { emptyOutboxDocument, type OutboxDocument, parseOutboxDocument } from './outbox-document'
import { createOfflineOutbox, type OutboxView } from './outbox-engine'
import { makeOutboxItem, type OutboxItem } from './outbox-item'
import type { AuthorityRead, LegacyRead, OutboxStorage } from './outbox-storage'
import type { ReplayReceipt } from './replay-receipts'

/** For tests: an id that can be told apart at a glance. */
export function testId(digit: number): string {
  // testId(7) ends in 000000000007. Padding never shortens, so a number of more than twelve digits
  // would break the shape of the id.
  return `00000000-0000-4000-8000-${String(digit).padStart(12, '0')}`
}

/**
 * Event 3 gets order 3, the time 08:00:03 UTC and the word id of 1003, so a higher number is later
 * by both order and clock. Events must stay below 500 to keep their ids apart from the day id.
 */
export function testRequest(event: number, fields: Partial<JudgmentRequest> = {}): JudgmentRequest {
  return {
    event_id: testId(event),
    word_id: testId(1000 + event),
    judgment: 'recognized',
    side: 'study',
    mode: 'planned',
    day_id: testId(500),
    judgment_order: event,
    timestamp: new Date(Date.UTC(2026, 0, 1, 8, 0, event)).toISOString(),
    is_correction: false,
    ...fields,
  }
}

export function testItem(event: number, fields: Partial<OutboxItem> = {}): OutboxItem {
  // The fields are laid over the finished item, so a changed field does not alter what
  // makeOutboxItem made of the request.
  return { ...makeOutboxItem('42', testRequest(event), undefined), ...fields }
}

export function testAnswer(attempt?: JudgeResponse['attempt']): JudgeResponse {
  return { success: true, time_spent_seconds: 0, today_total_seconds: 0, attempt }
}

/** Storage in memory whose operations can be made to fail. */
export class FakeOutboxStorage implements OutboxStorage {
  readonly texts = new Map<string, string>()
  /** Older documents that no start has read yet. */
  unread: string[] = []
  readonly backups: string[] = []
  /**
   * An operation named here fails at each call until its name is deleted, and leaves the stored
   * state as it was.
   */
  readonly failing = new Set<'read' | 'write' | 'backup' | 'clear'>()
  legacy: LegacyRead = { ok: true, items: [], reopenStopped: false }

  async readAuthority(accountId: string, _onReadable?: () => void): Promise<AuthorityRead> {
    if (this.failing.has('read')) return { ok: false }
    const text = this.texts.get(accountId)
    return { ok: true, texts: [...(text === undefined ? [] : [text]), ...this.unread] }
  }
  writeAuthority(accountId: string, text: string) {
    if (this.failing.has('write')) return false
    this.texts.set(accountId, text)
    // Only a write that succeeds drops the older documents; after a failed one the next read gives
    // them again.
    this.unread = []
    return true
  }
  async written() {}
  backupCorrupt(_: string, text: string) {
    if (this.failing.has('backup')) return false
    this.backups.push(text)
    return true
  }
  async readLegacy() {
    return this.legacy
  }
  async clearLegacy() {
    if (this.failing.has('clear')) return false
    this.legacy = { ok: true, items: [], reopenStopped: false }
    return true
  }

  store(accountId: string, document: Partial<OutboxDocument>): void {
    // Both flags are set unless the given document overrides them.
    const migrated = { ...emptyOutboxDocument(), legacyMigrated: true, legacyCleared: true }
    this.texts.set(accountId, JSON.stringify({ ...migrated, ...document }))
  }
  stored(accountId = '42'): OutboxDocument {
    return parseOutboxDocument(this.texts.get(accountId) ?? '') ?? emptyOutboxDocument()
  }
}

/** An outbox of account 42 as a page starts it; another one on the same storage is the page after a restart. */
export function startOutbox(storage = new FakeOutboxStorage(), onPublish?: (view: OutboxView) => void) {
  // The engine's callbacks read this object at each call, while the credential below stays fixed:
  // setting permit to 8 makes permit 7 outdated in the middle of a test.
  const session = { accountId: '42' as string | null, permit: 7 as number | null }
  const receipts: ReplayReceipt[] = []
  const diagnoses: OutboxDiagnosis[] = []
  const views: OutboxView[] = []
  const outbox = createOfflineOutbox({
    storage,
    activeAccountId: () => session.accountId,
    // Without the null check, a null permit would count as current once the session's permit is
    // null too.
    isPermitCurrent: (permit) => permit !== null && permit === session.permit,
    publish: (_, view) => {
      views.push(view)
      onPublish?.(view)
    },
    publishReceipt: (receipt) => receipts.push(receipt),
    diagnose: (record) => diagnoses.push(record),
    now: () => 1_000,
  })
  const credential = { userId: '42', permit: 7 }
  return {
    outbox,
    storage,
    session,
    receipts,
    diagnoses,
    credential,
    view: () => views.at(-1) ?? { items: [], unpersisted: false, storageFault: false },
    waiting: () => (views.at(-1)?.items ?? []).map((item) => item.event_id),
    admit: (request: JudgmentRequest, options: { how?: 'queue' | 'route'; knownOffline?: boolean } = {}) =>
      outbox.admit({ credential, request, how: 'route', knownOffline: false, ...options }),
  }
}

export type StartedOutbox = ReturnType<typeof startOutbox>

/** Admits a judgment that must be sent at once, and gives its ticket. */
export async function admitOnline(started: StartedOutbox, request: JudgmentRequest) {
  const admitted = await started.admit(request)
  // A queued judgment has no ticket to give, so the test stops here.
  if (admitted.kind !== 'online') throw new Error('The judgment was queued')
  return admitted.ticket
}
