/*
 * Holds the place of a pane while the settings load: one group with one row, built from the same
 * group, row and pane class as the real panes, so that its spacing follows theirs.
 */
import { Switch } from '@/ui/kit/fields/Switch'
import { SkeletonCover } from '@/ui/kit/surfaces/SkeletonCover'
import { SkeletonInline } from '@/ui/kit/surfaces/SkeletonInline'
import { SettingRow } from '@/ui/settings/rows/SettingRow'
import { SettingsGroup } from '@/ui/settings/rows/SettingsGroup'
import { paneClass } from './pane-class'

export function SettingsSkeleton() {
  // The switch has neither value nor handler; it is there for its shape.
  return (
    <div className={paneClass}>
      <SettingsGroup title={<SkeletonInline sample="学习设置" />}>
        <SettingRow
          label={<SkeletonInline sample="设置项名称" />}
          description={<SkeletonInline sample="这一项设置的说明文字" />}
          indexed={false}
        >
          <SkeletonCover className="rounded-full">
            <Switch />
          </SkeletonCover>
        </SettingRow>
      </SettingsGroup>
    </div>
  )
}
