import { accountScopedStorage } from '@/ui/core/storage/account-scope'
import { type LegacyStore, legacyListKeyTable } from './legacy-list-keys'
import { type ListViewMemory, withListValue } from './list-view-memory'
import { parseStoredDocument } from './stored-document'

export function readLegacyStore(name: string): LegacyStore | null {
  const document = parseStoredDocument(accountScopedStorage().getItem(name))
  return document && { state: document.state, version: document.version ?? 0 }
}

/**
 * Takes over what older versions remembered. Each setting is looked for only once, whether it was there or not; the
 * older documents stay as they are. With nothing left to look for, the memory itself is given back.
 */
export function adoptLegacyListKeys(memory: ListViewMemory): ListViewMemory {
  const adopted = new Set(memory.adoptedKeys)
  const adoptedBefore = adopted.size
  let { scopes } = memory
  for (const { store, settings } of legacyListKeyTable) {
    const unadopted = settings.filter(([scope, key]) => !adopted.has(`${scope}/${key}`))
    const legacyStore = unadopted.length > 0 ? readLegacyStore(store) : null
    for (const [scope, key, read] of unadopted) {
      adopted.add(`${scope}/${key}`)
      // What was chosen since then wins.
      if (!legacyStore || scopes[scope]?.[key] !== undefined) continue
      const value = read(legacyStore)
      if (value !== undefined) scopes = withListValue(scopes, scope, key, value)
    }
  }
  return adopted.size === adoptedBefore ? memory : { scopes, adoptedKeys: [...adopted] }
}
