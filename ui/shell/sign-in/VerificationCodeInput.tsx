import { OTPInput, type OTPInputProps } from 'input-otp'
import { type Ref, useEffect, useEffectEvent, useLayoutEffect, useRef } from 'react'
import { DIGITS_PATTERN, digitsOnly } from '@/shared/contracts/account/account-form'
import { betweenFieldsClass } from '@/ui/kit/account-fields/form'
import { LoadingButton } from '@/ui/kit/buttons/LoadingButton'
import { Progress } from '@/ui/kit/feedback/Progress'
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import { CodeSlots } from './CodeSlots'
import { normalizeEmail } from './normalize-email'

type InputProps = Omit<OTPInputProps, 'value' | 'onChange' | 'render' | 'children' | 'maxLength'>

interface VerificationCodeInputProps extends InputProps {
  readonly ref?: Ref<HTMLInputElement>
  readonly value: string
  readonly onChange: (code: string) => void
  readonly onSendCode: () => void
  readonly isSending?: boolean
  /** Seconds until the next code may be sent. */
  readonly countdown?: number
  readonly maxLength?: number
  /** The address as it stands in the form, and the one that the last code went to. */
  readonly email?: string
  readonly codeSentTo?: string | null
}

/** A whole minute fills the bar; a longer wait leaves it full until the last one. */
const FULL_BAR_SECONDS = 60

/** The code that was sent to the learner's address, with the button that sends it. */
export function VerificationCodeInput({
  value,
  onChange,
  onSendCode,
  isSending = false,
  countdown = 0,
  maxLength = 6,
  email = '',
  codeSentTo = null,
  disabled = false,
  ...rest
}: VerificationCodeInputProps) {
  const isForOtherEmail = codeSentTo !== null && codeSentTo !== normalizeEmail(email)
  const forgetCode = useEffectEvent(() => {
    if (value !== '') onChange('')
  })
  // biome-ignore lint/correctness/useExhaustiveDependencies: each further change of the address makes a typed code wrong
  useEffect(() => {
    if (isForOtherEmail) forgetCode()
  }, [isForOtherEmail, email])

  // The button that sent a code is off for a while, and would lose the focus to nothing.
  const row = useRef<HTMLDivElement>(null)
  const isWaiting = countdown > 0
  useLayoutEffect(() => {
    if (isWaiting && row.current?.contains(document.activeElement))
      row.current.querySelector('input')?.focus()
  }, [isWaiting])

  return (
    <div className="flex flex-col">
      <div ref={row} className="flex items-center gap-2">
        <OTPInput
          aria-label="验证码"
          name="verificationCode"
          autoComplete="one-time-code"
          spellCheck={false}
          // A pointer would set the caret into the selection at once.
          onMouseDown={(event) => {
            if (document.activeElement === event.currentTarget) return
            event.preventDefault()
            event.currentTarget.focus()
          }}
          // The next code takes the place of a whole one; one that is half typed goes on.
          onFocus={({ currentTarget }) => {
            if (currentTarget.value.length === maxLength) currentTarget.select()
          }}
          {...rest}
          data-slot="input-otp"
          value={value}
          onChange={onChange}
          maxLength={maxLength}
          disabled={disabled}
          pattern={DIGITS_PATTERN.source}
          pasteTransformer={digitsOnly}
          pushPasswordManagerStrategy="none"
          containerClassName="group/input-otp flex-1 has-disabled:opacity-50"
          render={({ slots }) => <CodeSlots slots={slots} />}
        />
        <LoadingButton
          type="button"
          variant="outline"
          size="lg"
          className="min-w-24 tabular-nums"
          pending={isSending}
          disabled={isWaiting || disabled}
          onClick={onSendCode}
        >
          {isWaiting ? `${countdown}s` : '发送验证码'}
        </LoadingButton>
      </div>
      <div className="mt-1 h-1">
        {isWaiting && (
          <Progress aria-label="验证码倒计时" value={Math.min(100, (countdown / FULL_BAR_SECONDS) * 100)} />
        )}
      </div>
      <div className={mergeClassNames(betweenFieldsClass, '-mb-4')}>
        {isForOtherEmail && value === '' && (
          <p role="status" className="text-caption text-muted-foreground">
            邮箱已变更，重新获取验证码
          </p>
        )}
      </div>
    </div>
  )
}
