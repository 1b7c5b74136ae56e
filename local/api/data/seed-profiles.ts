/*
 * Derives whole account profiles from a short list of names, so that a name alone is enough to
 * work out an account's address, phone and way of signing in. The table of sign-in states defines
 * which names exist, and the ordered list gives each name its number. The small functions for id,
 * address and phone are what seedProfile is put together from, and they can be called without a
 * password or a profile.
 */
import type { PasswordDigest, Profile } from './account'
import { namedId } from './ids'

/**
 * The top-level name localhost is reserved, so these addresses cannot be public mailboxes.
 */
export const SEED_MAIL_DOMAIN = 'mail.localhost'

/**
 * The keys are the source of SeedAccountName, and "as const" keeps the values as exact literals
 * instead of plain strings. Several names share the state open: signing in works alike for them,
 * and only the name tells them apart here.
 */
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
  middle: 'open',
  abroad: 'abroad',
  merged: 'merged',
  locked: 'locked',
  banned: 'banned',
} as const

export type SeedAccountName = keyof typeof SIGN_IN_OF_ACCOUNT

/**
 * The order matters, because seedPhone counts by it: a name put in the middle moves the phone of
 * each name after it, while one added at the end moves none. The type only refuses unknown names,
 * so a new key of the table above has to be added here by hand.
 */
export const SEED_ACCOUNT_NAMES: readonly SeedAccountName[] = [
  'new',
  'start',
  'cards',
  'other',
  'review',
  'due',
  'browse',
  'notebook',
  'affix',
  'middle',
  'abroad',
  'merged',
  'locked',
  'banned',
]

export const seedId = (name: SeedAccountName) => namedId(`account:${name}`)
export const seedAddress = (name: SeedAccountName) => `${name}@${SEED_MAIL_DOMAIN}`
/**
 * The place in the list is added to a fixed start: new has place 0 and gets 10000000001, merged
 * has place 11 and gets 10000000012. The sum stays at eleven digits, so no padding is needed.
 */
export const seedPhone = (name: SeedAccountName) => String(10_000_000_001 + SEED_ACCOUNT_NAMES.indexOf(name))

export function seedProfile(name: SeedAccountName, password: PasswordDigest): Profile {
  // Only merged points to another account, and it does so by computing the id of start from its
  // name, so neither profile has to exist before the other. The account called locked differs by
  // its sign_in value alone; its count of wrong passwords and locked_until begin like those of the
  // others.
  return {
    id: seedId(name),
    email: seedAddress(name),
    phone: seedPhone(name),
    nickname: name,
    role: 'user',
    password,
    sign_in: SIGN_IN_OF_ACCOUNT[name],
    merged_into: name === 'merged' ? seedId('start') : null,
    wrong_passwords: 0,
    locked_until: null,
  }
}
