/*
 * Checks the schemas of single fields with a table of texts, then the comparison of two passwords
 * across a whole form. A table row expects either the first message or, after the word `gives`,
 * the parsed value, so one assertion covers both outcomes. The form test leaves other fields empty
 * or out and looks only at the issues of the repeated password.
 */
import { expect, it } from 'vitest'
import type { z } from '@/shared/contracts/content/schema'
import {
  changePasswordFormSchema,
  emailSchema,
  nicknameSchema,
  passwordSchema,
  phoneSchema,
  registerFormSchema,
  verificationCodeSchema,
} from './form-schemas'

/**
 * The keys serve as the schema names in the table, and the type of the rows accepts no others.
 */
const schemas = { emailSchema, nicknameSchema, passwordSchema, phoneSchema, verificationCodeSchema }

it.each<[keyof typeof schemas, string, string]>([
  ['emailSchema', '', '输入有效的邮箱地址'],
  ['emailSchema', `${'a'.repeat(251)}@b.cn`, '邮箱长度不能超过 255 个字符'],
  ['emailSchema', 'start@mail.localhost', 'gives start@mail.localhost'],
  ['passwordSchema', 'abc', '密码至少 8 位'],
  ['passwordSchema', 'abcdefgh', '密码必须包含大写字母'],
  ['passwordSchema', 'ABCDEFGH', '密码必须包含小写字母'],
  ['passwordSchema', 'Abcdefgh', '密码必须包含数字'],
  ['passwordSchema', `Aa1${'a'.repeat(126)}`, '密码最多 128 位'],
  ['passwordSchema', 'Abcdefg1', 'gives Abcdefg1'],
  ['verificationCodeSchema', '12345', '验证码是 6 位数字'],
  ['verificationCodeSchema', '12345a', '验证码是 6 位数字'],
  ['phoneSchema', ' 13800000000 ', 'gives 13800000000'],
  ['phoneSchema', '23800000000', '输入 11 位手机号，以 1 开头'],
  ['nicknameSchema', ' 小　词 ', 'gives 小 词'],
  ['nicknameSchema', ' 词 ', '昵称至少 2 个字'],
  ['nicknameSchema', '词'.repeat(21), '昵称最多 20 个字'],
  ['nicknameSchema', '小词!', '昵称只能用文字、数字、空格、下划线、连字符和间隔号'],
])('%s checks %j: %s', (name, text, expected) => {
  const result = schemas[name].safeParse(text)
  // Only the first issue counts: `abc` lacks an upper-case letter and a digit too, yet the message
  // on length is expected because that rule stands first.
  expect(result.success ? `gives ${result.data}` : result.error.issues[0]?.message).toBe(expected)
})

it('compares the two passwords while the rest of the form is still empty', () => {
  // Gives undefined, not an empty list, when the whole form is valid. The forms below stay invalid
  // elsewhere or in the repetition, so a list does come back.
  const issuesOf = (schema: z.ZodType, form: object) =>
    schema
      .safeParse(form)
      .error?.issues.filter(({ path }) => path[0] === 'confirmPassword')
      .map(({ message }) => message)
  const started = { email: '', password: 'Abcdefg1', confirmPassword: 'Abc' }
  expect(issuesOf(registerFormSchema, started)).toEqual(['两次密码输入不一致'])
  expect(issuesOf(registerFormSchema, { ...started, confirmPassword: 'Abcdefg1' })).toEqual([])
  const change = { old_password: 'x', new_password: 'Abcdefg1', confirmPassword: '' }
  // An empty repetition breaks two rules, being empty and being different. The request to fill it
  // in must come before the mismatch.
  expect(issuesOf(changePasswordFormSchema, change)?.[0]).toBe('请确认新密码')
})
