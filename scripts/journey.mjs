// `npm run journey -- home`: the journeys whose files or names hold the word, on the code as it stands now.
import { spawnSync } from 'node:child_process'
import { setUp } from './setup.mjs'

setUp()
const { root, targets } = await import('./build.mjs')
await Promise.all(Object.values(targets).map((build) => build()))
// Given as it is, the runner would look for the word in the whole path, which often begins with "/home".
const wanted = process.argv.slice(2)
if (wanted[0] && !wanted[0].startsWith('-')) wanted.unshift('--grep')
// The journey of `npm start` stays out: it builds anew, under the feet of all others.
const runner = [`${root}/node_modules/@playwright/test/cli.js`, 'test', '--project=journeys', '--no-deps']
process.exit(spawnSync(process.execPath, [...runner, ...wanted], { cwd: root, stdio: 'inherit' }).status ?? 1)
