import { toast } from 'sonner'
import { afterEach, beforeEach, vi } from 'vitest'
import { useAuthStore } from '@/ui/core/auth/auth-store'
import { offlineOutbox } from '@/ui/core/outbox/offline-outbox'
import { switchStorageAccount } from '@/ui/core/storage/account-scope'
import { drawOnPage } from '@/ui/kit/theme/drawn-page.fixture'

/** For tests in which words are judged: each is that of a signed-in learner, and leaves nothing to the next. */
export function signInForEachTest(): void {
  beforeEach(() => {
    vi.spyOn(console, 'info').mockImplementation(() => {})
    vi.spyOn(console, 'warn').mockImplementation(() => {})
    switchStorageAccount('42')
    useAuthStore.setState({ user: { id: '42', role: 'user' }, isAuthenticated: true, isConfirmed: true })
  })
  afterEach(async () => {
    drawOnPage(null)
    vi.useRealTimers()
    // A session whose screen has gone is settled in the next turn.
    await new Promise((resolve) => setTimeout(resolve))
    toast.dismiss()
    await offlineOutbox.whenIdle()
    switchStorageAccount(null)
    localStorage.clear()
    vi.unstubAllGlobals()
    vi.restoreAllMocks()
  })
}
