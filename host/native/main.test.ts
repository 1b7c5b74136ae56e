/*
 * Runs the request signer with the native module's source in place of the loaded module, and once
 * with a search that found nothing. It shows where the two must agree and where the module's own
 * derivation counts.
 */
import { createHash } from 'node:crypto'
import { expect, test } from 'vitest'
import { sampleInput } from '../signer/input.fixture'
import type { SignerSearch } from '../signer/native-signer'
import { createRequestSigner } from '../signer/request-signer'
import * as signerModule from './main'

const missing: SignerSearch = {
  kind: 'missing',
  failures: [],
  primary: { reason: '原生模块候选目录清单为空，本轮未做任何加载尝试', specificity: 0 },
}

test('a developer is known to the server with and without the module', () => {
  const withModule = createRequestSigner(() => ({ kind: 'found', signer: signerModule }))
  const without = createRequestSigner(() => missing)
  // With the flag set, the signature may not depend on whether a module was found.
  expect(withModule.signProxiedRequest(sampleInput, true)).toEqual(
    without.signProxiedRequest(sampleInput, true),
  )
  // Case and surrounding white space of the identifier must not matter here either.
  expect(withModule.computeHardwareId(' Machine-7\n', true)).toBe(
    without.computeHardwareId('machine-7', true),
  )
})

test("a learner's machine is known by what the module makes of its identifier", () => {
  const signer = createRequestSigner(() => ({ kind: 'found', signer: signerModule }))
  // Without the flag, the identifier reaches the hash with its capital letter kept.
  expect(signer.computeHardwareId('Machine-7', false)).toBe(
    createHash('sha256').update('qv-device:Machine-7').digest('hex'),
  )
})
