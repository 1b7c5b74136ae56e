import { randomUuid } from '@/shared/contracts/ids/uuid'
import { getDesktopBridge } from '@/ui/core/desktop/desktop-runtime'
import { getStoredItem, setStoredItem } from '@/ui/core/storage/safe-storage'

const INSTALLATION_ID_KEY = 'qv_app_installation_id'

/** Tells this installation from others, whoever is signed in. */
export function getAppInstallationId(): string {
  const stored = getStoredItem('local', INSTALLATION_ID_KEY)
  if (stored) return stored
  const id = randomUuid()
  setStoredItem('local', INSTALLATION_ID_KEY, id)
  return id
}

/** Lets the host name the installation to support. */
export async function shareInstallationId(): Promise<void> {
  const bridge = getDesktopBridge()
  if (typeof bridge?.setInstallationId !== 'function') return
  await bridge.setInstallationId(getAppInstallationId()).catch((error: unknown) => {
    console.warn('[analytics] 本机安装标识没有交给桌面端', error)
  })
}
