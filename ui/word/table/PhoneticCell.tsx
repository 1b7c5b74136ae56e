/*
 * Draws the phonetic of a word as one cell, either as plain text or as a button that asks for its
 * sound. A node in the slots replaces both. Otherwise the slot's text comes before the row's, and
 * playsPhonetic decides between text and button.
 */
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import { TruncatedText } from '@/ui/kit/tooltips/TruncatedText'
import { concealableClass } from '@/ui/word/columns/conceal'
import { PhoneticLabel } from '@/ui/word/labels/PhoneticLabel'
import type { WordTableRowProps } from './table-row'
import type { RowBodySlots, WordTableRowRecord } from './word-table'

type PhoneticCellProps<Row extends WordTableRowRecord> = Pick<
  WordTableRowProps<Row>,
  'row' | 'playsPhonetic' | 'handlersRef'
> & { readonly slots: RowBodySlots }

export function PhoneticCell<Row extends WordTableRowRecord>({
  row,
  playsPhonetic,
  handlersRef,
  slots,
}: PhoneticCellProps<Row>) {
  // An empty text in the slot stays empty, as ?? passes over only null and undefined. Then there
  // is no button either, because text is null.
  const phonetic = slots.phonetic ?? row.phonetic
  const text = phonetic ? (
    <TruncatedText text={phonetic} triggerAs="text">
      <PhoneticLabel value={phonetic} />
    </TruncatedText>
  ) : null
  // Plain text gives the cell the whole phonetic as its name. With a button or a slot inside, the
  // label is left off and the name comes from the content.
  const isPlain = slots.phoneticSlot === undefined && !playsPhonetic
  return (
    // biome-ignore lint/a11y/useSemanticElements: its row is no real one either.
    <div
      role="cell"
      data-column-id="phonetic"
      aria-label={(isPlain && phonetic) || undefined}
      className={mergeClassNames(concealableClass, 'word-table-dimmable min-w-0')}
    >
      {slots.phoneticSlot ??
        (text && playsPhonetic ? (
          <button
            type="button"
            aria-label={`播放${row.word}的发音`}
            className="block max-w-full rounded-xs text-start"
            onClick={(event) => {
              // Handlers on the elements around the button don't get this click. The callback is
              // looked up in the ref at the time of the click, so a row that was not drawn again
              // still reaches the current one.
              event.stopPropagation()
              handlersRef.current.onPhoneticClick?.(row)
            }}
          >
            {text}
          </button>
        ) : (
          text
        ))}
    </div>
  )
}
