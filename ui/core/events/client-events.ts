import { EventsReceipt } from '@/shared/contracts/events/client-events'
import { apiData } from '@/ui/core/api/api-data'
import { captureSession } from '@/ui/core/api/session-generation'
import { createClockOffsetCheck } from './clock-offset'
import { createClientEvents } from './event-upload'

/** The server has the events, whatever its receipt looks like: taken for a failure, they would be sent again for ever. */
const AnyReceipt = EventsReceipt.catch({ rejected: [] })

/** The events of this page. */
export const { trackClientEvent, flushClientEvents, resetClientEvents } = createClientEvents({
  send: (events) =>
    apiData(AnyReceipt, '上报事件', '/api/v1/user/events', {
      method: 'POST',
      body: JSON.stringify({ events }),
    }),
  isSessionOpen: () => captureSession() !== null,
})

export const checkClockOffset = createClockOffsetCheck(trackClientEvent)
