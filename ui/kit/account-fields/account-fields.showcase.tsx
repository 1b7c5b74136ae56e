/*
 * Puts the account form parts on one page for viewing. The left column is a working form, checked
 * against the reset schema on every change, whose two watched passwords go back into the new
 * password fields as plain values. The right column needs no form: it draws the meter, the match
 * indicator and a disabled password input from fixed samples.
 */
import { useForm } from 'react-hook-form'
import { Button } from '@/ui/kit/buttons/Button'
import { Input } from '@/ui/kit/fields/Input'
import { Form } from './form'
import { resetPasswordFormSchema } from './form-schemas'
import { LabelledField } from './LabelledField'
import { LegalConsentNotice } from './LegalConsentNotice'
import { NewPasswordFields } from './NewPasswordFields'
import { PasswordInput } from './PasswordInput'
import { PasswordMatchIndicator } from './PasswordMatchIndicator'
import { PasswordStrengthMeter } from './PasswordStrengthMeter'
import { schemaResolver } from './schema-resolver'

export const title = '账号表单'

export default function AccountFieldsShowcase() {
  // In `onChange` mode a field gets its error once it is edited or the form is submitted, so the
  // incomplete `start@` stands without a message at first.
  const form = useForm({
    mode: 'onChange',
    resolver: schemaResolver(resetPasswordFormSchema),
    defaultValues: {
      email: 'start@',
      verificationCode: '',
      newPassword: 'Abcdefg1',
      confirmPassword: 'Abcx',
    },
  })
  // Watching renders the showcase again whenever one of the two passwords changes. The results
  // come in the order of the names, so both lists must be changed together.
  const [newPassword, confirmPassword] = form.watch(['newPassword', 'confirmPassword'])
  // The four meter samples meet 0, 1, 3 and 4 rules: nothing, lower case only, all but the length,
  // and everything. They also serve as keys, so each must differ from the others.
  return (
    <div className="grid grid-cols-2 gap-6">
      <Form form={form} onSubmit={() => {}} className="flex flex-col gap-6">
        <LabelledField
          control={form.control}
          name="email"
          label="邮箱"
          render={(field) => <Input type="email" {...field} />}
        />
        <NewPasswordFields
          control={form.control}
          line={LabelledField}
          password={{ name: 'newPassword', label: '新密码', value: newPassword }}
          confirmation={{ name: 'confirmPassword', label: '确认新密码', value: confirmPassword }}
        />
        <Button type="submit" size="lg">
          保存
        </Button>
        <LegalConsentNotice action="注册" />
      </Form>
      <div className="flex flex-col gap-5">
        {['', 'abc', 'aB1', 'Abcdefg1'].map((password) => (
          <PasswordStrengthMeter key={password} password={password} />
        ))}
        <PasswordMatchIndicator password="Abcdefg1" confirmPassword="Abcdefg1" />
        <PasswordInput aria-label="停用" disabled defaultValue="secret" />
      </div>
    </div>
  )
}
