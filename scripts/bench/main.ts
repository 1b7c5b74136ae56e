import { cpus, loadavg } from 'node:os'
import { LocalApi } from '@/e2e/driver/local-api'
import { lineText } from './lines'
import { measureRequests } from './requests'
import { measureStart } from './start'

const api = await LocalApi.start()
try {
  for (const measure of [measureStart, measureRequests]) {
    process.stdout.write(`${lineText(await measure(api))}\n`)
  }
  const [busy = 0] = loadavg()
  process.stdout.write(`Processes waiting for the ${cpus().length} cores: ${busy.toFixed(1)}\n`)
} finally {
  await api.stop()
}
