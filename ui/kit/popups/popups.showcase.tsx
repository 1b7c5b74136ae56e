/*
 * Shows the menu and the popover with sample content. The menu covers plain, inset, disabled,
 * checkbox, radio and destructive items as well as two submenus; the popover has a header and a
 * footer. The chosen order is the one piece of state held here, while the other parts keep their
 * own.
 */
import { useState } from 'react'
import { Button } from '@/ui/kit/buttons/Button'
import { BookOpenIcon, TrashIcon } from '@/ui/kit/icons/icons'
import {
  DropdownMenu,
  DropdownMenuCheckboxItem,
  DropdownMenuContent,
  DropdownMenuGroup,
  DropdownMenuItem,
  DropdownMenuLabel,
  DropdownMenuRadioGroup,
  DropdownMenuRadioItem,
  DropdownMenuSeparator,
  DropdownMenuSub,
  DropdownMenuSubContent,
  DropdownMenuSubTrigger,
  DropdownMenuTrigger,
  DropdownMenuValue,
} from './dropdown-menu'
import {
  Popover,
  PopoverContent,
  PopoverDescription,
  PopoverFooter,
  PopoverHeader,
  PopoverTitle,
  PopoverTrigger,
} from './popover'

export const title = '菜单与浮层'

/**
 * Each name serves as React key, radio value and visible text, so the names must differ from one
 * another.
 */
const orders = ['按词书顺序', '按字母顺序', '随机']

export default function PopupsShowcase() {
  // Starts as the first entry of orders; a text that isn't in the list would leave no option
  // checked. The submenu's trigger and its radio group both read it, so choosing '随机' moves the
  // check mark and changes the value beside '顺序'.
  const [order, setOrder] = useState('按词书顺序')
  // Items without an icon are inset, so their texts line up with those behind an icon or check
  // mark. The first submenu takes its size from the menu around it, the second sets 'sm' itself.
  return (
    <div className="flex flex-wrap gap-3">
      <DropdownMenu>
        <DropdownMenuTrigger render={<Button variant="outline" />}>更多操作</DropdownMenuTrigger>
        <DropdownMenuContent>
          <DropdownMenuGroup>
            <DropdownMenuLabel>单词</DropdownMenuLabel>
            <DropdownMenuItem>
              <BookOpenIcon />
              深入学习
            </DropdownMenuItem>
            <DropdownMenuItem inset>复制拼写</DropdownMenuItem>
            <DropdownMenuItem inset disabled>
              导出
            </DropdownMenuItem>
            <DropdownMenuCheckboxItem defaultChecked>显示释义</DropdownMenuCheckboxItem>
          </DropdownMenuGroup>
          <DropdownMenuSeparator />
          <DropdownMenuSub>
            <DropdownMenuSubTrigger inset>
              顺序<DropdownMenuValue>{order}</DropdownMenuValue>
            </DropdownMenuSubTrigger>
            <DropdownMenuSubContent>
              <DropdownMenuRadioGroup value={order} onValueChange={setOrder}>
                {orders.map((name) => (
                  <DropdownMenuRadioItem key={name} value={name}>
                    {name}
                  </DropdownMenuRadioItem>
                ))}
              </DropdownMenuRadioGroup>
            </DropdownMenuSubContent>
          </DropdownMenuSub>
          <DropdownMenuSub>
            <DropdownMenuSubTrigger inset>加入</DropdownMenuSubTrigger>
            <DropdownMenuSubContent size="sm">
              <DropdownMenuItem>生词本</DropdownMenuItem>
              <DropdownMenuItem>巧记标记</DropdownMenuItem>
            </DropdownMenuSubContent>
          </DropdownMenuSub>
          <DropdownMenuSeparator />
          <DropdownMenuItem variant="destructive">
            <TrashIcon />
            移出生词本
          </DropdownMenuItem>
        </DropdownMenuContent>
      </DropdownMenu>
      <Popover>
        <PopoverTrigger render={<Button variant="outline" />}>今日额度</PopoverTrigger>
        <PopoverContent>
          <PopoverHeader>
            <PopoverTitle>今天还能学 24 个新词</PopoverTitle>
            <PopoverDescription>额度在每天零点恢复。</PopoverDescription>
          </PopoverHeader>
          <PopoverFooter>
            <Button size="sm">知道了</Button>
          </PopoverFooter>
        </PopoverContent>
      </Popover>
    </div>
  )
}
