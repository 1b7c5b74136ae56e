/*
 * Gives the grammar roles of a sentence's segments their Chinese names and colours, and makes the
 * short label of a segment. The role type comes from the analysis contract, so a role added there
 * fails to compile until both tables have it.
 */
import type { SentenceAnalysisV2 } from '@/shared/contracts/content/sentence-analysis'

export type SentenceSegment = SentenceAnalysisV2['segments'][number]
export type GrammarRole = NonNullable<SentenceSegment['role']>

export const grammarRoleLabels: Readonly<Record<GrammarRole, string>> = {
  subj: '主语',
  pred: '谓语',
  obj: '宾语',
  scomp: '表语',
  ocomp: '宾补',
  attr: '定语',
  adv: '状语',
  appos: '同位语',
}

/** The same hue in both themes, tuned so that all roles look equally strong. */
const roleColour = (hue: number, lightness: number, darkLightness: number) =>
  `light-dark(hsl(${hue} 36% ${lightness}%), hsl(${hue} 40% ${darkLightness}%))`

export const grammarRoleColours: Readonly<Record<GrammarRole, string>> = {
  subj: roleColour(224, 56, 53),
  pred: roleColour(358, 56, 53),
  obj: roleColour(190, 42, 38),
  scomp: roleColour(258, 59, 57),
  ocomp: roleColour(292, 55, 51),
  attr: roleColour(82, 38, 35),
  adv: roleColour(326, 55, 51),
  appos: roleColour(207, 49, 45),
}

/**
 * Counted in code points, without the ellipsis: eight characters become five and "…".
 */
const LONGEST_LABEL = 5

/** What a segment does in its sentence, in a few characters. */
export function segmentMetaLabel({ role, roleLabel, spine }: SentenceSegment): string {
  // A roleLabel wins over the role's own name, and an empty one counts as none. Spreading keeps
  // surrogate pairs whole when the label is cut.
  const label = [...(roleLabel || (role ? grammarRoleLabels[role] : ''))]
  if (label.length === 0) return spine ? '主干' : '修饰'
  return label.length > LONGEST_LABEL ? `${label.slice(0, LONGEST_LABEL).join('')}…` : label.join('')
}
