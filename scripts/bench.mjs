// `npm run bench`: how fast the application is, each time beside the same thing without it.
import { spawnSync } from 'node:child_process'
import { setUp } from './setup.mjs'

setUp()
process.env.QV_SIGNING_KEY ??= 'qv-dev-signing-key-1'

const { buildScript, root, targets } = await import('./build.mjs')
process.stdout.write('Building …\n')
await Promise.all([
  ...['page', 'shell', 'shell-bridge', 'signer', 'api'].map((name) => targets[name]?.()),
  buildScript({
    entry: 'scripts/bench/main.ts',
    outFile: 'dist/bench/main.mjs',
    format: 'es',
    external: ['@playwright/test'],
  }),
  buildScript({
    entry: 'local/shell/start/main.ts',
    outFile: 'dist/bench/empty-window.cjs',
    format: 'cjs',
    alias: {
      electron: `${root}/local/shell/start/electron.ts`,
      '@/host/start/main': `${root}/scripts/bench/empty-host.ts`,
    },
  }),
])
process.exit(
  spawnSync(process.execPath, ['dist/bench/main.mjs'], { cwd: root, stdio: 'inherit' }).status ?? 1,
)
