import { createContext, useContext } from 'react'

export const TrailingLabeledContext = createContext(true)

/** Whether what stands at the end of an action bar has room for its labels. */
export const useTrailingLabeled = () => useContext(TrailingLabeledContext)
