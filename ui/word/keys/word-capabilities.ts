import { createWordCapabilityRegistry } from './word-capability-registry'

export type { WordCapabilities } from './word-capability-registry'

/** The places on this page that show a word. */
export const { registerWordCapabilities, pressWordKey, getWordShortcutTarget, getHomeReturnFocus } =
  createWordCapabilityRegistry()
