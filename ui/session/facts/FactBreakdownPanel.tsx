/*
 * Draws the popover panel that explains a number by its parts, with a header above and a footer
 * below. Several rows become a list of labels and values; a single row needs no list, so its value
 * moves up beside the title and the footer loses its dividing rule.
 */
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import { FactPanelFooter } from './FactPanelFooter'
import { FactPanelHeader } from './FactPanelHeader'
import type { BreakdownDetail } from './session-fact'

interface FactBreakdownPanelProps {
  readonly detail: BreakdownDetail
  readonly close: () => void
}

type BreakdownRow = BreakdownDetail['rows'][number]

/**
 * The real minus sign, not a hyphen. It is put before the text of a subtracted value, so `3` reads
 * `−3`.
 */
const MINUS_SIGN = '\u2212'

const valueText = ({ value, subtract }: BreakdownRow) => (subtract ? MINUS_SIGN + value : value)

/** How a number comes about. */
export function FactBreakdownPanel({ detail, close }: FactBreakdownPanelProps) {
  const { title, rows, note, actions } = detail
  const [first, ...others] = rows
  // Set for exactly one row. Without any rows `first` is undefined as well, so the header shows no
  // count and the list is drawn empty.
  const onlyRow = others.length === 0 ? first : undefined
  return (
    <>
      <FactPanelHeader title={title} count={onlyRow && valueText(onlyRow)} />
      {!onlyRow && (
        <dl className="flex flex-col gap-1.5">
          {rows.map((row) => (
            <div
              key={row.label}
              className={mergeClassNames(
                'flex items-baseline justify-between gap-3',
                row.total && 'border-t pt-1.5',
              )}
            >
              <dt className={row.total ? 'font-medium text-foreground' : 'text-muted-foreground'}>
                {row.label}
              </dt>
              <dd className="shrink-0 text-foreground tabular-nums">{valueText(row)}</dd>
            </div>
          ))}
        </dl>
      )}
      <FactPanelFooter notes={[note]} actions={actions} close={close} hasRule={!onlyRow} />
    </>
  )
}
