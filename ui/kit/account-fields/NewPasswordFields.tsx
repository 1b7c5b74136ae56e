import type { ReactNode } from 'react'
import { type Control, type FieldPath, type FieldValues, useFormContext } from 'react-hook-form'
import type { LabelledFieldProps } from './LabelledField'
import { PasswordInput } from './PasswordInput'
import { PasswordMatchIndicator } from './PasswordMatchIndicator'
import { PasswordStrengthMeter } from './PasswordStrengthMeter'

interface TypedPassword<Values extends FieldValues> {
  readonly name: FieldPath<Values>
  readonly label: string
  readonly value: string
  readonly placeholder?: string
}

interface NewPasswordFieldsProps<Values extends FieldValues, Output> {
  readonly control: Control<Values, unknown, Output>
  readonly password: TypedPassword<Values>
  readonly confirmation: TypedPassword<Values>
  readonly disabled?: boolean
  /** How the form around draws its lines. */
  readonly line: <Name extends FieldPath<Values>>(
    props: LabelledFieldProps<Values, Name, Output>,
  ) => ReactNode
}

/**
 * A new password, typed twice. Under the two stands how strong it is until the learner repeats it, then whether both
 * are the same.
 */
export function NewPasswordFields<Values extends FieldValues, Output>({
  control,
  password,
  confirmation,
  disabled,
  line: Line,
}: NewPasswordFieldsProps<Values, Output>) {
  const { trigger } = useFormContext<Values>()
  const isRepeated = confirmation.value !== ''
  return (
    <>
      <Line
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
            placeholder={password.placeholder}
            disabled={disabled}
            autoComplete="new-password"
          />
        )}
      />
      <Line
        control={control}
        name={confirmation.name}
        label={confirmation.label}
        render={(field) => (
          <PasswordInput
            {...field}
            placeholder={confirmation.placeholder}
            disabled={disabled}
            autoComplete="new-password"
          />
        )}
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
