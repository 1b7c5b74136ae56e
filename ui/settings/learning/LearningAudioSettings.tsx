/*
 * Draws the pronunciation group from two sources. Auto-play and the speeds are read from the local
 * preferences store and written by its setters, while accents and voice go through
 * useLearningFields, whose `field` returns the whole state of a row to be spread. A new row has to
 * take one of these two ways.
 */
import { SPEED_OPTIONS } from '@/ui/core/preferences/local-preferences'
import { useLocalPreferencesStore } from '@/ui/core/preferences/preferences-store'
import { LEARNING_AUDIO_SETTINGS_ENTRIES as entries } from '@/ui/settings/entries/learning-entries'
import { SettingsGroup } from '@/ui/settings/rows/SettingsGroup'
import { SwitchRow } from '@/ui/settings/rows/SwitchRow'
import { RadioRow } from './RadioRow'
import { SegmentedRow } from './SegmentedRow'
import { type LearningSettingsProps, useLearningFields } from './use-learning-fields'

/**
 * Labels may be reworded, but the values are what the preference holds. `as const` keeps them as
 * literal types, so the setter gets one of the three and not just a string.
 */
const AUTO_PLAY_MODES = [
  { value: 'on_appear', label: '判断前' },
  { value: 'on_reveal', label: '判断后详情' },
  { value: 'off', label: '不自动读' },
] as const
const ACCENTS = [
  { value: 'us', label: '美音' },
  { value: 'uk', label: '英音' },
] as const
const VOICES = [
  { value: 'female-1', label: '女声' },
  { value: 'male-1', label: '男声' },
] as const
/**
 * The value stays a number and only the label is text: 1.5 reads `1.5×`.
 */
const SPEEDS = SPEED_OPTIONS.map((value) => ({ value, label: `${value}×` }))

export function LearningAudioSettings(props: LearningSettingsProps) {
  const { field } = useLearningFields(props)
  const local = useLocalPreferencesStore()
  // A change of the word accent writes two fields at once: choosing 英音 gives `pronunciation` and
  // `word_accent` both the value 'uk'. Leave one out and the two could disagree. The sentence
  // accent needs no such function, as it stands for one field. The speeds share one setter, and
  // its first argument keeps word and sentence apart.
  return (
    <SettingsGroup title={entries.wordAutoPlay.group}>
      <RadioRow
        entry={entries.wordAutoPlay}
        options={AUTO_PLAY_MODES}
        value={local.wordAutoPlay}
        onChange={local.setWordAutoPlay}
      />
      <SwitchRow
        entry={entries.exampleAutoPlay}
        id="example-auto-play"
        value={local.exampleAutoPlay}
        onChange={local.setExampleAutoPlay}
      />
      <SegmentedRow
        entry={entries.wordAccent}
        options={ACCENTS}
        {...field('word_accent', (accent) => ({ pronunciation: accent, word_accent: accent }))}
      />
      <SegmentedRow entry={entries.sentenceAccent} options={ACCENTS} {...field('sentence_accent')} />
      <SegmentedRow entry={entries.sentenceVoice} options={VOICES} {...field('sentence_voice')} />
      <SegmentedRow
        entry={entries.wordSpeed}
        options={SPEEDS}
        value={local.speed.word}
        onChange={(speed) => local.setSpeed('word', speed)}
      />
      <SegmentedRow
        entry={entries.sentenceSpeed}
        options={SPEEDS}
        value={local.speed.sentence}
        onChange={(speed) => local.setSpeed('sentence', speed)}
      />
    </SettingsGroup>
  )
}
