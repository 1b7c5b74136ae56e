import { z } from '@/shared/contracts/content/schema'
import { useAuthStore } from '@/ui/core/auth/auth-store'
import { getStoredItem, setStoredItem } from '@/ui/core/storage/safe-storage'

/*
 * The pages that were open before somebody signed in or out. The window's history still holds them, and nobody may go
 * back to them: they belong to another learner, or to the way in. Like that history they outlive a reload.
 */
const STORAGE_KEY = 'former-pages'

const PageKeys = z.array(z.string()).catch([])

export function isFormer({ key }: NavigationHistoryEntry): boolean {
  return PageKeys.parse(JSON.parse(getStoredItem('session', STORAGE_KEY) ?? '[]')).includes(key)
}

function leavePagesBehind(): void {
  const open = navigation.currentEntry?.key
  const former = navigation.entries().flatMap(({ key }) => (key === open ? [] : [key]))
  setStoredItem('session', STORAGE_KEY, JSON.stringify(former))
}

/** Whether the learner has come to this page from another one since they signed in. */
export function hasPageBehind(): boolean {
  const before = navigation.entries()[(navigation.currentEntry?.index ?? 0) - 1]
  return before !== undefined && !isFormer(before)
}

/** Undoes every step to a former page. Called before the router is made, it acts before the router hears of the step. */
export function closeFormerPages(): void {
  useAuthStore.subscribe(({ user }, { user: userBefore }) => {
    if (user?.id !== userBefore?.id) leavePagesBehind()
  })

  // A page that the browser kept while another one was loaded still knows the learner of its time.
  window.addEventListener('pageshow', ({ persisted }) => {
    if (persisted) location.reload()
  })
  // One that it did not keep is loaded anew. It opens as the first page does.
  if (navigation.currentEntry && isFormer(navigation.currentEntry)) {
    history.replaceState(null, '', '/')
    leavePagesBehind()
  }

  let open = navigation.currentEntry
  navigation.addEventListener('currententrychange', () => {
    const { currentEntry } = navigation
    if (currentEntry && !isFormer(currentEntry)) open = currentEntry
  })
  window.addEventListener('popstate', (event) => {
    const { currentEntry } = navigation
    if (!open || !currentEntry || !isFormer(currentEntry)) return
    event.stopImmediatePropagation()
    history.go(open.index - currentEntry.index)
  })
}
