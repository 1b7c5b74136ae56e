import { z } from '@/shared/contracts/content/schema'
import { Account } from './account'
import { Accounts, type SampleAccount } from './accounts'
import { ServerState } from './state'
import { readStateFile, setAside } from './state-file'

/** To be raised whenever an older file could be read but would mean something else. */
const FORMAT = 1

const SavedState = z.object({
  format: z.literal(FORMAT),
  server: ServerState,
  accounts: z.array(Account),
})

export interface SavedParts {
  readonly server: ServerState
  readonly accounts: Accounts
}

export function savedPieces({ server, accounts }: SavedParts): readonly Buffer[] {
  return [Buffer.from(JSON.stringify({ format: FORMAT, server, accounts: [...accounts.inUse] }))]
}

/** The state of the last run, or null when there is none that can be used. */
export function loadState(
  path: string,
  samples: (server: ServerState) => readonly SampleAccount[],
): SavedParts | null {
  const read = readStateFile(path)
  if (read.kind === 'none') return null
  const saved = read.kind === 'read' ? SavedState.safeParse(read.value) : null
  if (saved?.success) {
    const { server, accounts } = saved.data
    return { server, accounts: new Accounts(samples(server), accounts) }
  }
  const aside = setAside(path)
  process.stderr.write(`[状态] 状态文件已损坏，保留在 ${aside}；本地接口从样例数据重新开始。\n`)
  return null
}
