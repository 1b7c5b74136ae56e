import { type ChildProcess, spawn } from 'node:child_process'
import { mkdtemp, rm } from 'node:fs/promises'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { ended, Output } from './processes'

/** The local API on a port and with a state of its own. */
export class LocalApi {
  private constructor(
    readonly origin: string,
    readonly output: Output,
    private readonly server: ChildProcess,
    private readonly folder: string,
  ) {}

  static async start(): Promise<LocalApi> {
    const folder = await mkdtemp(join(tmpdir(), 'lanfan-api-'))
    const server = spawn(process.execPath, ['dist/api/main.mjs'], {
      env: { ...process.env, PORT: '0', LOCAL_API_DATA: folder, STATE_FILE: join(folder, 'state.json') },
      stdio: ['ignore', 'pipe', 'pipe'],
    })
    const output = new Output(server, 'the local API')
    const [origin] = await output.find(/http:\/\/127\.0\.0\.1:\d+/)
    const ping = await fetch(`${origin}/api/health/ping`)
    if (!ping.ok) throw new Error(`The local API answers its ping with ${ping.status}`)
    return new LocalApi(origin, output, server, folder)
  }

  /** Asks the control door, whose paths and bodies are the local API's own. */
  async control<Answer = unknown>(method: string, path: string, body?: object): Promise<Answer> {
    const response = await fetch(`${this.origin}/control/${path}`, {
      method,
      headers: { 'X-Control': '1', 'Content-Type': 'application/json' },
      ...(body && { body: JSON.stringify(body) }),
    })
    const text = await response.text()
    if (!response.ok) throw new Error(`${method} /control/${path}: ${response.status} ${text}`)
    return JSON.parse(text || '{}')
  }

  /** Back to the sample data. A journey begins at noon, whatever the hour: no study day ends while it runs. */
  async reset(): Promise<void> {
    await this.control('POST', 'reset', { at_noon: true })
  }

  async stop(): Promise<void> {
    this.server.kill('SIGTERM')
    await ended(this.server)
    await rm(this.folder, { recursive: true, force: true })
  }
}
