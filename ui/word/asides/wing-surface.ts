import { createContext } from 'react'

/** Whether the panels of a workspace paint their own surface. */
export const WingSurfaceContext = createContext(true)
