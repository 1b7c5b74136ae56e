import type { KeyPlatform } from '@/shared/contracts/keys/chord'
import { getDesktopPlatform } from '@/ui/core/desktop/desktop-runtime'

/** Whose keyboard the learner has in front of them. In a plain browser the user agent tells. */
export function detectKeyPlatform(): KeyPlatform {
  const desktop = getDesktopPlatform()
  if (desktop !== null) return desktop === 'darwin' ? 'mac' : 'windows'
  if (typeof navigator === 'undefined') return 'mac'
  return /Mac|iPhone|iPad/.test(navigator.userAgent) ? 'mac' : 'windows'
}
