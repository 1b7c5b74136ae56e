import { mergeClassNames } from '@/ui/kit/theme/class-names'
import { LaunchDots } from './LaunchDots'

/** Stands in front for as long as it is not known who is signed in. */
export function LaunchTransition({ dark = false }: { readonly dark?: boolean }) {
  return (
    <div
      data-launch-tone={dark ? 'inverted' : 'default'}
      className={mergeClassNames(
        'flex h-dvh items-center justify-center',
        // The colours change places on a light page only: a dark one would flash up white.
        dark
          ? 'bg-foreground text-background dark:bg-background dark:text-foreground'
          : 'bg-background text-foreground',
      )}
    >
      <div className="mb-16 flex w-40 flex-col items-center gap-6 text-center">
        <p
          data-slot="launch-brand"
          className={mergeClassNames('text-caption font-medium', !dark && 'text-muted-foreground')}
        >
          岚帆
        </p>
        {dark ? <LaunchDots /> : <div className="h-px w-full rounded-full bg-border" />}
      </div>
    </div>
  )
}
