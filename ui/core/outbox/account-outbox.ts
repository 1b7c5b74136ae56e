import { withMissingItems } from './document-changes'
import { adoptOlderRecords, reopened } from './older-records'
import {
  emptyOutboxDocument,
  OUTBOX_MAX_BYTES,
  type OutboxDocument,
  parseOutboxDocument,
  prunePassPositions,
} from './outbox-document'
import { type OutboxItem, outboxEntryKey } from './outbox-item'
import type { OutboxStorage } from './outbox-storage'

export type OutboxDiagnosis = Readonly<{ reason: string } & Record<string, unknown>>

export interface AccountOutboxDependencies {
  readonly storage: OutboxStorage
  readonly diagnose: (record: OutboxDiagnosis) => void
  readonly now: () => number
}

/** Reasons that came from this computer and may be gone after a restart; they say nothing about the judgment. */
const PASSING_REASONS = [
  'LOCAL_CLOCK_SKEW_EXCESSIVE',
  'SIGNATURE_MODULE_UNAVAILABLE',
  'DEVICE_ID_UNAVAILABLE',
]

/** The outbox of one account: its stored document, as far as this page knows it, and how it is kept stored. */
export class AccountOutbox {
  /** Null before the first load. */
  private snapshot: OutboxDocument | null = null
  /** The snapshot holds changes that are not stored. */
  dirty = false
  /** What is stored could neither be read nor put aside; nothing is written over it. */
  unavailable = false
  /** Something could not be stored; the learner is told while this is set. */
  fault = false

  private wasRead = false
  private legacyAttempted = false
  private legacyCleanupPending = false
  /** The judgments that are stored. */
  private storedKeys: ReadonlySet<string> = new Set()
  /** Judgments on their way to the server: neither shown as waiting nor sent a second time. */
  private readonly inFlight = new Set<string>()
  /** Attempts of admissions under way, counted. */
  private readonly protectedPasses = new Map<string, number>()

  constructor(
    readonly accountId: string,
    private readonly dependencies: AccountOutboxDependencies,
    /** Some of what is stored came too late, and can be read now. */
    private readonly onReadable: () => void,
  ) {}

  get document(): OutboxDocument {
    return this.snapshot ?? emptyOutboxDocument()
  }

  /** What waits to be sent, or was refused for good. */
  get visibleItems(): readonly OutboxItem[] {
    return this.document.items.filter((item) => !this.inFlight.has(outboxEntryKey(item)))
  }

  /** Nothing would be lost if the page forgot this account. */
  get isIdle(): boolean {
    return !this.dirty && !this.unavailable && this.protectedPasses.size === 0 && this.inFlight.size === 0
  }

  /** Closing the page would lose more than a position, which the server knows anyway. */
  get holdsUnsavedJudgments(): boolean {
    return this.document.items.some((item) => !this.storedKeys.has(outboxEntryKey(item)))
  }

  markInFlight(entryKey: string): void {
    this.inFlight.add(entryKey)
  }

  /** Tells whether the judgment was in flight, and with that whether it is stored. */
  landed(entryKey: string): boolean {
    return this.inFlight.delete(entryKey)
  }

  /** Keeps the position of an attempt from being forgotten while a judgment of it is admitted or sent. */
  protectAttempt(attemptId: string | undefined): void {
    if (attemptId === undefined) return
    this.protectedPasses.set(attemptId, (this.protectedPasses.get(attemptId) ?? 0) + 1)
  }

  releaseAttempt(attemptId: string | undefined): void {
    if (attemptId === undefined) return
    const left = (this.protectedPasses.get(attemptId) ?? 0) - 1
    if (left > 0) this.protectedPasses.set(attemptId, left)
    else this.protectedPasses.delete(attemptId)
  }

  /** Reads what is stored, once; while that fails, with every call anew. */
  async load(): Promise<void> {
    if (!this.snapshot || this.unavailable) await this.read(this.onReadable)
  }

  /** Joins what is stored with what this page knows. */
  async read(onReadable?: () => void): Promise<void> {
    const stored = await this.readStored(onReadable)
    if (!stored) {
      this.snapshot = this.document
      this.unavailable = true
      this.fault = true
      return
    }
    const [latest = emptyOutboxDocument(), ...others] = stored
    const whole = [...others, this.document].reduce(withMissingItems, latest)
    this.storedKeys = keysOf(stored.flatMap(({ items }) => items))
    this.snapshot = { ...whole, items: this.reopenOnFirstRead(whole.items) }
    this.unavailable = false
    this.fault = false
    this.dirty ||= others.length > 0 || whole !== latest

    if (this.legacyAttempted) await this.storeChanges()
    else await this.adoptOlderStores()
  }

