import { type Ref, useEffect, useRef, useState } from 'react'
import { CloseButton } from '@/ui/kit/buttons/CloseButton'
import { useKeptFocus } from '@/ui/kit/surfaces/use-kept-focus'
import { Tabs } from '@/ui/kit/tabs/tabs'
import type { SettingsCategory } from '@/ui/settings/entries/categories'
import type { SettingsEntry } from '@/ui/settings/entries/settings-entry'
import type { NotificationListProps } from '@/ui/settings/notifications/NotificationList'
import { useSettingsPage } from '@/ui/settings/rows/use-settings-page'
import { focusSetting } from './focus-setting'
import { SettingsPanes } from './SettingsPanes'
import { SettingsRail } from './SettingsRail'
import { SettingsSearchResults } from './SettingsSearchResults'
import { SettingsSkeleton } from './SettingsSkeleton'

interface SettingsPageViewProps {
  readonly searchRef: Ref<HTMLInputElement>
  readonly category: SettingsCategory
  readonly onCategoryChange: (category: SettingsCategory) => void
  readonly notifications: NotificationListProps
  readonly onRequestLogout: () => void
  readonly onClose: () => void
}

/** The categories with their search on the left; on the right the settings of one, or what the search found. */
export function SettingsPageView({
  searchRef,
  category,
  onCategoryChange,
  notifications,
  onRequestLogout,
  onClose,
}: SettingsPageViewProps) {
  const settings = useSettingsPage()
  const [query, setQuery] = useState('')
  const isSearching = query.trim() !== ''
  const resultsRef = useRef<HTMLDivElement>(null)
  const paneRef = useRef<HTMLDivElement>(null)
  const chosen = useRef<SettingsEntry>(null)

  function showCategory(next: SettingsCategory): void {
    setQuery('')
    onCategoryChange(next)
  }

  // The setting is there only once its pane has taken the place of the results.
  useEffect(() => {
    if (chosen.current && paneRef.current) focusSetting(paneRef.current, chosen.current)
    chosen.current = null
  })

  // A notification may lead to another pane, and goes with its own.
  useKeptFocus(() => {
    const panel = paneRef.current?.querySelector<HTMLElement>('[role=tabpanel]:not([inert])')
    panel?.focus({ preventScroll: true })
  })

  return (
    <Tabs orientation="vertical" value={category} className="min-h-0 flex-1 gap-0">
      <SettingsRail
        searchRef={searchRef}
        query={query}
        onQueryChange={setQuery}
        resultsRef={resultsRef}
        onCategoryChoice={showCategory}
      />
      <div ref={paneRef} className="flex min-w-0 flex-1 flex-col">
        <div className="flex shrink-0 justify-end p-2">
          <CloseButton label="关闭设置" onClick={onClose} />
        </div>
        {settings.loading ? (
          <SettingsSkeleton />
        ) : (
          <>
            {isSearching && (
              <SettingsSearchResults
                // Another text starts with no result highlighted, at the top.
                key={query}
                ref={resultsRef}
                query={query}
                onQueryChange={setQuery}
                onChoose={(entry) => {
                  chosen.current = entry
                  showCategory(entry.category)
                }}
              />
            )}
            {/* Behind the results they keep their place, and what was typed into them. */}
            <div hidden={isSearching} className="contents">
              <SettingsPanes
                category={category}
                settings={settings}
                notifications={notifications}
                onRequestLogout={onRequestLogout}
              />
            </div>
          </>
        )}
      </div>
    </Tabs>
  )
}
