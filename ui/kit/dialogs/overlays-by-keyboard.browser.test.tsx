/*
 * Walks through a menu, its submenu, a dialog and a popover with keys only, and checks at each
 * step what has the focus and how many overlays are open. `Screen` holds all of them side by side;
 * the test waits for the focus after each key press, because the next key goes to whatever has it.
 */
import { useState } from 'react'
import { expect, it } from 'vitest'
import { userEvent } from 'vitest/browser'
import { Button } from '@/ui/kit/buttons/Button'
import { DropdownMenu } from '@/ui/kit/popups/DropdownMenu'
import { DropdownMenuContent } from '@/ui/kit/popups/DropdownMenuContent'
import { DropdownMenuItem } from '@/ui/kit/popups/DropdownMenuItem'
import { DropdownMenuSub } from '@/ui/kit/popups/DropdownMenuSub'
import { DropdownMenuSubContent } from '@/ui/kit/popups/DropdownMenuSubContent'
import { DropdownMenuSubTrigger } from '@/ui/kit/popups/DropdownMenuSubTrigger'
import { DropdownMenuTrigger } from '@/ui/kit/popups/DropdownMenuTrigger'
import { Popover } from '@/ui/kit/popups/Popover'
import { PopoverContent } from '@/ui/kit/popups/PopoverContent'
import { PopoverTrigger } from '@/ui/kit/popups/PopoverTrigger'
import { createPopoverHandle } from '@/ui/kit/popups/popover-handle'
import { drawOnPage } from '@/ui/kit/theme/drawn-page'
import { Dialog } from './Dialog'
import { DialogContentNoClose } from './DialogContentNoClose'
import { DialogTitle } from './DialogTitle'

/**
 * Joins the trigger inside the dialog to a `Popover` drawn outside it.
 */
const wordPopover = createPopoverHandle()

function Screen() {
  // Kept above both the menu and the dialog, so the dialog outlives the menu whose item opened it.
  const [planOpen, setPlanOpen] = useState(false)
  return (
    <>
      <DropdownMenu>
        <DropdownMenuTrigger render={<Button />}>更多</DropdownMenuTrigger>
        <DropdownMenuContent>
          <DropdownMenuItem>复制</DropdownMenuItem>
          <DropdownMenuSub>
            <DropdownMenuSubTrigger>计划</DropdownMenuSubTrigger>
            <DropdownMenuSubContent>
              <DropdownMenuItem onClick={() => setPlanOpen(true)}>调整</DropdownMenuItem>
            </DropdownMenuSubContent>
          </DropdownMenuSub>
        </DropdownMenuContent>
      </DropdownMenu>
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

const focused = () => document.activeElement?.textContent
/**
 * Elements are told apart by their text alone, so each label in `Screen` must be unique. The
 * message names the awaited label when a poll times out.
 */
const focusOn = (text: string) => expect.poll(focused, { message: text }).toBe(text)
/**
 * Leaves out what is already closing. The popover counts as well, by its dialog role.
 */
const overlays = () => document.querySelectorAll(':is([role=menu], [role=dialog]):not([data-closed])').length

it('goes from a submenu through a dialog into a popover and back by the keyboard alone', async () => {
  drawOnPage(<Screen />)
  await userEvent.keyboard('{Tab}{Enter}')
  await focusOn('复制')
  await userEvent.keyboard('{ArrowDown}{ArrowRight}')
  await focusOn('调整')
  await userEvent.keyboard('{Escape}')
  await focusOn('计划')
  // Escape closed the submenu only, so the menu itself is the one left.
  expect(overlays()).toBe(1)
  await userEvent.keyboard('{ArrowRight}')
  await focusOn('调整')

  // Choosing the item closes both menus and opens the dialog, whose first control is the save
  // button as it has no close button.
  await userEvent.keyboard('{Enter}')
  await focusOn('保存')
  await userEvent.keyboard('{Tab}{Enter}')
  await focusOn('知道了')
  expect(overlays()).toBe(2)

  await userEvent.keyboard('{Escape}')
  await focusOn('说明')
  expect(overlays()).toBe(1)
  // The item that opened the dialog is gone with its menu, so the focus goes back to the menu's
  // trigger.
  await userEvent.keyboard('{Escape}')
  await focusOn('更多')
  expect(overlays()).toBe(0)
})
