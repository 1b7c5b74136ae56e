/**
 * Names the two kinds of mark and words the button that sets or removes a mnemonic mark.
 */
export type MarkKind = 'mnemonic' | 'analysis'

export const markKindLabels: Readonly<Record<MarkKind, string>> = {
  analysis: '分析标记',
  mnemonic: '巧记标记',
}

interface ToggledMark {
  /** Whether it is set could not be read. */
  readonly unavailable: boolean
  readonly marked: boolean
}

export function mnemonicMarkToggleLabel({ unavailable, marked }: ToggledMark): string {
  // `unavailable` outranks `marked`: if the state couldn't be read, the label is 重试巧记标记 whatever
  // `marked` says.
  const action = unavailable ? '重试' : marked ? '撤销' : '添加'
  return `${action}${markKindLabels.mnemonic}`
}
