/*
 * Starts the local server as a process: settings come from the environment or from defaults, and
 * the data folder lies under the repository unless named. Once it runs, it prints its origin and
 * ties its shutdown to signals and to the parent's channel.
 */
import { existsSync } from 'node:fs'
import { dirname, join, resolve } from 'node:path'
import { fileURLToPath } from 'node:url'
import { startLocalApi } from './start'

function repositoryFolder(): string {
  let folder = dirname(fileURLToPath(import.meta.url))
  // Stops at the file system root too, where a folder is its own parent.
  while (!existsSync(join(folder, 'package.json')) && dirname(folder) !== folder) folder = dirname(folder)
  return folder
}

const { env } = process
const dataFolder = resolve(env.LOCAL_API_DATA ?? join(repositoryFolder(), '.local/api'))

const running = startLocalApi({
  port: Number(env.PORT ?? 8000),
  stateFile: resolve(env.STATE_FILE ?? join(dataFolder, 'state.json')),
  soundFolder: join(dataFolder, 'sounds'),
  signingKey: env.QV_SIGNING_KEY ?? 'qv-dev-signing-key-1',
  seedPassword: env.SEED_PASSWORD ?? 'Learner123',
})

running.then(
  ({ origin, stop }) => {
    process.stdout.write(`[接口] 本地接口在 ${origin}\n`)
    const end = () => stop().finally(() => process.exit(0))
    process.once('SIGTERM', end)
    // Who holds a channel to this process ends it when nobody needs it any more, or is gone.
    process.once('disconnect', end)
    // While a parent's channel is open these signals are ignored, leaving the end to 'disconnect';
    // hence on and not once.
    for (const signal of ['SIGINT', 'SIGHUP'] as const) process.on(signal, () => process.connected || end())
  },
  (failure: unknown) => {
    process.stderr.write(`[接口] 无法启动：${failure instanceof Error ? failure.message : String(failure)}\n`)
    process.exit(1)
  },
)
