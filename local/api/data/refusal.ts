/**
 * Gives each reason for turning down a call a status and a text, and carries them in an error that
 * can be thrown. The keys of this table are the source: RefusalCode is derived from them, the
 * table of messages has to cover them, and Refusal looks up both by code. The order counts too,
 * because refusalFor falls back to the first code listed under a status. A more specific code
 * placed before FORBIDDEN, for instance, would become the answer for a bare 403.
 */
const STATUS_OF_CODE = {
  BAD_REQUEST: 400,
  INVALID_EMAIL_FORMAT: 400,
  PHONE_INVALID: 400,
  PASSWORD_TOO_WEAK: 400,
  INVALID_VERIFICATION_SCENE: 400,
  VERIFICATION_CODE_REQUIRED: 400,
  VERIFICATION_CODE_INVALID: 400,
  VERIFICATION_CODE_EXPIRED: 400,
  RESET_TOKEN_INVALID: 400,
  RESET_TOKEN_EXPIRED: 400,
  EMAIL_SEND_FAILED: 400,
  UNAUTHORIZED: 401,
  SESSION_EXPIRED: 401,
  SESSION_REVOKED: 401,
  REQUEST_SIGNATURE_INVALID: 401,
  INVALID_CREDENTIALS: 401,
  FORBIDDEN: 403,
  PLATFORM_BAN: 403,
  OVERSEAS_LOGIN_CHALLENGE_REQUIRED: 403,
  BOOK_NOT_RELEASED: 403,
  CONTENT_BOOK_REQUIRED: 403,
  CONTENT_ACCESS_SUSPENDED: 403,
  CONTENT_NEW_QUOTA_EXCEEDED: 403,
  REVIEW_MODE_LOCKED: 403,
  NOT_FOUND: 404,
  NOTIFICATION_NOT_FOUND: 404,
  CONFLICT: 409,
  ACCOUNT_MERGED: 409,
  EMAIL_ALREADY_REGISTERED: 409,
  PHONE_ALREADY_REGISTERED: 409,
  RESUME_DRIFT_TARGET_CHANGED: 409,
  RESUME_DRIFT_COMMAND_CONFLICT: 409,
  MARK_REVOKE_CONFIRMATION_REQUIRED: 409,
  LEAVE_DATE_PAST: 409,
  LEAVE_CANCEL_PAST: 409,
  LEAVE_DATE_TOO_FAR: 409,
  LEAVE_QUOTA_EXHAUSTED: 409,
  LEAVE_DAY_STUDIED: 409,
  LEAVE_PLAN_NOT_STARTED: 409,
  LEAVE_REQUEST_ID_REUSED: 409,
  PLAN_NOT_STARTED: 409,
  PLAN_STUDY_FINISHED: 409,
  PLAN_ALIGN_DAY_OUT_OF_RANGE: 409,
  BOOK_SCOPE_REFERENCE_INVALID: 409,
  VOCABULARY_NON_WORD_MASTERY: 409,
  VALIDATION_ERROR: 422,
  ACCOUNT_LOCKED: 423,
  APP_VERSION_UNSUPPORTED: 426,
  TOO_MANY_REQUESTS: 429,
  EMAIL_RATE_LIMITED: 429,
  VERIFICATION_CODE_LOCKED: 429,
  CONTENT_EXPORT_RATE_LIMITED: 429,
  INTERNAL_SERVER_ERROR: 500,
  BAD_GATEWAY: 502,
  SERVICE_UNAVAILABLE: 503,
  AUDIO_UNAVAILABLE: 503,
  GATEWAY_TIMEOUT: 504,
} as const

export type RefusalCode = keyof typeof STATUS_OF_CODE

/**
 * The Record type demands a text for each code, so a new code compiles only once it stands in both
 * tables. Limits named here, such as 8 characters, 30 days or 2 days of leave, are plain text and
 * do not follow a change of the rule itself.
 */
