/*
 * Checks the reading and rewriting of link tokens, the cut after the first line, and the stripping
 * of marks.
 */
import { expect, it } from 'vitest'
import {
  listMarkupLinkTokens,
  rewriteMarkupLinkTokens,
  splitMarkupHead,
  stripMarkupText,
} from './link-tokens'

it('finds the links of a text and changes nothing else', () => {
  // Empty halves, a line feed inside and single brackets make no token. Where three brackets open,
  // the first two start the token and the third belongs to the target.
  const text = '[[-vid-|-vis-]] 看 + [[(be) able]]，[[a]b]] [[]] [[x|]] [[开\n头]] [单] [[[root]]'
  expect(listMarkupLinkTokens(text)).toEqual([
    { target: '-vid-', display: '-vis-', raw: '[[-vid-|-vis-]]' },
    { target: '(be) able', display: '(be) able', raw: '[[(be) able]]' },
    { target: 'a]b', display: 'a]b', raw: '[[a]b]]' },
    { target: '[root', display: '[root', raw: '[[[root]]' },
  ])
  // Dollar signs have special meaning in a replacement string, so both the text and the display
  // carry some to show that they come through as written.
  expect(rewriteMarkupLinkTokens('$& [[act|$1]]。', (target, display) => `<${target}:${display}>`)).toBe(
    '$& <act:$1>。',
  )
})

it('parts the first line from the rest', () => {
  expect(splitMarkupHead('[[act]] v. 行动\n一\n二')).toEqual({ head: '[[act]] v. 行动', rest: '一\n二' })
  expect(splitMarkupHead('一行')).toEqual({ head: '一行', rest: '' })
})

// The last row holds signs that only look like marks; there, just the escaping backslash goes.
it.each([
  ['来自 [[-vid-|-vis-]] “看”', '来自 -vis- “看”'],
  ['**[[act]]** 是 *行动* 和 `做`', 'act 是 行动 和 做'],
  ['***重点* 在前** 与 __后__', '重点 在前 与 后'],
  ['## 巧记\n- 山坡\n> 看见 [词典](https://a.test/x)', '巧记\n山坡\n看见 词典'],
  ['山坡\n![一座山](/media/img/m.png)', '山坡\n'],
  [
    '-able 能……的；snake_case_name；5 * 3 * 2；____ 填空 ____；a \\* b',
    '-able 能……的；snake_case_name；5 * 3 * 2；____ 填空 ____；a * b',
  ],
])('reads %j as %j', (markup, plain) => {
  expect(stripMarkupText(markup)).toBe(plain)
})
