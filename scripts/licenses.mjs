// The licences of all that others have made in a package. The desktop shell brings its own.
import { readFileSync, writeFileSync } from 'node:fs'
import { LICENSE_LIST, root } from './build.mjs'

/** @typedef {{ name: string, version: string, identifier?: string, text?: string }} Library */

/** What the lists of libraries leave out: fonts, styles, and code that libraries have taken over from others. */
const UNLISTED = {
  'Inter, font': '@fontsource-variable/inter/LICENSE',
  'JetBrains Mono, font': '@fontsource-variable/jetbrains-mono/LICENSE',
  'Noto Sans SC, font': '@fontsource-variable/noto-sans-sc/LICENSE',
  'Tailwind CSS': 'tailwindcss/LICENSE',
  'Code in es-toolkit': 'es-toolkit/NOTICE',
  'Code in @sentry/server-runtime-injection':
    '@sentry/server-runtime-injection/build/THIRD-PARTY-LICENSES.txt',
}

/** @param {string} path */
const readInstalled = (path) => readFileSync(`${root}/node_modules/${path}`, 'utf8')

/** Some libraries name this licence and bring no copy of it.
 * @param {string} library */
function mitLicense(library) {
  const { author } = JSON.parse(readInstalled(`${library}/package.json`))
  const [, terms] = readInstalled('react/LICENSE').split(/(?=Permission is hereby granted)/)
  return `Copyright (c) ${author}\n\n${terms}`
}

/** Reads what the builds of page and host have listed.
 * @param {string} file */
export function writeLicenses(file) {
  const texts = new Map(Object.entries(UNLISTED).map(([title, path]) => [title, readInstalled(path)]))
  for (const folder of ['page', 'host']) {
    /** @type {Library[]} */
    const libraries = JSON.parse(readFileSync(`${root}/dist/${folder}/${LICENSE_LIST}`, 'utf8'))
    for (const { name, version, identifier, text } of libraries) {
      // The one other licence without a copy, that of the icons, asks for none.
      const license = text ?? (identifier === 'MIT' ? mitLicense(name) : '')
      texts.set(`${name} ${version}, ${identifier}`, license)
    }
  }
  const sections = [...texts].map(([title, text]) => `${'='.repeat(80)}\n${title}\n\n${text.trim()}\n`)
  writeFileSync(file, ['岚帆使用了以下字体和软件，各有各的许可。\n', ...sections].join('\n'))
}
