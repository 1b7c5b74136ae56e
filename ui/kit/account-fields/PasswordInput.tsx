/*
 * Wraps the kit's input with a button that switches between hidden and readable text. The state
 * lives here alone, so each field starts hidden and is switched by itself.
 */
import { useState } from 'react'
import { Button } from '@/ui/kit/buttons/Button'
import { Input, type InputProps } from '@/ui/kit/fields/Input'
import { EyeClosedIcon, EyeIcon } from '@/ui/kit/icons/icons'
import { mergeClassNames } from '@/ui/kit/theme/class-names'

export interface PasswordInputProps extends Omit<InputProps, 'type'> {
  /** Offers to show what is typed. */
  readonly showToggle?: boolean
}

export function PasswordInput({ showToggle = true, disabled, className, ...rest }: PasswordInputProps) {
  const [isShown, setIsShown] = useState(false)
  // The type stands after the passed props, so they can't override it. The extra end padding keeps
  // long text from running under the button.
  const input = (
    <Input
      {...rest}
      type={isShown ? 'text' : 'password'}
      disabled={disabled}
      className={mergeClassNames(showToggle && 'pe-control-lg', className)}
    />
  )
  if (!showToggle) return input
  // The button needs its explicit type: inside a form a plain button would submit it.
  return (
    <div className="relative">
      {input}
      <Button
        type="button"
        variant="ghost-muted"
        size="icon-sm"
        disabled={disabled}
        aria-label={isShown ? '隐藏密码' : '显示密码'}
        onClick={() => setIsShown(!isShown)}
        className="absolute inset-y-0 end-1 my-auto"
      >
        {isShown ? <EyeClosedIcon /> : <EyeIcon />}
      </Button>
    </div>
  )
}
