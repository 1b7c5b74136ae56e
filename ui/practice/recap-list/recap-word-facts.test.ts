/*
 * Checks which status a word shows on the study and review side, with no book exempting it.
 */
import { expect, test } from 'vitest'
import { sampleRecapWord } from './recap.fixture'
import { recapWordFacts } from './recap-word-facts'

test.each([
  ['study', { unjudged: true }, { kind: 'unjudged', studySide: true }],
  ['review', { unjudged: true }, { kind: 'unjudged' }],
  // It has a judgment from studying, which this side doesn't show.
  ['review', { unjudged: false }, null],
  ['review', { unjudged: true, latest_study_judgment: 'fuzzy' }, { kind: 'judged', judgment: 'fuzzy' }],
] as const)('the status of a word on the %s side: %o', (mode, fields, status) => {
  // With null for the label, the status rests on the judgment fields alone. In the last row the
  // judgment wins over `unjudged`.
  const facts = recapWordFacts(sampleRecapWord(1, fields), mode, null)
  if (status) expect(facts).toMatchObject({ status })
  else expect(facts.status).toBeNull()
})
