import { useEffect } from 'react'
import { useSidebar } from './sidebar-context'

/** What an entry has opened can't stay without the sidebar, and the focus would be lost with both. */
export function useClosingWithSidebar(isOpen: boolean, setIsOpen: (open: boolean) => void): void {
  const { state } = useSidebar()
  // biome-ignore lint/correctness/useExhaustiveDependencies: only the sidebar's own change closes it
  useEffect(() => {
    if (state !== 'collapsed' || !isOpen) return
    setIsOpen(false)
    requestAnimationFrame(() => document.querySelector<HTMLElement>('[data-sidebar-toggle]')?.focus())
  }, [state])
}
