// Child processes that never outlive the command that started them.
import { spawn } from 'node:child_process'

/** @type {Set<import('node:child_process').ChildProcess>} */
const children = new Set()

// Also after a failure that nothing caught.
process.once('exit', () => {
  for (const child of children) child.kill('SIGTERM')
})

/** @param {string} command @param {string[]} args @param {NodeJS.ProcessEnv} [env]
 * @param {import('node:child_process').StdioOptions} [stdio] */
export function startChild(command, args, env = {}, stdio = 'inherit') {
  const child = spawn(command, args, { stdio, env: { ...process.env, ...env } })
  children.add(child)
  child.once('exit', () => children.delete(child))
  return child
}

/** @param {import('node:child_process').ChildProcess} child @returns {Promise<number>} */
export function exited(child) {
  if (child.exitCode !== null || child.signalCode !== null) return Promise.resolve(child.exitCode ?? 1)
  return new Promise((resolve) => child.once('exit', (code) => resolve(code ?? 1)))
}

/** Asks children to end, and ends those that have not after five seconds. */
export async function endChildren(ending = [...children]) {
  for (const child of ending) child.kill('SIGTERM')
  const timer = setTimeout(() => {
    for (const child of ending) child.kill('SIGKILL')
  }, 5_000)
  await Promise.all(ending.map(exited))
  clearTimeout(timer)
}
