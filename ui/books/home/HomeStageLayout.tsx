import type { ReactNode } from 'react'
import { ScrollView, type ScrollViewProps } from '@/ui/kit/surfaces/ScrollView'
import { mergeClassNames } from '@/ui/kit/theme/class-names'

interface HomeStageLayoutProps extends ScrollViewProps {
  /** Takes the middle of the page; the content then hangs below it. */
  readonly monument?: ReactNode
}

/** Places what the home screen says a little above the middle of the page. */
export function HomeStageLayout({ monument, children, ...rest }: HomeStageLayoutProps) {
  return (
    <ScrollView
      height="full"
      gutter="overlay"
      // The page fits, as a rule: the Tab key goes straight to its button.
      tabIndex={-1}
      {...rest}
      contentClassName="flex min-h-full flex-col px-inset-page pb-inset-page"
    >
      <div className="grow-2 basis-0" />
      {monument}
      <div
        className={mergeClassNames(
          'flex flex-col items-center',
          monument && '-mt-3 grow-3 basis-0 pt-(--monument-cta-gap)',
        )}
      >
        {children}
      </div>
      {!monument && <div className="grow-3 basis-0" />}
    </ScrollView>
  )
}
