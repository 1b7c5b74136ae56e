import { toast } from 'sonner'

/** The global search opens with it, and looks for its detail. */
const OPEN_SEARCH_EVENT = 'quorvane:open-search'

/** Offers to search for a word that the library doesn't have. `onGone` runs however the message goes. */
export function showMissingWordToast(word: string, onGone: () => void): void {
  toast(`词库里没有“${word}”`, {
    action: {
      label: '去搜索',
      onClick() {
        onGone()
        window.dispatchEvent(new CustomEvent(OPEN_SEARCH_EVENT, { detail: word }))
      },
    },
    onDismiss: onGone,
    onAutoClose: onGone,
  })
}
