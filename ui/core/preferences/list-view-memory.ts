import { isRecord } from '@/shared/contracts/values/record'

/** Settings of any form, by the list and the setting's key. Whoever reads one checks it. */
export type ListScopes = Readonly<Record<string, Readonly<Record<string, unknown>>>>

/** How the learner left every list. */
export interface ListViewMemory {
  readonly scopes: ListScopes
  /** Settings that were looked for in documents of older versions, as `scope/key`. */
  readonly adoptedKeys: readonly string[]
}

export const emptyListViewMemory: ListViewMemory = { scopes: {}, adoptedKeys: [] }

export function withListValue(scopes: ListScopes, scope: string, key: string, value: unknown): ListScopes {
  return { ...scopes, [scope]: { ...scopes[scope], [key]: value } }
}

/** Smart review's filter by date had another name for a while. What stands under it was chosen later than any `due`. */
function withPresentNames(scope: string, values: Readonly<Record<string, unknown>>) {
  if (scope !== 'session-preview/fsrs-preview' || values.schedule === undefined) return values
  const { schedule: due, ...others } = values
  return { ...others, due }
}

export function parseListViewMemory({
  scopes,
  adoptedKeys,
}: Readonly<Record<string, unknown>>): ListViewMemory {
  const lists = Object.entries(isRecord(scopes) ? scopes : {})
  return {
    scopes: Object.fromEntries(
      lists.flatMap(([scope, values]) =>
        isRecord(values) ? [[scope, withPresentNames(scope, values)]] : [],
      ),
    ),
    adoptedKeys: Array.isArray(adoptedKeys) ? adoptedKeys.filter((key) => typeof key === 'string') : [],
  }
}
