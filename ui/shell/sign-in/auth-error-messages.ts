/*
 * Supplies the wording, severity and display strategy for failures on the sign-in screens, keyed
 * by failure code. normalizeAuthError spreads a screen's overrides over this table, so an override
 * replaces a whole entry and not single fields. It also fills {countdown} with the formatted wait,
 * or drops the suggestion when the failure names no wait. Entries for a dialog or a toast are
 * written out, since the helper here builds alerts.
 */
import type { ErrorMessageEntry, ErrorMessageTable } from '@/shared/contracts/failures/error-messages'

/**
 * Taken from the contract, so the severities accepted here follow any change made there.
 */
type Severity = ErrorMessageEntry['severity']

function alert(severity: Severity, userMessage: string, suggestion?: string): ErrorMessageEntry {
  // Spreading undefined adds nothing, so an entry without a suggestion lacks the key altogether:
  // PHONE_INVALID has just userMessage, severity and displayStrategy.
  return { userMessage, ...(suggestion && { suggestion }), severity, displayStrategy: 'alert' }
}

/** The page's own words tell of judgments that are kept: nobody has given any here. */
const serverBusy: ErrorMessageEntry = {
  ...alert('warning', '服务暂时不可用', '稍后重新提交；反复出现时，联系客服。'),
  retryable: true,
}

/** How the sign-in screens word a failure; any other code has the words of the whole page. */
export const authErrorMessages: ErrorMessageTable = {
  INVALID_CREDENTIALS: alert('error', '邮箱或密码错误', '重新输入，或点击「忘记密码」找回'),
  ACCOUNT_LOCKED: alert('error', '账号已锁定', '登录失败次数太多，{countdown}后可以再试。'),
  LOGIN_IP_RATE_LIMITED: alert('warning', '登录过于频繁', '{countdown}后可以再试。'),
  OVERSEAS_LOGIN_CHALLENGE_REQUIRED: alert('warning', '需要邮箱验证码', '填写发送到邮箱的 6 位验证码'),
  ACCOUNT_MERGED: {
    userMessage: '这个账号已经并到另一个账号上',
    suggestion: '不记得这个账号，联系客服。',
    severity: 'warning',
    displayStrategy: 'dialog',
  },
  VERIFICATION_CODE_EXPIRED: alert('warning', '验证码已过期', '重新获取验证码'),
  VERIFICATION_CODE_INVALID: alert('error', '验证码错误', '检查输入的验证码是否正确'),
  VERIFICATION_CODE_LOCKED: alert('warning', '验证码错误次数过多', '重新获取验证码'),
  VERIFICATION_CODE_REQUIRED: alert('warning', '输入验证码', '验证码已发送到你的邮箱'),
  EMAIL_SEND_FAILED: alert('error', '验证码发送失败', '检查邮箱地址是否正确，稍后重试'),
  EMAIL_RATE_LIMITED: {
    userMessage: '发送过于频繁',
    suggestion: '{countdown}后可以再试。',
    severity: 'warning',
    displayStrategy: 'toast',
  },
  EMAIL_ALREADY_REGISTERED: alert('warning', '该邮箱已注册', '可以直接登录，或换一个邮箱注册'),
  PHONE_INVALID: alert('error', '输入 11 位手机号，以 1 开头'),
  INVALID_EMAIL_FORMAT: alert('error', '邮箱格式不正确', '输入有效的邮箱地址'),
  PASSWORD_TOO_WEAK: alert('warning', '密码强度不足', '至少 8 位，包含大写字母、小写字母和数字'),
  BAD_GATEWAY: serverBusy,
  SERVICE_UNAVAILABLE: serverBusy,
  GATEWAY_TIMEOUT: serverBusy,
  RESET_TOKEN_EXPIRED: alert('warning', '验证码已过期，重新获取验证码'),
  RESET_TOKEN_INVALID: alert('error', '验证码无效', '重新获取验证码，注意区分注册与找回密码两种邮件。'),
  SESSION_EXPIRED: alert('warning', '登录已过期', '当前登录已超过 14 天，重新登录一次'),
  TURNSTILE_REQUIRED: alert('warning', '需要安全验证', '先完成安全验证'),
  TURNSTILE_INVALID: alert('error', '安全验证没有通过', '重新验证一次'),
}
