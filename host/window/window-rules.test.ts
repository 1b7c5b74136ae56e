/*
 * Checks the rules that decide where the page comes from, which addresses it may use, which files
 * answer it, and what policy and colours it gets. The tests call the rules directly with literal
 * values, so no window is opened and no page file is read. The expected colours also depend on the
 * design token table.
 */
import { expect, test } from 'vitest'
import { tokenColorHex } from './colors'
import { contentSecurityPolicy } from './content-policy'
import { isPageAddress, mayNavigateTo } from './page-addresses'
import { resolvePageFile } from './page-files'
import { decideRendererOrigin, rendererBaseUrl, rendererOriginLogLine } from './page-origin'

// The first row holds a valid address that a packaged build must ignore; the last shows the
// surrounding spaces trimmed and a slash added by URL parsing.
test.each([
  [true, 'http://127.0.0.1:5173', 'app://bundle/', 'production', 'packaged', '已打包，忽略 QV_RENDERER_URL'],
  [false, undefined, 'app://bundle/', 'production', 'unset', 'QV_RENDERER_URL 未设置'],
  [false, ' ', 'app://bundle/', 'production', 'blank', '空串或只有空白，视同未设置'],
  [
    false,
    'file:///tmp/page',
    'app://bundle/',
    'production',
    'invalid',
    'QV_RENDERER_URL 不是合法的 http(s) 开发基准，已回退生产基准',
  ],
  [
    false,
    ' http://127.0.0.1:5173 ',
    'http://127.0.0.1:5173/',
    'configured',
    'env',
    '未打包且环境变量是带 host 的 http(s) URL',
  ],
])('packaged %s with %o serves the page from %s', (packaged, configured, base, kind, reason, explanation) => {
  const decision = decideRendererOrigin(packaged, configured)
  expect(rendererBaseUrl(decision).href).toBe(base)
  expect(rendererOriginLogLine(decision)).toBe(
    `[renderer-url] 渲染地址基准=${base} 来源=${kind} 原因=${reason}（${explanation}）`,
  )
})

// The refused rows differ from the page in host, scheme or port, have no host, or do not parse.
test.each([
  ['app://bundle/auth/login', 'app://bundle/', true],
  ['app://elsewhere/', 'app://bundle/', false],
  ['https://bundle/', 'app://bundle/', false],
  ['about:blank', 'app://bundle/', false],
  ['', 'app://bundle/', false],
  ['http://127.0.0.1:5173/day', 'http://127.0.0.1:5173/', true],
  ['http://127.0.0.1:5174/day', 'http://127.0.0.1:5173/', false],
])('a call from %o to a host whose page is %s: trusted %s', (address, base, trusted) => {
  expect(isPageAddress(address, new URL(base))).toBe(trusted)
})

test('the window stays on its page', () => {
  const page = new URL('app://bundle/')
  const server = new URL('http://127.0.0.1:5173/')
  expect(mayNavigateTo('app://bundle/day/3', page)).toBe(true)
  expect(mayNavigateTo('https://example.com/', page)).toBe(false)
  expect(mayNavigateTo('http://127.0.0.1:5173/day/3', server)).toBe(true)
  // The trailing slash of the base keeps port 51730 from passing as a prefix match of 5173.
  expect(mayNavigateTo('http://127.0.0.1:51730/', server)).toBe(false)
})

// Only the last segment's extension counts, so the dot in "v1.2" still leads to the entry
// document. Encoded slashes survive URL parsing and become "../" on decoding: the first 403 row
// joins to /etc/secret.txt, outside the folder. "%zz" cannot be decoded, hence 400.
test.each([
  ['app://bundle/', '/app/page/index.html'],
  ['app://bundle/books/plan?day=3', '/app/page/index.html'],
  ['app://bundle/v1.2/words/', '/app/page/index.html'],
  ['app://bundle/assets/%E5%B2%9A%E5%B8%86.svg', '/app/page/assets/岚帆.svg'],
  ['app://bundle/..%2F..%2Fetc%2Fsecret.txt', 403],
  ['app://bundle/assets/%2e%2e%2f%2e%2e%2fhost/main.cjs', 403],
  ['app://bundle/%zz.js', 400],
])('%s is answered by %s', (address, answer) => {
  const file = resolvePageFile(address, '/app/page')
  expect(file.kind === 'file' ? file.path : file.status).toBe(answer)
})

test('the page may load nothing but its own code, and more only from a development server', () => {
  expect(contentSecurityPolicy(null)).toBe(
    "default-src 'self'; script-src 'self'; style-src 'self' 'unsafe-inline'; img-src 'self' data: blob: https:; " +
      "media-src 'self' https:; font-src 'self' data:; connect-src 'self' https: ws:",
  )
  const development = contentSecurityPolicy(new URL('http://127.0.0.1:5173'))
  expect(development).toContain("script-src 'self' 'unsafe-inline' 'unsafe-eval'; ")
  expect(development).toContain("media-src 'self' data: https:; ")
  // The end anchor holds because connect-src is the last directive; the first development address
  // carries the slash that href adds.
  expect(development).toMatch(
    /connect-src 'self' https: ws: http:\/\/127\.0\.0\.1:5173\/ http:\/\/localhost:8000 http:\/\/127\.0\.0\.1:8000$/,
  )
})

test('colours reach the native window as hexadecimal text', () => {
  expect(tokenColorHex('--background', 'light')).toBe('#ededf0')
  expect(tokenColorHex('--background', 'dark')).toBe('#09090a')
  // A length token fails on its kind, before any hsl text is parsed.
  expect(() => tokenColorHex('--window-chrome-height', 'light')).toThrow(
    'design token --window-chrome-height is length, expected color',
  )
})
