// Builds the application: the page, the host with its bridge script and signer, and the developer's stand-ins.
import { fileURLToPath } from 'node:url'
import { build } from 'vite'

export const root = fileURLToPath(new URL('..', import.meta.url)).replace(/\/$/, '')

/** Where a bundle's libraries and their licences are listed, beside the bundle. */
export const LICENSE_LIST = 'licenses.json'

/** @typedef {{ entry: string, outFile: string, format: 'cjs' | 'es' | 'iife', alias?: Record<string, string>, external?: string[], define?: Record<string, string>, splitsOff?: boolean, listsLicenses?: boolean }} ScriptTarget */

/** Bundles one entry into one file that Node (or the page's isolated world) can load as it is. With `splitsOff`,
 * what the entry loads on demand lies in files of its own beside it, so that the start need not read it.
 * @param {ScriptTarget} target */
export async function buildScript(target) {
  const { entry, outFile, format, alias = {}, external = [], define = {} } = target
  const { splitsOff = false, listsLicenses = false } = target
  const folder = outFile.slice(0, outFile.lastIndexOf('/'))
  await build({
    root,
    configFile: false,
    logLevel: 'warn',
    resolve: { alias: { ...alias, '@': root } },
    define,
    ssr: { noExternal: true, external },
    build: {
      ssr: true,
      target: 'node20',
      outDir: `${root}/${folder}`,
      emptyOutDir: false,
      minify: false,
      sourcemap: true,
      license: listsLicenses && { fileName: LICENSE_LIST },
      rollupOptions: {
        input: `${root}/${entry}`,
        output: {
          format,
          entryFileNames: outFile.slice(folder.length + 1),
          chunkFileNames: '[name].cjs',
          codeSplitting: splitsOff,
        },
      },
    },
  })
}

/** The page of components, as learners would get it.
 * @param {string} folder */
export const buildKit = (folder) =>
  build({
    root: `${root}/ui`,
    configFile: `${root}/vite.config.ts`,
    logLevel: 'warn',
    build: { outDir: `${root}/${folder}`, rolldownOptions: { input: `${root}/ui/kit.html` } },
  })

const hostSettings = {
  __API_ORIGIN__: JSON.stringify(process.env.QV_API_ORIGIN ?? ''),
  __ERROR_REPORTING_DSN__: JSON.stringify(process.env.QV_ERROR_REPORTING_DSN ?? ''),
}

/** The host on the developer's stand-in for the desktop shell.
 * @param {string} folder @param {Record<string, string>} define */
const buildShell = (folder, define) =>
  buildScript({
    entry: 'local/shell/start/main.ts',
    outFile: `dist/${folder}/main.cjs`,
    format: 'cjs',
    alias: { electron: `${root}/local/shell/start/electron.ts` },
    define,
    splitsOff: true,
  })

/** @param {string} folder */
const buildShellBridge = (folder) =>
  buildScript({
    entry: 'host/bridge/main.ts',
    outFile: `dist/${folder}/bridge.cjs`,
    format: 'iife',
    alias: { electron: `${root}/local/shell/window/page-electron.ts` },
  })

/** Each takes settings that a package has and a developer's build lacks. Page and host then list their libraries.
 * @type {Record<string, (settings?: Record<string, string>) => Promise<unknown>>} */
export const targets = {
  page: (settings) =>
    build({
      root: `${root}/ui`,
      configFile: `${root}/vite.config.ts`,
      logLevel: 'warn',
      build: { license: settings !== undefined && { fileName: LICENSE_LIST } },
    }),
  host: (settings) =>
    buildScript({
      entry: 'host/start/main.ts',
      outFile: 'dist/host/main.cjs',
      format: 'cjs',
      external: ['electron'],
      define: { ...hostSettings, ...settings },
      splitsOff: true,
      listsLicenses: settings !== undefined,
    }),
  bridge: () =>
    buildScript({
      entry: 'host/bridge/main.ts',
      outFile: 'dist/host/bridge.cjs',
      format: 'cjs',
      external: ['electron'],
    }),
  signer: (settings) =>
    buildScript({
      entry: 'host/native/main.ts',
      outFile: 'dist/native/request-signer/qv_request_signer.cjs',
      format: 'cjs',
      define: settings,
    }),
  shell: () => buildShell('shell', hostSettings),
  'shell-bridge': () => buildShellBridge('shell'),
  // The same as a learner's installation has it: it talks to a public server only.
  'installed-shell': () =>
    Promise.all([
      buildShell('installed-shell', { ...hostSettings, __API_ORIGIN__: '"https://api.example.com"' }),
      buildShellBridge('installed-shell'),
    ]),
  api: () => buildScript({ entry: 'local/api/server/main.ts', outFile: 'dist/api/main.mjs', format: 'es' }),
}

if (process.argv[1] === fileURLToPath(import.meta.url)) {
  const wanted = process.argv.slice(2)
  const chosen = Object.entries(targets).filter(([name]) => wanted.length === 0 || wanted.includes(name))
  await Promise.all(chosen.map(([, run]) => run()))
}