const MESSAGE_OF_CODE: Record<RefusalCode, string> = {
  BAD_REQUEST: '请求有误，请重试',
  INVALID_EMAIL_FORMAT: '邮箱格式不正确',
  PHONE_INVALID: '手机号格式不正确',
  PASSWORD_TOO_WEAK: '密码至少 8 位，包含大写字母、小写字母和数字',
  INVALID_VERIFICATION_SCENE: '不支持的验证码用途',
  VERIFICATION_CODE_REQUIRED: '请输入验证码',
  VERIFICATION_CODE_INVALID: '验证码不正确',
  VERIFICATION_CODE_EXPIRED: '验证码已过期，请重新获取',
  RESET_TOKEN_INVALID: '验证码不正确',
  RESET_TOKEN_EXPIRED: '验证码已过期，请重新获取',
  EMAIL_SEND_FAILED: '邮件发送失败，请稍后再试',
  UNAUTHORIZED: '请先登录',
  SESSION_EXPIRED: '登录已过期，请重新登录',
  SESSION_REVOKED: '登录已失效，请重新登录',
  REQUEST_SIGNATURE_INVALID: '请求签名无效',
  INVALID_CREDENTIALS: '邮箱或密码不正确',
  FORBIDDEN: '没有权限',
  PLATFORM_BAN: '账号已被停用',
  OVERSEAS_LOGIN_CHALLENGE_REQUIRED: '需要邮箱验证',
  BOOK_NOT_RELEASED: '这本词书还没有上线',
  CONTENT_BOOK_REQUIRED: '请先选择词书',
  CONTENT_ACCESS_SUSPENDED: '内容访问已暂停',
  CONTENT_NEW_QUOTA_EXCEEDED: '新内容的查看额度已用完，请稍后再试',
  REVIEW_MODE_LOCKED: '完成学习阶段后开启复习',
  NOT_FOUND: '没有找到',
  NOTIFICATION_NOT_FOUND: '这条通知不存在',
  CONFLICT: '进度已经变化',
  ACCOUNT_MERGED: '账号已合并',
  EMAIL_ALREADY_REGISTERED: '这个邮箱已经注册',
  PHONE_ALREADY_REGISTERED: '这个手机号已经注册',
  RESUME_DRIFT_TARGET_CHANGED: '学习进度已经变化',
  RESUME_DRIFT_COMMAND_CONFLICT: '这次选择已经处理过',
  MARK_REVOKE_CONFIRMATION_REQUIRED: '取消标记会让已完成的 Day 退回未完成',
  LEAVE_DATE_PAST: '过去的日子不能请假',
  LEAVE_CANCEL_PAST: '过去的假不能取消',
  LEAVE_DATE_TOO_FAR: '只能请 30 天以内的假',
  LEAVE_QUOTA_EXHAUSTED: '这一周的 2 天假已经用完',
  LEAVE_DAY_STUDIED: '今天已经学过，不用请假',
  LEAVE_PLAN_NOT_STARTED: '学习计划还没开始',
  LEAVE_REQUEST_ID_REUSED: '这次请假没有送达，重新操作一次',
  PLAN_NOT_STARTED: '学习计划还没开始',
  PLAN_STUDY_FINISHED: '学习阶段已完成，不用对齐',
  PLAN_ALIGN_DAY_OUT_OF_RANGE: '这个 Day 不在学习计划里',
  BOOK_SCOPE_REFERENCE_INVALID: '选中的词书里有不能去重的',
  VOCABULARY_NON_WORD_MASTERY: '词根词缀不能标记为认识',
  VALIDATION_ERROR: '提交的内容有误',
  ACCOUNT_LOCKED: '账号已锁定，请稍后再试',
  APP_VERSION_UNSUPPORTED: '当前版本过低，请更新后继续使用',
  TOO_MANY_REQUESTS: '操作太频繁，请稍后再试',
  EMAIL_RATE_LIMITED: '验证码发送太频繁，请稍后再试',
  VERIFICATION_CODE_LOCKED: '验证码错误次数过多，请重新获取',
  CONTENT_EXPORT_RATE_LIMITED: '内容读取太频繁，请稍后再试',
  INTERNAL_SERVER_ERROR: '服务器出错了，请稍后再试',
  BAD_GATEWAY: '服务暂时连不上，请稍后再试',
  SERVICE_UNAVAILABLE: '服务暂时不可用，请稍后再试',
  AUDIO_UNAVAILABLE: '发音暂时不可用',
  GATEWAY_TIMEOUT: '服务响应超时，请稍后再试',
}

export type IssueType =
  | 'missing'
  | 'invalid_type'
  | 'invalid_value'
  | 'invalid_format'
  | 'too_small'
  | 'too_big'
  | 'unrecognized_keys'
  | 'same_as_current'
  | 'custom'

export interface Issue {
  /**
   * The path to the faulty value, outermost step first: invalidField('email', …) gives ['body',
   * 'email'].
   */
  readonly loc: readonly (string | number)[]
  readonly msg: string
  readonly type: IssueType
}

interface RefusalParts {
  readonly message?: string
  /**
   * Handed on unchanged; invalid puts its list of issues here.
   */
  readonly detail?: object
  /** Whole seconds after which the same call may succeed. */
  readonly retryAfter?: number
}

/** A call that the rules turn down, with the code by which the client knows why. */
export class Refusal extends Error {
  readonly status: number
  readonly detail: object | undefined
  readonly retryAfter: number | undefined

  constructor(
    readonly code: RefusalCode,
    parts: RefusalParts = {},
  ) {
    // Only a missing message falls back to the table; an empty string from the caller is kept.
    super(parts.message ?? MESSAGE_OF_CODE[code])
    // The status follows from the code alone, so a caller cannot pair a code with another status.
    this.status = STATUS_OF_CODE[code]
    this.detail = parts.detail
    this.retryAfter = parts.retryAfter
  }
}

/**
 * The refusal with this code, or else the plainest one with this status: the first code of a status says no more
 * than the status does.
 */
export function refusalFor(status: number, wantedCode: string | undefined): Refusal {
  // Object.keys gives these names in the order they are written, which makes the first match below
  // the plainest code of its status.
  const codes = Object.keys(STATUS_OF_CODE) as RefusalCode[]
  // A known code wins even where its own status differs from the one asked for: (500, 'NOT_FOUND')
  // gives a 404. Without a known code the status decides: (403, undefined) gives FORBIDDEN, and
  // (503, undefined) gives SERVICE_UNAVAILABLE.
  const code =
    codes.find((known) => known === wantedCode) ?? codes.find((known) => STATUS_OF_CODE[known] === status)
  // A status that no code has, such as 418, ends as a 500.
  return new Refusal(code ?? 'INTERNAL_SERVER_ERROR')
}

/**
 * Builds the refusal without throwing it; that is left to the caller. The status is 422, and the
 * issues travel as the detail.
 */
export function invalid(issues: readonly Issue[]): Refusal {
  return new Refusal('VALIDATION_ERROR', { detail: issues })
}

/**
 * Shorthand for a single fault in a top-level field of the body; a deeper path needs invalid with
 * its own loc.
 */
export function invalidField(name: string, msg: string, type: IssueType = 'custom'): Refusal {
  return invalid([{ loc: ['body', name], msg, type }])
}
