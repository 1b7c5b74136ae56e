/*
 * Recognises by its code the failure that withholds new content, and turns its untyped detail into
 * a checked one. contentQuotaDetailOf tests the code first, then hands the part that holds the
 * detail to parseContentQuotaDetail, which gives a complete detail or null. contentQuotaError goes
 * the other way, from a checked detail to a failure.
 */
import {
  QUOTA_CATEGORIES,
  QUOTA_SCOPES,
  QUOTA_WINDOWS,
  type QuotaDeferral,
} from '@/shared/contracts/content/quota-deferral'
import { ERROR_CODES } from '@/shared/contracts/failures/error-codes'
import { messageEntryOrUnknown } from '@/shared/contracts/failures/error-messages'
import { isRecord } from '@/shared/contracts/values/record'
import { errorDetailObject } from './error-detail'

/** Why no new content opens for now, and until when. */
export type ContentQuotaDetail = Readonly<
  Pick<QuotaDeferral, 'category' | 'scope' | 'window' | 'resume_at' | 'policy_version'>
>

export interface ContentQuotaFailure {
  readonly code: typeof ERROR_CODES.CONTENT_NEW_QUOTA_EXCEEDED
  readonly message: string
  readonly detail: ContentQuotaDetail
}

export function parseContentQuotaDetail(value: unknown): ContentQuotaDetail | null {
  const detail = errorDetailObject(value)
  if (!detail) return null
  // Searching the known values gives the result its narrow type; an unknown value becomes
  // undefined and makes the whole detail null.
  const category = QUOTA_CATEGORIES.find((known) => known === detail.category)
  // A missing scope counts as 'category', but an unknown one still fails.
  const scope = QUOTA_SCOPES.find((known) => known === (detail.scope ?? 'category'))
  const window = QUOTA_WINDOWS.find((known) => known === detail.window)
  const { resume_at, policy_version } = detail
  if (!category || !scope || !window) return null
  if (typeof resume_at !== 'string' || typeof policy_version !== 'number') return null
  return { category, scope, window, resume_at, policy_version }
}

export function isContentQuotaError(value: unknown): value is { readonly code: string } {
  return isRecord(value) && value.code === ERROR_CODES.CONTENT_NEW_QUOTA_EXCEEDED
}

/** Read from a failed call, or from an answer that names the quota without having failed. */
export function contentQuotaDetailOf(value: unknown): ContentQuotaDetail | null {
  if (!isContentQuotaError(value)) return null
  // An Error keeps the answer under `details`; any other value is passed whole, and its own
  // `detail` is used where it has one.
  return parseContentQuotaDetail(value instanceof Error && 'details' in value ? value.details : value)
}

/** The failure that a withheld part of an answer stands for. */
export function contentQuotaError(detail: ContentQuotaDetail): ContentQuotaFailure {
  const code = ERROR_CODES.CONTENT_NEW_QUOTA_EXCEEDED
  // A plain object, not an Error, so contentQuotaDetailOf finds the detail again under `detail`.
  return { code, message: messageEntryOrUnknown(code).userMessage, detail }
}
