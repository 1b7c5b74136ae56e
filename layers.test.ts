/*
 * Guards the import order that layers.json lays down, by reading every TypeScript source of five
 * top folders as text. Each import, dynamic import and vi.mock call becomes a path from the root,
 * and fault compares where that path lies with where the importing file lies. Within a folder a
 * module may reach itself and those listed before it; across folders mayImport decides. The second
 * test runs the same helpers on made-up paths, to show that they can fail.
 */
import { readdirSync, readFileSync } from 'node:fs'
import { dirname, join, posix, relative } from 'node:path'
import { fileURLToPath } from 'node:url'
import { expect, test } from 'vitest'
import layers from './layers.json'

const root = dirname(fileURLToPath(import.meta.url))
/** The modules of each folder, from the bottom up. */
const order = new Map(
  Object.entries(layers.modules).map(([folder, modules]) => [folder, Object.keys(modules)]),
)
/**
 * A folder with no entry here may import from no other folder.
 */
const mayImport: Record<string, string[]> = layers.mayImport
const folders = [...order.keys()]

interface Place {
  readonly folder: string
  readonly module: string
}

/** The module that a path from the repository's root lies in; none for files beside the modules. */
function placeOf(path: string): Place | null {
  // The slash keeps a folder from claiming a neighbour whose name merely begins with its own.
  const folder = folders.find((name) => path.startsWith(`${name}/`))
  if (!folder) return null
  const module = path.slice(folder.length + 1).split('/')
  return module[0] && module.length > 1 ? { folder, module: module[0] } : null
}

/**
 * Packages and Node modules yield nothing. For 'ui/core/api/a.ts', '../storage/x' becomes
 * 'ui/core/storage/x', and '@/ui/kit/x' just loses its '@/'.
 */
function importedPaths(file: string, source: string): string[] {
  const specifiers = source.matchAll(/(?:\bfrom\s*|\bimport\s*\(?\s*|\bvi\.mock\(\s*)(['"])([^'"\n]+)\1/g)
  return [...specifiers].flatMap(([, , specifier]) => {
    // Read as text, not run.
    if (specifier?.endsWith('?raw')) return []
    if (specifier?.startsWith('@/')) return [specifier.slice(2)]
    if (specifier?.startsWith('.')) return [posix.join(posix.dirname(file), specifier)]
    return []
  })
}

/** Whether a file serves tests or the page of components, and may use what was made for them. */
const isProduct = (file: string) =>
  !/\.(?:test|showcase|fixture)\.tsx?$/.test(file) && !/^(?:ui\/kit-page|e2e)\//.test(file)

/**
 * Gives the complaint, or null when the import is allowed. Fixtures come first, since that rule
 * holds even between folders that may import each other.
 */
function fault(file: string, imported: string): string | null {
  if (imported.endsWith('.fixture') && isProduct(file)) return `${file}: ${imported} is made for tests`
  const from = placeOf(file)
  const to = placeOf(imported)
  if (!from) return null
  // Below a known folder but in no module is a fault; outside the known folders it is ignored.
  if (!to)
    return folders.some((name) => imported.startsWith(name)) ? `${file}: ${imported} is in no module` : null
  if (from.folder !== to.folder) {
    return mayImport[from.folder]?.includes(to.folder)
      ? null
      : `${file}: ${from.folder} may not import ${to.folder}`
  }
  const modules = order.get(from.folder) ?? []
  // An unlisted target has index -1 and passes here; the test reports the files of such a module
  // themselves.
  return modules.indexOf(to.module) <= modules.indexOf(from.module)
    ? null
    : `${file}: ${to.module} stands below ${from.module} in ${from.folder}`
}

function sourceFiles(): string[] {
  // Backslashes become slashes, because placeOf compares with '/' on each platform.
  return ['shared', 'host', 'ui', 'local', 'e2e'].flatMap((folder) =>
    readdirSync(join(root, folder), { recursive: true, withFileTypes: true })
      .filter((entry) => entry.isFile() && /\.(ts|tsx)$/.test(entry.name))
      .map((entry) => relative(root, join(entry.parentPath, entry.name)).replaceAll('\\', '/')),
  )
}

test('a module imports only what stands above it', () => {
  const faults = sourceFiles().flatMap((file) => {
    const place = placeOf(file)
    // The imports of a file in an unlisted module are not looked at, as it has no rank to compare.
    if (place && !order.get(place.folder)?.includes(place.module))
      return [`${file}: ${place.module} is not in layers.json`]
    return importedPaths(file, readFileSync(join(root, file), 'utf8')).flatMap(
      (path) => fault(file, path) ?? [],
    )
  })
  expect(faults).toEqual([])
})

test('forbidden imports are seen', () => {
  expect(fault('host/files/a.ts', 'host/start/main')).toContain('stands below')
  expect(fault('ui/core/api/a.ts', 'ui/kit/theme/x')).toContain('may not import')
  expect(fault('ui/kit/tabs/a.ts', 'ui/core/keys/chord')).toBeNull()
  expect(fault('ui/kit/tabs/a.ts', 'ui/core/api/host.fixture')).toContain('made for tests')
  expect(fault('ui/kit/tabs/a.browser.test.tsx', 'ui/core/api/host.fixture')).toBeNull()
  expect(
    importedPaths(
      'ui/core/api/a.ts',
      `import type { X } from '../storage/x'\nawait import("@/ui/kit/toasts/t")`,
    ),
  ).toEqual(['ui/core/storage/x', 'ui/kit/toasts/t'])
})
