/** The key that a packaging build writes in. It takes every default below out of the packaged copy. */
declare const __SIGNING_KEY__: string | undefined

/** Signs requests: the value that the server expects, from the setting of the same name. */
export function signingKey(): string {
  if (typeof __SIGNING_KEY__ === 'string') return __SIGNING_KEY__
  return process.env.QV_SIGNING_KEY ?? 'qv-dev-signing-key-1'
}

/** Turns a developer's machine identifier into a hardware id. */
export function developmentSalt(): string {
  if (typeof __SIGNING_KEY__ === 'string') return ''
  return process.env.QV_DEVICE_SALT ?? 'qv-development-device-salt-1'
}
