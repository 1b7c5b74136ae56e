/*
 * Compares the repeated password with the first, place by place, and draws one segment for each
 * place, with a badge for the whole. It keeps no state: both texts come in as props.
 */
import { Badge } from '@/ui/kit/buttons/Badge'
import { CheckCircleIcon } from '@/ui/kit/icons/icons'

interface PasswordMatchIndicatorProps {
  readonly password: string
  readonly confirmPassword: string
}

/**
 * With "abcd" wanted and "abx" typed, the first two segments are primary, the third is destructive
 * and the fourth stays soft. A character typed beyond the end has nothing to match and is
 * destructive too.
 */
function segmentTone(typed: string | undefined, wanted: string | undefined): string {
  if (typed === undefined) return 'bg-fill-soft'
  return typed === wanted ? 'bg-primary' : 'bg-destructive'
}

/** How far the repeated password agrees with the first. */
export function PasswordMatchIndicator({ password, confirmPassword }: PasswordMatchIndicatorProps) {
  // Without this, two empty passwords would count as the same.
  if (confirmPassword === '') return null
  const isSame = password === confirmPassword
  // The longer of the two decides, so both missing and surplus characters get a segment.
  const length = Math.max(password.length, confirmPassword.length)
  return (
    <div data-slot="password-match" className="flex flex-col gap-1">
      <div className="flex items-center gap-2">
        <div aria-hidden="true" className="flex min-w-0 flex-1 gap-px">
          {Array.from({ length }, (_, index) => (
            <span
              // biome-ignore lint/suspicious/noArrayIndexKey: a segment is its place
              key={index}
              className={`motion-fade h-1 min-w-0 flex-1 rounded-full transition-colors ${segmentTone(confirmPassword[index], password[index])}`}
            />
          ))}
        </div>
        {isSame ? (
          <Badge>
            <CheckCircleIcon data-icon="inline-start" />
            一致
          </Badge>
        ) : (
          <Badge variant="secondary">输入中</Badge>
        )}
      </div>
      {!isSame && <p className="text-caption text-muted-foreground">两次输入还不一致。</p>}
    </div>
  )
}
