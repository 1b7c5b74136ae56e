import { mkdtempSync, rmSync, writeFileSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { afterAll, expect, it, vi } from 'vitest'
import { lockInstance } from './instance-lock'

const folder = mkdtempSync(join(tmpdir(), 'lanfan-lock-'))
afterAll(() => rmSync(folder, { recursive: true }))

const launch = (data: string) => ({ argv: ['program'], workingDirectory: '/', data })

it('belongs to one living process, which hears of every other launch', async () => {
  // The number of a process that crashed may by now be another program's.
  writeFileSync(join(folder, 'instance.lock'), `${process.ppid} 1`)
  const first = lockInstance(folder, launch('first'))
  expect(first).not.toBeNull()

  expect(lockInstance(folder, launch('early'))).toBeNull()
  const heard: unknown[] = []
  first?.onLaunch(({ data }) => heard.push(data))
  expect(lockInstance(folder, launch('late'))).toBeNull()
  await vi.waitFor(() => expect(heard).toEqual(['early', 'late']))

  first?.release()
  expect(lockInstance(folder, launch('next'))).not.toBeNull()
})
