/*
 * Offers the settings of the word card in a popover, where every change takes effect at once and
 * there is nothing to confirm. The values come from two places: the local preferences store and
 * the canvas columns. Changes go three ways: the accent and the side of the root column are saved
 * with the user settings, the automatic reading and the expanded materials go to the preferences
 * store, and the visibility of columns goes to the canvas column setters.
 */
import { type ReactNode, useId } from 'react'
import type { Accent } from '@/shared/contracts/content/voices'
import type { WordAutoPlayMode } from '@/ui/core/preferences/local-preferences'
import { useLocalPreferencesStore } from '@/ui/core/preferences/preferences-store'
import { useUpdateUserSettings } from '@/ui/core/settings/user-settings'
import { Button } from '@/ui/kit/buttons/Button'
import { SegmentedControl, type SegmentedOption } from '@/ui/kit/fields/SegmentedControl'
import { Switch } from '@/ui/kit/fields/Switch'
import { SettingsIcon } from '@/ui/kit/icons/icons'
import { Popover, PopoverContent, PopoverTitle, PopoverTrigger } from '@/ui/kit/popups/popover'
import {
  setCanvasColumnHidingAllowed,
  setCanvasColumnShown,
  useCanvasColumns,
} from '@/ui/word/canvas/canvas-columns'

/**
 * The values are the ones that are stored and the labels are only for display, so a label can
 * change freely while a value can't.
 */
const accents: readonly SegmentedOption<Accent>[] = [
  { value: 'us', label: '美音' },
  { value: 'uk', label: '英音' },
]
/**
 * Reading aloud has three choices here, while the example sentence below has just a switch, on or
 * off.
 */
const autoPlayModes: readonly SegmentedOption<WordAutoPlayMode>[] = [
  { value: 'on_appear', label: '出现时' },
  { value: 'on_reveal', label: '揭示时' },
  { value: 'off', label: '不读' },
]
const sides: readonly SegmentedOption<'left' | 'right'>[] = [
  { value: 'left', label: '左' },
  { value: 'right', label: '右' },
]

/**
 * Lays out one setting with its name on the left and its control on the right. It doesn't tie the
 * two together for screen readers: a segmented control brings its own aria label, and a toggle
 * passes in a real label element.
 */
function Row({ label, children }: { readonly label: ReactNode; readonly children: ReactNode }) {
  return (
    <div className="flex min-h-control-md items-center justify-between gap-4">
      {label}
      {children}
    </div>
  )
}

interface ToggleProps {
  readonly label: string
  readonly checked: boolean
  readonly disabled?: boolean
  readonly onChange: (checked: boolean) => void
}

/**
 * The generated id joins the label to its switch, so a press on the text switches it too. Being
 * unique for each instance, it lets several toggles stand in one popover without clashing.
 */
function Toggle({ label, checked, disabled, onChange }: ToggleProps) {
  const id = useId()
  return (
    <Row label={<label htmlFor={id}>{label}</label>}>
      <Switch id={id} checked={checked} disabled={disabled} onCheckedChange={onChange} />
    </Row>
  )
}

/** The settings that change the card, until the settings dialog has them. */
export function CardSettings() {
  const preferences = useLocalPreferencesStore()
  const columns = useCanvasColumns()
  // Each call sends only the one field that changed, nested under learning.
  const { mutate: save } = useUpdateUserSettings()
  // Visibility is kept by side, but the switches speak of content, so the side has to be found
  // first. If the left holds the root, the root's switch reads the left and the sentence's switch
  // reads the right; when the root moves to the other side, the two swap. The setters below take
  // the content by name and need no such step.
  const isShown = (content: 'root' | 'sentence') =>
    columns.shown[columns.contentAt.left === content ? 'left' : 'right']
  return (
    <Popover>
      <PopoverTrigger
        render={
          <Button variant="ghost">
            <SettingsIcon />
            卡片设置
          </Button>
        }
      />
      <PopoverContent align="end" className="w-80 gap-1 p-4">
        <PopoverTitle>卡片设置</PopoverTitle>
        <Row label="单词发音">
          <SegmentedControl
            ariaLabel="单词发音"
            size="sm"
            options={accents}
            value={preferences.learning.word_accent}
            onValueChange={(word_accent) => save({ learning: { word_accent } })}
          />
        </Row>
        <Row label="自动读单词">
          <SegmentedControl
            ariaLabel="自动读单词"
            size="sm"
            options={autoPlayModes}
            value={preferences.wordAutoPlay}
            onValueChange={preferences.setWordAutoPlay}
          />
        </Row>
        <Toggle
          label="自动读例句"
          checked={preferences.exampleAutoPlay}
          onChange={preferences.setExampleAutoPlay}
        />
        <Toggle
          label="默认展开搭配和关系"
          checked={preferences.expandWordMaterials}
          onChange={preferences.setExpandWordMaterials}
        />
        <Row label="词根栏位置">
          <SegmentedControl
            ariaLabel="词根栏位置"
            size="sm"
            options={sides}
            value={columns.rootSide}
            onValueChange={(learn_detail_root_side) => save({ learning: { learn_detail_root_side } })}
          />
        </Row>
        <Toggle
          label="允许隐藏学习页左右栏"
          checked={columns.hidingAllowed}
          onChange={setCanvasColumnHidingAllowed}
        />
        <Toggle
          label="词根栏"
          checked={isShown('root')}
          disabled={!columns.hidingAllowed}
          onChange={(shown) => setCanvasColumnShown('root', shown)}
        />
        <Toggle
          label="长难句栏"
          checked={isShown('sentence')}
          disabled={!columns.hidingAllowed}
          onChange={(shown) => setCanvasColumnShown('sentence', shown)}
        />
      </PopoverContent>
    </Popover>
  )
}
