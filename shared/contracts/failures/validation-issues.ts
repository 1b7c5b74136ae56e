/** One refused field of a request, as the server lists it in the detail of a 422 answer. */
export interface ValidationIssue {
  /** The path of the field, beginning with the part of the request that holds it. */
  readonly loc: readonly [string | number, ...(string | number)[]]
  readonly msg: string
  readonly type: string
}

function isValidationIssue(value: unknown): value is ValidationIssue {
  return (
    typeof value === 'object' &&
    value !== null &&
    'loc' in value &&
    Array.isArray(value.loc) &&
    value.loc.length > 0 &&
    value.loc.every((step) => typeof step === 'string' || typeof step === 'number') &&
    'msg' in value &&
    typeof value.msg === 'string' &&
    'type' in value &&
    typeof value.type === 'string'
  )
}

/** The value as a list of issues; null when it is empty or when any issue is malformed. */
export function validationIssueList(value: unknown): readonly ValidationIssue[] | null {
  return Array.isArray(value) && value.length > 0 && value.every(isValidationIssue) ? value : null
}

/** A new value equal to the current one: the learner's slip, not a badly built request. */
export function isSameAsCurrentIssue(type: string): boolean {
  return type === 'same_as_current'
}

/** Whether the detail refuses fields that the application should have checked itself. */
export function isFieldValidationFailure(detail: unknown): boolean {
  const issues = validationIssueList(detail)
  return issues !== null && !issues.some((issue) => isSameAsCurrentIssue(issue.type))
}
