/*
 * Shows who is signed in: a round badge with an initial beside the name, and the email below when
 * there is one.
 */
import { useAuthStore } from '@/ui/core/auth/auth-store'
import { UserIcon } from '@/ui/kit/icons/icons'
import { TruncatedText } from '@/ui/kit/tooltips/TruncatedText'

export function DataCenterProfile() {
  const user = useAuthStore((state) => state.user)
  const nickname = user?.nickname?.trim()
  const email = user?.email
  // Destructuring a string takes its first code point, so a surrogate pair stays whole. An empty
  // string yields undefined, and the icon stands in.
  const [initial] = nickname || email || ''
  return (
    <div className="flex min-w-0 items-center gap-3">
      <span
        aria-hidden="true"
        className="flex size-10 shrink-0 items-center justify-center rounded-full bg-fill-soft text-l2"
      >
        {initial?.toUpperCase() ?? <UserIcon className="size-icon-lg" />}
      </span>
      <div className="min-w-0">
        <TruncatedText className="text-l2" triggerAs="text" text={nickname || email || '学习者'} />
        {email && (
          <TruncatedText triggerAs="text" className="text-caption text-muted-foreground" text={`@${email}`} />
        )}
      </div>
    </div>
  )
}
