import { useSyncExternalStore } from 'react'

function subscribe(onChange: () => void): () => void {
  window.addEventListener('resize', onChange)
  return () => window.removeEventListener('resize', onChange)
}

/** The stage is as wide as the window. */
export const useStageWidth = () => useSyncExternalStore(subscribe, () => window.innerWidth)
