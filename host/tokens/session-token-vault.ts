import { readTokenSnapshot, type SessionTokens, type TokenSnapshot } from './token-snapshot'

/** The operating system's encryption of texts. */
export interface TextEncryption {
  readonly name: string
  isAvailable(): boolean
  encrypt(text: string): Uint8Array
  decrypt(bytes: Uint8Array): string
}

export interface TokenFile {
  exists(): boolean
  read(): Uint8Array
  /** Replaces the file whole, or leaves it as it was and fails. */
  write(bytes: Uint8Array): void
  /** A missing file is no failure. */
  remove(): void
}

export interface VaultDependencies {
  readonly encryption: TextEncryption
  readonly file: TokenFile
  readonly logError: (message: string, failure: unknown) => void
  readonly warn: (message: string) => void
  /** Makes the host ignore the answers of all sign-ins and refreshes under way. */
  readonly invalidateGeneration: () => void
}

export interface TokensInForce {
  readonly tokens: SessionTokens
  /** False when a stored session may exist but could not be read. */
  readonly definitive: boolean
}

export interface TokenPair {
  readonly access_token: string
  readonly refresh_token: string
}

/** Security software may hold a new file for a moment. */
const STORE_AGAIN_AFTER_MS = 500

/** Keeps the learner's session: in memory, and encrypted in a file where the system can encrypt. */
export function createSessionTokenVault(dependencies: VaultDependencies) {
  const { encryption, file } = dependencies
  let held: SessionTokens | null = null
  let memoryOnly: SessionTokens = {}
  let warned = false

  function canEncrypt(): boolean {
    const available = encryption.isAvailable()
    if (!available && !warned) {
      warned = true
      dependencies.warn(
        `[token] ${encryption.name} 加密不可用：token 仅内存持有本次会话、不落盘；本机重启需重新登录。`,
      )
    }
    return available
  }

  function readStored(): TokenSnapshot {
    if (!canEncrypt()) return { kind: 'loaded', tokens: memoryOnly }
    return readTokenSnapshot(file.exists, () => encryption.decrypt(file.read()))
  }

  function readSessionTokens(): TokensInForce {
    if (held) return { tokens: held, definitive: true }
    const stored = readStored()
    if (stored.kind === 'unreadable') {
      dependencies.logError('会话 token 读取失败', stored.error)
      return { tokens: {}, definitive: false }
    }
    held = stored.kind === 'loaded' ? stored.tokens : {}
    return { tokens: held, definitive: true }
  }

  function persistSessionTokens(tokens: SessionTokens): void {
    if (canEncrypt()) {
      file.write(encryption.encrypt(JSON.stringify(tokens)))
      return
    }
    file.remove()
    memoryOnly = tokens
  }

  /**
   * Takes a new pair, beside which the server accepts no older one. What can't be stored is held until it can, and the
   * older file goes, so that no other session comes back at the next start.
   */
  function commitSessionTokens({ access_token, refresh_token }: TokenPair): void {
    const tokens = { ...readSessionTokens().tokens, access_token, refresh_token }
    held = tokens
    try {
      persistSessionTokens(tokens)
    } catch (failure) {
      dependencies.logError('会话 token 没有存盘，仅内存持有：存盘成功前重启需重新登录', failure)
      removeOlderFile()
      storeLater(tokens)
    }
  }

  /** Until it succeeds, or a newer pair or a sign-out has taken its place. */
  function storeLater(tokens: SessionTokens): void {
    setTimeout(() => {
      if (held !== tokens) return
      try {
        persistSessionTokens(tokens)
      } catch {
        storeLater(tokens)
      }
    }, STORE_AGAIN_AFTER_MS)
  }

  function removeOlderFile(): void {
    try {
      file.remove()
    } catch (failure) {
      dependencies.logError('旧的会话 token 没有删除，下次存盘时覆盖', failure)
    }
  }

  /** Signs this computer out. A failed step does not stop the next, so that as little as possible remains. */
  function clearHostSession(): void {
    wipeSessionTokens({
      persist: persistSessionTokens,
      removePersisted: file.remove,
      clearMemory: () => {
        held = {}
        memoryOnly = {}
      },
      invalidateGeneration: dependencies.invalidateGeneration,
    })
  }

  return { readSessionTokens, commitSessionTokens, clearHostSession }
}

export type SessionTokenVault = ReturnType<typeof createSessionTokenVault>

interface WipeSteps {
  readonly persist: (tokens: SessionTokens) => void
  readonly removePersisted: () => void
  readonly clearMemory: () => void
  readonly invalidateGeneration: () => void
}

function wipeSessionTokens(steps: WipeSteps): void {
  const failures: unknown[] = []
  const attempt = (step: () => void): boolean => {
    try {
      step()
      return true
    } catch (failure) {
      failures.push(failure)
      return false
    }
  }

  const cleared = attempt(() => steps.persist({})) || attempt(steps.removePersisted)
  if (cleared) failures.length = 0
  attempt(steps.clearMemory)
  attempt(steps.invalidateGeneration)
  if (failures.length === 0) return
  throw new AggregateError(
    failures,
    cleared
      ? 'Failed to finalize desktop session cleanup'
      : 'Failed to clear persisted desktop session tokens',
  )
}
