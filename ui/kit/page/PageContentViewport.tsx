/*
 * Lays out a page body in one of two ways. Without a header the whole body is the scroll view;
 * with one, a column holds the header still and scrolls what is below it. Both take the width band
 * and its padding from `pageContentWidthLayout`, whose outer class is empty for the three wider
 * bands.
 */
import type { ReactNode } from 'react'
import { ScrollView, type ScrollViewProps } from '@/ui/kit/surfaces/ScrollView'
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import { type PageContentWidth, pageContentWidthLayout } from './content-width'

export interface PageContentViewportProps extends ScrollViewProps {
  readonly width?: PageContentWidth
  /** Stays above what scrolls. */
  readonly header?: ReactNode
}

/** The body of a page. What stands in it can ask for its width as the container `page-content`. */
export function PageContentViewport({
  width = 'reading',
  header,
  className,
  contentClassName,
  children,
  ...rest
}: PageContentViewportProps) {
  // For `reading`, `outer` is `px-inset-page` and `inner` holds `max-w-md`, so the padding takes
  // nothing from the text.
  const { outer, inner } = pageContentWidthLayout(width, 'px-inset-page')
  if (!header) {
    return (
      <ScrollView
        data-slot="page-content-viewport"
        height="full"
        {...rest}
        className={mergeClassNames('w-full', className)}
        contentClassName={mergeClassNames(
          '@container/page-content mx-auto w-full py-inset-page',
          outer || inner,
          contentClassName,
        )}
      >
        {outer ? <div className={inner}>{children}</div> : children}
      </ScrollView>
    )
  }

  // `className` goes on the column here, while the remaining props still reach the scroll view.
  const column = (
    <div
      data-slot="page-content-viewport"
      className={mergeClassNames('@container/page-content flex h-full min-h-0 flex-col', inner, className)}
    >
      <div data-slot="page-content-header" className="shrink-0 pt-inset-page pb-4">
        {header}
      </div>
      <div className="min-h-0 flex-1 pb-inset-page">
        <ScrollView
          data-slot="page-content-scroll"
          height="full"
          {...rest}
          contentClassName={contentClassName}
        >
          {children}
        </ScrollView>
      </div>
    </div>
  )
  return outer ? (
    <div className={mergeClassNames('flex h-full min-h-0 flex-col', outer)}>{column}</div>
  ) : (
    column
  )
}
