// `npm run bench`: how fast the application is, each time beside the same thing without it. `npm run bench -- lists`
// measures only long lists, `-- session` a study session, `-- application` start and requests. Limits count in frames:
// as much waiting as a frame lasts, or as much work as a fixed piece of the browser's own takes in the same run. So a
// slower computer gets the same verdicts, as does a page slowed to half by `BENCH_SLOWDOWN=2`.
import { spawnSync } from 'node:child_process'
import { setUp } from './setup.mjs'

setUp()
process.env.QV_SIGNING_KEY ??= 'qv-dev-signing-key-1'

const { buildKit, buildScript, root, targets } = await import('./build.mjs')

/** What has to be built for each. */
const application = () =>
  Promise.all(['page', 'shell', 'shell-bridge', 'signer', 'api'].map((name) => targets[name]?.()))

const subjects = {
  application: () =>
    Promise.all([
      application(),
      buildScript({
        entry: 'local/shell/start/main.ts',
        outFile: 'dist/bench/empty-window.cjs',
        format: 'cjs',
        alias: {
          electron: `${root}/local/shell/start/electron.ts`,
          '@/host/start/main': `${root}/scripts/bench/empty-host.ts`,
        },
      }),
    ]),
  session: application,
  lists: () => buildKit('dist/bench/kit'),
}

const wanted = process.argv.slice(2)
const chosen = Object.entries(subjects).filter(([name]) => wanted.length === 0 || wanted.includes(name))
if (chosen.length === 0) {
  process.stderr.write(`There is ${Object.keys(subjects).join(', ')} to measure.\n`)
  process.exit(1)
}

process.stdout.write('Building …\n')
await Promise.all([
  ...chosen.map(([, build]) => build()),
  buildScript({
    entry: 'scripts/bench/main.ts',
    outFile: 'dist/bench/main.mjs',
    format: 'es',
    external: ['@playwright/test', 'vite'],
  }),
])
const names = chosen.map(([name]) => name)
process.exit(
  spawnSync(process.execPath, ['dist/bench/main.mjs', ...names], { cwd: root, stdio: 'inherit' }).status ?? 1,
)
