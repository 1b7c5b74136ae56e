export type Version = readonly number[]

/** The numbers of a version, without what follows "-" or "+"; null for any other text. */
export function parseVersion(text: string): Version | null {
  const [core = ''] = text.trim().replace(/^v/, '').split(/[-+]/, 1)
  return /^\d+(\.\d+)*$/.test(core) ? core.split('.').map(Number) : null
}

/** Below 0 when the first is older; a missing part counts as 0. */
export function compareVersions(first: Version, second: Version): number {
  const length = Math.max(first.length, second.length)
  for (let part = 0; part < length; part++) {
    const difference = (first[part] ?? 0) - (second[part] ?? 0)
    if (difference !== 0) return difference
  }
  return 0
}
