/*
 * Runs the measurements named on the command line, in the order of the table rather than of the
 * arguments, and prints the lines each returns. Without a known name only the load of the computer
 * is printed.
 */
import { cpus, loadavg } from 'node:os'
import { LocalApi } from '@/e2e/driver/local-api'
import { type Line, lineText } from './lines'
import { measureLists } from './lists'
import { measureRequests } from './requests'
import { measureSession } from './session'
import { measureStart } from './start'

async function withApi(measure: (api: LocalApi) => Promise<readonly Line[]>): Promise<readonly Line[]> {
  const api = await LocalApi.start()
  try {
    return await measure(api)
  } finally {
    await api.stop()
  }
}

const measurements = {
  application: () => withApi(async (api) => [await measureStart(api), await measureRequests(api)]),
  session: () => withApi(measureSession),
  lists: measureLists,
}

for (const [name, measure] of Object.entries(measurements)) {
  if (!process.argv.slice(2).includes(name)) continue
  for (const line of await measure()) process.stdout.write(`${lineText(line)}\n`)
}
/**
 * The first of the three averages covers the last minute; on Windows Node gives 0 for all of them.
 */
const [busy = 0] = loadavg()
process.stdout.write(`Processes waiting for the ${cpus().length} cores: ${busy.toFixed(1)}\n`)
