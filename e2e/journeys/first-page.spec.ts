import { expect, test } from '../driver/journey'

test('the first page tells whether the server can be reached, and tries again', async ({ api, page }) => {
  await expect(page.getByText('已连接服务器')).toBeVisible()
  await expect(page.getByText(/^版本 \d/)).toBeVisible()

  await api.control('POST', 'answers', { path: '/**', times: 0, cut: 'before' })
  await page.reload()
  await expect(page.getByText('请检查网络，然后点「重试」。')).toBeVisible()
  await api.control('DELETE', 'answers')
  await page.getByRole('button', { name: '重试' }).click()
  await expect(page.getByText('已连接服务器')).toBeVisible()
})
