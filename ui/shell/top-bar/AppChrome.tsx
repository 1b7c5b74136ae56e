/*
 * Draws the top bar and hands the state of the window and the sidebar to the stylesheet as data
 * attributes. The sidebar state comes from a context and the wish to keep icons from the
 * preferences store, so a change of either draws the bar again. The history buttons take both
 * their disabled state and their action from useHistoryNavigation.
 */
import './app-chrome.css'
import { createPortal } from 'react-dom'
import { CurrentBookButton } from '@/ui/books/stage/CurrentBookButton'
import { getDesktopPlatform } from '@/ui/core/desktop/desktop-runtime'
import { useLocalPreferencesStore } from '@/ui/core/preferences/preferences-store'
import { Button } from '@/ui/kit/buttons/Button'
import { ChevronLeftIcon, ChevronRightIcon } from '@/ui/kit/icons/icons'
import { SidebarTrigger } from '@/ui/kit/sidebar/SidebarTrigger'
import { useSidebar } from '@/ui/kit/sidebar/sidebar-context'
import { SearchButton } from '@/ui/shell/search/SearchButton'
import { ShortcutsPanel } from './ShortcutsPanel'
import { useHistoryNavigation } from './use-history-navigation'

/** The top bar. It lies in the title bar of the window, whatever the page below does. */
export function AppChrome() {
  const { state } = useSidebar()
  const keepsIcons = useLocalPreferencesStore((preferences) => preferences.keepCollapsedSidebarIcons)
  // The portal puts the bar directly under body, outside the DOM of the page, while React contexts
  // such as the sidebar's still reach it. Without a desktop platform the attribute reads 'web'.
  // The icon attribute is left out when the preference is off, because undefined draws no
  // attribute at all.
  return createPortal(
    <div
      className="app-chrome"
      data-mode="user"
      data-platform={getDesktopPlatform() ?? 'web'}
      data-sidebar-state={state}
      data-sidebar-keep-icons={keepsIcons ? 'true' : undefined}
    >
      <div data-slot="app-chrome-actions">
        <SidebarTrigger data-sidebar-toggle="" variant="ghost-muted" aria-label="展开或收起侧边栏" />
        <HistoryButtons />
      </div>
      <div data-slot="app-chrome-book">
        <CurrentBookButton />
      </div>
      <div data-slot="app-chrome-search">
        <SearchButton />
      </div>
      <div data-slot="app-chrome-trailing">
        <ShortcutsPanel />
      </div>
    </div>,
    document.body,
  )
}

/**
 * Each press moves one entry, -1 for back and 1 for forward, and a side with nothing to reach is
 * disabled.
 */
function HistoryButtons() {
  const { canGoBack, canGoForward, go } = useHistoryNavigation()
  return (
    <div data-slot="app-chrome-history">
      <Button
        variant="ghost-muted"
        size="icon"
        aria-label="后退"
        disabled={!canGoBack}
        onClick={() => go(-1)}
      >
        <ChevronLeftIcon />
      </Button>
      <Button
        variant="ghost-muted"
        size="icon"
        aria-label="前进"
        disabled={!canGoForward}
        onClick={() => go(1)}
      >
        <ChevronRightIcon />
      </Button>
    </div>
  )
}
