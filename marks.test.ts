import { readdirSync, readFileSync } from 'node:fs'
import { fileURLToPath } from 'node:url'
import { expect, test } from 'vitest'

/** All code of a folder as one text. */
function read(folder: string, isMeant: RegExp): string {
  const path = fileURLToPath(new URL(`${folder}/`, import.meta.url))
  const files = readdirSync(path, { recursive: true, encoding: 'utf8' }).filter((file) => isMeant.test(file))
  return files.map((file) => readFileSync(path + file, 'utf8')).join('\n')
}

/** Marks as attributes are written; of `slot` and `testid`, each value is a mark of its own. */
function marksIn(source: string, ...places: RegExp[]): Set<string> {
  const found = places.flatMap((place) => [...source.matchAll(place)].map(([, mark = '']) => mark))
  return new Set(found.map((mark) => mark.replace(/[A-Z]/g, '-$&').toLowerCase().replace(/["']/g, '')))
}

test('every data-… mark that the page looks for is set somewhere', () => {
  const page = read('ui', /^(?!kit-page)(?!.*\.(?:test|showcase|fixture)\.).*\.(?:tsx?|css|js)$/)
  // In selectors, in variants of classes, and by script.
  const sought = marksIn(
    page,
    /(?:\[data-|data-\[)((?:slot|testid)=["']?[\w-]+|[\w-]+)/g,
    /data-([\w-]+)(?:\/[\w-]+)?:/g,
    /dataset\.(\w+)\b(?! = )/g,
    /(?:get|has)Attribute\('data-([\w-]+)/g,
  )
  const set = marksIn(
    page,
    /\sdata-((?:slot|testid)="[\w-]+"|[\w-]+)(?=[=\s>])/g,
    /'data-([\w-]+)':/g,
    /dataset\.(\w+) = /g,
    /(?:set|toggle)Attribute\('data-([\w-]+)/g,
  )
  const libraries = ['@base-ui/react', 'sonner/dist'].map((name) => read(`node_modules/${name}`, /\.mjs$/))
  const setByLibraries = marksIn(libraries.join('\n'), /data-([\w-]+)/g)
  expect([...sought].filter((mark) => !set.has(mark) && !setByLibraries.has(mark))).toEqual([])
})
