import { expect, test } from '../driver/journey'
import { signInAs } from '../driver/sign-in'
import { allHeard, listenToSounds } from '../driver/sounds'

test('links lead on for ten jumps, and back to a popover that has been heard already', async ({
  api,
  app,
}) => {
  const { page } = app
  const { words } = await api.control<{ words: Record<string, { id: string }> }>('GET', 'seed')
  const played = async () => {
    const ids = [...(await allHeard(page)).matchAll(/playing word\/(.{36})/g)].map(([, id]) => id)
    return ids.map((id) => Object.keys(words).find((word) => words[word]?.id === id))
  }
  const popovers = page.locator('[data-markup-popover-layer]')
  const follow = (place: ReturnType<typeof page.locator>, link: string) =>
    place
      .locator('[data-scroll-view-viewport]')
      .getByRole('button', { name: link, exact: true })
      .first()
      .click()

  await signInAs(page, 'cards')
  await listenToSounds(page)
  await page.getByRole('link', { name: '词根澜越' }).click()
  await page.getByRole('table').getByRole('button', { name: 'respect', exact: true }).click()
  await expect.poll(played).toEqual(['respect'])

  const card = page.getByRole('region', { name: '单词 Inspector' })
  await follow(card, 'reject')
  await expect.poll(played).toEqual(['respect', 'reject'])
  await follow(popovers.first(), 'inject')
  await expect.poll(played).toEqual(['respect', 'reject', 'inject'])
  await popovers.last().getByRole('button', { name: '返回上一级' }).click()
  await expect(popovers).toHaveCount(1)
  await expect(popovers).toHaveAccessibleName('reject')

  await follow(card, 're-')
  await expect(popovers).toHaveAccessibleName('re-')
  await follow(popovers, 'reduce')
  await expect.poll(played).toEqual(['respect', 'reject', 'inject', 'reduce'])
  const way = ['-duc-', 'produce', 'pro-', 'progress', '-gress-', 'aggressive', '-ive', 'effective', '-fect-']
  for (const link of way) {
    await follow(popovers.last(), link)
    await expect(popovers.last().locator('[aria-current=page]')).toHaveText(link)
  }
  await follow(popovers.last(), 'factory')
  await expect(popovers.last()).toContainText('连续跳转已到上限，关掉这个浮窗再重新点开。')

  await app.shell.resizeWindow(1024, 680)
  for (const popover of await popovers.all()) await expect(popover).toBeInViewport({ ratio: 1 })
  await popovers.last().getByRole('navigation').getByRole('button', { name: 're-' }).click()
  await expect(popovers).toHaveCount(1)
  await expect(popovers).toHaveAccessibleName('re-')
})
