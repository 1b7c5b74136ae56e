/** `reopening`: it was asked for again while it still faded out, and comes back when it has. */
export type DialogPhase = 'closed' | 'open' | 'closing' | 'reopening'

export type DialogStep = 'open' | 'close' | 'closed'

const steps: Readonly<Record<DialogStep, Partial<Record<DialogPhase, DialogPhase>>>> = {
  open: { closed: 'open', closing: 'reopening' },
  close: { open: 'closing', reopening: 'closing' },
  closed: { closing: 'closed', reopening: 'open' },
}

export function nextDialogPhase(phase: DialogPhase, step: DialogStep): DialogPhase {
  return steps[step][phase] ?? phase
}
