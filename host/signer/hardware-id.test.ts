import { expect, test, vi } from 'vitest'
import { keptOnceRead } from './hardware-id'

test('a failed reading is tried again, a good one is kept', async () => {
  const read = vi.fn<() => Promise<string>>().mockRejectedValueOnce(new Error('busy')).mockResolvedValue('id')
  const current = keptOnceRead(read)
  await expect(current()).rejects.toThrow('busy')
  expect(await Promise.all([current(), current()])).toEqual(['id', 'id'])
  expect(read).toHaveBeenCalledTimes(2)
})
