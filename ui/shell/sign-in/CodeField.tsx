import { type Control, type FieldPath, type FieldValues, useFormContext } from 'react-hook-form'
import { FormControl, FormField, FormItem, FormLabel, FormMessage } from '@/ui/kit/account-fields/form'
import type { useSendCode } from './use-send-code'
import { VerificationCodeInput } from './VerificationCodeInput'

interface CodeFieldProps<Values extends FieldValues, Output> {
  readonly control: Control<Values, unknown, Output>
  readonly name: FieldPath<Values>
  /** Where the code goes, as it stands in the form. */
  readonly email: string
  readonly isEmailInvalid: () => boolean
  readonly sender: ReturnType<typeof useSendCode>
}

/** The line of a form that asks for the code from the learner's mail. */
export function CodeField<Values extends FieldValues, Output>({
  control,
  name,
  email,
  isEmailInvalid,
  sender: { countdown, isSendingCode, codeSentTo, handleSendCode },
}: CodeFieldProps<Values, Output>) {
  const { resetField } = useFormContext<Values>()
  return (
    <FormField
      control={control}
      name={name}
      render={({ field: { onChange, ...field } }) => (
        <FormItem>
          <div className="flex items-baseline justify-between gap-2">
            <FormLabel>邮箱验证码</FormLabel>
            {/* No higher than the label, so that nothing moves when it comes. */}
            <FormMessage className="-my-1" />
          </div>
          <FormControl>
            <VerificationCodeInput
              {...field}
              email={email}
              codeSentTo={codeSentTo}
              countdown={countdown}
              isSending={isSendingCode}
              onSendCode={() => handleSendCode(email, isEmailInvalid())}
              // An emptied code is one that is still to come, not a wrong one.
              onChange={(typed) => (typed === '' ? resetField(name) : onChange(typed))}
            />
          </FormControl>
        </FormItem>
      )}
    />
  )
}
