/*
 * Draws the submenu for the theme and saves the choice in the learner's settings. What is marked
 * follows from those settings, with no state kept here.
 */
import { toast } from 'sonner'
import { normalizeError } from '@/ui/core/failures/normalize-error'
import { useSettings } from '@/ui/core/settings/use-settings'
import {
  DropdownMenuRadioGroup,
  DropdownMenuRadioItem,
  DropdownMenuSub,
  DropdownMenuSubContent,
  DropdownMenuSubTrigger,
  DropdownMenuValue,
} from '@/ui/kit/popups/dropdown-menu'
import { type ThemeOption, themeOptionOf, themeOptions } from './theme-options'

/** Part of a menu: light, dark or as the system has it. */
export function ThemePreferenceMenu() {
  const { preferences, updateSettings } = useSettings()
  // The preferences may not be there yet; `themeOptionOf` is then given undefined and still has to
  // yield an option, since its icon and label are drawn at once.
  const current = themeOptionOf(preferences?.ui.theme)
  const CurrentIcon = current.icon

  async function choose({ value: theme }: ThemeOption) {
    // Picking the marked theme again sends no update.
    if (theme === current.value) return
    try {
      // The await is needed for a rejected update to reach the catch below, which turns it into a
      // toast.
      await updateSettings('ui', { theme })
    } catch (error) {
      const { userMessage } = normalizeError(error, { action: 'updateUserSettings' })
      toast.error('主题切换失败', { description: userMessage })
    }
  }

  return (
    <DropdownMenuSub>
      <DropdownMenuSubTrigger>
        <CurrentIcon />
        主题样式
        <DropdownMenuValue>{current.label}</DropdownMenuValue>
      </DropdownMenuSubTrigger>
      <DropdownMenuSubContent>
        <DropdownMenuRadioGroup value={current.value}>
          {themeOptions.map((option) => {
            const { value, label, icon: Icon } = option
            return (
              <DropdownMenuRadioItem key={value} value={value} onClick={() => void choose(option)}>
                <Icon />
                {label}
              </DropdownMenuRadioItem>
            )
          })}
        </DropdownMenuRadioGroup>
      </DropdownMenuSubContent>
    </DropdownMenuSub>
  )
}
