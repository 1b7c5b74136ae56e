import { answerObject, z } from '@/shared/contracts/content/schema'

/** The nickname as the server has stored it, which may differ from what was typed. */
export const StoredNickname = answerObject({ nickname: z.string() })
export type StoredNickname = z.infer<typeof StoredNickname>

const settings = z.record(z.string(), z.unknown()).optional().catch(undefined)

/** The settings of an account as older versions kept them on the server. */
export const ServerSettings = answerObject({ user_set: answerObject({ ui: settings, learning: settings }) })

/** How a learner reaches the people who help. */
export const SupportContact = answerObject({
  /** The picture of the code that a learner scans. */
  customer_service_qr_url: z.string().nullable().catch(null),
  enabled: z.boolean().catch(false),
  fallback_message: z.string().catch('扫码联系客服'),
  updated_at: z.string().nullable().catch(null),
})
export type SupportContact = z.infer<typeof SupportContact>
