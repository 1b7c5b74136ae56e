/*
 * Shows the settings window and the question about signing out as two dialogs, never both asked to
 * be open at once. The owner holds open; this component holds isLeaving and a category of its own.
 * Each change from one to the other takes the same path: the next step is left with afterClosing,
 * the dialog shown is told to close, and the end of its closing comes in through the shared
 * onOpenChangeComplete.
 */
import { useRef, useState } from 'react'
import { Dialog, DialogContentCustomClose, DialogTitle } from '@/ui/kit/dialogs/dialog'
import { useAfterClosing } from '@/ui/kit/popups/use-after-closing'
import { LogoutConfirmDialog } from '@/ui/settings/account/LogoutConfirmDialog'
import { SETTINGS_CATEGORIES, type SettingsCategory } from '@/ui/settings/entries/categories'
import type { NotificationListProps } from '@/ui/settings/notifications/NotificationList'
import { findSettingsGroup } from './focus-setting'
import { SettingsPageView } from './SettingsPageView'

export interface SettingsDialogProps {
  readonly open: boolean
  readonly onOpenChange: (open: boolean) => void
  /**
   * Wins over the category kept inside; without it the dialog goes by its own.
   */
  readonly category?: SettingsCategory | undefined
  /** The title of the group at which it opens; without one it opens at the search. */
  readonly group?: string | undefined
  readonly onCategoryChange?: (category: SettingsCategory) => void
  readonly notifications: NotificationListProps
}

/**
 * All settings in one window. It makes way for the question whether to sign out, and comes back when the learner stays:
 * each of the two opens only once the other has gone.
 */
export function SettingsDialog({
  open,
  onOpenChange,
  category,
  group,
  onCategoryChange,
  notifications,
}: SettingsDialogProps) {
  const [ownCategory, setOwnCategory] = useState<SettingsCategory>(SETTINGS_CATEGORIES[0])
  // While this is true the window stays shut, whatever open says.
  const [isLeaving, setIsLeaving] = useState(false)
  const { afterClosing, onOpenChangeComplete } = useAfterClosing()
  // Searched for the named group when the dialog asks where focus goes first. With no group, or
  // none found, the search field gets it.
  const contentRef = useRef<HTMLDivElement>(null)
  const searchRef = useRef<HTMLInputElement>(null)

  function changeCategory(chosen: SettingsCategory): void {
    setOwnCategory(chosen)
    onCategoryChange?.(chosen)
  }

  return (
    <>
      <Dialog
        open={open && !isLeaving}
        onOpenChange={onOpenChange}
        onOpenChangeComplete={onOpenChangeComplete}
      >
        <DialogContentCustomClose
          ref={contentRef}
          size="settings"
          initialFocus={() =>
            (group && contentRef.current && findSettingsGroup(contentRef.current, group)) || searchRef.current
          }
          className="[--settings-rail-width:--spacing(44)]"
        >
          <DialogTitle className="sr-only">设置</DialogTitle>
          <SettingsPageView
            searchRef={searchRef}
            category={category ?? ownCategory}
            onCategoryChange={changeCategory}
            notifications={notifications}
            onRequestLogout={() => {
              // Left before the closing is asked for, so that the step is waiting when the closing
              // ends. Setting isLeaving right here would open the question while the window is
              // still going.
              afterClosing(() => setIsLeaving(true))
              onOpenChange(false)
            }}
            onClose={() => onOpenChange(false)}
          />
        </DialogContentCustomClose>
      </Dialog>
      <LogoutConfirmDialog
        open={isLeaving}
        onOpenChange={(isOpen) => {
          // Only closing matters here, as isLeaving alone opens the question.
          if (isOpen) return
          afterClosing(() => onOpenChange(true))
          setIsLeaving(false)
        }}
        onOpenChangeComplete={onOpenChangeComplete}
      />
    </>
  )
}
