// Makes a fresh clone ready: packages by the lock file, and a Chromium where the machine needs one.
// It runs before anything is installed, so it uses nothing but Node.
import { spawnSync } from 'node:child_process'
import { existsSync, readFileSync } from 'node:fs'
import { dirname, join } from 'node:path'
import { fileURLToPath } from 'node:url'
import { findChromium, findOnPath } from './find-program.mjs'

const root = dirname(dirname(fileURLToPath(import.meta.url)))

/** @param {string} line */
const say = (line) => process.stdout.write(`${line}\n`)

/** @param {string} command @param {string[]} args */
function run(command, args) {
  const result = spawnSync(command, args, {
    cwd: root,
    stdio: 'inherit',
    shell: process.platform === 'win32',
  })
  if (result.status !== 0) throw new Error(`${command} ${args.join(' ')} 没有成功`)
}

/** npm notes what it installed in a lock file of its own; every package wanted must stand there in its version. */
function packagesAreInstalled() {
  const installedLock = join(root, 'node_modules', '.package-lock.json')
  if (!existsSync(installedLock)) return false
  const wanted = JSON.parse(readFileSync(join(root, 'package-lock.json'), 'utf8')).packages
  const installed = JSON.parse(readFileSync(installedLock, 'utf8')).packages
  return Object.entries(wanted).every(
    ([path, { version, optional }]) => path === '' || optional || installed[path]?.version === version,
  )
}

function installPackages() {
  if (packagesAreInstalled()) return
  say('正在安装依赖……')
  run('npm', ['ci', '--no-fund', '--no-audit', '--loglevel=error'])
}

/** The window (and every test in a browser) runs on the system's own Chromium where Electron is not to be had. */
function installSystemPackages() {
  if (process.platform !== 'linux') return
  const missing = [
    ...(findChromium() ? [] : ['chromium']),
    ...(findOnPath('espeak-ng') ? [] : ['espeak-ng']),
    ...(existsSync('/usr/share/fonts/opentype/noto/NotoSansCJK-Regular.ttc') ? [] : ['fonts-noto-cjk']),
  ]
  if (missing.length === 0) return
  if (findOnPath('apt-get') && process.getuid?.() === 0) {
    say(`正在安装系统软件包：${missing.join('、')}`)
    run('apt-get', ['update', '-qq'])
    run('apt-get', ['install', '-y', '-qq', '--no-install-recommends', ...missing])
    return
  }
  const command = `sudo apt-get install ${missing.join(' ')}`
  if (missing.includes('chromium'))
    throw new Error(`这台电脑缺少 Chromium。先安装它（例如 ${command}），再重新运行。`)
  say(`可选的软件包没有安装：${command}`)
}

/** What package.json says of Node, such as "^20.19.0 || >=22.12.0".
 * @type {string} */
const wantedNode = JSON.parse(readFileSync(join(root, 'package.json'), 'utf8')).engines.node

/** @param {string} version */
export function isWantedNode(version) {
  const [major = 0, minor = 0] = version.split('.').map(Number)
  return wantedNode.split(' || ').some((range) => {
    const [first = 0, least = 0] = (range.match(/\d+/g) ?? []).map(Number)
    return major === first ? minor >= least : major > first && range.startsWith('>=')
  })
}

/** Other versions fail later, with words that say nothing of the reason. */
function checkNode() {
  if (isWantedNode(process.versions.node)) return
  const wanted = wantedNode.match(/\d+\.\d+/g)?.join('，或 ')
  say(`岚帆需要 Node ${wanted} 及更新的版本，这台电脑上是 ${process.versions.node}。`)
  process.exit(1)
}

export function setUp() {
  checkNode()
  installPackages()
  installSystemPackages()
}
