/*
 * Draws the account pane from what useAccountSettings returns and passes the save functions from
 * the props to that hook's handlers. Nickname and password state stay in the hook. What is handled
 * here is the focus: two refs and a layout effect bring it back to the edit button once the
 * nickname editor has gone.
 */
import { useLayoutEffect, useRef } from 'react'
import type { SettingsPreferences } from '@/ui/core/settings/use-settings'
import { Button } from '@/ui/kit/buttons/Button'
import { PencilIcon } from '@/ui/kit/icons/icons'
import { SectionTitle } from '@/ui/kit/surfaces/SectionTitle'
import { ACCOUNT_SETTINGS_ENTRIES } from '@/ui/settings/entries/other-entries'
import { SavedStatus } from '@/ui/settings/rows/SavedStatus'
import { SettingRow } from '@/ui/settings/rows/SettingRow'
import { SettingsGroup } from '@/ui/settings/rows/SettingsGroup'
import { ChangePasswordDialog } from './ChangePasswordDialog'
import { NicknameEditor } from './NicknameEditor'
import { type SaveNickname, useAccountSettings } from './use-account-settings'

export interface AccountSettingsProps {
  /**
   * Undefined counts as an empty saved nickname, so the title is then the email address unless a
   * nickname has been typed.
   */
  readonly preferences: SettingsPreferences | undefined
  /**
   * Has to reject when nothing was stored, because the hook closes the editor and shows the saved
   * badge as soon as it resolves.
   */
  readonly onNicknameSave: SaveNickname
  /**
   * Has to reject when the password was not changed, because the form takes a resolved promise as
   * success and closes the dialog.
   */
  readonly onPasswordSave: (oldPassword: string, newPassword: string) => Promise<void>
}

/** Who is signed in, and what they can change about it. */
export function AccountSettings({ preferences, onNicknameSave, onPasswordSave }: AccountSettingsProps) {
  const account = useAccountSettings(preferences)
  const { isEditingNickname } = account
  const { password, phone, email } = ACCOUNT_SETTINGS_ENTRIES
  // Null while the editor is open, since the button is not rendered then. React attaches it again
  // before the layout effect runs.
  const editRef = useRef<HTMLButtonElement>(null)
  // Holds the value from the effect's last run, to tell a closing editor from one that was never
  // open. A ref does this without another render.
  const wasEditing = useRef(false)

  // When the focused element leaves the document, the browser falls back to the body, and this
  // puts the focus on the edit button before the next paint. After a save with Enter, wasEditing
  // is true, isEditingNickname is false and the body is active, so the button gets it. Focus that
  // the learner has moved elsewhere is left alone, and nothing happens on the first mount.
  useLayoutEffect(() => {
    // The editor has taken the focus with it.
    const isLost = wasEditing.current && !isEditingNickname && document.activeElement === document.body
    if (isLost) editRef.current?.focus()
    // Updated after the check, or the check would compare the new value with itself and never see
    // the editor close.
    wasEditing.current = isEditingNickname
  }, [isEditingNickname])

  return (
    <div className="flex flex-col gap-section">
      <div className="flex flex-col gap-3">
        <div className="flex items-center justify-between gap-4">
          <div className="flex min-w-0 flex-col gap-1">
            <SectionTitle className="truncate">{account.accountTitle}</SectionTitle>
            {account.hasDisplayNickname && (
              <p className="truncate text-control text-muted-foreground">{account.email}</p>
            )}
          </div>
          {!isEditingNickname && (
            <div className="flex shrink-0 items-center gap-2">
              <SavedStatus visible={account.isNicknameSaved} />
              <Button ref={editRef} variant="outline" onClick={() => account.setIsEditingNickname(true)}>
                <PencilIcon data-icon="inline-start" />
                编辑资料
              </Button>
            </div>
          )}
        </div>
        {isEditingNickname && (
          <NicknameEditor
            nickname={account.nickname}
            error={account.nicknameError}
            isDirty={account.nicknameDirty}
            isSaving={account.savingNickname}
            onChange={account.handleNicknameChange}
            onSave={() => account.handleNicknameSave(onNicknameSave)}
            onCancel={account.handleNicknameCancel}
          />
        )}
      </div>

      <SettingsGroup title={password.group}>
        <SettingRow label={password.label} description={password.description}>
          <Button
            variant="outline"
            aria-haspopup="dialog"
            onClick={() => account.setPasswordDialogOpen(true)}
          >
            修改
          </Button>
        </SettingRow>
        <SettingRow label={phone.label}>
          <span className="text-control tabular-nums">{account.phoneDisplay}</span>
        </SettingRow>
        <SettingRow label={email.label}>
          <span className="wrap-anywhere text-control">{account.email}</span>
        </SettingRow>
      </SettingsGroup>

      <ChangePasswordDialog
        open={account.passwordDialogOpen}
        onOpenChange={account.setPasswordDialogOpen}
        onSubmit={account.handlePasswordSubmit(onPasswordSave)}
        loading={account.savingPassword}
      />
    </div>
  )
}
