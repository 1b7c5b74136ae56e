import type { Page } from '@playwright/test'
import { expect, test } from '../driver/journey'
import type { LocalApi } from '../driver/local-api'
import { signInAs } from '../driver/sign-in'

const MONDAY = '2026-03-02'

/** Signs in on a Monday and opens the calendar from the sidebar. */
async function openCalendar(api: LocalApi, page: Page) {
  await api.control('POST', 'reset', { study_date: MONDAY, at_noon: true })
  await page.clock.install({ time: new Date(`${MONDAY}T12:00:00+08:00`) })
  await signInAs(page, 'middle')
  await page.getByRole('button', { name: '学习日历' }).click()
  const calendar = page.getByRole('dialog', { name: '学习日历' })
  const date = (day: number) => calendar.getByRole('button', { name: `2026-03-0${day}` })
  await expect(date(2)).toBeFocused()
  return { calendar, date }
}

test('days off move the plan, two in a week, and can be given back', async ({ api, page }) => {
  const { calendar, date } = await openCalendar(api, page)
  const leave = calendar.getByRole('button', { name: '这天请假' })
  const home = page.getByRole('link', { name: '首页', includeHidden: true })
  await expect(home).not.toHaveAttribute('data-active')
  await expect(date(6)).toHaveAccessibleName('2026-03-06 Day 6')

  await date(5).click()
  await leave.click()
  await expect(page.getByText('已请假', { exact: true })).toBeVisible()
  await expect(calendar).toContainText('这一周还可请 1 天')
  await expect(date(5)).toHaveAccessibleName('2026-03-05 请假')
  await expect(date(6)).toHaveAccessibleName('2026-03-06 Day 5')
  await expect(date(7)).toHaveAccessibleName('2026-03-07 Day 6')

  await date(6).click()
  await leave.click()
  await expect(calendar).toContainText('这一周还可请 0 天')
  await date(7).click()
  await leave.click()
  const refusal = page.getByText('这一周的 2 天假已经用完')
  await expect(refusal).toBeVisible()
  await expect(leave).toBeFocused()

  await date(6).click()
  await calendar.getByRole('button', { name: '取消请假' }).click()
  await expect(page.getByText('已取消请假')).toBeVisible()
  await expect(refusal).toHaveCount(0)
  await expect(calendar).toContainText('这一周还可请 1 天')
  await expect(date(6)).toHaveAccessibleName('2026-03-06 Day 5')
})

test('a day off whose answer got lost is taken once', async ({ api, page }) => {
  const { calendar, date } = await openCalendar(api, page)
  const path = '/api/v1/user/calendar/leave'
  await api.control('POST', 'answers', { path, cut: 'after' })
  await date(5).click()
  await calendar.getByRole('button', { name: '这天请假' }).click()
  await expect(calendar).toContainText('这一周还可请 1 天')
  await expect(page.getByText('已请假', { exact: true })).toHaveCount(1)

  const { entries } = await api.control<{ entries: { body: { request_id: string }; replayed: boolean }[] }>(
    'GET',
    `log?path=${path}`,
  )
  const [lost, answered] = entries
  expect(entries).toHaveLength(2)
  expect(answered).toMatchObject({ body: { request_id: lost?.body.request_id }, replayed: true })
})
