const LETTERS_A_PIECE = 16_000

function* texts(value: unknown, levels: number): Iterable<string> {
  if (levels === 0 || typeof value !== 'object' || value === null) {
    yield JSON.stringify(value ?? null)
    return
  }
  const isList = Array.isArray(value)
  yield isList ? '[' : '{'
  let comma = ''
  for (const [name, inner] of Object.entries(value)) {
    if (inner === undefined && !isList) continue
    yield isList ? comma : `${comma}${JSON.stringify(name)}:`
    yield* texts(inner, levels - 1)
    comma = ','
  }
  yield isList ? ']' : '}'
}

/**
 * The JSON of plain data as bytes. One long text takes several times as long to encode as many short ones; so
 * lists and objects are written member by member, down to so many levels.
 */
export function jsonPieces(value: unknown, levels: number): readonly Buffer[] {
  const pieces: Buffer[] = []
  let gathered = ''
  for (const text of texts(value, levels)) {
    gathered += text
    if (gathered.length < LETTERS_A_PIECE) continue
    pieces.push(Buffer.from(gathered))
    gathered = ''
  }
  return [...pieces, Buffer.from(gathered)]
}
