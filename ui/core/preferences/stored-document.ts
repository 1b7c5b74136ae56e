import { parseJson } from '@/shared/contracts/values/json'
import { isRecord } from '@/shared/contracts/values/record'

/** What a store of the page has written. */
export interface StoredDocument {
  readonly state: Readonly<Record<string, unknown>>
  readonly version: number | undefined
}

/** Null when there is no text, or when it holds something else. */
export function parseStoredDocument(text: string | null): StoredDocument | null {
  if (text === null) return null
  const document = parseJson(text)
  if (!isRecord(document) || !isRecord(document.state)) return null
  const { state, version } = document
  return { state, version: typeof version === 'number' ? version : undefined }
}
