/*
 * Reads from the DOM what fitLabels compares; a button's aria-label goes before its trimmed text
 * when the names are joined.
 */
import { naturalRowWidth } from '@/ui/kit/page/row-width'
import type { MeasuredRow } from './action-labels'

export function measureRow(row: Element): MeasuredRow {
  const names = [...row.querySelectorAll('button, [role="button"]')].map(
    (button) => button.getAttribute('aria-label') ?? button.textContent?.trim(),
  )
  return {
    naturalWidth: naturalRowWidth(row),
    width: row.getBoundingClientRect().width,
    buttonsKey: names.join('|'),
  }
}
