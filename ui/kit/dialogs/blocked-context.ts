import { createContext } from 'react'

/** Why the alert dialog around can't be closed; none when it can. */
export const BlockedContext = createContext<string | undefined>(undefined)
