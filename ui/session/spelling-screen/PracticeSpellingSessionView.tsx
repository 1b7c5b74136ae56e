import type { ReactNode } from 'react'
import type { SessionEntrySource, SpellingErrorMode } from '@/shared/contracts/learning/enumerations'
import type { SessionEntry } from '@/ui/session/endpoints/session-kinds'
import type { ShownSpellingForm } from '@/ui/session/plans/use-session-preview-config'
import type { SpellingSessionModel } from './spelling-session-model'

interface PracticeSpellingSessionViewProps {
  readonly page: SpellingSessionModel
  readonly form: ShownSpellingForm
  readonly errorMode?: SpellingErrorMode
  readonly sessionEntrySource?: SessionEntrySource | undefined
  /** In place of the model's own way back. */
  readonly onExit?: (() => void) | undefined
  /** Leaving settles the session, or asks first. */
  readonly exitMode?: 'stop' | 'confirm'
  readonly entry?: SessionEntry | undefined
  readonly summaryExtraAction?: ReactNode
}

/** A session whose words are typed. */
export function PracticeSpellingSessionView(_: PracticeSpellingSessionViewProps): ReactNode {
  return 'NOT BUILT'
}
