const NO_PHONE = '未绑定手机号'

/** An earlier sign-in may have kept the number as the server stores it, which nobody can read. */
function isStoredCipher(phone: string, digits: string): boolean {
  const isTooLong = phone.length > 20 || /^[A-Za-z0-9_-]{20,}$/.test(phone)
  return isTooLong && (digits.length < 7 || digits.length > 20)
}

/** Enough of the learner's number to know it again. */
export function phoneDisplay(phone: string | undefined): string {
  const written = phone?.trim() ?? ''
  const digits = written.replace(/[^0-9]/g, '')
  if (isStoredCipher(written, digits)) return '需重新登录同步'
  if (digits === '') return NO_PHONE
  const number = digits.slice(-11)
  return number.length < 7 ? '****' : `${number.slice(0, 3)}****${number.slice(-4)}`
}
