/*
 * Renders the fallback to static markup for three failures and checks the words: the same quota
 * detail gives the quota text from a failed call and from a part held back, while another code
 * gives the caller's own text.
 */
import { renderToStaticMarkup } from 'react-dom/server'
import { expect, it } from 'vitest'
import { APIError } from '@/shared/contracts/failures/api-error'
import { contentQuotaError } from '@/ui/core/failures/content-quota'
import { renderBlockedStateFallback } from './BlockedStateFallback'

const detail = {
  category: 'full_word',
  scope: 'category',
  window: '1h',
  resume_at: '2099-03-05T06:05:00Z',
  policy_version: 1,
} as const

// The anchors in the last pattern also rule out markup around the caller's text.
it.each([
  ['a failed call', new APIError('', 'CONTENT_NEW_QUOTA_EXCEEDED', 403, { detail }), /新的单词内容暂不可用/],
  ['a part held back', contentQuotaError(detail), /新的单词内容暂不可用/],
  ['any other failure', new APIError('', 'CONTENT_ACCESS_SUSPENDED', 403), /^稍后再试$/],
])('shows %s', (_what, error, text) => {
  expect(renderToStaticMarkup(renderBlockedStateFallback(error, '稍后再试'))).toMatch(text)
})
