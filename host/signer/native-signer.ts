import { readdirSync, statSync } from 'node:fs'
import { createRequire } from 'node:module'
import { join } from 'node:path'
import { isRecord } from '@/shared/contracts/values/record'
import type { SignatureInput } from './canonical-text'

/** What the signer module offers; both operations answer at once. */
export interface NativeSigner {
  signRequest(input: SignatureInput): { readonly signature: string; readonly signatureVersion: string }
  deriveHardwareId(machineId: string): string
}

export interface SignerLoadFailure {
  readonly reason: string
  readonly cause?: unknown
  /** How far the attempt got. The one that got furthest explains best what is wrong. */
  readonly specificity: 0 | 1 | 2 | 3
}

export type SignerSearch =
  | { readonly kind: 'found'; readonly signer: NativeSigner }
  | {
      readonly kind: 'missing'
      readonly failures: readonly SignerLoadFailure[]
      readonly primary: SignerLoadFailure
    }

const MODULE_EXTENSION = '.cjs'

export interface InstalledFolders {
  readonly developmentMode: boolean
  readonly working: string
  /** The folder of the host's own code. */
  readonly host: string
  /** Missing where the shell installs nothing. */
  readonly resources: string | undefined
}

/** Where the signer may lie, the likeliest first. The working directory counts on a developer's run only. */
export function signerFolders({ developmentMode, working, host, resources }: InstalledFolders): string[] {
  const bases = [
    ...(developmentMode ? [working] : []),
    join(host, '..', '..'),
    ...(resources ? [join(resources, 'app.asar.unpacked')] : []),
  ]
  return bases.map((base) => join(base, 'dist', 'native', 'request-signer'))
}

function isNativeSigner(value: unknown): value is NativeSigner {
  return (
    isRecord(value) && typeof value.signRequest === 'function' && typeof value.deriveHardwareId === 'function'
  )
}

function tryFolder(folder: string): NativeSigner | SignerLoadFailure {
  let files: string[]
  try {
    if (!statSync(folder, { throwIfNoEntry: false })) {
      return { reason: `原生模块候选目录不存在: ${folder}`, specificity: 0 }
    }
    files = readdirSync(folder)
  } catch (cause) {
    return { reason: `原生模块候选目录无法枚举: ${folder}`, cause, specificity: 1 }
  }
  const name = files.find((file) => file.endsWith(MODULE_EXTENSION))
  if (!name) {
    return { reason: `原生模块候选目录中未找到 ${MODULE_EXTENSION} 文件: ${folder}`, specificity: 1 }
  }
  const file = join(folder, name)
  try {
    const loaded: unknown = createRequire(file)(file)
    return isNativeSigner(loaded) ? loaded : { reason: `原生模块导出形状不符: ${file}`, specificity: 2 }
  } catch (cause) {
    return { reason: `原生模块加载抛错: ${file}`, cause, specificity: 3 }
  }
}

/** Takes the first module that loads and offers both operations. */
export function findNativeSigner(folders: readonly string[]): SignerSearch {
  const failures: SignerLoadFailure[] = []
  let primary: SignerLoadFailure = {
    reason: '原生模块候选目录清单为空，本轮未做任何加载尝试',
    specificity: 0,
  }
  for (const folder of folders) {
    const outcome = tryFolder(folder)
    if (!('reason' in outcome)) return { kind: 'found', signer: outcome }
    failures.push(outcome)
    if (outcome.specificity >= primary.specificity) primary = outcome
  }
  return { kind: 'missing', failures, primary }
}

/** One failure that names the likeliest reason and lists everything that was tried. */
export function signerLoadFault(failures: readonly SignerLoadFailure[], primary: SignerLoadFailure): Error {
  const lines = [
    `原生模块加载失败: ${primary.reason}`,
    ...(failures.length > 0 ? [`本轮尝试过的候选（共 ${failures.length} 条）:`] : []),
    ...failures.map(({ reason }, index) => `${index + 1}. ${reason}`),
  ]
  return new Error(lines.join('\n'), { cause: primary.cause })
}
