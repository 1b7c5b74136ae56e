/*
 * Offers the spelling settings as submenus of one dropdown in the top bar. Each submenu is a
 * Choice, which shows the current value beside its label and reports a click to the caller.
 * Nothing is stored here: the values come in as props and change only when the caller passes new
 * ones.
 */
import type { RefObject } from 'react'
import { SPELLING_ERROR_MODES, type SpellingErrorMode } from '@/shared/contracts/learning/enumerations'
import { LETTER_HINT_MODES, type LetterHintMode } from '@/shared/contracts/learning/spelling-settings'
import { Button } from '@/ui/kit/buttons/Button'
import { LabelDescription } from '@/ui/kit/fields/LabelDescription'
import { SlidersIcon } from '@/ui/kit/icons/icons'
import {
  DropdownMenu,
  DropdownMenuContent,
  DropdownMenuRadioGroup,
  DropdownMenuRadioItem,
  DropdownMenuSeparator,
  DropdownMenuSub,
  DropdownMenuSubContent,
  DropdownMenuSubTrigger,
  DropdownMenuTrigger,
  DropdownMenuValue,
} from '@/ui/kit/popups/dropdown-menu'
import type { ShownSpellingForm } from '@/ui/session/plans/use-session-preview-config'
import { letterHintModes, spellingErrorModes, spellingForms } from '@/ui/session/spelling/spelling-options'

interface ChoiceProps<Value extends string> {
  readonly label: string
  readonly values: readonly Value[]
  /**
   * Keyed by the same Value as the list, so the compiler rejects a choice that lacks its label or
   * description.
   */
  readonly texts: Readonly<Record<Value, { readonly label: string; readonly description: string }>>
  readonly value: Value
  readonly onChange: (value: Value) => void
}

/**
 * The radio group is controlled by value alone, and the items report through onClick. A click on
 * the selected item therefore calls onChange too, with the value it already has; changeForm in
 * PracticeSpellingSessionView ignores such a repeat.
 */
function Choice<Value extends string>({ label, values, texts, value, onChange }: ChoiceProps<Value>) {
  return (
    <DropdownMenuSub>
      <DropdownMenuSubTrigger>
        {label}
        <DropdownMenuValue>{texts[value].label}</DropdownMenuValue>
      </DropdownMenuSubTrigger>
      <DropdownMenuSubContent>
        <DropdownMenuRadioGroup value={value}>
          {values.map((each) => (
            <DropdownMenuRadioItem key={each} value={each} closeOnClick onClick={() => onChange(each)}>
              <span>
                {texts[each].label}
                <LabelDescription as="span">{texts[each].description}</LabelDescription>
              </span>
            </DropdownMenuRadioItem>
          ))}
        </DropdownMenuRadioGroup>
      </DropdownMenuSubContent>
    </DropdownMenuSub>
  )
}

/**
 * Sets the order in the menu. The type checks each entry but not that the list is complete, so a
 * new form has to be added here by hand to be offered.
 */
const FORMS: readonly ShownSpellingForm[] = ['trace', 'dictation', 'definition']

interface SpellingOptionsMenuProps {
  readonly form: ShownSpellingForm
  readonly onFormChange: (form: ShownSpellingForm) => void
  readonly errorMode: SpellingErrorMode
  readonly onErrorModeChange: (errorMode: SpellingErrorMode) => void
  readonly letterHintMode: LetterHintMode
  readonly onLetterHintModeChange: (mode: LetterHintMode) => void
  /**
   * Where focus goes when the menu closes. With the place for typing given here, the learner can
   * type on without a click, instead of landing on the menu button.
   */
  readonly finalFocusRef: RefObject<HTMLElement | null>
}

/** How words are typed, to be changed in the middle of a session. */
export function SpellingOptionsMenu(props: SpellingOptionsMenuProps) {
  // Letter hints are offered for the trace form only. In the other forms their choice is hidden
  // and not reset, so the mode is still there after switching back.
  return (
    <DropdownMenu>
      <DropdownMenuTrigger
        render={
          <Button variant="ghost-muted" size="icon-sm" aria-label="拼写选项">
            <SlidersIcon />
          </Button>
        }
      />
      <DropdownMenuContent align="end" finalFocus={props.finalFocusRef}>
        <Choice
          label="拼写形态"
          values={FORMS}
          texts={spellingForms}
          value={props.form}
          onChange={props.onFormChange}
        />
        <Choice
          label="错误模式"
          values={SPELLING_ERROR_MODES}
          texts={spellingErrorModes}
          value={props.errorMode}
          onChange={props.onErrorModeChange}
        />
        {props.form === 'trace' && (
          <>
            <DropdownMenuSeparator />
            <Choice
              label="逐字母提示"
              values={LETTER_HINT_MODES}
              texts={letterHintModes}
              value={props.letterHintMode}
              onChange={props.onLetterHintModeChange}
            />
          </>
        )}
      </DropdownMenuContent>
    </DropdownMenu>
  )
}
