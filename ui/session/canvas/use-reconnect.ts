import { useRef, useState } from 'react'
import { reportRequestFailure } from '@/ui/core/connectivity/network-status'

/** One attempt to reconnect at a time. What the last outage ended with is forgotten in the next. */
export function useReconnect(isDisconnected: boolean, onReconnect: () => Promise<unknown>) {
  const underWay = useRef<Promise<void> | null>(null)
  const [isReconnecting, setIsReconnecting] = useState(false)
  const [hasFailed, setHasFailed] = useState(false)
  if (!isDisconnected && hasFailed) setHasFailed(false)

  async function attempt(): Promise<void> {
    setIsReconnecting(true)
    setHasFailed(false)
    try {
      await onReconnect()
    } catch (error) {
      reportRequestFailure(error)
      console.error('重新连接失败:', error)
      setHasFailed(true)
    } finally {
      underWay.current = null
      setIsReconnecting(false)
    }
  }

  function reconnect(): void {
    underWay.current ??= attempt()
  }

  return { isReconnecting, hasFailed, reconnect }
}
