/*
 * Checks the host chosen for content pictures and the addresses built on it. The first table stubs
 * the build's setting before asking for the host. The second runs each written address through
 * both rewriters, and its expected results need the setting to resolve to `img.lanfan.cn`.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { fullSizeContentImageUrl, resolveContentImageHost, rewriteContentImageUrl } from './content-image-url'

// A host stubbed by one row would otherwise carry over into the picture tests.
afterEach(() => vi.unstubAllEnvs())

const SMALL = 'x-oss-process=image/resize,w_640/format,webp/quality,q_80'
const LARGE = SMALL.replace('640', '1024')

// The second setting is trimmed, loses its scheme and path and is lower-cased, but keeps port
// 8443.
test.each<[string, string | undefined, string]>([
  ['no setting', undefined, 'img.lanfan.cn'],
  ['a host with its port', ' HTTPS://Pictures.example.com:8443/any ', 'pictures.example.com:8443'],
  ['what is no host', 'a b', 'img.lanfan.cn'],
  ['a host of former times', 'static.lanfan.cn', 'img.lanfan.cn'],
])('pictures come from a host that can be used: %s', (_name, setting, host) => {
  vi.stubEnv('VITE_CONTENT_IMAGE_HOST', setting)
  expect(resolveContentImageHost()).toBe(host)
})

// `%202` must survive undecoded, and a new size goes behind the other parameters.
test.each<[string, string, string, string]>([
  [
    'on a former host',
    'http://static.lanfan.cn/word-images/a.png?v=1%202',
    `https://img.lanfan.cn/word-images/a.png?v=1%202&${LARGE}`,
    'https://img.lanfan.cn/word-images/a.png?v=1%202',
  ],
  [
    'with a size already',
    `https://img.lanfan.cn/prefix-images/a.png?${SMALL}&v=1`,
    `https://img.lanfan.cn/prefix-images/a.png?v=1&${LARGE}`,
    'https://img.lanfan.cn/prefix-images/a.png?v=1',
  ],
  ...[
    'https://img.lanfan.cn/other/a.png',
    'https://elsewhere.example/word-images/a.png',
    '/media/img/a.png',
    '',
  ].map((same): [string, string, string, string] => [`that stays: "${same}"`, ` ${same} `, same, same]),
])('a picture %s', (_name, written, shown, enlarged) => {
  expect(rewriteContentImageUrl(written, 2)).toBe(shown)
  // Without a ratio the width is 640; addresses that stay contain no `LARGE`, so the replacement
  // leaves them alone.
  expect(rewriteContentImageUrl(written)).toBe(shown.replace(LARGE, SMALL))
  expect(fullSizeContentImageUrl(written)).toBe(enlarged)
})
