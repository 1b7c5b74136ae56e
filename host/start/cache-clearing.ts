import { mkdir, readFile, writeFile } from 'node:fs/promises'
import { dirname } from 'node:path'

export interface CachedSession {
  clearCache(): Promise<void>
  clearCodeCaches(options: object): Promise<void>
}

/** A page never runs on what an older version left in the caches: call this before the window exists. */
export async function clearCachesOncePerVersion(
  session: CachedSession,
  markerPath: string,
  version: string,
): Promise<'skipped' | 'cleared'> {
  const marker = `${version}\ncode-cache-v1`
  const found = await readFile(markerPath, 'utf8').catch(() => '')
  if (found.trim() === marker) return 'skipped'

  const outcomes = await Promise.allSettled([session.clearCache(), session.clearCodeCaches({})])
  const causes = outcomes.flatMap((outcome) => (outcome.status === 'rejected' ? [outcome.reason] : []))
  if (causes.length > 0) throw new AggregateError(causes, '缓存清理部分失败，下次启动重试')

  await mkdir(dirname(markerPath), { recursive: true })
  await writeFile(markerPath, marker)
  return 'cleared'
}
