import { type FocusEvent, type RefObject, useCallback, useLayoutEffect, useRef } from 'react'

/** Which part of the row had the focus: the tab of a value, whichever tab is selected, or the more button. */
type FocusMemory = { readonly tab: string } | 'selected' | 'more' | null

interface FocusMemoryInput {
  readonly containerRef: RefObject<HTMLElement | null>
  readonly selectedValue: string | undefined
  /** Marks the row's menus, which lie elsewhere in the document. */
  readonly menuId: string
}

function rememberedPart(element: Element): FocusMemory {
  const tab = element.closest<HTMLElement>('[data-overflow-key]')
  if (!tab) return 'more'
  return tab.hasAttribute('data-overflow-collapsed') ? 'selected' : { tab: tab.dataset.overflowKey ?? '' }
}

function nothingHasFocus(): boolean {
  const focused = document.activeElement
  return !focused || focused === document.body || !focused.isConnected
}

/** When a change of layout takes the focused tab away, the focus goes on to what stands for it now. */
export function useTabFocusMemory({ containerRef, selectedValue, menuId }: FocusMemoryInput) {
  const memory = useRef<FocusMemory>(null)

  const restoreFocus = useCallback(() => {
    const container = containerRef.current
    const remembered = memory.current
    if (!container || !remembered || !nothingHasFocus()) return
    const tabs = [...container.querySelectorAll<HTMLElement>('[data-overflow-key]')]
    const tabOf = (value: string | undefined) => tabs.find((tab) => tab.dataset.overflowKey === value)
    const more = container.querySelector<HTMLElement>('[data-slot=overflow-tabs-more]')
    const own = typeof remembered === 'object' ? tabOf(remembered.tab) : undefined
    const heir = own ?? (remembered === 'selected' ? undefined : more) ?? tabOf(selectedValue)
    heir?.focus()
  }, [containerRef, selectedValue])
  useLayoutEffect(restoreFocus)

  return {
    restoreFocus,
    onFocus({ target }: FocusEvent) {
      if (containerRef.current?.contains(target)) memory.current = rememberedPart(target)
    },
    onBlur({ target, relatedTarget }: FocusEvent) {
      if (relatedTarget) {
        const staysInside =
          containerRef.current?.contains(relatedTarget) ||
          relatedTarget.closest(`[data-overflow-menu="${menuId}"]`) !== null
        if (!staysInside) memory.current = null
        return
      }
      // The window lost the focus, or the learner clicked on nothing; else the element itself has just gone.
      queueMicrotask(() => {
        if (target.isConnected) memory.current = null
      })
    },
  }
}
