import { useEffect, useRef, useState } from 'react'
import { motionDurationMs } from '@/ui/kit/motion/durations'

/** The one row that shows "已保存" for a moment; a later save moves the badge and starts the moment anew. */
export function useSavedField() {
  const [savedField, setSavedField] = useState<string | null>(null)
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined)
  useEffect(() => () => clearTimeout(timer.current), [])

  function showSaved(field: string): void {
    clearTimeout(timer.current)
    setSavedField(field)
    timer.current = setTimeout(() => setSavedField(null), 4 * motionDurationMs('emphasis'))
  }

  return { savedField, showSaved }
}
