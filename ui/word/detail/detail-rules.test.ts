import { describe, expect, it } from 'vitest'
import { findTargetWordMatches } from './target-word'

describe('findTargetWordMatches', () => {
  it.each([
    ['Decide now, decided later.', 'decide', undefined, ['Decide']],
    ['She decided.', 'decide', undefined, ['decided']],
    ['He took it, mistook her.', 'take', 'took', ['took']],
    ['A retake.', 'take', undefined, []],
    ['C++ or c++.', 'C++', undefined, ['C++', 'c++']],
    ['At 9 a.m. sharp.', 'a.m.', undefined, ['a.m.']],
    ['They are able.', '(be) able', undefined, []],
    ['They are able.', '(be) able', ' are able ', ['are able']],
    ['Nothing.', '', null, []],
  ])('%s (%s, %s)', (text, word, surface, surfaces) => {
    const matches = findTargetWordMatches(text, word, surface === undefined ? {} : { surface })
    expect(matches.map((match) => match.surface)).toEqual(surfaces)
    expect(matches.map(({ start, end }) => text.slice(start, end))).toEqual(surfaces)
  })
})
