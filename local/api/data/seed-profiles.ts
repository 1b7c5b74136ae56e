import type { PasswordDigest, Profile } from './account'
import { namedId } from './ids'

export const SEED_MAIL_DOMAIN = 'mail.localhost'

const SIGN_IN_OF_ACCOUNT = {
  new: 'open',
  start: 'open',
  cards: 'open',
  other: 'open',
  review: 'open',
  due: 'open',
  browse: 'open',
  notebook: 'open',
  affix: 'open',
  abroad: 'abroad',
  merged: 'merged',
  locked: 'locked',
  banned: 'banned',
} as const

export type SeedAccountName = keyof typeof SIGN_IN_OF_ACCOUNT

export const SEED_ACCOUNT_NAMES = Object.keys(SIGN_IN_OF_ACCOUNT) as readonly SeedAccountName[]

export function seedProfile(name: SeedAccountName, password: PasswordDigest): Profile {
  return {
    id: namedId(`account:${name}`),
    email: `${name}@${SEED_MAIL_DOMAIN}`,
    phone: String(10_000_000_001 + SEED_ACCOUNT_NAMES.indexOf(name)),
    nickname: name,
    role: 'user',
    password,
    sign_in: SIGN_IN_OF_ACCOUNT[name],
    merged_into: name === 'merged' ? namedId('account:start') : null,
    wrong_passwords: 0,
    locked_until: null,
  }
}
