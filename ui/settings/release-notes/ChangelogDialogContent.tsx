/*
 * Holds which view the dialog shows and passes the matching note to head, body and footer. Every
 * step goes through one function, which sets direction and view together and then moves the focus.
 * An effect reports the displayed version to the owner.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { ChangelogBody } from './ChangelogBody'
import { ChangelogFooter } from './ChangelogFooter'
import { ChangelogHead } from './ChangelogHead'
import { type ChangelogView, displayedNote, firstView, historyLink, stepDirection } from './changelog-view'
import type { SlideDirection } from './FadeInTurn'
import type { ReleaseNote } from './release-note'

interface ChangelogDialogContentProps {
  /** The newest first. */
  readonly notes: readonly ReleaseNote[]
  readonly initialVersion: string | undefined
  readonly enabled?: boolean
  readonly onDisplayedVersion: (version: string) => void
}

export function ChangelogDialogContent({
  notes,
  initialVersion,
  enabled = true,
  onDisplayedVersion,
}: ChangelogDialogContentProps) {
  // Read at mount only; a later initialVersion needs a new key from the parent.
  const [view, setView] = useState(() => firstView(notes, initialVersion))
  // 0 until the learner has gone anywhere.
  const [direction, setDirection] = useState<SlideDirection>(0)
  const bodyRef = useRef<HTMLDivElement>(null)
  const note = displayedNote(notes, view)

  // Taken from the note and not from the view, which may hold "v1.2.0" for "1.2.0"; the history
  // compares its rows exactly.
  const version = note?.version
  // Marking a version as seen renders the owner again with a new callback. As a dependency, that
  // callback would run the effect without end.
  const tell = useEffectEvent(onDisplayedVersion)
  useEffect(() => {
    if (enabled && version !== undefined) tell(version)
  }, [enabled, version])

  function go(next: ChangelogView): void {
    setDirection(stepDirection(view.mode, next.mode))
    setView(next)
    // The control that was pressed goes with what it stood in.
    bodyRef.current?.focus()
  }

  return (
    <>
      <ChangelogHead isHistory={view.mode === 'history'} note={note} />
      <ChangelogBody
        ref={bodyRef}
        notes={notes}
        view={view}
        note={note}
        direction={direction}
        onSelectNote={(selected) => go({ mode: 'detail', version: selected })}
      />
      <ChangelogFooter
        historyLink={historyLink(notes, view)}
        onOpenHistory={() => go({ mode: 'history', readVersion: version })}
      />
    </>
  )
}
