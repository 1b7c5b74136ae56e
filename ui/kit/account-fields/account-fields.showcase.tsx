import { useForm } from 'react-hook-form'
import { Button } from '@/ui/kit/buttons/Button'
import { Input } from '@/ui/kit/fields/Input'
import { Form } from './Form'
import { FormControl } from './FormControl'
import { FormField } from './FormField'
import { FormItem } from './FormItem'
import { FormLabel } from './FormLabel'
import { FormMessage } from './FormMessage'
import { resetPasswordFormSchema } from './form-schemas'
import { LegalConsentNotice } from './LegalConsentNotice'
import { PasswordInput } from './PasswordInput'
import { PasswordMatchIndicator } from './PasswordMatchIndicator'
import { PasswordStrengthMeter } from './PasswordStrengthMeter'
import { schemaResolver } from './schema-resolver'

export const title = '账号表单'

export default function AccountFieldsShowcase() {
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
  const [newPassword, confirmPassword] = form.watch(['newPassword', 'confirmPassword'])
  return (
    <div className="grid grid-cols-2 gap-6">
      <Form form={form} onSubmit={() => {}} className="flex flex-col gap-4">
        <FormField
          control={form.control}
          name="email"
          render={({ field }) => (
            <FormItem>
              <FormLabel>邮箱</FormLabel>
              <FormControl>
                <Input type="email" {...field} />
              </FormControl>
              <FormMessage />
            </FormItem>
          )}
        />
        <FormField
          control={form.control}
          name="newPassword"
          render={({ field }) => (
            <FormItem>
              <FormLabel>新密码</FormLabel>
              <FormControl>
                <PasswordInput {...field} />
              </FormControl>
              <FormMessage />
              {newPassword && !confirmPassword && <PasswordStrengthMeter password={newPassword} />}
            </FormItem>
          )}
        />
        <FormField
          control={form.control}
          name="confirmPassword"
          render={({ field }) => (
            <FormItem>
              <FormLabel>确认新密码</FormLabel>
              <FormControl>
                <PasswordInput {...field} />
              </FormControl>
              <FormMessage />
              <PasswordMatchIndicator password={newPassword} confirmPassword={confirmPassword} />
            </FormItem>
          )}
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
