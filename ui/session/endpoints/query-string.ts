export type QueryParams = Readonly<Record<string, string | number | boolean | null | undefined>>

/** What is undefined is left out; null is a value like any other. */
export function queryString(params: QueryParams): string {
  const given = Object.entries(params).filter(([, value]) => value !== undefined)
  return new URLSearchParams(given.map(([name, value]) => [name, String(value)])).toString()
}

/** The members that were given, as a request's body; without any, the request has none. */
export function bodyOf(members: object): { readonly body?: string } {
  const body = JSON.stringify(members)
  return body === '{}' ? {} : { body }
}
