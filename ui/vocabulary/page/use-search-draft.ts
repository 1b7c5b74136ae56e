import { useEffect, useEffectEvent, useState } from 'react'

const TYPING_PAUSE_MS = 300

/** What is being typed. It counts as the search text once the learner pauses, and gives way to any other text. */
export function useSearchDraft(text: string, onTextChange: (text: string) => void) {
  const [draft, setDraft] = useState(text)
  const [known, setKnown] = useState(text)
  if (text !== known) {
    setKnown(text)
    setDraft(text)
  }

  const handOver = useEffectEvent(() => {
    setKnown(draft)
    onTextChange(draft)
  })
  useEffect(() => {
    if (draft === known) return
    const pause = setTimeout(handOver, TYPING_PAUSE_MS)
    return () => clearTimeout(pause)
  }, [draft, known])

  return [draft, setDraft] as const
}
