/*
 * Puts the token vault on a fake computer whose disk and encryption can fail, and checks what can
 * be read in the same run and after a restart. Vaults from one computer share its disk but not
 * their memory: what only the first vault still knows was held in memory, and what a new one reads
 * came from the file. Faked timers hold back the retry of a failed write until a test moves them
 * on.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { createSessionTokenVault } from './session-token-vault'

const pair = { access_token: 'a2', refresh_token: 'r2' }

beforeEach(() => void vi.useFakeTimers())
afterEach(() => void vi.useRealTimers())

/** A computer whose disk and encryption the test can break; `restart` opens its vault anew. */
function computer(content: string | null = null) {
  // A full disk refuses writes but still deletes; a disk that is gone refuses both. Null content
  // means that there is no file.
  const disk = { content, isFull: false, isGone: false, canEncrypt: true }
  const logError = vi.fn()
  const warn = vi.fn()
  const invalidateGeneration = vi.fn()
  const restart = () =>
    createSessionTokenVault({
      encryption: {
        name: 'safeStorage',
        isAvailable: () => disk.canEncrypt,
        encrypt: (text) => new TextEncoder().encode(`locked ${text}`),
        decrypt: (bytes) => {
          const text = new TextDecoder().decode(bytes)
          // Content without the prefix fails to decrypt, as `foreign bytes` does below.
          if (!text.startsWith('locked ')) throw new Error('written by another computer')
          return text.slice('locked '.length)
        },
      },
      file: {
        exists: () => disk.content !== null,
        read: () => new TextEncoder().encode(disk.content ?? ''),
        write: (bytes) => {
          if (disk.isFull || disk.isGone) throw new Error('nothing can be written')
          disk.content = new TextDecoder().decode(bytes)
        },
        remove: () => {
          if (disk.isGone) throw new Error('nothing can be deleted')
          disk.content = null
        },
      },
      logError,
      warn,
      invalidateGeneration,
    })
  return { disk, restart, logError, warn, invalidateGeneration }
}

test('a session survives a restart, and with it what else the file held', () => {
  const { restart } = computer('locked {"access_token":"a1","refresh_token":"r1","device":"d"}')
  // The pair has no `device`, so the vault must merge it into what the file already holds.
  restart().commitSessionTokens(pair)
  expect(restart().readSessionTokens()).toEqual({ tokens: { ...pair, device: 'd' }, definitive: true })
})

test('no file means signed out', () => {
  expect(computer().restart().readSessionTokens()).toEqual({ tokens: {}, definitive: true })
})

// The rows fail at different steps: decryption, parsing, the type of a token, and the type of the
// whole payload.
test.each([
  ['written by another computer', 'foreign bytes'],
  ['会话 token 载荷不是合法 JSON', 'locked {"access_token":"a1'],
  ['Malformed desktop session token snapshot', 'locked {"access_token":1}'],
  ['Malformed desktop session token snapshot', 'locked ["a1"]'],
])('an unreadable session is not a missing one: %s', (message, content) => {
  const { disk, restart, logError } = computer(content)
  const vault = restart()
  expect(vault.readSessionTokens()).toEqual({ tokens: {}, definitive: false })
  expect(logError).toHaveBeenCalledWith('会话 token 读取失败', expect.objectContaining({ message }))
  // A failed read must leave the file alone, or a passing fault would sign the learner out for
  // good.
  expect(disk.content).toBe(content)

  disk.content = 'locked {"access_token":"a1"}'
  // The same vault reads the file again, so the earlier failure must not be remembered as the
  // answer.
  expect(vault.readSessionTokens()).toEqual({ tokens: { access_token: 'a1' }, definitive: true })
})

