/*
 * Turns what is known of a word into the one cell that a column shows. The facts first become a
 * plain description of a cell, and its `kind` then picks the element to draw. Text and judgments
 * may carry a hint, which is wrapped around them as a tip; lights and marks go to components that
 * bring their own.
 */
import type { ReactElement } from 'react'
import { Badge } from '@/ui/kit/buttons/Badge'
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import { LateTip, type TippedElement } from '@/ui/kit/tooltips/LateTip'
import { judgmentTones } from '@/ui/word/labels/judgment-tones'
import { markKindLabels } from '@/ui/word/labels/mark-labels'
import { type ListCell, type ListWordFacts, listCellWithInlineLabel } from './list-cells'
import type { ListColumnId } from './list-columns'
import { WordMarkCapsule } from './WordMarkCapsule'
import { WordStatusLight } from './WordStatusLight'

interface InfoCellProps {
  readonly column: ListColumnId
  readonly facts: ListWordFacts | undefined
  /** No header names the column. */
  readonly headerless?: boolean
}

/** What a column shows of one word. */
export function InfoCell({ column, facts, headerless = false }: InfoCellProps) {
  // Without facts, or with facts that give this column nothing to show, the cell stays empty.
  const cell = facts && listCellWithInlineLabel(column, facts, { headerless })
  return cell ? drawCell(column, cell) : null
}

/**
 * Each kind returns by itself and there is no default: a new kind of `ListCell` needs its own case
 * here to satisfy the return type.
 */
function drawCell(column: ListColumnId, cell: ListCell): ReactElement {
  switch (cell.kind) {
    case 'text': {
      // Only a warning stands out; every other tone, or none, is muted.
      const tone = cell.tone === 'warning' ? 'font-medium text-(--readable-warning)' : 'text-muted-foreground'
      return withHint(
        cell.hint,
        <span
          data-word-cell={column}
          className={mergeClassNames(
            'block min-w-0 truncate text-caption',
            tone,
            cell.numeric && 'tabular-nums',
          )}
        >
          {cell.text}
        </span>,
      )
    }
    case 'judgment': {
      // Label, icon and colour come from the judgment alone, so the cell carries no text of its
      // own.
      const { icon: Icon, label, badgeVariant } = judgmentTones[cell.judgment]
      return withHint(
        cell.hint,
        <Badge data-word-cell={column} variant={badgeVariant} size="sm" className="max-w-full">
          <Icon className="shrink-0" />
          <span className="truncate">{label}</span>
        </Badge>,
      )
    }
    case 'badge':
      return (
        <Badge data-word-cell={column} variant={cell.variant} size="sm" className="max-w-full">
          <span className="truncate">{cell.text}</span>
        </Badge>
      )
    case 'light':
      return <WordStatusLight kind={cell.light} label={cell.label} />
    // The order of the ids is the order of the dots: analysis on the left, mnemonic on the right.
    // A mark that is still undefined is passed on as such and drawn as unknown, not as missing.
    case 'marks':
      return (
        <WordMarkCapsule
          dots={(['analysis', 'mnemonic'] as const).map((id) => ({
            id,
            label: markKindLabels[id],
            marked: cell[id],
          }))}
        />
      )
  }
}

/**
 * An empty hint counts as none, so no tip opens without text.
 */
function withHint(hint: string | undefined, content: TippedElement): ReactElement {
  return hint ? <LateTip text={hint}>{content}</LateTip> : content
}
