/*
 * Checks a request body or query against a zod schema and turns what zod finds into the API's own
 * issues. Each finding is given one of a fixed set of types, which picks its message. Issues are
 * added to the caller's list, so body and query can report together.
 */
import type { z } from '@/shared/contracts/content/schema'
import type { Issue, IssueType } from '../data/refusal'

const MESSAGE_OF_TYPE: Record<IssueType, string> = {
  missing: '这一项必填',
  invalid_type: '类型不正确',
  invalid_value: '取值不在允许范围内',
  invalid_format: '格式不正确',
  too_small: '小于允许的最小值',
  too_big: '超过允许的最大值',
  unrecognized_keys: '包含不支持的字段',
  same_as_current: '和当前的值相同',
  custom: '内容有误',
}

/**
 * Gives undefined as soon as a step leads into something that is not an object, instead of
 * throwing.
 */
function valueAt(root: unknown, path: readonly PropertyKey[]): unknown {
  let value = root
  for (const key of path) {
    value = typeof value === 'object' && value !== null ? Reflect.get(value, key) : undefined
  }
  return value
}

function typeOf(issue: z.core.$ZodIssue, sent: unknown): IssueType {
  switch (issue.code) {
    case 'invalid_type':
    case 'invalid_value':
    case 'invalid_union':
      // Zod reports an absent field as a wrong type, so the sent value decides: undefined becomes
      // `missing`, while null keeps `invalid_type`.
      if (valueAt(sent, issue.path) === undefined) return 'missing'
      return issue.code === 'invalid_type' ? 'invalid_type' : 'invalid_value'
    case 'invalid_format':
    case 'too_small':
    case 'too_big':
    case 'unrecognized_keys':
    case 'custom':
      return issue.code
    default:
      return 'invalid_value'
  }
}

/** Reads a value by its schema; what is wrong with it joins `issues`, and nothing comes back. */
export function readBy<S extends z.ZodType>(
  schema: S,
  sent: unknown,
  where: 'body' | 'query',
  issues: Issue[],
): z.output<S> | undefined {
  const result = schema.safeParse(sent)
  if (result.success) return result.data
  for (const issue of result.error.issues) {
    const type = typeOf(issue, sent)
    const path = issue.path.map((part) => (typeof part === 'number' ? part : String(part)))
    // A custom issue keeps the schema's own message.
    issues.push({
      loc: [where, ...path],
      msg: type === 'custom' ? issue.message : MESSAGE_OF_TYPE[type],
      type,
    })
  }
  return undefined
}
