import { MORPHEME_KINDS } from '@/shared/contracts/content/morphemes'
import { PhoneticLabel } from './PhoneticLabel'
import { RootTypeLabel } from './RootTypeLabel'

export const title = '音标与词根类型'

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
    </div>
  )
}
