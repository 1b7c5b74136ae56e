/*
 * Drives a search field between two plain buttons in a real browser, so that focus can enter and
 * leave it on either side. Whether it is open is judged by its shape on the page, and polled where
 * the width may still be changing.
 */
import { useState } from 'react'
import { expect, it } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { drawOnPage } from '@/ui/kit/theme/drawn-page.fixture'
import { SearchField } from './SearchField'

function Toolbar() {
  const [query, setQuery] = useState('')
  return (
    <>
      <button type="button">之前</button>
      <SearchField value={query} onValueChange={setQuery} ariaLabel="搜索单词" />
      <button type="button">之后</button>
    </>
  )
}
const input = () => page.getByRole('searchbox')
const trigger = () => page.getByRole('button', { name: '搜索单词' })
/** Closed, it is a button no wider than high. */
const isOpen = () => {
  // A field that is not on the page gives an empty rectangle; 0 > 0 is false, so it counts as
  // closed.
  const { width, height } =
    document.querySelector('[data-slot=search-field]')?.getBoundingClientRect() ?? new DOMRect()
  // At a height of 36px it counts as open above 144px.
  return width > 4 * height
}

it('opens when the focus reaches it, and closes with Escape without opening again', async () => {
  drawOnPage(<Toolbar />)
  expect(isOpen()).toBe(false)
  await page.getByText('之前').click()
  await userEvent.tab()
  await expect.element(input()).toHaveFocus()
  await expect.poll(isOpen).toBe(true)

  await userEvent.keyboard('bene')
  // During composition Escape belongs to the input method, so it must not clear the text. The
  // event is built by hand to carry `isComposing`.
  input()
    .element()
    .dispatchEvent(new KeyboardEvent('keydown', { key: 'Escape', isComposing: true, bubbles: true }))
  await expect.element(input()).toHaveValue('bene')

  await userEvent.keyboard('{Escape}')
  // Closing hands the focus to the trigger, and this focus must not open the field again; the
  // click below must.
  await expect.element(trigger()).toHaveFocus()
  await expect.poll(isOpen).toBe(false)
  await expect.element(input()).toHaveValue('')
  await trigger().click()
  await expect.element(input()).toHaveFocus()
})

it('stays open as long as it holds text', async () => {
  drawOnPage(<Toolbar />)
  await trigger().click()
  await userEvent.keyboard('bene')
  await page.getByText('之后').click()
  await expect.poll(isOpen).toBe(true)
  // Clearing takes the focus back into the input, so the empty field stays open until the focus
  // leaves it.
  await page.getByRole('button', { name: '清除搜索' }).click()
  await expect.element(input()).toHaveFocus()
  expect(isOpen()).toBe(true)
  await page.getByText('之后').click()
  await expect.poll(isOpen).toBe(false)
})
