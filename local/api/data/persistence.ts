/*
 * Turns the server state and the accounts in use into pieces of one JSON document, and reads such
 * a document back. On the way out, an account gives its ledgers first, from the JSON they keep,
 * and then its small fields. On the way in, the value must pass SavedState before Accounts is
 * built from it, with the samples of the day in seeded_on. A file that cannot be read or does not
 * fit is set aside, and the caller gets null, as it does when there is no file.
 */
import { z } from '@/shared/contracts/content/schema'
import { Account } from './account'
import { Accounts, type SampleAccount } from './accounts'
import { jsonPieces } from './json-pieces'
import { Ledger } from './ledger'
import { ServerState } from './state'
import { readStateFile, setAside } from './state-file'

/** To be raised whenever an older file could be read but would mean something else. */
const FORMAT = 2

const SavedState = z.object({
  format: z.literal(FORMAT),
  server: ServerState,
  accounts: z.array(Account),
})

export interface SavedParts {
  readonly server: ServerState
  readonly accounts: Accounts
}

function* accountPieces(account: Account): Iterable<Buffer> {
  const fields = Object.entries(account)
  const small = fields.filter(([, value]) => !(value instanceof Ledger))
  yield Buffer.from('{')
  for (const [name, value] of fields) {
    if (!(value instanceof Ledger)) continue
    yield Buffer.from(`${JSON.stringify(name)}:`)
    yield* value.pieces()
    yield Buffer.from(',')
  }
  // The opening brace is already written, so the first piece drops its own, while the last one
  // closes the account. Each ledger leaves a comma behind, so at least one small field has to
  // follow: {"a":[…], and then "b":1}.
  yield* jsonPieces(Object.fromEntries(small), 2).map((piece, index) =>
    index === 0 ? piece.subarray(1) : piece,
  )
}

export function savedPieces({ server, accounts }: SavedParts): readonly Buffer[] {
  const pieces: Buffer[] = [
    Buffer.from(`{"format":${FORMAT},"server":${JSON.stringify(server)},"accounts":[`),
  ]
  for (const [index, account] of [...accounts.inUse].entries()) {
    if (index > 0) pieces.push(Buffer.from(','))
    pieces.push(...accountPieces(account))
  }
  pieces.push(Buffer.from(']}'))
  return pieces
}

/** The state of the last run, or null when there is none that can be used. */
export function loadState(
  path: string,
  samples: (date: string) => readonly SampleAccount[],
): SavedParts | null {
  const read = readStateFile(path)
  if (read.kind === 'none') return null
  const saved = read.kind === 'read' ? SavedState.safeParse(read.value) : null
  if (saved?.success) {
    const { server, accounts } = saved.data
    return { server, accounts: new Accounts(samples(server.seeded_on), accounts) }
  }
  const aside = setAside(path)
  process.stderr.write(`[状态] 状态文件已损坏或来自旧版本，保留在 ${aside}；本地接口从样例数据重新开始。\n`)
  return null
}
