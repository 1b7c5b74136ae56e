import {
  CalendarIcon,
  CardsIcon,
  CheckCircleIcon,
  CopyIcon,
  OfflineIcon,
  QuestionIcon,
  RotateCcwIcon,
  RotateCwIcon,
  SkipIcon,
  WarningCircleIcon,
} from '@/ui/kit/icons/icons'
import type { SessionFactIcon } from './session-fact'

export const factIcons: Readonly<Record<SessionFactIcon, typeof CardsIcon>> = {
  scale: CardsIcon,
  pass: RotateCwIcon,
  skip: SkipIcon,
  exempt: CopyIcon,
  unjudged: QuestionIcon,
  recent: RotateCcwIcon,
  pending: OfflineIcon,
  locked: WarningCircleIcon,
  plan: CalendarIcon,
  done: CheckCircleIcon,
}
