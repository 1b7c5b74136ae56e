/*
 * Decides which buttons stand in the start dialog's footer and what they do. startActions picks
 * one of three forms: going on with an attempt, going on with a record, or a plain start. The
 * first two have a second button for starting over. Until the state is known, placeholderActions
 * gives disabled buttons of the same forms without any handler.
 */
import type { SessionRecord } from '@/shared/contracts/learning/record-answers'
import { formatBusinessDateTime } from '@/ui/core/dates/date-texts'
import { countText, resumeShortLabel, resumeSummaryLabel } from '@/ui/core/phrases/progress'
import type { SessionStartFooterShape } from '@/ui/core/preferences/local-preferences'
import type { SessionEntry } from '@/ui/session/kinds/session-kinds'
import { wordNounKind } from '@/ui/session/plans/scene-copy'
import type { ContinueAttempt } from './continue-attempt'
import type { StartState } from './start-state'

export interface StartAction {
  /** A button that does something else is another button: a key meant for one must not press the other. */
  readonly does: 'start' | 'continue' | 'restart'
  readonly label: string
  /** What is read out in place of the label. */
  readonly name?: string
  /**
   * Set while the action has to stay in view but can't be taken, as when settings no longer match
   * the attempt.
   */
  readonly disabled: boolean
  readonly onPress?: (() => void) | undefined
}

export interface StartActions {
  readonly secondary?: StartAction
  readonly primary: StartAction
}

/**
 * Shared by the real button and its placeholder, so the label doesn't change when loading ends.
 */
const RESTART_LABEL = '用新设置从头开始'

/** What holds the place of the buttons until it is known what they do. */
export function placeholderActions(shape: SessionStartFooterShape, confirmLabel: string): StartActions {
  if (shape === 'single') return { primary: { does: 'start', label: confirmLabel, disabled: true } }
  // The progress isn't known yet; these figures just give the label about its later length. A
  // record's label has a time as well, an attempt's has none.
  const [restart, resume] =
    shape === 'record'
      ? ['重来', resumeShortLabel(1, 100, '今天 00:00')]
      : [RESTART_LABEL, resumeShortLabel(10, 100)]
  return {
    secondary: { does: 'restart', label: restart, disabled: true },
    primary: { does: 'continue', label: resume, disabled: true },
  }
}

interface StartChoices {
  readonly planScope: SessionEntry
  readonly confirmLabel: string
  readonly onConfirm: () => void
  readonly attempt: (ContinueAttempt & { readonly onRestart: () => void }) | null | undefined
  readonly onRestartRecord: (() => void) | undefined
}

/**
 * Same two buttons in either order. An attempt at 2 of 6 has going on as primary; once the
 * settings deviate, that one is disabled and moves to second place, and starting over with the new
 * settings becomes primary.
 */
function attemptActions(
  { passed, attemptTotal, restartTotal, onRestart }: NonNullable<StartChoices['attempt']>,
  { planScope, onConfirm }: StartChoices,
  deviated: boolean,
): StartActions {
  const noun = wordNounKind(planScope)
  const resume: StartAction = {
    does: 'continue',
    label: resumeShortLabel(passed, attemptTotal),
    name: resumeSummaryLabel('attempt', passed, attemptTotal, noun),
    disabled: deviated,
    onPress: onConfirm,
  }
  // The name read out says how many words starting over would pass. Where restartTotal is null it
  // says instead that the last session ends.
  const restart: StartAction = {
    does: 'restart',
    label: RESTART_LABEL,
    name:
      restartTotal === null
        ? `${RESTART_LABEL}，结束上次那场并从第一个词开始`
        : `${RESTART_LABEL}，共 ${countText(restartTotal, noun)}，从第一个词开始`,
    disabled: false,
    onPress: onRestart,
  }
  return deviated ? { secondary: resume, primary: restart } : { secondary: restart, primary: resume }
}

/**
 * Needs canStart just for starting over. Going on stays possible when the present settings leave
 * no words, because the record has its own queue.
 */
function recordActions(
  { position, queue_total, updated_at, source }: SessionRecord,
  { onConfirm, onRestartRecord }: StartChoices,
  canStart: boolean,
): StartActions {
  const moment = formatBusinessDateTime(updated_at, { recent: true })
  // Goes by where the record came from, not by the plan scope of the dialog.
  const noun = source.mode === 'vocabulary' ? 'vocabulary-word' : 'word'
  return {
    secondary: {
      does: 'restart',
      label: '重来',
      name: '重来，结束上次那场，从第一个词开始',
      disabled: !canStart,
      onPress: onRestartRecord,
    },
    primary: {
      does: 'continue',
      label: resumeShortLabel(position, queue_total, moment),
      name: resumeSummaryLabel('session', position, queue_total, noun, moment),
      disabled: false,
      onPress: onConfirm,
    },
  }
}

/**
 * An attempt comes first, but needs both the resumption and the data in the choices. Without
 * either kind of resumption there is one button, disabled unless the availability is ready.
 */
export function startActions({ availability, resumption }: StartState, choices: StartChoices): StartActions {
  const canStart = availability.state === 'ready'
  if (resumption?.kind === 'attempt' && choices.attempt)
    return attemptActions(choices.attempt, choices, resumption.deviated)
  if (resumption?.kind === 'record') return recordActions(resumption.record, choices, canStart)
  const { confirmLabel, onConfirm } = choices
  return { primary: { does: 'start', label: confirmLabel, disabled: !canStart, onPress: onConfirm } }
}
