// `npm run package`: the installers, with the settings of the real servers written in.
import { spawnSync } from 'node:child_process'
import { appendFileSync, existsSync, readFileSync, rmSync } from 'node:fs'
import { root, targets } from './build.mjs'
import { writeLicenses } from './licenses.mjs'

/** Only the machine that makes packages needs it, so it is no dependency of everybody else. */
const BUILDER = 'electron-builder@26.18.1'

/** macOS 12 by the number of its kernel, with which the updater compares. */
const LOWEST_MAC_KERNEL = '21.0.0'
const MAC_FEED = `${root}/dist/installers/latest-mac.yml`

/** @param {string} message @returns {never} */
function fail(message) {
  process.stderr.write(`${message}\n`)
  process.exit(1)
}

/** @param {string} name */
function secureAddress(name) {
  const value = process.env[name] ?? ''
  if (!URL.canParse(value) || new URL(value).protocol !== 'https:') fail(`${name} 必须是 https 地址。`)
}

const signingKey = process.env.QV_SIGNING_KEY
if (!signingKey) fail('没有 QV_SIGNING_KEY，不能制作安装包：没有密钥，服务器不接受任何请求。')
secureAddress('QV_API_ORIGIN')
secureAddress('QV_UPDATE_FEED')
secureAddress('VITE_LEGAL_ADDRESS')
if (process.platform !== 'win32' && process.platform !== 'darwin') {
  fail('安装包只能在 Windows 或 macOS 上制作。')
}

process.stdout.write('正在构建……\n')
for (const folder of ['host', 'native', 'page'])
  rmSync(`${root}/dist/${folder}`, { recursive: true, force: true })
await Promise.all([
  targets.page?.({}),
  targets.bridge?.(),
  targets.signer?.({ __SIGNING_KEY__: JSON.stringify(signingKey) }),
  // Empty here: it only takes the developer's defaults out.
  targets.host?.({ __SIGNING_KEY__: '""' }),
])
writeLicenses(`${root}/dist/LICENSES.libraries.txt`)

rmSync(MAC_FEED, { force: true })
// What the feed tells learners of this version, before they download it.
const { version } = JSON.parse(readFileSync(`${root}/package.json`, 'utf8'))
const notes = `-c.releaseInfo.releaseNotesFile=ui/settings/release-notes/notes/${version}.md`
const { status } = spawnSync(
  'npx',
  ['--yes', BUILDER, '--publish', 'never', notes, ...process.argv.slice(2)],
  {
    cwd: root,
    stdio: 'inherit',
    shell: process.platform === 'win32',
  },
)
// The builder has no setting for it, and an older system must not be offered what it cannot run.
if (status === 0 && existsSync(MAC_FEED)) {
  appendFileSync(MAC_FEED, `minimumSystemVersion: ${LOWEST_MAC_KERNEL}\n`)
}
process.exit(status ?? 1)
