import { useEffect } from 'react'

export type FontSizePreference = 'small' | 'medium' | 'large'

/** The style sheet makes the page's root font size of it. */
export function useFontSizeAttribute(fontSize: FontSizePreference | undefined): void {
  useEffect(() => {
    document.documentElement.dataset.fontSize = fontSize ?? 'medium'
  }, [fontSize])
}
