import { randomBytes } from 'node:crypto'
import { z } from '@/shared/contracts/content/schema'
import { at } from './study-log'

export const Deferral = z.object({
  category: z.enum(['full_word', 'root_affix_section', 'sentence_analysis']),
  scope: z.enum(['category', 'borrowed']),
  window: z.enum(['10m', '1h', '24h', '30d']),
  resume_at: z.iso.datetime(),
  policy_version: z.number(),
  email: z.string().optional(),
  word_id: z.string().optional(),
  root_id: z.string().optional(),
})
export type Deferral = z.infer<typeof Deferral>

const version = z.string().regex(/^\d+(\.\d+)*$/)

/** What the control door can set, but for the study date, which is kept as a shift of the clock. */
export const Settings = z.object({
  wire_offset_ms: z.number(),
  min_version: version.nullable(),
  latest_version: version.nullable(),
  check_signature: z.boolean(),
  access_ttl_seconds: z.int().min(360),
  expiry_shift_seconds: z.number(),
  lock_seconds: z.int().min(1),
  content_version: z.string().min(1),
  audio_degraded: z.boolean(),
  cors_origin: z.string().nullable(),
  deferrals: z.array(Deferral),
})
export type Settings = z.infer<typeof Settings>

export const defaultSettings: Settings = {
  wire_offset_ms: 0,
  min_version: null,
  latest_version: null,
  check_signature: true,
  access_ttl_seconds: 1800,
  expiry_shift_seconds: 0,
  lock_seconds: 30,
  content_version: '1',
  audio_degraded: false,
  cors_origin: null,
  deferrals: [],
}

/** One pair of tokens of a session. The tokens themselves are computed anew from the secret when needed. */
const TokenPair = z.object({
  generation: z.number(),
  access_expires_at: at,
  rotated_at: at.nullable(),
})
export type TokenPair = z.infer<typeof TokenPair>

export const Session = z.object({
  id: z.string(),
  account_id: z.string(),
  opened_at: at,
  revoked: z.boolean(),
  pairs: z.array(TokenPair),
})
export type Session = z.infer<typeof Session>

export const CODE_PURPOSES = ['register', 'reset', 'challenge'] as const

export const EmailCode = z.object({
  email: z.string(),
  purpose: z.enum(CODE_PURPOSES),
  code: z.string(),
  sent_at: at,
  wrong_entries: z.number(),
  state: z.enum(['live', 'used', 'void']),
})
export type EmailCode = z.infer<typeof EmailCode>

export const LoginChallenge = z.object({
  id: z.string(),
  account_id: z.string(),
  sent_at: at,
  void: z.boolean(),
})
export type LoginChallenge = z.infer<typeof LoginChallenge>

/** Everything that belongs to no single account. */
export const ServerState = z.object({
  /** The study date of the last reset: the past of the sample accounts is counted back from it. */
  seeded_on: z.string(),
  study_shift_days: z.number().nullable(),
  token_secret: z.string(),
  settings: Settings,
  sessions: z.array(Session),
  codes: z.array(EmailCode),
  challenges: z.array(LoginChallenge),
})
export type ServerState = z.infer<typeof ServerState>

export function freshServerState(seededOn: string, studyShiftDays: number | null): ServerState {
  return {
    seeded_on: seededOn,
    study_shift_days: studyShiftDays,
    token_secret: randomBytes(32).toString('hex'),
    settings: { ...defaultSettings },
    sessions: [],
    codes: [],
    challenges: [],
  }
}
