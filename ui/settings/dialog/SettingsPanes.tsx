/*
 * Lays out one tab panel for each category and fills it with the settings of that category. The
 * savers are bound to their part on the way down: the general pane saves under 'learning', the
 * display pane under 'ui'. A category that has been shown joins a list and isn't taken off it,
 * which keeps its panel mounted along with the state inside.
 */
import { type ReactNode, useState } from 'react'
import { Button } from '@/ui/kit/buttons/Button'
import { SignOutIcon } from '@/ui/kit/icons/icons'
import { ScrollView } from '@/ui/kit/surfaces/ScrollView'
import { TabsContent } from '@/ui/kit/tabs/tabs'
import { AccountSettings } from '@/ui/settings/account/AccountSettings'
import { SETTINGS_CATEGORIES, type SettingsCategory } from '@/ui/settings/entries/categories'
import { MESSAGES_NOTIFICATIONS_ENTRY } from '@/ui/settings/entries/other-entries'
import { LearningSettings } from '@/ui/settings/learning/LearningSettings'
import { NotificationList, type NotificationListProps } from '@/ui/settings/notifications/NotificationList'
import { SettingsGroup } from '@/ui/settings/rows/SettingsGroup'
import type { useSettingsPage } from '@/ui/settings/rows/use-settings-page'
import { AboutSettings } from './AboutSettings'
import { paneClass } from './pane-class'
import { ShortcutSettings } from './ShortcutSettings'
import { UiSettings } from './UiSettings'

interface SettingsPanesProps {
  readonly category: SettingsCategory
  readonly settings: ReturnType<typeof useSettingsPage>
  readonly notifications: NotificationListProps
  readonly onRequestLogout: () => void
}

/** Each is drawn when it is first looked at, and then keeps its place while the learner looks at another. */
export function SettingsPanes({
  category: shown,
  settings: { preferences, saveField, saveNickname, handlePasswordSave },
  notifications,
  onRequestLogout,
}: SettingsPanesProps) {
  // Only grows, in the order of first visits: general and then about give ['general', 'about'],
  // and going back to general adds nothing.
  const [seen, setSeen] = useState<readonly SettingsCategory[]>([])
  // React allows a component to set its own state while rendering, and renders it again before its
  // children. The includes test ends this: without it each render would ask for another.
  if (!seen.includes(shown)) setSeen([...seen, shown])
  // The Record type makes a category without a pane a type error. Building all the elements costs
  // little, since an element runs nothing until it is mounted.
  const panes: Readonly<Record<SettingsCategory, ReactNode>> = {
    general: (
      <LearningSettings preferences={preferences} onSaveField={(patch) => saveField('learning', patch)} />
    ),
    display: <UiSettings preferences={preferences} onSaveField={(patch) => saveField('ui', patch)} />,
    shortcuts: <ShortcutSettings />,
    notifications: (
      <SettingsGroup title={MESSAGES_NOTIFICATIONS_ENTRY.label}>
        <NotificationList {...notifications} />
      </SettingsGroup>
    ),
    account: (
      <>
        <AccountSettings
          preferences={preferences}
          onNicknameSave={saveNickname}
          onPasswordSave={handlePasswordSave}
        />
        <div className="border-t pt-6">
          <Button variant="destructive" onClick={onRequestLogout}>
            <SignOutIcon />
            退出登录
          </Button>
        </div>
      </>
    ),
    about: <AboutSettings />,
  }
  // Same order as the tabs in the rail, as both go through SETTINGS_CATEGORIES; value ties each
  // panel to its tab.
  return SETTINGS_CATEGORIES.map((category) => (
    <TabsContent
      key={category}
      value={category}
      keepMounted={seen.includes(category)}
      // Tab leads to the controls, or to what scrolls where there are none.
      tabIndex={-1}
      className="min-h-0"
    >
      <ScrollView height="full" gutter="overlay" contentClassName={paneClass}>
        {panes[category]}
      </ScrollView>
    </TabsContent>
  ))
}
