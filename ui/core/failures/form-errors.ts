import { APIError } from '@/shared/contracts/failures/api-error'
import { isRecord } from '@/shared/contracts/values/record'
import { errorDetailOrSelf } from './error-detail'

export interface ApiFieldError {
  /** As the server names it. */
  readonly field: string
  readonly message: string
}

/** What of a form this needs: which fields it has, and a way to say what is wrong with one. */
export interface ServerCheckedForm {
  getValues(): Readonly<Record<string, unknown>>
  setError(field: string, error: { readonly type: 'server'; readonly message: string }): void
}

const MESSAGES: Readonly<Record<string, string>> = {
  too_small: '输入内容长度不足',
  too_big: '输入内容长度超出限制',
  invalid_format: '格式不正确',
  invalid_type: '输入内容类型不正确',
  invalid_value: '输入内容不在允许范围内',
  unrecognized_keys: '请求包含未知字段',
  missing: '该字段为必填项',
}
const ANY_OTHER = '输入内容不符合要求'

const REQUEST_PARTS = ['body', 'query', 'path']
const CHINESE = /[\u4e00-\u9fff\u3400-\u4dbf]/

function messageOf({ msg, type }: Readonly<Record<string, unknown>>): string {
  if (typeof msg === 'string' && CHINESE.test(msg)) return msg
  return (typeof type === 'string' && Object.hasOwn(MESSAGES, type) && MESSAGES[type]) || ANY_OTHER
}

/** The fields that the server refused, each with a message in Chinese. */
export function extractApiFieldErrors(error: unknown): readonly ApiFieldError[] {
  const issues = error instanceof APIError ? errorDetailOrSelf(error.details) : null
  if (!Array.isArray(issues)) return []
  return issues.flatMap((issue: unknown) => {
    if (!isRecord(issue) || !Array.isArray(issue.loc)) return []
    const field = issue.loc.map(String).findLast((step) => !REQUEST_PARTS.includes(step))
    return field ? [{ field, message: messageOf(issue) }] : []
  })
}

function toCamelCase(field: string): string {
  return field.replace(/_([a-z0-9])/g, (_, letter: string) => letter.toUpperCase())
}

/** Shows a refusal at the fields that it names; true when at least one was found in the form. */
export function applyApiFormErrors(form: ServerCheckedForm): (failure: unknown) => boolean {
  return (failure) => {
    const fields = Object.keys(form.getValues())
    let placed = false
    for (const { field, message } of extractApiFieldErrors(failure)) {
      const target =
        fields.length === 0 ? field : [field, toCamelCase(field)].find((name) => fields.includes(name))
      if (target === undefined) continue
      form.setError(target, { type: 'server', message })
      placed = true
    }
    return placed
  }
}
