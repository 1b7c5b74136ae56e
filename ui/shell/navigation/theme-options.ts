/*
 * Holds the theme choices with their labels and icons, and finds the one for a given value; an
 * unknown or undefined value gives 跟随系统.
 */
import { MonitorIcon, MoonIcon, SunIcon } from '@/ui/kit/icons/icons'

const followSystem = { value: 'auto', label: '跟随系统', icon: MonitorIcon } as const

export const themeOptions = [
  { value: 'light', label: '亮色', icon: SunIcon },
  { value: 'dark', label: '暗色', icon: MoonIcon },
  followSystem,
] as const

export type ThemeOption = (typeof themeOptions)[number]

export const themeOptionOf = (theme: string | undefined): ThemeOption =>
  themeOptions.find(({ value }) => value === theme) ?? followSystem
