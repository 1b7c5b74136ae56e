import { createHash } from 'node:crypto'
import { expect, test, vi } from 'vitest'
import { sampleInput } from './input.fixture'
import type { SignerSearch } from './native-signer'
import { createRequestSigner } from './request-signer'

const failure = { reason: '原生模块候选目录不存在: /x', specificity: 0 } as const
const missing: SignerSearch = { kind: 'missing', failures: [failure], primary: failure }

test('without its module a released application signs nothing, and looks for it once', () => {
  const search = vi.fn(() => missing)
  const heard = vi.fn()
  const signer = createRequestSigner(search)
  signer.setFailureListener(heard)
  for (let request = 0; request < 2; request++) {
    expect(() => signer.signProxiedRequest(sampleInput, false)).toThrow(
      'Native request signer is unavailable',
    )
  }
  expect(search).toHaveBeenCalledOnce()
  expect(heard).toHaveBeenCalledExactlyOnceWith([failure], failure)
  expect(signer.computeHardwareId(' Machine-7\n', false)).toBe(
    createHash('sha256').update('machine-7').digest('hex'),
  )
})
