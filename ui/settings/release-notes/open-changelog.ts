import type { ReleaseNote } from './release-note'

export const OPEN_CHANGELOG_EVENT = 'quorvane:open-changelog'

export interface OpenChangelogDetail {
  readonly version?: string
  /** Of an update that is not installed yet. */
  readonly note?: ReleaseNote
}

/** Shows the release notes: those of the version, else the newest. */
export function openChangelog(version?: string, note?: ReleaseNote): void {
  const detail: OpenChangelogDetail = { ...(version && { version }), ...(note && { note }) }
  window.dispatchEvent(new CustomEvent(OPEN_CHANGELOG_EVENT, { detail }))
}

export function onOpenChangelog(listener: (detail: OpenChangelogDetail) => void): () => void {
  const hear = (event: Event) => listener((event instanceof CustomEvent && event.detail) || {})
  window.addEventListener(OPEN_CHANGELOG_EVENT, hear)
  return () => window.removeEventListener(OPEN_CHANGELOG_EVENT, hear)
}
