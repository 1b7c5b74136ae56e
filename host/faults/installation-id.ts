import { tagInstallationId } from './error-reporting'

const MAX_LENGTH = 128

let installationId: string | null = null

/** The page makes the id and keeps it; the host needs it for support and in its error reports. */
export function keepInstallationId(value: unknown): void {
  if (typeof value !== 'string' || value === '' || value.length > MAX_LENGTH) {
    throw new Error('Invalid installation id')
  }
  installationId = value
  tagInstallationId(value)
}

/** Null until the page has told it in this run. */
export function getAppInstallationId(): string | null {
  return installationId
}
