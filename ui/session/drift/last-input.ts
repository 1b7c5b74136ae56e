type InputModality = 'keyboard' | 'pointer'

let lastModality: InputModality = 'pointer'

/** What the learner last used, anywhere in the window. */
export const lastInputModality = (): InputModality => lastModality

// Before any handler: what a press opens already asks.
globalThis.window?.addEventListener('keydown', () => (lastModality = 'keyboard'), { capture: true })
globalThis.window?.addEventListener('pointerdown', () => (lastModality = 'pointer'), { capture: true })
