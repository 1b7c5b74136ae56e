/** Forms that no rule below gives, by the word they belong to. */
const IRREGULAR: Readonly<Record<string, readonly string[]>> = {
  break: ['broke', 'broken'],
  crisis: ['crises'],
  draw: ['drew', 'drawn'],
  forbid: ['forbade', 'forbidden'],
  gentle: ['gentler', 'gentlest'],
  humble: ['humbler', 'humblest'],
  hypothesis: ['hypotheses'],
  medium: ['media'],
  program: ['programmed', 'programming'],
  run: ['ran'],
  shrink: ['shrank', 'shrunk'],
  wealthy: ['wealthier', 'wealthiest'],
  withdraw: ['withdrew', 'withdrawn'],
}

const ONE_SYLLABLE = /^[^ˈ]*$/
const STRESSED_END = /ˈ[^ɑæɔʊaɪeoɜəʌɒiu]*[ɑæɔʊaɪeoɜəʌɒiu]ː?[^ɑæɔʊaɪeoɜəʌɒiu]?\/$/

function plural(spelling: string): string {
  if (/[^aeiou]y$/.test(spelling)) return `${spelling.slice(0, -1)}ies`
  return spelling + (/(s|x|z|ch|sh)$/.test(spelling) ? 'es' : 's')
}

function withEnding(spelling: string, sound: string, ending: 'ed' | 'ing' | 'er' | 'est'): string {
  if (/[^aeiou]y$/.test(spelling) && ending !== 'ing') return `${spelling.slice(0, -1)}i${ending}`
  if (spelling.endsWith('e') && !(ending === 'ing' && spelling.endsWith('ee'))) {
    return spelling.slice(0, -1) + ending
  }
  // "permit" gives "permitted", but "limit" only "limited": the stress decides.
  const doubles =
    /[^aeiou][aeiou][bdglmnprt]$/.test(spelling) && (ONE_SYLLABLE.test(sound) || STRESSED_END.test(sound))
  return spelling + (doubles ? spelling.slice(-1) : '') + ending
}

/** The forms in which a word may stand in a sentence, told from its sound and the classes its meaning names. */
export function inflectedForms(spelling: string, meaning: string | null, sound: string): readonly string[] {
  const is = (name: string) => new RegExp(`^${name}\\.`, 'm').test(meaning ?? '')
  const forms = [...(IRREGULAR[spelling] ?? [])]
  if (is('n') || is('v')) forms.push(plural(spelling))
  if (is('v')) forms.push(withEnding(spelling, sound, 'ed'), withEnding(spelling, sound, 'ing'))
  if (is('adj') && ONE_SYLLABLE.test(sound)) {
    forms.push(withEnding(spelling, sound, 'er'), withEnding(spelling, sound, 'est'))
  }
  return [...new Set(forms)]
}
