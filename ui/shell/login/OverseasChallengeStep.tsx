/*
 * Asks for the code sent by email and hands it to the controller, which checks it, sends a new one
 * or leads back to the login. The code typed and the countdown live here, while the controller
 * holds the challenge and tells whether a check is running. A new challenge starts both afresh.
 */
import { useEffect, useRef, useState } from 'react'
import type { OverseasLoginChallenge } from '@/shared/contracts/account/sign-in'
import { Button } from '@/ui/kit/buttons/Button'
import { LoadingButton } from '@/ui/kit/buttons/LoadingButton'
import { SectionTitle } from '@/ui/kit/surfaces/SectionTitle'
import { AuthErrorAlert } from '@/ui/shell/sign-in/AuthErrorAlert'
import { useCountdown } from '@/ui/shell/sign-in/countdown'
import { authFormSpacing } from '@/ui/shell/sign-in/form-looks'
import { VerificationCodeInput } from '@/ui/shell/sign-in/VerificationCodeInput'
import type { LoginController } from './use-login-controller'

/**
 * Must agree with the 6 written out in the text below.
 */
const CODE_LENGTH = 6

interface OverseasChallengeStepProps {
  readonly challenge: OverseasLoginChallenge
  readonly controller: LoginController
}

/** In place of the login form: the code that proves a sign-in from abroad. */
export function OverseasChallengeStep({ challenge, controller }: OverseasChallengeStepProps) {
  const isChecking = controller.isChallengeSubmitting
  const [code, setCode] = useState('')
  const { left: countdown, start } = useCountdown()
  // Depends on the challenge object itself: when the controller sets another one, the old code is
  // dropped and the wait for resending starts from the new number of seconds.
  useEffect(() => {
    setCode('')
    start(challenge.resend_after_seconds)
  }, [challenge, start])

  // A field that was switched off for the check has lost the focus; what is typed next replaces a wrong code.
  const codeInput = useRef<HTMLInputElement>(null)
  // Also runs when the step first appears, which puts the cursor into the empty field. While a
  // check runs it does nothing, because a disabled input can't take the focus.
  useEffect(() => {
    if (isChecking) return
    codeInput.current?.focus()
    codeInput.current?.select()
  }, [isChecking])

  // Reached both from the input's onComplete and from the form. It takes the code as an argument,
  // since the `code` state changes only with the next render. Five digits send nothing, and
  // neither does a second call during a check.
  const submit = (complete: string) => {
    if (complete.length === CODE_LENGTH && !isChecking)
      void controller.handleOverseasChallengeSubmit(complete)
  }

  return (
    <form
      noValidate
      className={authFormSpacing}
      onSubmit={(event) => {
        // Otherwise the browser would submit the form itself and load the page anew.
        event.preventDefault()
        submit(code)
      }}
    >
      <AuthErrorAlert error={controller.alertError} onDismiss={controller.clearAlert} />
      <div className="flex flex-col gap-1">
        <SectionTitle>邮箱验证码</SectionTitle>
        <p className="text-balance text-muted-foreground wrap-anywhere">
          请填写发送至 {challenge.masked_email} 的 6 位验证码。
        </p>
      </div>
      <VerificationCodeInput
        ref={codeInput}
        value={code}
        onChange={setCode}
        onComplete={submit}
        onSendCode={controller.handleOverseasChallengeResend}
        isSending={controller.isChallengeResending}
        countdown={countdown}
        disabled={isChecking}
      />
      <LoadingButton
        type="submit"
        size="lg"
        className="w-full"
        pending={isChecking}
        disabled={code.length < CODE_LENGTH}
      >
        完成验证
      </LoadingButton>
      <Button
        type="button"
        variant="ghost"
        size="lg"
        disabled={isChecking}
        onClick={controller.handleOverseasChallengeCancel}
      >
        返回登录
      </Button>
    </form>
  )
}
