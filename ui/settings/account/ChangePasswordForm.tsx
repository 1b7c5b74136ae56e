/*
 * Asks for the old password and twice for the new one, checks them against a schema while they are
 * typed, and hands old and new to onSubmit. A failure is shown at its field, at the foot of the
 * form, or through showSettingsFailure when the form has gone. The fields are disabled while
 * loading is true, so the focus is moved by hand before and after the request.
 */
import { type Ref, useEffect, useRef, useState } from 'react'
import { useForm } from 'react-hook-form'
import { PASSWORD_RULE_MESSAGE } from '@/shared/contracts/account/account-form'
import type { z } from '@/shared/contracts/content/schema'
import { APIError } from '@/shared/contracts/failures/api-error'
import { applyApiFormErrors } from '@/ui/core/failures/form-errors'
import { Form } from '@/ui/kit/account-fields/form'
import { changePasswordFormSchema } from '@/ui/kit/account-fields/form-schemas'
import { LabelledField } from '@/ui/kit/account-fields/LabelledField'
import { NewPasswordFields } from '@/ui/kit/account-fields/NewPasswordFields'
import { PasswordInput } from '@/ui/kit/account-fields/PasswordInput'
import { schemaResolver } from '@/ui/kit/account-fields/schema-resolver'
import { Button } from '@/ui/kit/buttons/Button'
import { DialogFooter } from '@/ui/kit/dialogs/dialog'
import { showSettingsFailure } from '@/ui/settings/rows/settings-failure'

type PasswordFormValues = z.output<typeof changePasswordFormSchema>

export interface ChangePasswordFormProps {
  /** Fails when the password stays as it was. */
  readonly onSubmit: (oldPassword: string, newPassword: string) => Promise<void>
  /**
   * Called once onSubmit has resolved and not after a failure, so a refused form stays open with
   * what was typed.
   */
  readonly onDone: () => void
  /** The change is on its way. */
  readonly loading: boolean
  readonly ref: Ref<HTMLFormElement>
}

export function ChangePasswordForm({ onSubmit, onDone, loading, ref }: ChangePasswordFormProps) {
  const form = useForm({
    mode: 'onChange',
    resolver: schemaResolver(changePasswordFormSchema),
    defaultValues: { old_password: '', new_password: '', confirmPassword: '' },
  })
  // NewPasswordFields is handed both current texts, so the form has to render again as they
  // change.
  const [newPassword, confirmPassword] = form.watch(['new_password', 'confirmPassword'])
  // Also tells whether the form is still there, since React sets it to null on unmounting.
  const submitRef = useRef<HTMLButtonElement>(null)
  // The field that gets the focus once loading is over. It is state because setting it has to run
  // the effect below.
  const [refused, setRefused] = useState<'old_password' | 'new_password' | null>(null)

  useEffect(() => {
    // A field can take the focus only when it is no longer disabled.
    if (!refused || loading) return
    form.setFocus(refused)
    // Back to null, so that a second refusal of the same field is a change again. Left set, it
    // would also pull the focus here when a later request ends for another reason.
    setRefused(null)
  }, [refused, loading, form])

  async function submit({ old_password, new_password }: PasswordFormValues): Promise<void> {
    // The field that has the focus would lose it while it is disabled.
    submitRef.current?.focus()
    try {
      await onSubmit(old_password, new_password)
    } catch (error) {
      // Whoever has closed the dialog meanwhile still learns that the password is the old one.
      if (submitRef.current) showFailure(error)
      else showSettingsFailure('保存失败', error, 'updatePassword')
      return
    }
    onDone()
  }

  function showFailure(error: unknown): void {
    // Empty for a thrown value that is not an Error, which lets the fixed texts below step in.
    const message = error instanceof Error ? error.message : ''
    // Errors that the server ties to fields come first, and the focus then goes to the new
    // password. A 401 is read as a wrong old password, and whatever is left goes to the foot of
    // the form.
    if (applyApiFormErrors(form)(error)) {
      setRefused('new_password')
    } else if (error instanceof APIError && error.statusCode === 401) {
      form.setError('old_password', { message: message || '旧密码不正确' })
      setRefused('old_password')
    } else {
      // No field is marked as refused here, so the focus stays on the submit button where submit()
      // put it, ready for another try.
      form.setError('root', { message: message || '更新失败，稍后重试' })
    }
  }

  const failure = form.formState.errors.root?.message
  return (
    <Form ref={ref} form={form} onSubmit={submit} className="flex flex-col gap-7">
      <LabelledField
        control={form.control}
        name="old_password"
        label="当前密码"
        render={(field) => (
          <PasswordInput
            {...field}
            placeholder="请输入当前密码"
            disabled={loading}
            autoComplete="current-password"
          />
        )}
      />
      <NewPasswordFields
        control={form.control}
        line={LabelledField}
        password={{
          name: 'new_password',
          label: '新密码',
          value: newPassword,
          placeholder: PASSWORD_RULE_MESSAGE,
        }}
        confirmation={{
          name: 'confirmPassword',
          label: '确认新密码',
          value: confirmPassword,
          placeholder: '请再次输入新密码',
        }}
        disabled={loading}
      />
      <DialogFooter>
        {failure && (
          <p role="alert" className="me-auto text-control text-destructive">
            {failure}
          </p>
        )}
        <Button ref={submitRef} type="submit" disabled={loading} focusableWhenDisabled>
          {loading ? '提交中…' : '提交修改'}
        </Button>
      </DialogFooter>
    </Form>
  )
}
