/*
 * Draws the field in which a note is written, with the state of its save, a way to discard
 * changes, a character count and the save button. It keeps no text of its own: each change goes
 * out through `onChange` and comes back as `value`. Saving and closing are also reached by keys,
 * looked up in the shared catalogue. The flags for the save come from the caller and decide the
 * button's label and the status line.
 */
import { type KeyboardEvent, useLayoutEffect, useRef } from 'react'
import { shortcutHint } from '@/shared/contracts/keys/catalog'
import { NOTE_CONTENT_MAX_LENGTH } from '@/shared/contracts/learning/limits'
import { formatBusinessDateTime } from '@/ui/core/dates/date-texts'
import { bindingFromCatalog, findBindingForEvent, fireKeyBinding } from '@/ui/core/keys/key-binding'
import { isImeComposing } from '@/ui/core/keys/key-guards'
import { Button } from '@/ui/kit/buttons/Button'
import { InlineFeedbackAction } from '@/ui/kit/feedback/InlineFeedbackAction'
import { Textarea } from '@/ui/kit/fields/Textarea'
import { CheckIcon, WarningIcon } from '@/ui/kit/icons/icons'
import { KbdLegend } from '@/ui/kit/shortcuts/KbdLegend'
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import { NOTE_STATUS_TEXTS, noteSaveStatus } from './save-status'

export const NOTE_PLACEHOLDER = '记忆方法、易混词、使用场景……'

interface NoteEditorProps {
  readonly value: string
  readonly onChange: (text: string) => void
  readonly onSave: () => void
  readonly onDiscard: () => void
  /**
   * Without it the editor leaves the close key alone.
   */
  readonly onCancel?: () => void
  readonly ariaLabel: string
  readonly isDirty: boolean
  readonly isSaving: boolean
  readonly justSaved?: boolean
  readonly saveFailed?: boolean
  readonly savedAt?: string | null
  readonly autoFocus?: boolean
  readonly placeholder?: string
  readonly className?: string
}

export function NoteEditor({
  value,
  onChange,
  onSave,
  onDiscard,
  onCancel,
  ariaLabel,
  isDirty,
  isSaving,
  justSaved = false,
  saveFailed = false,
  savedAt = null,
  autoFocus = false,
  placeholder = NOTE_PLACEHOLDER,
  className,
}: NoteEditorProps) {
  const field = useRef<HTMLTextAreaElement>(null)
  // Outlives renders but not the editor: a newly mounted editor puts the caret at the end once
  // more.
  const wasFocused = useRef(false)
  // The popover is not in its place yet: the page must not scroll to where the field is now.
  useLayoutEffect(() => {
    if (autoFocus) field.current?.focus({ preventScroll: true })
  }, [autoFocus])

  // Only the first focus moves the caret behind the existing text. On later ones it stays where
  // the learner left it.
  function moveCaretToEnd(): void {
    if (wasFocused.current) return
    wasFocused.current = true
    field.current?.setSelectionRange(value.length, value.length)
  }

  // While an input method is composing, its keys belong to it: an Enter or Escape meant for a
  // candidate must neither save nor close. A key without a binding goes on to the field as usual.
  function onKeyDown({ nativeEvent }: KeyboardEvent): void {
    if (isImeComposing(nativeEvent)) return
    // Built anew on each key press, so the bindings call the callbacks of the current render.
    const bindings = [
      bindingFromCatalog('note.save', onSave),
      ...(onCancel ? [bindingFromCatalog('note.close', onCancel)] : []),
    ]
    const binding = findBindingForEvent(bindings, nativeEvent)
    if (binding) fireKeyBinding(nativeEvent, binding)
  }

  // Unsaved changes come first: whoever types on during a save sees the plain label again and can
  // save the newer text. Only with nothing changed does the label tell of a running or failed
  // save. The button is enabled when there are changes or when a save has failed, since a retry
  // needs no new change.
  let saveLabel = '保存'
  if (!isDirty && isSaving) saveLabel = '保存中…'
  else if (!isDirty && saveFailed) saveLabel = '重试'
  // `maxLength` limits typing but not a value set from code, so a text may already be longer than
  // the limit. Both count UTF-16 units, so an emoji can take two or more.
  const isFull = value.length >= NOTE_CONTENT_MAX_LENGTH
  const length = `${value.length}/${NOTE_CONTENT_MAX_LENGTH}`

  return (
    <div className={mergeClassNames('flex min-h-0 flex-col', className)}>
      <div className="flex min-h-0 flex-col gap-2 px-inset-panel py-4">
        <Textarea
          ref={field}
          size="reading"
          value={value}
          onChange={(event) => onChange(event.target.value)}
          onFocus={moveCaretToEnd}
          onKeyDown={onKeyDown}
          maxLength={NOTE_CONTENT_MAX_LENGTH}
          aria-label={ariaLabel}
          placeholder={placeholder}
          className="max-h-80 min-h-20 resize-none"
        />
        <div className="flex flex-wrap items-center gap-x-1.5 text-control-sm text-muted-foreground">
          <NoteSaveLine {...{ value, isDirty, isSaving, justSaved, saveFailed, savedAt }} />
          {isDirty && (
            <>
              <span aria-hidden="true">·</span>
              <InlineFeedbackAction label="丢弃修改" onClick={onDiscard} className="-my-1 text-control-sm" />
            </>
          )}
          <span
            className={mergeClassNames('ms-auto tabular-nums', isFull && 'text-(--readable-destructive)')}
          >
            {isFull ? `已达上限 ${length}` : length}
          </span>
        </div>
      </div>
      <div className="flex items-center justify-between gap-3 border-t px-inset-panel py-2">
        <KbdLegend items={[shortcutHint('note.save'), { ...shortcutHint('note.close'), label: '关闭' }]} />
        <Button size="sm" disabled={!isDirty && !saveFailed} onClick={onSave}>
          {saveLabel}
        </Button>
      </div>
    </div>
  )
}

/** How the save goes. */
function NoteSaveLine(facts: Parameters<typeof noteSaveStatus>[0]) {
  const status = noteSaveStatus(facts)
  // The empty element keeps the live region in the page, so that a text that comes later is
  // announced as a change.
  if (status === 'none') return <span role="status" />
  if (status === 'savedAt') {
    const time = formatBusinessDateTime(facts.savedAt, { recent: true })
    // If the time can't be put into words, the line stays empty instead of showing a label without
    // a time.
    return <span role="status">{time && `上次保存 ${time}`}</span>
  }
  // A failure interrupts a screen reader as an alert; the other states wait their turn.
  const isFailure = status === 'failed'
  return (
    <span
      role={isFailure ? 'alert' : 'status'}
      className={mergeClassNames(
        'inline-flex items-center gap-1',
        isFailure && 'text-(--readable-destructive)',
        status === 'saved' && 'text-(--readable-success)',
      )}
    >
      {isFailure && <WarningIcon />}
      {status === 'saved' && <CheckIcon />}
      {NOTE_STATUS_TEXTS[status]}
    </span>
  )
}
