/*
 * Runs classifyFailureRule over a table whose rows pair the expected rule id with the context that
 * must yield it. Two builders fill in the backend and local shapes, while the other stages stand
 * as literals. One parameterised test walks the table, so a new case needs only a new row.
 */
import { expect, test } from 'vitest'
import { classifyFailureRule, type FailureContext, type FaultRuleId } from './fault-rules'

/**
 * Without contention the property is left out altogether, not set to undefined.
 */
function answered(status: number, code: string, detail?: unknown, contention?: string): FailureContext {
  return { stage: 'backend', status, code, detail, ...(contention && { contention }) }
}

function local(process: 'main' | 'renderer', handedToRenderer: boolean, code: string): FailureContext {
  return { stage: 'local', process, handedToRenderer, code }
}

const refusedField = { loc: ['body', 'email'], msg: 'too long', type: 'too_big' }
/**
 * One such issue turns a 422 from P4 into P12, even beside a refused field.
 */
const sameAsCurrent = { loc: ['body', 'email'], msg: 'same', type: 'same_as_current' }

/**
 * AUDIO_UNAVAILABLE at 503 is P12 because that code is tested before the status. An empty loc
 * makes the issue malformed, so the 422 falls through to P12.
 */
const cases: readonly (readonly [FaultRuleId, FailureContext])[] = [
  ['P1', answered(503, 'SERVICE_UNAVAILABLE')],
  ['P12', answered(503, 'SERVICE_UNAVAILABLE', null, 'learning_lock_wait')],
  ['P12', answered(503, 'AUDIO_UNAVAILABLE')],
  ['P2', answered(400, 'EMAIL_CONFIG_MISSING')],
  ['P2', answered(400, 'BAD_REQUEST', { code: 'TURNSTILE_NOT_CONFIGURED' })],
  ['P4', answered(422, 'VALIDATION_ERROR', [refusedField])],
  ['P12', answered(422, 'VALIDATION_ERROR', [refusedField, sameAsCurrent])],
  ['P12', answered(422, 'VALIDATION_ERROR', [{ ...refusedField, loc: [] }])],
  ['P3', answered(400, 'BAD_REQUEST')],
  ['P3', answered(400, 'BAD_REQUEST', { code: 'not registered' })],
  ['P12', answered(400, 'BAD_REQUEST', { code: 'VALIDATION_ERROR' })],
  ['P3', answered(404, 'NOT_FOUND', { internal_reason: 'row vanished' })],
  ['P12', answered(404, 'NOT_FOUND', { internal_reason: '  ' })],
  ['P3', answered(418, 'HTTP_418')],
  ['P12', answered(409, 'CONFLICT')],
  ['P5', { stage: 'gateway', status: 502 }],
  ['P6', { stage: 'transport', code: 'NETWORK_TIMEOUT' }],
  ['P11', { stage: 'transport', code: 'SESSION_BOUNDARY_ABORTED' }],
  ['P7', local('main', true, 'DEVICE_ID_UNAVAILABLE')],
  ['P8', local('main', false, 'DEVICE_ID_UNAVAILABLE')],
  ['P9', local('renderer', false, 'UNKNOWN_ERROR')],
  ['P11', { stage: 'recovered', errorName: 'AbortError' }],
  ['P14', { stage: 'recovered', errorName: 'TypeError' }],
]

test.each(cases)('%s: %j', (rule, context) => {
  expect(classifyFailureRule(context)).toBe(rule)
})
