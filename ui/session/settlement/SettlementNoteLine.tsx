import type { ComponentType } from 'react'
import type { IconProps } from '@/ui/kit/icons/icon'
import { MoonStarsIcon, OfflineIcon, WarningCircleIcon } from '@/ui/kit/icons/icons'
import type { SyncNote } from './settlement-state'
import { SYNC_NOTE_TEXTS } from './settlement-texts'

export type SettlementNote = SyncNote | 'crossedMidnight'

const noteTexts: Readonly<Record<SettlementNote, string>> = {
  ...SYNC_NOTE_TEXTS,
  crossedMidnight: '本次跨过零点，「今天」只算零点之后的部分',
}

const noteIcons: Readonly<Record<SettlementNote, ComponentType<IconProps>>> = {
  queued: OfflineIcon,
  failed: WarningCircleIcon,
  rageUnconfirmed: OfflineIcon,
  rageFailed: WarningCircleIcon,
  crossedMidnight: MoonStarsIcon,
}

/** How the figures below are to be read. */
export function SettlementNoteLine({ note }: { readonly note: SettlementNote }) {
  const Icon = noteIcons[note]
  return (
    <span className="flex items-center justify-center gap-1.5 text-caption text-muted-foreground">
      <Icon className="size-icon-sm shrink-0" />
      {noteTexts[note]}
    </span>
  )
}
