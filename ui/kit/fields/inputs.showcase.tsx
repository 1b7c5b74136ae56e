/*
 * Shows number fields, text inputs, text areas, search fields and an input group in their sizes
 * and states. The search fields share one query, so what is typed in one appears in the others,
 * except in the last, which is held empty. Each number field has its own value unless a prop fixes
 * it, and the plain inputs and text areas are uncontrolled.
 */
import { useState } from 'react'
import { CloseButton } from '@/ui/kit/buttons/CloseButton'
import { SearchIcon } from '@/ui/kit/icons/icons'
import { AnimatedNumber } from './AnimatedNumber'
import { Input } from './Input'
import { InputGroup } from './InputGroup'
import { InputGroupAddon } from './InputGroupAddon'
import { NumberField, type NumberFieldProps } from './NumberField'
import { SearchField } from './SearchField'
import { Textarea } from './Textarea'

export const title = '输入'

/**
 * Starts at 24, with bounds of 5 and 1200. The props come last and win over the state, so
 * `value={5}` holds a sample at its lower bound and `value={null}` holds one empty, whatever is
 * entered there.
 */
function Amount(props: Partial<NumberFieldProps>) {
  const [value, setValue] = useState<number | null>(24)
  return (
    <NumberField
      ariaLabel="每日新词"
      min={5}
      max={1200}
      step={5}
      value={value}
      onValueChange={setValue}
      {...props}
    />
  )
}

export default function InputsShowcase() {
  const [query, setQuery] = useState('')
  // Spread into each search field. In the last one `value=""` stands after the spread and so
  // replaces the query; put before it, it would have no effect. What is typed there still reaches
  // `setQuery` and shows in the other three.
  const search = { value: query, onValueChange: setQuery, ariaLabel: '搜索单词', placeholder: '搜索单词' }
  // The text for reading is given in braces because it holds a line break: in a plain quoted
  // attribute JSX would keep `\n` as two characters. The search fields without a `variant` are the
  // expandable ones.
  return (
    <div className="flex flex-col gap-5">
      <div className="flex flex-wrap items-center gap-4">
        <Amount />
        <Amount animated />
        <Amount focusRing={false} />
        <Amount value={5} />
        <Amount disabled />
        <Amount aria-invalid />
        <Amount value={null} placeholder="不限" />
        <span className="text-l1">
          <AnimatedNumber value={1280} suffix=" 词" />
        </span>
      </div>
      <div className="grid grid-cols-2 gap-3">
        <Input aria-label="邮箱" placeholder="邮箱" />
        <Input aria-label="昵称" size="sm" defaultValue="小词" />
        <Input aria-label="有误" aria-invalid defaultValue="start@" />
        <Input aria-label="停用" disabled defaultValue="停用" />
      </div>
      <div className="grid grid-cols-2 gap-3">
        <Textarea aria-label="笔记" placeholder="记忆方法、易混词、使用场景……" />
        <Textarea
          aria-label="阅读"
          size="reading"
          defaultValue={'ab（离开）+ roga（请求）\n请求离开：废除'}
        />
        <Textarea aria-label="有误" size="sm" aria-invalid defaultValue="太长了" />
        <Textarea aria-label="停用" size="xs" disabled defaultValue="停用" />
      </div>
      <div className="flex items-center gap-3">
        <SearchField variant="filled" {...search} />
        <SearchField variant="filled" size="compact" iconColumn="list-item" {...search} />
      </div>
      <div className="flex items-center gap-3">
        <SearchField {...search} />
        <SearchField size="compact" {...search} value="" />
      </div>
      <InputGroup>
        <input
          data-slot="input-group-control"
          aria-label="词根"
          placeholder="词根"
          className="min-w-0 flex-1 bg-transparent px-2 text-control outline-none placeholder:text-muted-foreground"
        />
        <InputGroupAddon>
          <SearchIcon />
        </InputGroupAddon>
        <InputGroupAddon align="inline-end">
          <CloseButton label="清除" />
        </InputGroupAddon>
      </InputGroup>
    </div>
  )
}
