/** On what stands in a row without being part of what a click on the row means. */
export const noRowActivateProps = { 'data-word-table-no-row-activate': '' }

const roles =
  'button link checkbox menuitem menuitemcheckbox menuitemradio option radio switch tab combobox textbox searchbox slider spinbutton'

const exemptSelector = [
  '[data-word-table-no-row-activate]',
  'button, a[href], input, select, textarea, label, summary, option',
  ...roles.split(' ').map((role) => `[role=${role}]`),
  '[contenteditable=""], [contenteditable=true], [contenteditable=plaintext-only]',
].join()

/** Whether a click or key press belongs to something in the row, or in a popup that it opened, and not to the row. */
export function isRowActivationExempt(target: EventTarget, row: Element): boolean {
  if (!(target instanceof Element) || !row.contains(target)) return true
  const exempt = target.closest(exemptSelector)
  return exempt !== null && exempt !== row && row.contains(exempt)
}
