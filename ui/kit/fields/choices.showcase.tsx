/*
 * Shows checkboxes, radios, radio cards, switches, segmented controls and selects in their sizes
 * and states. Some of them work together: the first checkbox sums up the six rows beside it, and
 * the two enabled selects share one choice. The others look after their own state or have it fixed
 * by a prop.
 */
import { type ReactNode, useState } from 'react'
import { GridIcon, ListBulletsIcon } from '@/ui/kit/icons/icons'
import { Checkbox } from './Checkbox'
import { Label } from './Label'
import { LabelDescription } from './LabelDescription'
import { OptionLabel } from './OptionLabel'
import { RadioCard } from './RadioCard'
import { RadioCardIndicator } from './RadioCardIndicator'
import { RadioGroup } from './RadioGroup'
import { RadioGroupItem } from './RadioGroupItem'
import { SegmentedControl, type SegmentedControlProps } from './SegmentedControl'
import { Switch } from './Switch'
import { Select, SelectContent, SelectItem, SelectTrigger, SelectValue } from './select'

export const title = '选择'

/**
 * Between them the options cover an icon with a label, the same with a tooltip, and a label alone.
 */
const views = [
  { value: 'list', label: '列表', icon: <ListBulletsIcon /> },
  { value: 'grid', label: '网格', icon: <GridIcon />, tooltip: '每行四个单词' },
  { value: 'none', label: '不分组' },
]
const orders = ['按词书顺序', '按字母顺序', '随机']

/**
 * Wraps when the width runs out, so that the samples stay readable on a narrow page.
 */
function Row({ children }: { readonly children: ReactNode }) {
  return <div className="flex flex-wrap items-center gap-4">{children}</div>
}

/**
 * Each use has a state of its own and can be switched without moving the others. The props are
 * spread last and win over it: with `value="unknown"` a press still changes the state, but the
 * control keeps showing no choice, because no option has that value.
 */
function Segments(props: Partial<SegmentedControlProps<string>>) {
  const [value, setValue] = useState('list')
  return (
    <SegmentedControl
      ariaLabel="单词视图"
      options={views}
      value={value}
      onValueChange={setValue}
      {...props}
    />
  )
}

export default function ChoicesShowcase() {
  // Holds the numbers of the ticked rows, and its length decides the first checkbox: 0 is off, 1
  // to 5 is indeterminate, 6 is checked. That works only while no number is in it twice, which
  // holds because a row is added when its own box goes from unticked to ticked.
  const [ticked, setTicked] = useState<readonly number[]>([])
  // Shared by the default and the small select, so a choice in one shows in the other too. The
  // next value can be null by its type, and the empty string takes its place to keep this a
  // string.
  const [order, setOrder] = useState('随机')
  // Rows count from 0 and their labels from 1, so row 0 is read out as '第 1 行'. Ticking the first
  // checkbox stores this very array; later changes build a new one and leave it as it is.
  const all = [0, 1, 2, 3, 4, 5]
  // Two segmented controls stand outside a `Row`, the 'equal' one and the stacked one, which is
  // laid out as 'equal' too: both take the full width of the column. The last select has no
  // content, as it is disabled and cannot be opened.
  return (
    <div className="flex flex-col gap-5">
      <Row>
        <Checkbox
          aria-label="全选"
          checked={ticked.length === all.length}
          indeterminate={ticked.length > 0 && ticked.length < all.length}
          onCheckedChange={(checked) => setTicked(checked ? all : [])}
        />
        {all.map((row) => (
          <Checkbox
            key={row}
            aria-label={`第 ${row + 1} 行`}
            checked={ticked.includes(row)}
            onCheckedChange={(checked) =>
              setTicked(checked ? [...ticked, row] : ticked.filter((other) => other !== row))
            }
          />
        ))}
        <Checkbox aria-label="已选" defaultChecked />
        <Checkbox aria-label="停用" disabled defaultChecked />
        <Checkbox aria-label="有误" aria-invalid />
        <OptionLabel>
          <Checkbox defaultChecked /> 记住邮箱
        </OptionLabel>
      </Row>
      <RadioGroup defaultValue="once" aria-label="通过方式">
        <OptionLabel>
          <RadioGroupItem value="once" /> 判断一次
        </OptionLabel>
        <OptionLabel>
          <RadioGroupItem value="spell" /> 拼写
        </OptionLabel>
        <OptionLabel>
          <RadioGroupItem value="off" disabled /> 停用
        </OptionLabel>
      </RadioGroup>
      <RadioGroup defaultValue="new" aria-label="范围" className="grid-cols-2">
        {['new', 'all'].map((value) => (
          <RadioCard key={value} value={value} className="gap-1 p-3">
            <span className="flex items-center justify-between font-medium text-control">
              {value === 'new' ? '只学新词' : '全部单词'}
              <RadioCardIndicator />
            </span>
            <LabelDescription as="span">跳过其他词书里已经学过的单词。</LabelDescription>
          </RadioCard>
        ))}
      </RadioGroup>
      <Row>
        <Label>
          界面音效 <Switch defaultChecked />
        </Label>
        <Switch aria-label="关" />
        <Switch aria-label="小" size="sm" defaultChecked />
        <Switch aria-label="小，关" size="sm" />
        <Switch aria-label="停用" disabled defaultChecked />
        <Switch aria-label="有误" aria-invalid />
      </Row>
      <Row>
        <Segments />
        <Segments size="sm" />
        <Segments disabled />
      </Row>
      <Segments layout="equal" />
      <Row>
        <Segments layout="equal-fit" />
        <Segments value="unknown" />
      </Row>
      <Segments contentLayout="stacked" />
      <Row>
        {(['default', 'sm'] as const).map((size) => (
          <Select key={size} value={order} onValueChange={(next) => setOrder(next ?? '')}>
            <SelectTrigger size={size} aria-label="顺序">
              <SelectValue>{order}</SelectValue>
            </SelectTrigger>
            <SelectContent align="end">
              {orders.map((name) => (
                <SelectItem key={name} value={name}>
                  {name}
                </SelectItem>
              ))}
            </SelectContent>
          </Select>
        ))}
        <Select disabled>
          <SelectTrigger aria-label="停用">
            <SelectValue placeholder="还没有选择" />
          </SelectTrigger>
        </Select>
      </Row>
    </div>
  )
}
