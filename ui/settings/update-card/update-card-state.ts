/*
 * Boils the update status, the kind of launch and the running version down to the one thing the
 * card tells, or to undefined if there is nothing. An update in progress wins; the word on this
 * start shows only when the status has no branch of its own.
 */
import type { UpdateError, UpdateStatus } from '@/shared/contracts/bridge/updates'
import { builtInReleaseNotes } from '@/ui/settings/release-notes/built-in-notes'
import { findReleaseNote, parseReleaseNote, type ReleaseNote } from '@/ui/settings/release-notes/release-note'
import type { LaunchKind } from './launch-kind'

/**
 * For 'updated' and 'welcome' the version is the running one, for the other kinds the one that the
 * update status names.
 */
export type UpdateCardState =
  | { readonly kind: 'available'; readonly version: string; readonly previewNote: ReleaseNote | undefined }
  | { readonly kind: 'downloading'; readonly version: string; readonly progress: number }
  | { readonly kind: 'downloaded' | 'welcome'; readonly version: string }
  | { readonly kind: 'error'; readonly version: string; readonly error: UpdateError | undefined }
  | { readonly kind: 'updated'; readonly version: string; readonly hasNotes: boolean }

/** What the card tells: news of an update before the word on this start. */
export function updateCardState(
  status: UpdateStatus | undefined,
  launchKind: LaunchKind | undefined,
  runningVersion: string | null,
): UpdateCardState | undefined {
  // Other statuses, such as 'not-available', fall through to the launch message. With 1.3.6 just
  // installed, 'available' for 1.3.7 hides that message and 'not-available' brings it back.
  switch (status?.status) {
    case 'available':
      return { kind: 'available', version: status.version, previewNote: previewNoteOf(status) }
    case 'downloading':
      return { kind: 'downloading', version: status.version, progress: status.progress ?? 0 }
    case 'downloaded':
      return { kind: 'downloaded', version: status.version }
    case 'error':
      return { kind: 'error', version: status.version, error: status.error }
  }
  if (!launchKind || !runningVersion) return undefined
  if (launchKind === 'welcome') return { kind: 'welcome', version: runningVersion }
  const hasNotes = findReleaseNote(builtInReleaseNotes, runningVersion) !== undefined
  return { kind: 'updated', version: runningVersion, hasNotes }
}

/**
 * Blank notes count as none, which keeps the notes button off the offer.
 */
function previewNoteOf({ releaseNotes, version }: UpdateStatus): ReleaseNote | undefined {
  return releaseNotes?.trim() ? parseReleaseNote(releaseNotes, version) : undefined
}
