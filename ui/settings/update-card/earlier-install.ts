import { getSafeStorage } from '@/ui/core/storage/safe-storage'

const INSTALLATION_TRACES = ['qv_app_installation_id', 'remembered_email']

/** Whether the keys of local storage tell of an earlier use: what belongs to nobody may come from this very start. */
export function hasEarlierInstallTraces(keys: readonly string[]): boolean {
  return keys.some(
    (key) => INSTALLATION_TRACES.includes(key) || (key.startsWith('acct:') && !key.startsWith('acct:anon:')),
  )
}

let found = false

/** To be asked for before the page writes anything, since it soon leaves such traces itself. */
export function lookForEarlierInstall(): void {
  const storage = getSafeStorage('local')
  const keys = Array.from({ length: storage.length }, (_, index) => storage.key(index) ?? '')
  found = hasEarlierInstallTraces(keys)
}

/** Whether the application had been used on this computer before it was started. */
export const wasInstalledEarlier = () => found
