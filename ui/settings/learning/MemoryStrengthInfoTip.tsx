import { InfoTip } from '@/ui/kit/tooltips/InfoTip'
import {
  MEMORY_STRENGTH_EFFECT_NOTES,
  MEMORY_STRENGTH_EFFECT_TITLE,
} from '@/ui/session/review-settings/review-texts'

/** Says from when on another memory strength holds. */
export function MemoryStrengthInfoTip() {
  return <InfoTip label={MEMORY_STRENGTH_EFFECT_TITLE}>{MEMORY_STRENGTH_EFFECT_NOTES}</InfoTip>
}
