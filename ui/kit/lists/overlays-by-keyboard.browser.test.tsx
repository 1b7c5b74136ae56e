import { useState } from 'react'
import { expect, it } from 'vitest'
import { userEvent } from 'vitest/browser'
import { Button } from '@/ui/kit/buttons/Button'
import { Dialog, DialogContentNoClose, DialogTitle } from '@/ui/kit/dialogs/dialog'
import { DropdownMenuItem } from '@/ui/kit/popups/dropdown-menu'
import { createPopoverHandle, Popover, PopoverContent, PopoverTrigger } from '@/ui/kit/popups/popover'
import { drawOnPage } from '@/ui/kit/theme/drawn-page'
import { ListFilterMenu } from './ListFilterMenu'
import { ListFilterSearch } from './ListFilterSearch'
import { ListFilterSubmenu } from './ListFilterSubmenu'

const wordPopover = createPopoverHandle()

function Screen() {
  const [planOpen, setPlanOpen] = useState(false)
  return (
    <>
      <ListFilterMenu>
        <ListFilterSubmenu icon={null} label="词书">
          <ListFilterSearch aria-label="搜索词书">
            {(query) =>
              ['高考', '雅思', '雅思精选'].map(
                (book) =>
                  book.includes(query) && (
                    <DropdownMenuItem key={book} onClick={() => setPlanOpen(true)}>
                      {book}
                    </DropdownMenuItem>
                  ),
              )
            }
          </ListFilterSearch>
        </ListFilterSubmenu>
      </ListFilterMenu>
      <Dialog open={planOpen} onOpenChange={setPlanOpen}>
        <DialogContentNoClose>
          <DialogTitle>学习计划</DialogTitle>
          <Button>保存</Button>
          <PopoverTrigger handle={wordPopover} render={<Button />}>
            说明
          </PopoverTrigger>
        </DialogContentNoClose>
      </Dialog>
      <Popover handle={wordPopover}>
        <PopoverContent>
          <Button>知道了</Button>
        </PopoverContent>
      </Popover>
    </>
  )
}

const focused = () => document.activeElement?.ariaLabel ?? document.activeElement?.textContent
const focusOn = (name: string) => expect.poll(focused, { message: name }).toBe(name)
const overlays = () => document.querySelectorAll(':is([role=menu], [role=dialog]):not([data-closed])').length

it('goes from the search in a submenu through a dialog into a popover, and back, by the keyboard alone', async () => {
  drawOnPage(<Screen />)
  await userEvent.keyboard('{Tab}{Enter}')
  await focusOn('词书')
  await userEvent.keyboard('{ArrowRight}')
  await focusOn('搜索词书')
  await userEvent.keyboard('{Escape}')
  await focusOn('词书')
  expect(overlays()).toBe(1)

  await userEvent.keyboard('{ArrowRight}')
  await focusOn('搜索词书')
  await userEvent.keyboard('雅思{ArrowDown}{ArrowDown}')
  await focusOn('雅思精选')
  await userEvent.keyboard('{Enter}')
  await focusOn('保存')
  await userEvent.keyboard('{Tab}{Enter}')
  await focusOn('知道了')
  expect(overlays()).toBe(2)

  await userEvent.keyboard('{Escape}')
  await focusOn('说明')
  expect(overlays()).toBe(1)
  await userEvent.keyboard('{Escape}')
  await focusOn('筛选')
  expect(overlays()).toBe(0)
})
