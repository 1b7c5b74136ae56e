import { apiRequest } from '@/ui/core/api/request'
import { captureSession } from '@/ui/core/api/session-generation'
import { createClientEvents } from './event-upload'

/** The events of this page. */
export const { trackClientEvent, flushClientEvents, resetClientEvents } = createClientEvents({
  async send(batch) {
    const body = JSON.stringify({ events: batch })
    return (await apiRequest('/api/v1/user/events', { method: 'POST', body })).data
  },
  isSessionOpen: () => captureSession() !== null,
})
