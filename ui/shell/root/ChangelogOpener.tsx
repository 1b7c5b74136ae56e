/*
 * Waits for a request to open the release notes, keeps what was asked for, and shows it in a
 * dialog whose code is imported separately.
 */
import { useEffect, useState } from 'react'
import { createLazyView, Lazy } from '@/ui/kit/surfaces/lazy-view'
import { type OpenChangelogDetail, onOpenChangelog } from '@/ui/settings/release-notes/open-changelog'

const changelogDialog = createLazyView(
  async () => (await import('@/ui/settings/release-notes/ChangelogDialog')).ChangelogDialog,
)

/** Shows the release notes to whoever asks for them with `openChangelog`. */
export function ChangelogOpener() {
  const [isOpen, setIsOpen] = useState(false)
  const [wanted, setWanted] = useState<OpenChangelogDetail>()
  useEffect(
    () =>
      onOpenChangelog((detail) => {
        setWanted(detail)
        setIsOpen(true)
      }),
    [],
  )
  // Nothing is drawn before the first request. Closing changes only `isOpen`, so the dialog keeps
  // its content as it closes.
  if (!wanted) return null
  const { note, version } = wanted
  // The version of a given note goes before the plain `version`.
  return (
    <Lazy
      view={changelogDialog}
      props={{
        open: isOpen,
        onOpenChange: setIsOpen,
        initialVersion: note?.version ?? version,
        previewNote: note,
      }}
    />
  )
}
