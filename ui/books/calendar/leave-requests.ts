/*
 * Sends both leave requests to one endpoint, POST to take a day off and DELETE to give it back,
 * and reads both answers as LeaveResult.
 */
import { type LeaveRequest, LeaveResult } from '@/shared/contracts/calendar/leave'
import { apiData } from '@/ui/core/api/api-data'

const LEAVE = '/api/v1/user/calendar/leave'

export function applyLeave(request: LeaveRequest): Promise<LeaveResult> {
  return apiData(LeaveResult, '标记请假', LEAVE, { method: 'POST', body: JSON.stringify(request) })
}

export function cancelLeave({ date, request_id }: LeaveRequest): Promise<LeaveResult> {
  // An undefined request_id has to stay out of the object, or URLSearchParams would send the text
  // "undefined".
  const query = new URLSearchParams({ date, ...(request_id !== undefined && { request_id }) })
  return apiData(LeaveResult, '取消请假', `${LEAVE}?${query}`, { method: 'DELETE' })
}
