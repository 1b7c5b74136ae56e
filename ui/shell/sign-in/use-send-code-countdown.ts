/*
 * Joins a running countdown with the address that started it, so that a form can tell how long to
 * wait and for which address; isSending is left for the caller to raise and lower.
 */
import { useCallback, useState } from 'react'
import { useCountdown } from './countdown'
import { normalizeEmail } from './normalize-email'

/** Where the last code went, and when the next one may be sent. */
export function useSendCodeCountdown({ cooldownSeconds = 60 } = {}) {
  const { left: countdown, start } = useCountdown()
  const [isSending, setIsSending] = useState(false)
  const [codeSentTo, setCodeSentTo] = useState<string | null>(null)

  const startCountdown = useCallback(
    (email: string, seconds: number = cooldownSeconds) => {
      setCodeSentTo(normalizeEmail(email))
      start(seconds)
    },
    [cooldownSeconds, start],
  )
  return { countdown, isSending, setIsSending, codeSentTo, startCountdown }
}
