/*
 * Pins down at compile time what Served demands of an answer, using a small form with one required
 * and one nullish member. The expectations compare types only, so a broken one shows up in type
 * checking and not when the test body runs.
 */
import { expectTypeOf, test } from 'vitest'
import { answerObject, z } from '@/shared/contracts/content/schema'
import type { Served } from './served'

/**
 * A nullish member may be null, undefined or absent for the reader; it is the one on which the
 * three cases below turn.
 */
const Shelf = answerObject({
  books: z.array(answerObject({ id: z.string(), launch: z.string().nullish() })),
})
type Answer<Book> = { readonly books: readonly Book[] }

test('an answer with a misspelt or forgotten member does not compile, even where a client could do without', () => {
  // Naming the member with the value undefined is enough: the key is there, and JSON leaves it out
  // when the answer is written.
  expectTypeOf<Answer<{ id: string; launch: undefined }>>().toExtend<Served<typeof Shelf>>()
  // What fails here is the absence of launch. An additional key such as launched would not by
  // itself stop one type from extending another.
  expectTypeOf<Answer<{ id: string; launched: string }>>().not.toExtend<Served<typeof Shelf>>()
  // An optional key may be missing, and Complete makes each key required, so this is refused
  // although its string would fit.
  expectTypeOf<Answer<{ id: string; launch?: string }>>().not.toExtend<Served<typeof Shelf>>()
})
