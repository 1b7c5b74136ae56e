import { toast } from 'sonner'
import { OPEN_SEARCH_EVENT } from '@/ui/core/keys/open-search'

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
