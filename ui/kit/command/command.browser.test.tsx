/*
 * Tests the command list in a real browser, with one search of four options: a plain one, a
 * disabled one, one without a value and one whose click is prevented. The first test drives it by
 * keyboard and the second moves the highlight from code. Choices are gathered in an array outside
 * the component.
 */
import { useState } from 'react'
import { beforeEach, expect, it } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { drawOnPage } from '@/ui/kit/theme/drawn-page.fixture'
import { moveMouseAway } from '@/ui/kit/theme/mouse-away.fixture'
import { Command, CommandGroup, CommandInput, CommandItem, CommandList } from './command'
import { highlightedOption, resyncPointerHighlight } from './highlighted-option'

beforeEach(moveMouseAway)

const chosen: string[] = []

function Search() {
  const [query, setQuery] = useState('')
  return (
    <Command inputValue={query} onInputValueChange={setQuery}>
      <CommandInput aria-label="搜索" />
      <CommandList aria-label="搜索结果">
        <CommandGroup heading="单词">
          <CommandItem value="word-1" onSelect={(value) => chosen.push(value)}>
            abandon
          </CommandItem>
          <CommandItem value="word-2" disabled onSelect={(value) => chosen.push(value)}>
            ability
          </CommandItem>
          <CommandItem onSelect={(value) => chosen.push(`nameless${value}`)}>about</CommandItem>
          <CommandItem
            value="link"
            onClick={(event) => event.preventDefault()}
            onSelect={(value) => chosen.push(value)}
          >
            above
          </CommandItem>
        </CommandGroup>
      </CommandList>
    </Command>
  )
}
const input = () => page.getByRole('combobox', { name: '搜索' })
const highlighted = () => highlightedOption(document.body)?.textContent

it('chooses by keyboard from a list that it never filters, and leaves the text alone', async () => {
  // The array outlives a test, so it is emptied before use.
  chosen.length = 0
  drawOnPage(<Search />)
  // Pressing the icon beside the input must focus the input as well.
  await userEvent.click(document.querySelector('[data-slot=input-group-addon]') ?? document.body)
  await expect.element(input()).toHaveFocus()
  // No option contains `zzz`, yet all four stay, the disabled one included.
  await userEvent.keyboard('zzz{ArrowDown}')
  expect([highlighted(), page.getByRole('option').elements().length]).toEqual(['abandon', 4])
  // Enter chooses `abandon`; the arrow then steps over the disabled `ability` to `about`.
  await userEvent.keyboard('{Enter}{ArrowDown}')
  await expect.poll(highlighted).toBe('about')
  // Enter on `about` adds `nameless` with an empty value. The last Enter lands on `above`, whose
  // prevented click keeps `onSelect` from running, so two entries remain.
  await userEvent.keyboard('{Enter}{ArrowDown}{Enter}')
  expect(chosen).toEqual(['word-1', 'nameless'])
  await expect.element(input()).toHaveValue('zzz')
  expect(document.querySelector('[data-selected]')).toBeNull()
})

it('moves the highlight from code as the pointer would', async () => {
  drawOnPage(<Search />)
  // Nothing is highlighted at first: the helper's null becomes undefined through `?.textContent`,
  // while a missing list gives null itself.
  expect([highlighted(), highlightedOption(null)]).toEqual([undefined, null])
  resyncPointerHighlight(null)
  await input().click()
  resyncPointerHighlight(page.getByText('about').element())
  await expect.poll(highlighted).toBe('about')
  // The keyboard goes on from where the code put the highlight, again past `ability`.
  await userEvent.keyboard('{ArrowUp}')
  await expect.poll(highlighted).toBe('abandon')
})
