/*
 * Runs the writer against a real temporary folder, new for each test, to show that a write either
 * replaces the file or leaves it as it was.
 */
import { existsSync, mkdtempSync, readFileSync, rmSync, symlinkSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { afterEach, beforeEach, expect, test } from 'vitest'
import { writeFileBeside } from './write-beside'

let folder: string
let path: string

beforeEach(() => {
  folder = mkdtempSync(join(tmpdir(), 'beside-'))
  path = join(folder, 'state.json')
})
afterEach(() => rmSync(folder, { recursive: true }))

test('replaces a file whole and leaves nothing beside it', () => {
  writeFileBeside(path, 'a long first content')
  writeFileBeside(path, 'second', { flush: true })
  expect(readFileSync(path, 'utf8')).toBe('second')
  // The rename moves the temporary file away, so none is left.
  expect(existsSync(`${path}.tmp`)).toBe(false)
})

test.skipIf(!existsSync('/dev/full'))('a full disk costs nothing that was stored', () => {
  writeFileBeside(path, 'first')
  // Opening the temporary name follows the link to a device that refuses every write with ENOSPC.
  // The error is thrown before the rename, so the stored file is not touched.
  symlinkSync('/dev/full', `${path}.tmp`)
  expect(() => writeFileBeside(path, 'second')).toThrow('ENOSPC')
  expect(readFileSync(path, 'utf8')).toBe('first')
})
