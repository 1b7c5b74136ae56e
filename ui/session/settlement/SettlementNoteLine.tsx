/*
 * Shows one line with an icon and a text for a sync state, or for a session that ran past
 * midnight.
 */
import type { ComponentType } from 'react'
import type { IconProps } from '@/ui/kit/icons/icon'
import { MoonStarsIcon, OfflineIcon, WarningCircleIcon } from '@/ui/kit/icons/icons'
import type { SyncNote } from './settlement-state'

type SettlementNote = SyncNote | 'crossedMidnight'

/**
 * The `Record` type demands an entry for each note, so a new `SyncNote` member does not compile
 * until it has one here.
 */
const notes: Readonly<
  Record<SettlementNote, { readonly icon: ComponentType<IconProps>; readonly text: string }>
> = {
  queued: { icon: OfflineIcon, text: '尚未同步，联网后自动补上' },
  failed: { icon: WarningCircleIcon, text: '尚未同步，按本机计时显示' },
  rageUnconfirmed: { icon: OfflineIcon, text: '今天狂暴已做按本机计算，确认后更新' },
  rageFailed: { icon: WarningCircleIcon, text: '今天狂暴已做按本机计算' },
  crossedMidnight: { icon: MoonStarsIcon, text: '本次跨过零点，「今天」只算零点之后的部分' },
}

/** How the figures below are to be read. */
export function SettlementNoteLine({ note }: { readonly note: SettlementNote }) {
  // Renamed with a capital because JSX reads lowercase names as HTML tags.
  const { icon: Icon, text } = notes[note]
  return (
    <span className="flex items-center justify-center gap-1.5 text-caption text-muted-foreground">
      <Icon className="size-icon-sm shrink-0" />
      {text}
    </span>
  )
}
