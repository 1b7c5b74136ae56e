import type { Control, FieldPath, FieldValues } from 'react-hook-form'
import { PasswordInput } from '@/ui/kit/account-fields/PasswordInput'
import { PasswordMatchIndicator } from '@/ui/kit/account-fields/PasswordMatchIndicator'
import { PasswordStrengthMeter } from '@/ui/kit/account-fields/PasswordStrengthMeter'
import { AuthField } from './AuthField'

interface TypedPassword<Values extends FieldValues> {
  readonly name: FieldPath<Values>
  readonly label: string
  readonly value: string
}

interface NewPasswordFieldsProps<Values extends FieldValues, Output> {
  readonly control: Control<Values, unknown, Output>
  readonly password: TypedPassword<Values>
  readonly confirmation: TypedPassword<Values>
}

/** A new password, typed twice. Its strength shows until the learner repeats it, then whether both are the same. */
export function NewPasswordFields<Values extends FieldValues, Output>({
  control,
  password,
  confirmation,
}: NewPasswordFieldsProps<Values, Output>) {
  return (
    <>
      <AuthField
        control={control}
        name={password.name}
        label={password.label}
        render={(field) => <PasswordInput {...field} autoComplete="new-password" />}
      >
        {password.value && !confirmation.value && <PasswordStrengthMeter password={password.value} />}
      </AuthField>
      <AuthField
        control={control}
        name={confirmation.name}
        label={confirmation.label}
        render={(field) => <PasswordInput {...field} autoComplete="new-password" />}
      >
        <PasswordMatchIndicator password={password.value} confirmPassword={confirmation.value} />
      </AuthField>
    </>
  )
}
