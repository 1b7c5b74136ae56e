import type { Page } from '@playwright/test'
import { button } from '../driver/button'
import { expect, test } from '../driver/journey'
import { signInAs, signOut } from '../driver/sign-in'
import { allHeard, heard, listenToSounds } from '../driver/sounds'

const settings = (page: Page) => page.getByRole('dialog', { name: '设置' })

async function openSettings(page: Page): Promise<void> {
  await page.keyboard.press('Control+,')
  await expect(settings(page).getByRole('switch', { name: '两档判断' })).toBeVisible()
}

async function closeSettings(page: Page): Promise<void> {
  await button(page, '关闭设置').click()
  await expect(settings(page)).toHaveCount(0)
}

/** Which of all the choices on the pane in front are taken. */
const choices = (page: Page) =>
  page.evaluate<string>(
    `[...document.querySelectorAll('[role=dialog] [aria-checked]')].map((choice) => choice.ariaChecked).join(' ')`,
  )

async function choose(page: Page, setting: string, option: string): Promise<void> {
  const options = settings(page).getByRole('radiogroup', { name: setting, exact: true })
  await options.getByRole('radio', { name: option, exact: true }).click()
}

const flip = (page: Page, setting: string) => settings(page).getByRole('switch', { name: setting }).click()

const openPage = (page: Page, name: string) => page.getByRole('link', { name }).click()

test('settings hold at once on every screen, after a restart too, and for their learner alone', async ({
  app,
  page,
}) => {
  // Two starts and a look at nearly every screen.
  test.slow()
  // Fifty clicks are quicker without the movements between them.
  await page.emulateMedia({ reducedMotion: 'reduce' })
  await signInAs(page, 'due')
  await listenToSounds(page)
  await button(page, '开始智能复习').click()
  await button(page, '下一步').click()
  await expect(page.getByRole('radio', { name: /^标准/ })).toBeChecked()
  await openSettings(page)
  const untouched = await choices(page)
  await choose(page, '记忆强度', '牢固')
  await choose(page, '今天在别的模式判过的词', '这一组里跳过')
  await settings(page).getByRole('spinbutton', { name: '每日复习量' }).fill('30')
  await page.keyboard.press('Escape')
  await expect(settings(page)).toHaveCount(0)
  // The introduction asks for the same.
  await expect(page.getByRole('radio', { name: /^牢固/ })).toBeChecked()
  await button(page, '下一步').click()
  await expect(page.getByRole('spinbutton', { name: '每日复习量' })).toHaveValue('30')
  await button(page, '下一步').click()
  await expect(page.getByRole('radio', { name: /^这一组里跳过/ })).toBeChecked()
  await button(page, '进入智能复习').click()
  await expect(button(page, '每天复习 30 个')).toBeVisible()

  await button(page, '开始复习').click()
  await page.getByRole('dialog').getByRole('button', { name: '开始复习' }).click()
  await expect(button(page, '模糊')).toBeEnabled()
  await page.keyboard.press('1')
  await expect(page.getByTestId('long-sentence-reader')).toBeVisible()
  await openSettings(page)
  await choose(page, '自动读单词', '不自动读')
  await choose(page, '单词发音', '英音')
  await choose(page, '句子发音', '英音')
  await choose(page, '句子音色', '男声')
  await choose(page, '单词发音速度', '0.75×')
  await choose(page, '句子朗读速度', '1.25×')
  await choose(page, '词根面板位置', '右侧')
  await choose(page, '生词本取词顺序', '随机')
  for (const setting of [
    '两档判断',
    '自动读例句',
    '复盘简洁模式',
    '默认展开词汇举例分析',
    '关系与搭配默认展开',
    '允许隐藏学习页左右栏',
    '长难句栏',
    '自动展开记忆思路',
    '判为「不认识」时自动加入生词本',
  ]) {
    await flip(page, setting)
  }
  await expect(settings(page).getByRole('switch', { name: /自动加入生词本$/ })).toBeChecked()
  const chosen = await choices(page)
  await settings(page).getByRole('tab', { name: '显示' }).click()
  await choose(page, '字体大小', '大')
  await flip(page, '收起时保留图标')
  await closeSettings(page)

  await expect(page.getByTestId('long-sentence-reader')).toHaveCount(0)
  await expect(page.getByRole('separator', { name: '调整右栏宽度' })).toBeVisible()
  await expect(page.getByRole('button', { name: /^搭配/, expanded: false })).toBeVisible()
  // What was switched on holds from the next word.
  expect(await heard(page)).not.toContain('sentence')
  await page.keyboard.press('Enter')
  await expect(button(page, '不会')).toBeEnabled()
  await page.keyboard.press('2')
  await expect.poll(() => allHeard(page)).toMatch(/playing sentence\S+-uk-male-1/)
  expect(await allHeard(page)).not.toContain('word')
  await page.keyboard.press('Space')
  await expect.poll(() => allHeard(page)).toMatch(/playing word\S+-uk/)
  const speeds = `[...document.querySelectorAll('audio')].map((audio) => audio.playbackRate)`
  expect(await page.evaluate<number[]>(speeds)).toEqual(expect.arrayContaining([0.75, 1.25]))
  const spelling = await page
    .getByText(/^当前单词：/)
    .locator('span')
    .innerText()

  await openPage(page, '生词本')
  await expect(page.getByRole('row', { name: spelling })).toBeVisible()
  await expect(button(page, '关闭生词详情')).toHaveCount(0)
  await page.keyboard.press('Control+b')
  await expect(page.getByRole('separator', { name: '调整侧栏宽度' })).toHaveCount(0)
  await openPage(page, '词根澜越')
  await expect(page.getByRole('row', { expanded: false }).first()).toBeVisible()
  await openPage(page, '词书计划')
  await page.getByRole('button', { name: /^Day 1，/ }).click({ button: 'right' })
  await button(page, '突击复盘').click()
  await expect(page.getByRole('list', { name: '单词列表' })).toBeVisible()
  const aside = page.getByRole('complementary', { name: '复盘辅助栏' })
  await expect(aside).toHaveCount(0)

  const again = await app.restart()
  await again.emulateMedia({ reducedMotion: 'reduce' })
  await expect(again.locator('html')).toHaveAttribute('data-font-size', 'large')
  await openSettings(again)
  await expect.poll(() => choices(again)).toBe(chosen)
  await closeSettings(again)

  await signOut(again)
  await signInAs(again, 'notebook')
  await expect(again.locator('html')).toHaveAttribute('data-font-size', 'medium')
  await openSettings(again)
  await expect.poll(() => choices(again)).toBe(untouched)
  await closeSettings(again)
  await openPage(again, '生词本')
  await expect(button(again, '关闭生词详情')).toBeVisible()
  await openPage(again, '词根澜越')
  await expect(again.getByRole('row', { expanded: true }).first()).toBeVisible()
})
