/*
 * Lays the word labels side by side for viewing: transcriptions in three sizes, a badge for each
 * type of word element, and each judgment both as a badge and as a confirmed button. Types and
 * judgments are drawn from the shared lists, so an addition there appears here without a change.
 */
import { MORPHEME_KINDS } from '@/shared/contracts/content/morphemes'
import { JUDGMENTS } from '@/shared/contracts/learning/enumerations'
import { Badge } from '@/ui/kit/buttons/Badge'
import { Button } from '@/ui/kit/buttons/Button'
import { judgmentTones } from './judgment-tones'
import { PhoneticLabel } from './PhoneticLabel'
import { RootTypeLabel } from './RootTypeLabel'

export const title = '音标、词根类型与判断'

/**
 * A kind can be handed over as `rootType` unchanged, because `RootType` is an alias of
 * `MorphemeKind`.
 */
export default function LabelsShowcase() {
  return (
    <div className="flex flex-col gap-3">
      <p className="flex items-baseline gap-4">
        <PhoneticLabel value="/ˈvɪzəbl/" variant="display" />
        <PhoneticLabel value="/ˈvɪzəbl/" variant="display" density="compact" />
        <PhoneticLabel value="/ˈvɪzəbl/" />
      </p>
      <p className="flex gap-2">
        {MORPHEME_KINDS.map((kind) => (
          <RootTypeLabel key={kind} rootType={kind} />
        ))}
      </p>
      <p className="flex gap-2">
        {JUDGMENTS.map((judgment) => {
          // Renamed with a capital because JSX takes a lowercase tag for an HTML element.
          const { label, badgeVariant, icon: Icon } = judgmentTones[judgment]
          return (
            <Badge key={judgment} variant={badgeVariant} size="sm">
              <Icon data-icon="inline-start" />
              {label}
            </Badge>
          )
        })}
      </p>
      <p className="flex gap-2">
        {JUDGMENTS.map((judgment) => {
          // The confirmed look is laid over the secondary variant by class name; it isn't a
          // variant of the button.
          const { label, confirmedClass, icon: Icon } = judgmentTones[judgment]
          return (
            <Button key={judgment} variant="secondary" size="lg" className={confirmedClass}>
              <Icon data-icon="inline-start" />
              {label}
            </Button>
          )
        })}
      </p>
    </div>
  )
}
