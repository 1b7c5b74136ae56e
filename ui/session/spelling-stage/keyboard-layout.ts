/**
 * One key of the on-screen keyboard, described as data: the rows below fix what is drawn, how wide
 * it is and which physical codes light it up. Only keys with the action char carry a letter; the
 * other actions are enough by themselves.
 */
export interface SpellingKey {
  readonly id: string
  readonly label: string
  /** As wide as so many letter keys. */
  readonly units: number
  /** The keys of a real keyboard that it stands for. */
  readonly codes: readonly string[]
  readonly action: 'char' | 'backspace' | 'enter' | 'modifier' | 'space'
  readonly letter?: string
}

/**
 * Each letter is its own id, so "q" becomes label "Q" and code "KeyQ".
 */
function letterKeys(letters: string): readonly SpellingKey[] {
  return [...letters].map((letter) => {
    const label = letter.toUpperCase()
    return { id: letter, label, units: 1, codes: [`Key${label}`], action: 'char', letter }
  })
}

const shift = (id: string, code: string, units: number): SpellingKey => ({
  id,
  label: '⇧',
  units,
  codes: [code],
  action: 'modifier',
})

/**
 * Rows differ in total width: 10 + 2 = 12 units, then 11.25, 11.75 and 9.
 */
export const spellingKeyboardLayout: readonly (readonly SpellingKey[])[] = [
  [
    ...letterKeys('qwertyuiop'),
    { id: 'backspace', label: '⌫', units: 2, codes: ['Backspace'], action: 'backspace' },
  ],
  [...letterKeys('asdfghjkl'), { id: 'enter', label: '↵', units: 2.25, codes: ['Enter'], action: 'enter' }],
  [shift('shift-left', 'ShiftLeft', 2), ...letterKeys('zxcvbnm'), shift('shift-right', 'ShiftRight', 2.75)],
  [{ id: 'space', label: '重听', units: 9, codes: ['Space'], action: 'space' }],
]
