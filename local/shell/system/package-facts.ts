/*
 * Climbs from this module's folder to the nearest one with a `package.json` and reads that file
 * once, as the module loads.
 */
import { existsSync, readFileSync } from 'node:fs'
import { dirname, join } from 'node:path'

/** The folder that holds the application's own package description. */
function findAppFolder(from: string): string {
  if (existsSync(join(from, 'package.json'))) return from
  const parent = dirname(from)
  // The root is its own parent, which ends the climb.
  if (parent === from) throw new Error('No package.json above the built host')
  return findAppFolder(parent)
}

export const appFolder = findAppFolder(import.meta.dirname)

interface PackageFacts {
  readonly name: string
  readonly version: string
  readonly productName?: string
}

export const packageFacts: PackageFacts = JSON.parse(readFileSync(join(appFolder, 'package.json'), 'utf8'))
