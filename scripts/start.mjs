// `npm start`: everything a developer's learner needs, in one window. `--hot` serves the page with hot reload;
// `--inspect` (also with a port) opens the host to a debugger.

import { mkdirSync } from 'node:fs'
import { createRequire } from 'node:module'
import { createServer } from 'node:net'
import { endChildren, exited, startChild } from './processes.mjs'
import { setUp } from './setup.mjs'

const hot = process.argv.includes('--hot')
const onElectron = process.platform === 'win32' || process.platform === 'darwin'
// The window's own debugger has the usual port.
const inspection = process.argv
  .filter((argument) => argument.startsWith('--inspect'))
  .map((argument) => (argument.includes('=') ? argument : `${argument}=9230`))
process.env.PORT ??= '8000'
process.env.PAGE_PORT ??= hot ? '5173' : '4173'
const apiOrigin = `http://127.0.0.1:${process.env.PORT}`

async function main() {
  setUp()
  process.env.QV_SIGNING_KEY ??= 'qv-dev-signing-key-1'
  process.env.QV_API_ORIGIN ??= apiOrigin

  const { root, targets } = await import('./build.mjs')
  const wanted = [
    'api',
    'signer',
    ...(onElectron ? ['host', 'bridge'] : ['shell', 'shell-bridge']),
    ...(hot ? [] : ['page']),
  ]
  process.stdout.write('正在构建……\n')
  await Promise.all(wanted.map((name) => targets[name]?.()))

  // The build leaves "production" behind, in which no edit could be taken up without a new page.
  if (hot) process.env.NODE_ENV = 'development'

  await assertPortsFree()
  // By its channel it knows that we end it: Ctrl+C reaches every process, and the window has still something to send.
  const api = startChild(process.execPath, [`${root}/dist/api/main.mjs`], {}, [0, 1, 2, 'ipc'])
  const vite = await import('vite')
  const configFile = `${root}/vite.config.ts`
  const server = hot ? await vite.createServer({ configFile }) : await vite.preview({ configFile })
  if ('listen' in server) await server.listen()
  const pageUrl = server.resolvedUrls?.local[0]
  if (!pageUrl) throw new Error('页面没有可用的地址')

  await untilAnswering(`${apiOrigin}/api/health/ping`, api)
  process.stdout.write(
    `\n岚帆已启动。登录账号：start@mail.localhost，密码：${process.env.SEED_PASSWORD ?? 'Learner123'}\n按 Ctrl+C 结束。\n\n`,
  )

  // Electron's package names its program, which must be our own child: nothing else ends it on Windows.
  const [program, entry] = onElectron
    ? [createRequire(import.meta.url)('electron'), root]
    : [process.execPath, `${root}/dist/shell/main.cjs`]
  // Each clone keeps its learner to itself.
  const userFolder = process.env.QV_USER_DATA ?? `${root}/.local/user`
  mkdirSync(userFolder, { recursive: true })
  const host = startChild(program, [...inspection, entry], {
    QV_RENDERER_URL: pageUrl,
    QV_USER_DATA: userFolder,
  })

  const stopped = new Promise((resolve) => {
    for (const signal of ['SIGINT', 'SIGTERM', 'SIGHUP']) process.once(signal, () => resolve(0))
  })
  const code = await Promise.race([stopped, exited(host), exited(api)])
  await endChildren([host])
  await Promise.all([endChildren(), server.close()])
  process.exit(Number(code))
}

/** A server that already listens there would answer in place of ours. */
async function assertPortsFree() {
  const taken = []
  const others = []
  for (const setting of ['PORT', 'PAGE_PORT']) {
    let port = Number(process.env[setting])
    if (!(await isFree(port))) taken.push(port)
    while (!(await isFree(port))) port += 10
    others.push(`${setting}=${port}`)
  }
  if (taken.length === 0) return
  throw new Error(
    `端口 ${taken.join('、')} 已被占用，也许岚帆还在运行。换一个，例如 ${others.join(' ')} npm ${hot ? 'run dev' : 'start'}`,
  )
}

/** @param {number} port @returns {Promise<boolean>} */
function isFree(port) {
  const probe = createServer()
  return new Promise((resolve) => {
    probe.once('error', () => resolve(false))
    probe.listen(port, '127.0.0.1', () => probe.close(() => resolve(true)))
  })
}

/** @param {string} address @param {import('node:child_process').ChildProcess} api */
async function untilAnswering(address, api) {
  for (let tries = 0; tries < 100 && api.exitCode === null; tries++) {
    const answer = await fetch(address).catch(() => null)
    if (answer?.ok) return
    await new Promise((resolve) => setTimeout(resolve, 100))
  }
  throw new Error(`本地 API 没有在 ${address} 应答`)
}

main().catch(async (failure) => {
  process.stderr.write(`${failure instanceof Error ? failure.message : failure}\n`)
  await endChildren()
  process.exit(1)
})
