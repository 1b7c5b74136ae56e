const NUMBER = String.raw`[①-⑩]\s*`

const METHOD = '采用[^：:，,]{1,14}[：:]'
const PART = '(?:单词|词根|前缀|后缀|词基)'
const STEPS = [
  '划分[：:]',
  String.raw`针对第\s*\d+\s*个元素${METHOD}`,
  `针对整个${PART}${METHOD}`,
  `联系${PART}的含义再综合考虑`,
  '由此延伸[：:]?',
]
const stepStart = new RegExp(`^(?:${NUMBER})?(?:${STEPS.join('|')})`)

/** Whether a line is one step in which a word is taken apart. */
export const isStepLine = (text: string): boolean => stepStart.test(text)

const labelStart = new RegExp(
  `^(${NUMBER})?((?:(音标)|释义|例句|巧记|含义|来源|举例|用法|例词)[：:])(.*)$`,
  's',
)

export interface LabelPrefix {
  /** The circled number before the label, with the blanks after it. */
  readonly prefix: string
  readonly label: string
  readonly rest: string
  /** A pronunciation follows. */
  readonly isPhonetic: boolean
}

export function matchLabelPrefix(text: string): LabelPrefix | undefined {
  const match = labelStart.exec(text)
  if (!match) return undefined
  const [, prefix = '', label = '', phonetic, rest = ''] = match
  return { prefix, label, rest, isPhonetic: phonetic !== undefined }
}

export type TypesetToken =
  | { readonly kind: 'text'; readonly text: string }
  /** An operator stays with what follows it: a word, or the first character, with the mark that opens it. */
  | { readonly kind: 'group'; readonly operator: string; readonly atom: string }
  /** It belongs to the link that comes after the text. */
  | { readonly kind: 'trailing-operator'; readonly operator: string }

const OPERATOR = '[→⇒＝=＋+]'
const operatorGroup = new RegExp(
  String.raw`(${OPERATOR})(\s*(?:[A-Za-z][A-Za-z\-'’.]*|[“"（(【「]?\S))`,
  'gu',
)
const trailingOperator = new RegExp(String.raw`${OPERATOR}\s*$`, 'u')

export function splitOperatorGroups(text: string): readonly TypesetToken[] {
  const tokens: TypesetToken[] = []
  const addText = (part: string) => {
    if (part) tokens.push({ kind: 'text', text: part })
  }
  let end = 0
  for (const match of text.matchAll(operatorGroup)) {
    const [group, operator = '', atom = ''] = match
    addText(text.slice(end, match.index))
    tokens.push({ kind: 'group', operator, atom })
    end = match.index + group.length
  }
  const after = text.slice(end)
  const [operator] = trailingOperator.exec(after) ?? []
  addText(operator ? after.slice(0, -operator.length) : after)
  if (operator) tokens.push({ kind: 'trailing-operator', operator })
  return tokens
}
