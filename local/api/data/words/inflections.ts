/** Forms that no rule gives, by the word they belong to. */
const IRREGULAR: Readonly<Record<string, readonly string[]>> = {
  break: ['broke', 'broken'],
  crisis: ['crises'],
  draw: ['drew', 'drawn'],
  forbid: ['forbade', 'forbidden'],
  hypothesis: ['hypotheses'],
  medium: ['media'],
  run: ['ran'],
  shrink: ['shrank', 'shrunk'],
  withdraw: ['withdrew', 'withdrawn'],
}

const VOWEL = /[aeiou]/

/** A short last syllable doubles its consonant: "permit" gives "permitted", "visit" only "visited". */
function doubled(spelling: string): string | null {
  return /[^aeiou][aeiou][bdglmnprt]$/.test(spelling) ? spelling + spelling.slice(-1) : null
}

function withEnding(spelling: string, ending: 's' | 'ed' | 'ing' | 'er' | 'est'): readonly string[] {
  const beforeY = spelling.endsWith('y') && !VOWEL.test(spelling.at(-2) ?? '') ? spelling.slice(0, -1) : null
  if (ending === 's') {
    if (beforeY) return [`${beforeY}ies`]
    return [spelling + (/(s|x|z|ch|sh)$/.test(spelling) ? 'es' : 's')]
  }
  const double = doubled(spelling)
  const stem =
    beforeY && ending !== 'ing'
      ? `${beforeY}i`
      : spelling.endsWith('e') && !(ending === 'ing' && spelling.endsWith('ee'))
        ? spelling.slice(0, -1)
        : spelling
  return [stem + ending, ...(double ? [double + ending] : [])]
}

const ENDINGS_OF_CLASS = {
  v: ['s', 'ed', 'ing'],
  n: ['s'],
  adj: ['er', 'est'],
} as const

/** The forms in which a word may stand in a sentence, told from the classes that its meaning names. */
export function inflectedForms(spelling: string, meaning: string | null): readonly string[] {
  if (!/^[a-z]+$/.test(spelling)) return IRREGULAR[spelling] ?? []
  const classes = [...(meaning ?? '').matchAll(/^(v|n|adj)\./gm)].map((match) => match[1])
  const regular = (['v', 'n', 'adj'] as const)
    .filter((name) => classes.includes(name))
    .flatMap((name) => ENDINGS_OF_CLASS[name].flatMap((ending) => withEnding(spelling, ending)))
  return [...new Set([...(IRREGULAR[spelling] ?? []), ...regular])]
}
