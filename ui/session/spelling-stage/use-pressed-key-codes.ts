import { useEffect, useState } from 'react'
import { nothingPressed, pressedAfter } from './pressed-codes'

/** The keys that the learner holds down, by their place on the keyboard. */
export function usePressedKeyCodes(): ReadonlySet<string> {
  const [pressed, setPressed] = useState(nothingPressed)
  useEffect(() => {
    const follow = (event: KeyboardEvent) => setPressed((before) => pressedAfter(before, event))
    // What is released while another window is in front never arrives.
    const release = () => setPressed(nothingPressed)
    const releaseWhenHidden = () => document.hidden && release()
    const capture = true
    window.addEventListener('keydown', follow, capture)
    window.addEventListener('keyup', follow, capture)
    window.addEventListener('blur', release)
    document.addEventListener('visibilitychange', releaseWhenHidden)
    return () => {
      window.removeEventListener('keydown', follow, capture)
      window.removeEventListener('keyup', follow, capture)
      window.removeEventListener('blur', release)
      document.removeEventListener('visibilitychange', releaseWhenHidden)
    }
  }, [])
  return pressed
}
