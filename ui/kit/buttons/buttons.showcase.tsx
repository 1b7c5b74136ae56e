/*
 * Lays out one page of samples: buttons in their variants, sizes and states, then toggles, pills,
 * badges and a card. The first two rows and the row of badge variants are drawn from the lists
 * below, with each name serving as React key, prop value and visible text. The rest is written out
 * by hand. No state is held here: pressed toggles start through `defaultPressed` or
 * `defaultValue`.
 */
import type { ReactNode } from 'react'
import { Badge, type BadgeProps } from './Badge'
import { Button } from './Button'
import type { ButtonSize, ButtonVariant } from './button-variants'
import { Card } from './Card'
import { CardContent } from './CardContent'
import { Pill } from './Pill'
import { pillClasses } from './pill-variants'
import { Toggle } from './Toggle'
import { ToggleGroup, ToggleGroupItem } from './ToggleGroup'

export const title = '按钮、徽标与卡片'

/**
 * The element type rejects a misspelt name but not a missing one, so a variant added to the table
 * must also be added here to be shown.
 */
const variants: readonly ButtonVariant[] = [
  'default',
  'secondary',
  'outline',
  'ghost',
  'ghost-muted',
  'quiet',
  'destructive',
  'warning',
  'destructive-solid',
  'link',
]
/**
 * The three icon sizes are left out: they fix a square, while these samples draw a name as text.
 */
const sizes: readonly ButtonSize[] = ['default', 'sm', 'xs', 'pill', 'md', 'lg', 'content']
/**
 * Taken from the badge's own prop type, with null and undefined dropped, so that an entry can also
 * be a React key.
 */
const badges: readonly NonNullable<BadgeProps['variant']>[] = [
  'default',
  'soft',
  'secondary',
  'destructive',
  'outline',
  'ghost',
  'link',
  'success',
  'warning',
  'warning-soft',
  'info',
  'danger',
  'neutral',
  'inverse',
]

/**
 * Wraps, so a long list of samples breaks into lines instead of overflowing.
 */
function Row({ children }: { readonly children: ReactNode }) {
  return <div className="flex flex-wrap items-center gap-3">{children}</div>
}

export default function ButtonsShowcase() {
  // Of the two groups, the first has `spacing={0}`, so its four days share borders, and day 3
  // starts pressed; the second allows several at once and starts with two of three pressed.
  return (
    <div className="flex flex-col gap-5">
      <Row>
        {variants.map((variant) => (
          <Button key={variant} variant={variant}>
            {variant}
          </Button>
        ))}
      </Row>
      <Row>
        {sizes.map((size) => (
          <Button key={size} size={size} variant="outline">
            {size}
          </Button>
        ))}
      </Row>
      <Row>
        <Button disabled>停用</Button>
        <Button variant="outline" aria-invalid>
          有误
        </Button>
        <Button variant="ghost" aria-expanded>
          已展开
        </Button>
        <Toggle defaultPressed>进度</Toggle>
        <Toggle variant="outline" defaultPressed>
          显示释义
        </Toggle>
        <Toggle variant="pill">名词</Toggle>
      </Row>
      <Row>
        <ToggleGroup aria-label="天数" variant="outline" spacing={0} defaultValue={['3']}>
          {['1', '2', '3', '4'].map((day) => (
            <ToggleGroupItem key={day} value={day}>
              {day}
            </ToggleGroupItem>
          ))}
        </ToggleGroup>
        <ToggleGroup aria-label="词性" variant="pill" multiple defaultValue={['n', 'v']}>
          <ToggleGroupItem value="n">名词</ToggleGroupItem>
          <ToggleGroupItem value="v">动词</ToggleGroupItem>
          <ToggleGroupItem value="adj">形容词</ToggleGroupItem>
        </ToggleGroup>
      </Row>
      <Row>
        <Pill>第 12 天</Pill>
        <span className={pillClasses('static', 'warning')}>已逾期</span>
        <button type="button" className={pillClasses('soft')}>
          24 个新词
        </button>
        <button type="button" className={pillClasses('soft', 'warning')}>
          3 个待补
        </button>
      </Row>
      <Row>
        {badges.map((variant) => (
          <Badge key={variant} variant={variant}>
            {variant}
          </Badge>
        ))}
      </Row>
      <Row>
        <Badge size="sm">sm</Badge>
        <Badge size="md" variant="soft">
          md
        </Badge>
        <Badge size="count">128</Badge>
        <Badge size="corner">3</Badge>
      </Row>
      <Card className="max-w-72">
        <CardContent>每一天只做一件事：把今天的单词学完。</CardContent>
      </Card>
    </div>
  )
}
