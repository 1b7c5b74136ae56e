import { type Control, type FieldPath, type FieldValues, useFormContext } from 'react-hook-form'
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

/**
 * A new password, typed twice. Under the two stands how strong it is until the learner repeats it, then whether both
 * are the same.
 */
export function NewPasswordFields<Values extends FieldValues, Output>({
  control,
  password,
  confirmation,
}: NewPasswordFieldsProps<Values, Output>) {
  const { trigger } = useFormContext<Values>()
  const isRepeated = confirmation.value !== ''
  return (
    <>
      <AuthField
        control={control}
        name={password.name}
        label={password.label}
        render={({ onChange, ...field }) => (
          <PasswordInput
            {...field}
            onChange={(event) => {
              onChange(event)
              // A form checks only the field that changes, and this one decides about the other.
              if (isRepeated) void trigger(confirmation.name)
            }}
            autoComplete="new-password"
          />
        )}
      />
      <AuthField
        control={control}
        name={confirmation.name}
        label={confirmation.label}
        render={(field) => <PasswordInput {...field} autoComplete="new-password" />}
      />
      {/* In one place, from the start: what follows doesn't move while the learner types. */}
      <div className="grid *:[grid-area:1/1]">
        <div className={isRepeated ? 'invisible' : undefined}>
          <PasswordStrengthMeter password={password.value} />
        </div>
        <PasswordMatchIndicator password={password.value} confirmPassword={confirmation.value} />
      </div>
    </>
  )
}
