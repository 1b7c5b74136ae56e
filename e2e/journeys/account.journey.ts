/*
 * Takes a learner through registration and through a password reset in the application's window,
 * against the local API. Both journeys read the mailed code through the API's control door, as
 * `latestCode` does, and type or paste it into the form. The second one resets two passwords in a
 * row: once leaving the page early by a script, once letting the page move on by itself.
 */
import type { Page } from '@playwright/test'
import { expect, test } from '../driver/journey'
import type { LocalApi } from '../driver/local-api'
import { latestCode, signInAs, signOut } from '../driver/sign-in'

test('a new learner registers with a code that belongs to the address', async ({ api, page }) => {
  const email = page.getByLabel('邮箱', { exact: true })
  const code = page.getByRole('textbox', { name: '验证码' })
  const sendCode = page.getByRole('button', { name: '发送验证码' })

  await page.getByRole('link', { name: '立即注册' }).click()
  await sendCode.click()
  await expect(page.getByText('邮箱格式错误')).toBeVisible()
  await email.fill('anna@mail.localhost')
  await sendCode.click()
  await expect(page.getByRole('button', { name: /^\d\ds$/ })).toBeDisabled()
  await code.pressSequentially('123')
  // A code belongs to one address, so changing a single letter of it must empty the field.
  await email.fill('ann@mail.localhost')
  await expect(code).toHaveValue('')
  await expect(page.getByText('邮箱已变更，重新获取验证码')).toBeVisible()

  await email.fill('anna@mail.localhost')
  await page.getByLabel('手机号').fill(' 13800000000 ')
  await page.getByLabel('昵称').fill('安娜')
  const password = page.getByLabel('密码', { exact: true })
  // Measured before any error about the code shows, to prove further down that the message doesn't
  // push the field away.
  const before = await code.boundingBox()
  await password.fill('Sailing')
  await page.getByLabel('确认密码').fill('Sailing1')
  await expect(page.getByText('两次密码输入不一致')).toBeVisible()
  await password.fill('Sailing1')
  await expect(page.getByText('两次密码输入不一致')).toHaveCount(0)

  const sent = await latestCode(api, 'anna@mail.localhost')
  // Picks a code that is surely wrong, even when the mailed one happens to be 111111.
  await code.pressSequentially(sent === '111111' ? '222222' : '111111')
  await page.getByRole('button', { name: '注册', exact: true }).click()
  await expect(page.getByText('验证码错误。检查输入的验证码是否正确')).toBeVisible()
  // With 0 digits the two positions may differ by less than half a pixel.
  expect((await code.boundingBox())?.y).toBeCloseTo(before?.y ?? 0, 0)
  await expect(code).toBeFocused()
  await page.evaluate(`navigator.clipboard.writeText('${sent}')`)
  await page.keyboard.press('ControlOrMeta+v')
  // The field still held the wrong code, so the paste must replace it and not add to it.
  await expect(code).toHaveValue(sent)
  await page.keyboard.press('Enter')
  await expect(page.getByText('注册成功')).toBeVisible()
  await expect(page).toHaveURL(/\/dashboard$/)
  await expect(page.getByRole('button', { name: '后退', includeHidden: true })).toBeDisabled()
})

test('a password that was reset leads to the sign-in, once, with the address filled in', async ({
  api,
  page,
}) => {
  await signInAs(page, 'start')
  await signOut(page)
  const email = page.getByLabel('邮箱', { exact: true })

  // The observer lives in the current document and disconnects after its first hit, so it acts on
  // the first reset only.
  await page.evaluate(goBackWhenReset)
  await resetPassword(api, page, 'cards@mail.localhost')
  // The learner left before the page moved on, so the sign-in keeps the earlier address and not
  // that of the reset.
  await expect(email).toHaveValue('start@mail.localhost')
  const visited = await page.evaluate('history.length')
  // Leaves time for a late move by the page that was left; it would show as a longer history or
  // another address.
  await new Promise((resolve) => setTimeout(resolve, 1_700))
  expect(await page.evaluate('history.length')).toBe(visited)
  await expect(email).toHaveValue('start@mail.localhost')

  await resetPassword(api, page, 'due@mail.localhost')
  await expect(email).toHaveValue('due@mail.localhost')
  await expect(email).toBeFocused()
  const sent = await api.control('GET', 'log?path=/api/v1/user/auth/reset-password')
  // The list must match in length too: two resets, two requests, so the second press of the button
  // sent none.
  expect(sent).toMatchObject({ entries: [{ status: 200 }, { status: 200 }] })
})

/**
 * Presses the button once more, as a second Enter does, and goes back. The page moves on by itself soon after; on a busy
 * machine only the page itself is quicker.
 */
const goBackWhenReset = `new MutationObserver((_, observer) => {
  if (!document.body.textContent.includes('密码重置成功')) return
  observer.disconnect()
  document.querySelector('form [type=submit]').click()
  ;[...document.links].find((link) => link.textContent === '返回登录').click()
}).observe(document.body, { childList: true, subtree: true })`

async function resetPassword(api: LocalApi, page: Page, email: string): Promise<void> {
  await page.getByRole('link', { name: '忘记密码' }).click()
  await page.getByLabel('注册邮箱').fill(email)
  await page.getByRole('button', { name: '发送验证码' }).click()
  // The countdown shows that the request for a code went through; `latestCode` throws if nothing
  // was mailed yet.
  await expect(page.getByRole('button', { name: /^\d\ds$/ })).toBeVisible()
  await page.getByRole('textbox', { name: '验证码' }).pressSequentially(await latestCode(api, email))
  await page.getByLabel('新密码', { exact: true }).fill('Sailing22')
  await page.getByLabel('确认新密码').fill('Sailing22')
  await page.getByRole('button', { name: '重置密码' }).click()
  await page.waitForURL('**/auth/login')
}
