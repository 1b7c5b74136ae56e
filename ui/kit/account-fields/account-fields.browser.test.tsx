/*
 * Drives the password field and the password indicators in a real browser. The first test types
 * into a small form and follows the value through the schema to the message at the field, then to
 * the submit handler. The second draws the meter and the match indicator without a form, with
 * fixed passwords. Accepted values land in an array of the module, which is how the first test
 * tells a blocked submit from one that went through.
 */
import { useForm } from 'react-hook-form'
import { expect, it } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { z } from '@/shared/contracts/content/schema'
import { drawOnPage } from '@/ui/kit/theme/drawn-page.fixture'
import { Form } from './form'
import { passwordSchema } from './form-schemas'
import { LabelledField } from './LabelledField'
import { PasswordInput } from './PasswordInput'
import { PasswordMatchIndicator } from './PasswordMatchIndicator'
import { PasswordStrengthMeter } from './PasswordStrengthMeter'
import { schemaResolver } from './schema-resolver'

/**
 * Filled by the form's `onSubmit` and not emptied between tests, so another test that submits
 * would find the earlier entry here.
 */
const submitted: unknown[] = []

function NewPassword() {
  const form = useForm({
    mode: 'onChange',
    resolver: schemaResolver(z.object({ password: passwordSchema })),
    defaultValues: { password: '' },
  })
  return (
    <Form form={form} onSubmit={(values) => submitted.push(values)}>
      <LabelledField
        control={form.control}
        name="password"
        label="新密码"
        render={(field) => <PasswordInput {...field} />}
      />
    </Form>
  )
}

it('tells at the field what is wrong with it, and submits nothing until it is right', async () => {
  drawOnPage(<NewPassword />)
  const field = page.getByLabelText('新密码')
  await field.click()
  // These eight letters satisfy the rules on length, upper case and lower case, so the missing
  // digit is the first broken rule. Enter also tries to submit, which gives the empty array below
  // its meaning.
  await userEvent.keyboard('Abcdefgh{Enter}')
  await expect.element(field).toHaveAccessibleDescription('密码必须包含数字')
  await expect.element(field).toHaveAttribute('aria-invalid', 'true')
  expect(submitted).toEqual([])

  await page.getByRole('button', { name: '显示密码' }).click()
  await expect.element(field).toHaveAttribute('type', 'text')
  // Brings the focus back to the field after the press on the button, so that the digit lands
  // behind the text already there: `Abcdefgh` becomes `Abcdefgh1`.
  await field.click()
  await userEvent.keyboard('1{Enter}')
  // Validation runs asynchronously in `handleSubmit`, so the value has to be polled for.
  await expect.poll(() => submitted).toEqual([{ password: 'Abcdefgh1' }])
  await expect.element(field).toHaveAccessibleDescription('')
})

it('measures a new password and its repetition', async () => {
  drawOnPage(
    <>
      <PasswordStrengthMeter password="aB1" />
      <PasswordMatchIndicator password="Abcdefg1" confirmPassword="Abcx" />
    </>,
  )
  // `aB1` has a lower-case letter, an upper-case letter and a digit but only 3 characters: three
  // of four rules.
  await expect.element(page.getByRole('meter', { name: '密码强度' })).toHaveAttribute('aria-valuenow', '3')
  await expect.element(page.getByText('至少 8 位，未满足')).toBeInTheDocument()
  const tones = [...document.querySelectorAll('[data-slot=password-match] [aria-hidden] > span')].map(
    (segment) => /bg-(\S+)/.exec(segment.className)?.[1],
  )
  // One tone for each of the 8 characters of `Abcdefg1`: `Abc` matches, `x` stands where `d`
  // should be, and the last four have not been typed yet.
  expect(tones.join(' ')).toBe('primary primary primary destructive fill-soft fill-soft fill-soft fill-soft')
  await expect.element(page.getByText('两次输入还不一致。')).toBeVisible()
})
