/*
 * Draws the meaning of a word as one cell of a row. A ready-made node in the slots takes the whole
 * place; otherwise the slot's text or the row's own goes through meaningText. When that leaves
 * nothing to show, the cell is still drawn, only blank.
 */
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import { TruncatedText } from '@/ui/kit/tooltips/TruncatedText'
import { concealableClass } from '@/ui/word/columns/conceal'
import { meaningText } from '@/ui/word/markup/meaning-text'
import type { RowBodySlots, WordTableRowRecord } from './word-table'

interface DefinitionCellProps {
  readonly row: WordTableRowRecord
  readonly slots: RowBodySlots
  /** Columns follow, into which a cut text dissolves. */
  readonly fades: boolean
}

export function DefinitionCell({ row, slots, fades }: DefinitionCellProps) {
  // Compared with undefined and not joined by ??, so a null in the slot would still win over the
  // row's own definition.
  const text = meaningText(slots.definition === undefined ? row.definition : slots.definition)
  return (
    // biome-ignore lint/a11y/useSemanticElements: its row is no real one either.
    <div role="cell" className={mergeClassNames(concealableClass, 'word-table-dimmable min-w-0')}>
      {slots.definitionSlot ??
        (text && (
          <TruncatedText
            text={text}
            triggerAs="toggletip"
            overflow={fades ? 'fade' : 'ellipsis'}
            className="word-table-definition text-caption text-muted-foreground"
          />
        ))}
    </div>
  )
}
