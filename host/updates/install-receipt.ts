import { mkdirSync } from 'node:fs'
import { dirname } from 'node:path'
import { isRecord } from '@/shared/contracts/values/record'
import { writeStateFile } from './state-files'

/** A downloaded installer as the updater records it. */
export interface DownloadedFile {
  readonly fileName: string
  /** In base64. */
  readonly sha512: string
}

/** Proves after the upgrade that the installer in the updater's cache is the one that has been installed. */
export interface InstallReceipt extends DownloadedFile {
  readonly version: string
}

const INSTALLER_NAME = /^[^/\\:]+\.(?:exe|zip)$/i

export function parseDownloadedFile(value: unknown): DownloadedFile | null {
  if (!isRecord(value)) return null
  const { fileName, sha512 } = value
  if (typeof fileName !== 'string' || !INSTALLER_NAME.test(fileName)) return null
  return typeof sha512 === 'string' && sha512 !== '' ? { fileName, sha512 } : null
}

export function writeInstallReceipt(path: string, version: string, downloaded: unknown): void {
  const file = parseDownloadedFile(downloaded)
  if (!file || version === '') throw new Error('The updater has no valid record of the downloaded file')
  mkdirSync(dirname(path), { recursive: true })
  const receipt: InstallReceipt = { ...file, version }
  writeStateFile(path, receipt)
}

/** The receipt, if it is valid and of this version. */
export function matchInstallReceipt(value: unknown, version: string): InstallReceipt | null {
  const file = parseDownloadedFile(value)
  return file && isRecord(value) && value.version === version ? { ...file, version } : null
}
