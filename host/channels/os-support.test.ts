import { expect, test } from 'vitest'
import { computeOsSupport } from './os-support'

test.each([
  ['darwin', ' 12.6 ', '12.6', '系统偏好设置 → 软件更新'],
  ['darwin', '9', '9', '系统偏好设置 → 软件更新'],
])('%s %s is left behind by coming versions', (platform, running, version, updatePath) => {
  expect(computeOsSupport(platform, running)).toEqual({
    kind: 'ending',
    current: { name: 'macOS', version },
    required: { name: 'macOS', version: '13' },
    updatePath,
  })
})

test.each([
  ['darwin', '13.0'],
  ['darwin', '13'],
  ['darwin', '14.1.2'],
  ['darwin', '12.beta'],
  ['darwin', ''],
  ['win32', '10.0.19045'],
])('%s %s is unaffected', (platform, running) => {
  expect(computeOsSupport(platform, running)).toEqual({ kind: 'unaffected' })
})
