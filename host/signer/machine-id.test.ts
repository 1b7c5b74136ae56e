import { expect, test } from 'vitest'
import { machineIdIn } from './machine-id'

test.each([
  [
    'win32',
    '\r\nHKEY_LOCAL_MACHINE\\SOFTWARE\\Microsoft\\Cryptography\r\n    MachineGuid    REG_SZ    0f1e-2d\r\n\r\n',
    '0f1e-2d',
  ],
  ['darwin', '  "IOPlatformSerialNumber" = "C02"\n  "IOPlatformUUID" = "564D-4A"\n', '564D-4A'],
])('the identifier of a computer on %s', (platform, answer, identifier) => {
  expect(machineIdIn(answer, platform)).toBe(identifier)
  // A request would wait for ever if this did not fail.
  expect(() => machineIdIn('', platform)).toThrow(`No machine identifier on ${platform}`)
})
