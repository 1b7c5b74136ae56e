import { type ReactNode, useDeferredValue } from 'react'

/** What is drawn anew only once the learner has seen the answer to a key. What is new altogether is there at once. */
export const Unhurried = ({ children }: { readonly children: ReactNode }) => useDeferredValue(children)
