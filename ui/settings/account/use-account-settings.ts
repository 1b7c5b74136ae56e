/*
 * Holds the state behind the account pane and the handlers that change it. The nickname is a draft
 * beside the saved one from the preferences: typing checks it, saving sends its checked form, and
 * cancelling goes back to the saved one. A password is only passed on, with a busy flag around the
 * save.
 */
import { useState } from 'react'
import type { StoredNickname } from '@/shared/contracts/account/settings'
import { useAuthStore } from '@/ui/core/auth/auth-store'
import type { SettingsPreferences } from '@/ui/core/settings/use-settings'
import { nicknameSchema } from '@/ui/kit/account-fields/form-schemas'
import { useSavedField } from '@/ui/settings/rows/use-saved-field'
import { phoneDisplay } from './phone-display'

/** Gives the nickname as the server has stored it. */
export type SaveNickname = (nickname: string) => Promise<StoredNickname>

/** The key of the nickname's badge. */
const NICKNAME = 'nickname'

/** The nickname as it will be stored, or what is wrong with it. */
function checkNickname(text: string): { readonly value: string } | { readonly problem: string } {
  const { success, data, error } = nicknameSchema.safeParse(text)
  return success ? { value: data } : { problem: error.issues[0]?.message || '昵称格式不正确' }
}

/** What the account pane shows and does. */
export function useAccountSettings(preferences: SettingsPreferences | undefined) {
  const user = useAuthStore((state) => state.user)
  const savedNickname = preferences?.account.nickname ?? ''
  const [nickname, setNickname] = useState(savedNickname)
  const [nicknameError, setNicknameError] = useState('')
  const [isEditingNickname, setIsEditingNickname] = useState(false)
  const [savingNickname, setSavingNickname] = useState(false)
  const [passwordDialogOpen, setPasswordDialogOpen] = useState(false)
  const [savingPassword, setSavingPassword] = useState(false)
  const { savedField, showSaved } = useSavedField()

  const [knownNickname, setKnownNickname] = useState(savedNickname)
  // useState takes savedNickname on the first render only, so a later value, such as one that
  // loads afterwards, is copied into the draft here. Setting state while rendering makes React
  // render again before the old text is shown. knownNickname has to be updated too, or the
  // condition would stay true and the renders would not end.
  if (knownNickname !== savedNickname) {
    setKnownNickname(savedNickname)
    setNickname(savedNickname)
  }

  function handleNicknameChange(text: string): void {
    // The raw text is kept even when it fails the check, so the field shows what was typed.
    setNickname(text)
    const checked = checkNickname(text)
    setNicknameError('problem' in checked ? checked.problem : '')
  }

  async function handleNicknameSave(save: SaveNickname): Promise<void> {
    // Parsed again because the state holds the raw text, while save has to get the schema's
    // output.
    const checked = checkNickname(nickname)
    if ('problem' in checked) {
      setNicknameError(checked.problem)
      return
    }
    setSavingNickname(true)
    try {
      const stored = await save(checked.value)
      // The stored form replaces the draft, so the title is right even before the preferences
      // catch up.
      setNickname(stored.nickname)
      setIsEditingNickname(false)
      showSaved(NICKNAME)
    } catch {
      // The learner has been told, and can try again with what they typed.
    } finally {
      setSavingNickname(false)
    }
  }

  function handleNicknameCancel(): void {
    setNickname(savedNickname)
    setNicknameError('')
    setIsEditingNickname(false)
  }

  // Takes the save function first and gives the form its submit handler. There is no catch, so a
  // rejection reaches the form, which would otherwise report success; the busy flag is cleared
  // either way.
  const handlePasswordSubmit =
    (save: (oldPassword: string, newPassword: string) => Promise<void>) =>
    async (oldPassword: string, newPassword: string): Promise<void> => {
      setSavingPassword(true)
      try {
        await save(oldPassword, newPassword)
      } finally {
        setSavingPassword(false)
      }
    }

  const email = user?.email || '暂时获取不到邮箱'
  // The draft goes first, so the title follows the typing. An empty draft falls back to the saved
  // nickname, and when the result is empty or only blanks the title is the email address.
  const displayNickname = nickname || savedNickname
  const hasDisplayNickname = displayNickname.trim() !== ''
  return {
    email,
    accountTitle: hasDisplayNickname ? displayNickname : email,
    hasDisplayNickname,
    phoneDisplay: phoneDisplay(user?.phone),
    nickname,
    nicknameDirty: nickname !== savedNickname,
    nicknameError,
    isNicknameSaved: savedField === NICKNAME,
    isEditingNickname,
    setIsEditingNickname,
    savingNickname,
    handleNicknameChange,
    handleNicknameSave,
    handleNicknameCancel,
    passwordDialogOpen,
    setPasswordDialogOpen,
    savingPassword,
    handlePasswordSubmit,
  }
}
