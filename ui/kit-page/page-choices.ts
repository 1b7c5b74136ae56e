type Theme = 'light' | 'dark'
type FontSize = 'small' | 'medium' | 'large'

export interface PageChoices {
  /** One theme alone also colours what opens above the page; side by side, menus and dialogs are light. */
  readonly themes: readonly Theme[]
  readonly fontSize: FontSize
  /** Only showcases whose path holds this text. */
  readonly only: string
  /** Gives the whole window to the showcase, to see it narrow and wide. */
  readonly isAlone?: boolean
}

/** `?theme=dark&size=large&only=buttons&alone=yes`, each of them optional. */
export function readPageChoices(search: string): PageChoices {
  const params = new URLSearchParams(search)
  const theme = params.get('theme')
  const size = params.get('size')
  return {
    themes: theme === 'light' || theme === 'dark' ? [theme] : ['light', 'dark'],
    fontSize: size === 'small' || size === 'large' ? size : 'medium',
    only: params.get('only') ?? '',
    isAlone: params.has('alone'),
  }
}

export function pageAddress({ themes, fontSize, only, isAlone }: PageChoices): string {
  const params = new URLSearchParams()
  if (themes.length === 1 && themes[0]) params.set('theme', themes[0])
  if (fontSize !== 'medium') params.set('size', fontSize)
  if (only) params.set('only', only)
  if (isAlone) params.set('alone', 'yes')
  return `?${params}`
}
