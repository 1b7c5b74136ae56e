/*
 * Shows four rows in one card, each with another mix of what SettingRow takes; nothing is stored.
 * The switch is tied to its row's label through htmlFor, while the segmented control and the
 * number field have no htmlFor and repeat the label's words as ariaLabel.
 */
import { useState } from 'react'
import { Button } from '@/ui/kit/buttons/Button'
import { NumberField } from '@/ui/kit/fields/NumberField'
import { SegmentedControl } from '@/ui/kit/fields/SegmentedControl'
import { Switch } from '@/ui/kit/fields/Switch'
import { InfoTip } from '@/ui/kit/tooltips/InfoTip'
import { SettingRow } from './SettingRow'
import { SettingsGroupCard } from './SettingsGroupCard'

export const title = '设置行'

const accents = [
  { value: 'us', label: '美音' },
  { value: 'uk', label: '英音' },
]

export default function SettingRowsShowcase() {
  // A plain string to the compiler, so a value that isn't among accents would go unnoticed.
  const [accent, setAccent] = useState('us')
  // Null is admitted beside a number because the field's changes go straight into setLimit.
  const [limit, setLimit] = useState<number | null>(60)
  return (
    <SettingsGroupCard>
      <SettingRow label="界面音效" htmlFor="showcase-sound" description="判断、完成时的提示音。">
        <Switch id="showcase-sound" defaultChecked />
      </SettingRow>
      <SettingRow label="单词发音">
        <SegmentedControl ariaLabel="单词发音" options={accents} value={accent} onValueChange={setAccent} />
      </SettingRow>
      <SettingRow
        label="每日复习量"
        description="每天最多复习多少个到期的词，20–300。达到后会提示，仍可继续复习；剩下的词顺延到后面几天。"
        labelAccessory={<InfoTip label="什么时候生效">从下一组开始。</InfoTip>}
        notice={<span className="text-(--readable-destructive) text-control-sm">没能保存这项设置。</span>}
      >
        <NumberField ariaLabel="每日复习量" value={limit} onValueChange={setLimit} aria-invalid />
      </SettingRow>
      <SettingRow label="检查更新" description="当前是最新版本。" indexed={false}>
        <Button variant="outline">检查更新</Button>
      </SettingRow>
    </SettingsGroupCard>
  )
}
