import { useEffect, useState } from 'react'
import { createLateView, Late } from '@/ui/kit/surfaces/late-view'
import { type OpenChangelogDetail, onOpenChangelog } from '@/ui/settings/release-notes/open-changelog'

const changelogDialog = createLateView(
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
  if (!wanted) return null
  const { note, version } = wanted
  return (
    <Late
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
