/*
 * Defines the language, font size, theme and sound settings with their defaults, and turns a value
 * into a record of them.
 */
import type { z } from '@/shared/contracts/content/schema'
import { flag, lenientRecord, oneOf } from './lenient'

export const UI_LANGUAGES = ['zh-CN', 'en-US'] as const
export const FONT_SIZES = ['small', 'medium', 'large'] as const
export const THEMES = ['light', 'dark', 'auto'] as const

export const uiSettings = lenientRecord({
  language: oneOf(UI_LANGUAGES, 'zh-CN'),
  font_size: oneOf(FONT_SIZES, 'medium'),
  theme: oneOf(THEMES, 'auto'),
  sound_enabled: flag(true),
})

export type UiSettingsRecord = Readonly<z.infer<typeof uiSettings>>

export function normalizeUiSettings(value: unknown): UiSettingsRecord {
  return uiSettings.parse(value)
}

/**
 * An empty record takes the default for all four: zh-CN, medium, auto and sound on.
 */
export const defaultUiSettings = normalizeUiSettings({})
