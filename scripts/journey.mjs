// `npm run journey -- home`: the journeys whose files or names hold the word, on the code as it stands now.
import { spawnSync } from 'node:child_process'
import { setUp } from './setup.mjs'

setUp()
const { root, targets } = await import('./build.mjs')
await Promise.all(Object.values(targets).map((build) => build()))
const runner = [`${root}/node_modules/@playwright/test/cli.js`, 'test', '--no-deps', ...process.argv.slice(2)]
process.exit(spawnSync(process.execPath, runner, { cwd: root, stdio: 'inherit' }).status ?? 1)
