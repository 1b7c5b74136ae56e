/*
 * Checks by table what is shown for a phone that is missing, readable in several notations, too
 * short, or unreadable.
 */
import { expect, it } from 'vitest'
import { phoneDisplay } from './phone-display'

it.each([
  [undefined, '未绑定手机号'],
  [' ', '未绑定手机号'],
  ['13800001234', '138****1234'],
  ['+86-138-0000-1234', '138****1234'],
  ['+86 (138) 0000 - 1234 ', '138****1234'],
  ['12345', '****'],
  ['abcdefghijklmnopqrstuvwxyzabcdef', '需重新登录同步'],
  ['1234567890'.repeat(3), '需重新登录同步'],
])('a phone kept as %j shows as %s', (phone, shown) => expect(phoneDisplay(phone)).toBe(shown))
