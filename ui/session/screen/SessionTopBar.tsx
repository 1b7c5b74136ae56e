/*
 * Lays out the row above a session in one of two forms. With `openEnded` it shows time and count
 * at the right end; without it, an optional round label and the progress bar. The menu of words,
 * further actions and the exit can follow in both. As a placeholder the parts lie under skeleton
 * covers in their own size, and SessionProgressBar covers its own text.
 */
import { type ReactNode, useState } from 'react'
import type { Side } from '@/shared/contracts/learning/enumerations'
import { bindingFromCatalog } from '@/ui/core/keys/key-binding'
import { useKeyBindings } from '@/ui/core/keys/use-key-bindings'
import { CloseButton } from '@/ui/kit/buttons/CloseButton'
import { LoadingButton } from '@/ui/kit/buttons/LoadingButton'
import { FinishFlagIcon } from '@/ui/kit/icons/icons'
import { ShortcutTooltip } from '@/ui/kit/shortcuts/ShortcutTooltip'
import { SkeletonCover } from '@/ui/kit/surfaces/SkeletonCover'
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import { SESSION_ENTRY_KINDS, type SessionEntry, sessionExitLabel } from '@/ui/session/kinds/session-kinds'
import type { SessionProgress } from '@/ui/session/wrapup/session-progress'
import { OpenEndedFigures } from './OpenEndedFigures'
import { SessionProgressBar } from './SessionProgressBar'
import { sideDoneLabel } from './session-words'
import { useLatest } from './use-latest'
import { type SessionTopBarWord, WalkedWordsMenu } from './WalkedWordsMenu'

export type { SessionTopBarWord }

export interface SessionTopBarProps {
  readonly progress: SessionProgress
  /**
   * Read only in the open-ended form, as is `side`.
   */
  readonly completed?: number
  readonly roundLabel?: string | null | undefined
  readonly entry: SessionEntry
  readonly side?: Side
  readonly exitBusy?: boolean
  /**
   * Left out, the menu is missing; an empty list still draws it, because an array is truthy.
   */
  readonly sessionWords?: readonly SessionTopBarWord[] | undefined
  readonly actions?: ReactNode
  /** A session without an end of its own shows time and count in place of progress. */
  readonly openEnded?: { readonly getTimeSpentSeconds: () => number } | undefined
  readonly onExit: () => void
  readonly placeholder?: boolean
  /** No word is on screen, which else answers the key. */
  readonly answersExitKey?: boolean
}

/**
 * The default of `answersExitKey` refers to `placeholder`, which must therefore stand before it in
 * the list. A placeholder answers the key unless the page says otherwise, and a loaded bar doesn't
 * unless asked to.
 */
export function SessionTopBar({
  progress,
  completed = 0,
  roundLabel,
  entry,
  side = 'study',
  exitBusy = false,
  sessionWords,
  actions,
  openEnded,
  onExit,
  placeholder = false,
  answersExitKey = placeholder,
}: SessionTopBarProps) {
  const { sessionLabel } = SESSION_ENTRY_KINDS[entry]
  useExitKey(answersExitKey, onExit)
  // Callers test for an absent part before calling this, since a cover would otherwise be drawn
  // around nothing.
  const shown = (element: ReactNode) => (placeholder ? <SkeletonCover>{element}</SkeletonCover> : element)
  return (
    <div
      data-slot="session-topbar"
      className={mergeClassNames('flex w-full min-w-0 items-center gap-3', openEnded && 'justify-end')}
    >
      {!openEnded &&
        roundLabel &&
        shown(<span className="shrink-0 text-control font-medium">{roundLabel}</span>)}
      {!openEnded && (
        <SessionProgressBar progress={progress} label={sessionLabel} placeholder={placeholder} />
      )}
      <div data-slot="session-topbar-actions" className="flex shrink-0 items-center gap-1">
        {sessionWords && shown(<WalkedWordsMenu words={sessionWords} progress={progress} />)}
        {openEnded &&
          shown(
            <OpenEndedFigures
              {...openEnded}
              completed={completed}
              doneLabel={sideDoneLabel(side)}
              isRunning={!placeholder}
            />,
          )}
        {actions && shown(actions)}
        {shown(<ExitControl entry={entry} isBusy={exitBusy} onExit={onExit} />)}
      </div>
    </div>
  )
}

/** While a session loads, its exit button is covered and no word answers keys; the server may never answer. */
function useExitKey(enabled: boolean, onExit: () => void): void {
  // The bindings are made once and keep their identity between renders. The handler asks `latest`
  // only when the key is pressed, so it runs the newest `onExit` and not the one from the first
  // render.
  const latest = useLatest(onExit)
  const [bindings] = useState(() => [bindingFromCatalog('session.exit', () => latest()())])
  useKeyBindings({ enabled, bindings })
}

interface ExitControlProps {
  readonly entry: SessionEntry
  readonly isBusy: boolean
  readonly onExit: () => void
}

/**
 * The entry decides the form: 'close' gives a plain close button, any other value a labelled
 * finish button. Only the latter shows `isBusy`.
 */
function ExitControl({ entry, isBusy, onExit }: ExitControlProps) {
  const { exit } = SESSION_ENTRY_KINDS[entry]
  const label = sessionExitLabel(entry)
  // The tooltip names 'session.exit', the same catalog action that useExitKey binds, so hint and
  // key belong together.
  return (
    <ShortcutTooltip label={label} action="session.exit">
      {exit === 'close' ? (
        <CloseButton label={label} onClick={onExit} />
      ) : (
        <LoadingButton variant="ghost" size="sm" aria-label={label} pending={isBusy} onClick={onExit}>
          <FinishFlagIcon data-icon="inline-start" />
          {label}
        </LoadingButton>
      )}
    </ShortcutTooltip>
  )
}
