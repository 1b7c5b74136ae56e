import { createContext, type RefObject } from 'react'

/** The element whose padding lies between the words of a preview and the column that they stand in. */
export const PreviewInsetContext = createContext<RefObject<HTMLElement | null> | undefined>(undefined)
