/*
 * Asks for the session status every 30 seconds, in the background too, and turns the outcome into
 * a callback, a toast or an event. One effect handles successes and another failures, each keyed
 * on the time of the query's last update, so that an answer equal to the one before still counts.
 * Both work on a shared ref with the last online state and the failure streak: a success clears
 * the streak, a failure that isn't a session end extends it.
 */
import { useQuery } from '@tanstack/react-query'
import { useEffect, useRef } from 'react'
import { toast } from 'sonner'
import { SessionStatus } from '@/shared/contracts/account/sign-in'
import { dispositionForCode } from '@/shared/contracts/failures/client-failure-kinds'
import { ERROR_CODES } from '@/shared/contracts/failures/error-codes'
import { apiData } from '@/ui/core/api/api-data'
import { silentQueryMeta } from '@/ui/core/cache/failure-dispatch'
import { trackClientEvent } from '@/ui/core/events/client-events'
import { normalizeError } from '@/ui/core/failures/normalize-error'
import { reportFault } from '@/ui/core/failures/report-fault'
import { showPersistentErrorToast } from '@/ui/kit/toasts/error-toasts'

const POLL_PERIOD_MS = 30_000
/** One check that fails is no reason to disturb anybody. */
const WARNING_AT = 2
const WARNING_ID = 'session-status-unavailable'

const fetchSessionStatus = () => apiData(SessionStatus, '查询会话在线状态', '/api/v1/user/session/status')

/** Such a failure says that the session has ended, which the learner learns from its own dialog. */
const comesWithTheEnd = (code: string) =>
  code === ERROR_CODES.SESSION_REVOKED || dispositionForCode(code)?.kind === 'session-boundary'

/** Asks, as long as it is mounted, whether the server still holds the session. */
export function useSessionStatusPoll({
  onSessionRevoked,
}: {
  readonly onSessionRevoked: (reason: string) => void
}) {
  const { data, dataUpdatedAt, error, errorUpdatedAt } = useQuery({
    queryKey: ['learning', 'session-status'],
    queryFn: fetchSessionStatus,
    refetchInterval: POLL_PERIOD_MS,
    refetchIntervalInBackground: true,
    staleTime: 0,
    meta: silentQueryMeta,
  })
  const watch = useRef({ online: true, failureStreak: 0 })
  const latest = useRef({ data, error, onSessionRevoked })
  // Has to stand before the effects that read it. Effects run in the order of their declaration,
  // so these find the data, error and callback of the current render without listing them as
  // dependencies.
  useEffect(() => {
    latest.current = { data, error, onSessionRevoked }
  })

  useEffect(() => {
    const status = latest.current.data
    if (dataUpdatedAt === 0 || !status) return
    watch.current.failureStreak = 0
    toast.dismiss(WARNING_ID)
    if (document.visibilityState === 'visible') trackClientEvent('session_active', {})
    // Being offline isn't the end of the session, so the online flag keeps its value: online,
    // offline, revoked still makes one call at the last step.
    if (!status.is_online && status.reason === 'offline') return
    const wasOnline = watch.current.online
    watch.current.online = status.is_online
    // Only the step from online to ended calls. The flag starts as true, so a first answer of
    // revoked calls as well, while a repeated one doesn't.
    if (wasOnline && !status.is_online) latest.current.onSessionRevoked(status.reason)
  }, [dataUpdatedAt])

  useEffect(() => {
    const failure = latest.current.error
    if (errorUpdatedAt === 0 || !failure) return
    const normalized = normalizeError(failure)
    const { code, displayStrategy } = normalized
    reportFault(normalized, { error: failure, extra: { displayStrategy } })
    // Leaves after the report but before the count, so such a failure is still reported and the
    // streak stays as it was.
    if (comesWithTheEnd(code)) return
    watch.current.failureStreak += 1
    if (watch.current.failureStreak >= WARNING_AT) {
      showPersistentErrorToast(WARNING_ID, '暂时无法确认登录状态，稍后自动重试')
    }
  }, [errorUpdatedAt])

  // The toast isn't part of this component's tree and would stay on the page after an unmount.
  useEffect(
    () => () => {
      toast.dismiss(WARNING_ID)
    },
    [],
  )
}
