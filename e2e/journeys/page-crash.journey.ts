import { readFileSync } from 'node:fs'
import { join } from 'node:path'
import { strFromU8, unzipSync } from 'fflate'
import { expect, test } from '../driver/journey'
import { signInAs } from '../driver/sign-in'

test('after a crash the learner can send what support needs, and is still signed in', async ({
  app,
  page,
}) => {
  await signInAs(page, 'start')
  const token = await page.evaluate(() => desktop.getAccessToken())
  const address = page.url()

  await app.shell.crashPage()
  const { options } = await app.shell.dialog()
  expect(options).toMatchObject({ message: '页面意外关闭了', buttons: ['导出诊断文件', '重新打开'] })
  const [, feedbackId] = /反馈编号：(\w{12})$/.exec('detail' in options ? (options.detail ?? '') : '') ?? []

  await app.shell.answerDialog(0)
  expect(await app.shell.dialog()).toMatchObject({
    kind: 'save',
    options: { defaultPath: expect.stringMatching(/岚帆诊断-\d{4}-\d\d-\d\d\.zip$/) },
  })
  const archive = join(app.userDataFolder, 'diagnostics.zip')
  await app.shell.answerDialog(archive)

  await expect(async () => void (await app.findPage())).toPass()
  const reopened = app.page
  await reopened.waitForURL(address)
  await expect(reopened.getByRole('main')).toBeVisible()
  expect(await reopened.evaluate(() => desktop.getAccessToken())).not.toBeNull()

  const { 'diagnostics.txt': written = new Uint8Array(), ...dumps } = unzipSync(readFileSync(archive))
  expect(Object.keys(dumps)).toEqual([expect.stringMatching(/^crash-dumps\/.+\.dmp$/)])
  const text = strFromU8(written)
  expect(text).toMatch(new RegExp(`^最近 20 条故障的反馈编号（最新在前）：${feedbackId}(?:、|$)`, 'm'))
  expect(text).toContain('页面进程崩溃（crashed')
  expect(text).not.toContain(token)
  expect(text).not.toMatch(/[\w.]+@[\w.]+\.\w+|(?<!\w)1[3-9]\d{9}(?!\w)|bearer /i)
})

test('a page whose process was killed comes back without a word', async ({ app, page }) => {
  await signInAs(page, 'start')
  const address = page.url()
  const startedAt = await page.evaluate(() => performance.timeOrigin)
  for (const pid of app.processes) {
    if (readFileSync(`/proc/${pid}/cmdline`, 'utf8').includes('--type=renderer')) process.kill(pid, 'SIGKILL')
  }
  await expect(async () => void (await app.findPage())).toPass()
  await app.page.waitForURL(address)
  await expect(app.page.getByRole('main')).toBeVisible()
  expect(await app.page.evaluate(() => performance.timeOrigin)).toBeGreaterThan(startedAt)
})
