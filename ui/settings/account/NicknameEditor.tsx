/*
 * Draws the nickname field, its two buttons and its error line. It keeps no state: text, error and
 * flags come in as props, and each edit goes out through onChange. Enter and the save button end
 * in the same submit handler.
 */
import type { FormEvent } from 'react'
import { Button } from '@/ui/kit/buttons/Button'
import { Input } from '@/ui/kit/fields/Input'

interface NicknameEditorProps {
  readonly nickname: string
  /** Empty when the nickname can be saved. */
  readonly error: string
  /** Differs from the one that is saved. */
  readonly isDirty: boolean
  /**
   * Makes the field read-only rather than disabled and leaves the save button focusable, so the
   * focus is not lost during the request.
   */
  readonly isSaving: boolean
  readonly onChange: (nickname: string) => void
  readonly onSave: () => void
  readonly onCancel: () => void
}

/**
 * Links the input to its error line for screen readers. The id is fixed, so two editors on one
 * page would clash.
 */
const ERROR_ID = 'account-nickname-error'

export function NicknameEditor(props: NicknameEditorProps) {
  const { nickname, error, isDirty, isSaving, onChange, onSave, onCancel } = props
  const hasError = error !== ''

  function save(event: FormEvent): void {
    // Without this the browser would submit the form itself and load the page anew.
    event.preventDefault()
    onSave()
  }

  return (
    <form noValidate onSubmit={save} className="flex flex-col gap-1">
      <div className="flex items-center gap-2">
        <Input
          id="account-nickname"
          name="nickname"
          aria-label="昵称"
          autoComplete="nickname"
          placeholder="请输入新昵称"
          maxLength={20}
          autoFocus
          value={nickname}
          readOnly={isSaving}
          aria-invalid={hasError}
          aria-describedby={hasError ? ERROR_ID : undefined}
          onChange={(event) => onChange(event.target.value)}
        />
        <Button type="submit" disabled={!isDirty || isSaving || hasError} focusableWhenDisabled={isSaving}>
          保存
        </Button>
        <Button type="button" variant="ghost" onClick={onCancel}>
          取消
        </Button>
      </div>
      <p
        id={ERROR_ID}
        aria-live="polite"
        aria-atomic="true"
        className="min-h-5 text-caption text-destructive"
      >
        {error}
      </p>
    </form>
  )
}