  /** The change holds in this page even when it cannot be stored. Tells whether it is stored. */
  async keep(document: OutboxDocument): Promise<boolean> {
    this.snapshot = this.pruned(document)
    const written = this.write(this.snapshot)
    this.dirty = !written
    this.fault = !written
    if (written) await this.clearOlderStores()
    return written
  }

  /** The change holds only when it is stored. Tells whether it is. */
  async keepIfStored(document: OutboxDocument): Promise<boolean> {
    const pruned = this.pruned(document)
    const written = this.write(pruned)
    this.fault = !written
    if (!written) return false
    this.snapshot = pruned
    this.dirty = false
    await this.clearOlderStores()
    return true
  }

  /** For what can only be remembered, because nothing can be stored. */
  keepInMemory(document: OutboxDocument): void {
    this.snapshot = document
    this.dirty = true
    this.fault = true
  }

  /** Stores what an earlier write could not. Tells whether everything is stored now. */
  async storeChanges(): Promise<boolean> {
    return !this.dirty || this.keep(this.document)
  }

  /** The latest document first. Null when nothing can be read, or what is there can be neither read nor put aside. */
  private async readStored(onReadable?: () => void): Promise<readonly OutboxDocument[] | null> {
    const { storage, diagnose, now } = this.dependencies
    const read = await storage.readAuthority(this.accountId, onReadable)
    if (!read.ok) {
      if (!this.unavailable) diagnose({ reason: 'authority-read-failed' })
      return null
    }
    const documents: OutboxDocument[] = []
    for (const text of read.texts) {
      const document = parseOutboxDocument(text)
      if (document) {
        documents.push(document)
        continue
      }
      const backedUp = storage.backupCorrupt(this.accountId, text, now())
      diagnose({ reason: backedUp ? 'authority-corrupt-backed-up' : 'authority-corrupt-backup-failed' })
      if (!backedUp) return null
      this.dirty = true
    }
    return documents
  }

  private reopenOnFirstRead(items: readonly OutboxItem[]): readonly OutboxItem[] {
    if (this.wasRead) return items
    this.wasRead = true
    return items.map((item) => (PASSING_REASONS.includes(item.stoppedReason ?? '') ? reopened(item) : item))
  }

  private pruned(document: OutboxDocument): OutboxDocument {
    return prunePassPositions(document, this.protectedPasses.keys())
  }

  private write(document: OutboxDocument): boolean {
    if (this.unavailable) return false
    const text = JSON.stringify(document)
    if (new TextEncoder().encode(text).byteLength > OUTBOX_MAX_BYTES) return false
    const written = this.dependencies.storage.writeAuthority(this.accountId, text)
    if (written) this.storedKeys = keysOf(document.items)
    return written
  }

  /** Merges in what older versions left, and lets it be deleted once the result is stored. */
  private async adoptOlderStores(): Promise<void> {
    const { storage, diagnose } = this.dependencies
    this.legacyAttempted = true
    const document = this.document
    if (document.legacyMigrated && !document.legacyCleared) {
      this.legacyCleanupPending = true
      if (this.dirty) await this.keep(document)
      else await this.clearOlderStores()
      return
    }
    const older = await storage.readLegacy(this.accountId)
    if (!older.ok) diagnose({ reason: 'legacy-read-failed' })
    if (!older.ok || (document.legacyMigrated && older.items.length === 0)) {
      await this.storeChanges()
      return
    }
    const known = new Set(document.items.map(outboxEntryKey))
    const records = await adoptOlderRecords(this.accountId, older.items, older.reopenStopped)
    const added = records.filter((item) => !known.has(outboxEntryKey(item)))
    if (added.length > 0) diagnose({ reason: 'legacy-migrated', count: added.length })
    this.legacyCleanupPending = true
    await this.keep({
      ...document,
      items: [...document.items, ...added],
      legacyMigrated: true,
      legacyCleared: false,
    })
  }

  /** Older stores go only after everything they held is stored here. */
  private async clearOlderStores(): Promise<void> {
    if (!this.legacyCleanupPending || !this.document.legacyMigrated || this.dirty) return
    this.legacyCleanupPending = false
    if (!(await this.dependencies.storage.clearLegacy(this.accountId))) {
      this.dependencies.diagnose({ reason: 'legacy-cleanup-failed' })
      return
    }
    if (this.document.legacyCleared) return
    this.snapshot = { ...this.document, legacyCleared: true }
    if (this.write(this.snapshot)) return
    this.dirty = true
    this.fault = true
  }
}

function keysOf(items: readonly OutboxItem[]): ReadonlySet<string> {
  return new Set(items.map(outboxEntryKey))
}
