import { accountScopedStorage } from './account-scope'
import { createDocumentCopies, type DocumentCopy } from './document-copies'
import type { StoredItemRead } from './safe-storage'

interface DocumentRead {
  readonly stored: StoredItemRead
  /** A copy with a higher one was written later. */
  readonly revision: number
}

/** A text that every account has: in local storage, and in copies that outlive a sudden end of the browser. */
export function createAccountDocument(name: string, copies = createDocumentCopies(name)) {
  /**
   * When the document was written last, in milliseconds; always of the same length, so that it fits when storage is
   * full.
   */
  const revisionName = `${name}-revision`
  /** The highest that this page has met: the clock can be set back. */
  let lastRevision = 0
  const rememberRevision = (revision: number) => {
    lastRevision = Math.max(lastRevision, revision)
  }

  return {
    /** What local storage holds, which is all that there is to read without waiting. */
    read(accountId: string): DocumentRead {
      const storage = accountScopedStorage(accountId)
      const stored = storage.tryGetItem(name)
      const revision = Number(storage.getItem(revisionName)) || 0
      rememberRevision(revision)
      return { stored, revision }
    },

    /** The latest first. */
    async readCopies(accountId: string, onReadable?: () => void): Promise<readonly DocumentCopy[]> {
      const found = await copies.read(accountId, onReadable)
      rememberRevision(found[0]?.revision ?? 0)
      return found
    },

    /** Tells whether the text was written. */
    write(accountId: string, text: string): boolean {
      const storage = accountScopedStorage(accountId)
      const revision = Math.max(Date.now(), lastRevision + 1)
      // In this order, a document is never older than its revision says.
      if (!storage.trySetItem(name, text) || !storage.trySetItem(revisionName, String(revision))) return false
      lastRevision = revision
      copies.write(accountId, { text, revision })
      return true
    },

    written: copies.written,
  }
}

export type AccountDocument = ReturnType<typeof createAccountDocument>
