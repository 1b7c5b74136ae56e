import { mkdirSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { afterEach, beforeEach, expect, test } from 'vitest'
import { findNativeSigner, signerLoadFault } from './native-signer'

const whole = 'exports.signRequest = () => ({}); exports.deriveHardwareId = (id) => "hw-" + id'
const half = 'exports.signRequest = () => ({})'

let base: string
beforeEach(() => {
  base = mkdtempSync(join(tmpdir(), 'signer-'))
})
afterEach(() => rmSync(base, { recursive: true }))

function folder(name: string, files: Record<string, string>): string {
  const path = join(base, name)
  mkdirSync(path)
  for (const [file, source] of Object.entries(files)) writeFileSync(join(path, file), source)
  return path
}

test('takes the first module that offers both operations', () => {
  const search = findNativeSigner([
    join(base, 'missing'),
    folder('half', { 'signer.cjs': half }),
    folder('whole', { 'signer.cjs': whole, 'signer.cjs.map': '{}' }),
  ])
  expect(search.kind === 'found' && search.signer.deriveHardwareId('7')).toBe('hw-7')
})

test('without a module, names the attempt that came nearest and lists them all', () => {
  const missing = join(base, 'missing')
  const folders = [
    missing,
    folder('broken', { 'signer.cjs': 'throw new Error("wrong processor")' }),
    folder('half', { 'signer.cjs': half }),
    folder('empty', {}),
  ]
  const search = findNativeSigner(folders)
  if (search.kind === 'found') throw new Error('found a signer')
  const fault = signerLoadFault(search.failures, search.primary)
  expect(fault.cause).toMatchObject({ message: 'wrong processor' })
  expect(fault.message.split('\n')).toEqual([
    `原生模块加载失败: 原生模块加载抛错: ${join(base, 'broken', 'signer.cjs')}`,
    '本轮尝试过的候选（共 4 条）:',
    `1. 原生模块候选目录不存在: ${missing}`,
    `2. 原生模块加载抛错: ${join(base, 'broken', 'signer.cjs')}`,
    `3. 原生模块导出形状不符: ${join(base, 'half', 'signer.cjs')}`,
    `4. 原生模块候选目录中未找到 .cjs 文件: ${join(base, 'empty')}`,
  ])
})

test('of equally near attempts the later one counts', () => {
  const search = findNativeSigner([join(base, 'one'), join(base, 'two')])
  expect(search).toMatchObject({ primary: { reason: `原生模块候选目录不存在: ${join(base, 'two')}` } })
  expect(findNativeSigner([])).toMatchObject({ failures: [], primary: { specificity: 0 } })
})