test('a session that cannot be stored lasts for the run, and until then no older one comes back', () => {
  const { disk, restart, logError } = computer('locked {"access_token":"a1","device":"d"}')
  const vault = restart()
  disk.isFull = true
  vault.commitSessionTokens(pair)
  expect(vault.readSessionTokens()).toEqual({ tokens: { ...pair, device: 'd' }, definitive: true })
  // The old `a1` file must be gone. Otherwise a restart would bring back the session that the new
  // one replaced.
  expect(restart().readSessionTokens()).toEqual({ tokens: {}, definitive: true })
  expect(logError).toHaveBeenCalledOnce()

  disk.isFull = false
  vault.commitSessionTokens({ access_token: 'a3', refresh_token: 'r3' })
  // Gives a retry left over from the first pair its chance to run; it must not overwrite `a3`.
  vi.runAllTimers()
  expect(restart().readSessionTokens().tokens).toEqual({
    access_token: 'a3',
    refresh_token: 'r3',
    device: 'd',
  })
})

test('a session whose file was held for a moment is stored after it, unless the learner has signed out', () => {
  const { disk, restart, logError } = computer()
  const vault = restart()
  disk.isFull = true
  vault.commitSessionTokens(pair)
  vi.advanceTimersByTime(2000)
  disk.isFull = false
  // An attempt has to fall within these 500 ms. Any attempt in the 2000 ms before fails again, and
  // must not add a second log entry.
  vi.advanceTimersByTime(500)
  expect(restart().readSessionTokens().tokens).toEqual(pair)
  expect(logError).toHaveBeenCalledOnce()

  disk.isFull = true
  vault.commitSessionTokens(pair)
  // The disk works again before the sign-out, so a retry that was still waiting would succeed and
  // bring the session back.
  disk.isFull = false
  vault.clearHostSession()
  vi.runAllTimers()
  expect(restart().readSessionTokens().tokens).toEqual({})
})

test('a disk that is gone keeps nobody from signing in, and the log tells what may come back', () => {
  const { disk, restart, logError } = computer('locked {"access_token":"a1"}')
  const vault = restart()
  disk.isGone = true
  vault.commitSessionTokens(pair)
  expect(vault.readSessionTokens().tokens).toEqual(pair)
  // Writing is tried first, then deleting the old file. Both failures are logged, because `a1`
  // stays on the disk and may return after a restart.
  expect(logError.mock.calls.map(([, failure]) => failure.message)).toEqual([
    'nothing can be written',
    'nothing can be deleted',
  ])
})

test('without encryption a session lasts for the run and leaves no file', () => {
  const { disk, restart, warn } = computer('locked {"access_token":"a1"}')
  disk.canEncrypt = false
  const vault = restart()
  vault.commitSessionTokens(pair)
  expect(vault.readSessionTokens().tokens).toEqual(pair)
  // The file from before has to go as well, not just the new pair stay unwritten.
  expect(disk.content).toBeNull()
  expect(warn).toHaveBeenCalledExactlyOnceWith(
    '[token] safeStorage 加密不可用：token 仅内存持有本次会话、不落盘；本机重启需重新登录。',
  )
  expect(restart().readSessionTokens().tokens).toEqual({})
})

test('on a full disk, signing out deletes what it cannot overwrite', () => {
  const { disk, restart, invalidateGeneration } = computer()
  const vault = restart()
  vault.commitSessionTokens(pair)
  disk.isFull = true
  vault.clearHostSession()
  expect(disk.content).toBeNull()
  expect(vault.readSessionTokens()).toEqual({ tokens: {}, definitive: true })
  // Once in all: the commit before the sign-out must not invalidate the generation.
  expect(invalidateGeneration).toHaveBeenCalledOnce()
})

test('signing out forgets the session even when the disk is gone, and says so', () => {
  const { disk, restart, invalidateGeneration } = computer()
  const vault = restart()
  vault.commitSessionTokens(pair)
  disk.isGone = true
  expect(() => vault.clearHostSession()).toThrow('Failed to clear persisted desktop session tokens')
  // The error reaches the caller only after memory is emptied and the generation invalidated.
  expect(vault.readSessionTokens()).toEqual({ tokens: {}, definitive: true })
  expect(invalidateGeneration).toHaveBeenCalledOnce()

  disk.isGone = false
  // The file still holds the old pair, so a second sign-out must try the disk again although
  // memory is already empty.
  vault.clearHostSession()
  expect(restart().readSessionTokens().tokens).toEqual({})
})
