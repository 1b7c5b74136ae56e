/*
 * Holds the rules and messages for the login, registration, password reset and password change
 * forms. Schemas for single fields are combined into form objects, and the three forms with a
 * repeated password also pass through `confirming`, which adds the comparison. What comes out can
 * differ from what was typed, since the phone number is trimmed and the nickname normalized.
 */
import {
  EMAIL_MAX_MESSAGE,
  hasDigit,
  hasLowerCase,
  hasUpperCase,
  isMobilePhoneNumber,
  nicknameProblem,
  normalizeNickname,
  PASSWORD_MAX_MESSAGE,
  PASSWORD_MIN_MESSAGE,
  VERIFICATION_CODE_PATTERN,
} from '@/shared/contracts/account/account-form'
import { z } from '@/shared/contracts/content/schema'
import { isRecord } from '@/shared/contracts/values/record'

// A field shows its first broken rule, so the order of the rules counts.

const filled = (error: string) => z.string().min(1, error)

export const emailSchema = z.email('输入有效的邮箱地址').max(255, EMAIL_MAX_MESSAGE)

/**
 * Both limits are inclusive, so 8 and 128 characters pass. `checkPasswordRules` states the minimum
 * and the three character rules again for display, so a change here belongs there too.
 */
export const passwordSchema = z
  .string()
  .min(8, PASSWORD_MIN_MESSAGE)
  .max(128, PASSWORD_MAX_MESSAGE)
  .refine(hasUpperCase, '密码必须包含大写字母')
  .refine(hasLowerCase, '密码必须包含小写字母')
  .refine(hasDigit, '密码必须包含数字')

export const verificationCodeSchema = z.string().regex(VERIFICATION_CODE_PATTERN, '验证码是 6 位数字')

/**
 * Trimming comes before the check and stays in the result: ` 13800000000 ` passes and gives
 * `13800000000`.
 */
export const phoneSchema = z.string().trim().refine(isMobilePhoneNumber, '输入 11 位手机号，以 1 开头')

/** Gives the nickname as it will be stored. */
export const nicknameSchema = z
  .string()
  .transform(normalizeNickname)
  .superRefine((nickname, context) => {
    // Sees the normalized text, not the typed one: ` 词 ` is down to one character here and counts
    // as too short.
    const problem = nicknameProblem(nickname)
    if (problem) context.addIssue(problem.message)
  })

/** Compares as soon as both passwords are there, whatever else the form still lacks. */
function confirming<Shape extends z.ZodType>(form: Shape, password: string): Shape {
  // If both values are missing or both are empty they are equal, so only the rules of the fields
  // themselves speak up.
  return form.refine((values) => isRecord(values) && values[password] === values.confirmPassword, {
    path: ['confirmPassword'],
    error: '两次密码输入不一致',
    // By default zod skips a refinement once the object has failed, so an empty email would hide
    // the mismatch. This condition asks only for a record.
    when: ({ value }) => isRecord(value),
  })
}

/**
 * The password only has to be filled in, so one that breaks the rules for new passwords can still
 * be sent to log in.
 */
export const loginFormSchema = z.object({
  email: emailSchema,
  password: filled('请输入密码'),
  rememberPassword: z.boolean().optional(),
})

export const registerFormSchema = confirming(
  z.object({
    email: emailSchema,
    phone: phoneSchema,
    nickname: nicknameSchema,
    password: passwordSchema,
    confirmPassword: filled('请确认密码'),
    verificationCode: verificationCodeSchema,
  }),
  'password',
)

export const resetPasswordFormSchema = confirming(
  z.object({
    email: emailSchema,
    verificationCode: verificationCodeSchema,
    newPassword: passwordSchema,
    confirmPassword: filled('请确认新密码'),
  }),
  'newPassword',
)

/**
 * The second argument must be the exact key of the new password. It is a plain string, so the
 * compiler would miss a renamed key, and every filled repetition would then count as different.
 */
export const changePasswordFormSchema = confirming(
  z.object({
    old_password: filled('请输入当前密码'),
    new_password: passwordSchema,
    confirmPassword: filled('请确认新密码'),
  }),
  'new_password',
)
