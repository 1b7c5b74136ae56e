/** The width bands of a page's content, from a column of text to the whole width of a table. */
export type PageContentWidth = 'reading' | 'narrow' | 'compact' | 'medium' | 'wide'

export const pageContentWidthClasses: Readonly<Record<PageContentWidth, string>> = {
  reading: 'max-w-md',
  narrow: 'max-w-lg',
  compact: 'max-w-2xl',
  medium: 'max-w-4xl',
  wide: 'max-w-6xl',
}

const widthVars: Readonly<Record<PageContentWidth, string>> = {
  reading: 'var(--container-md)',
  narrow: 'var(--container-lg)',
  compact: 'var(--container-2xl)',
  medium: 'var(--container-4xl)',
  wide: 'var(--container-6xl)',
}

/** The same widths for lengths that a style works out. */
export const pageContentWidthVar = (width: PageContentWidth): string => widthVars[width]

export interface PageContentLayout {
  readonly outer: string
  readonly inner: string
}

/** The two narrow bands keep their whole width for text: their padding goes on a box around them. */
export function pageContentWidthLayout(width: PageContentWidth, paddingClass: string): PageContentLayout {
  const band = `mx-auto w-full ${pageContentWidthClasses[width]}`
  return width === 'reading' || width === 'narrow'
    ? { outer: paddingClass, inner: band }
    : { outer: '', inner: `${band} ${paddingClass}` }
}
