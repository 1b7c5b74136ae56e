import { randomUUID } from 'node:crypto'
import { fileURLToPath } from 'node:url'
import type { Page } from '@playwright/test'
import { build } from 'vite'
import type { Application } from './application'

const root = fileURLToPath(new URL('../..', import.meta.url)).replace(/\/$/, '')

/** One of the page's modules as a script of its own; what it offers to journeys it puts on the global object. */
export async function bundlePageScript(entry: string): Promise<string> {
  const bundles = await build({
    root,
    configFile: `${root}/vite.config.ts`,
    logLevel: 'error',
    define: { 'process.env.NODE_ENV': '"production"' },
    build: {
      write: false,
      lib: { entry: `${root}/${entry}`, formats: ['iife'], name: 'journey' },
      rolldownOptions: { output: { codeSplitting: false } },
    },
  })
  const [bundle] = [bundles].flat()
  if (!bundle || !('output' in bundle)) throw new Error(`${entry} was not bundled`)
  return bundle.output[0].code
}

/** Runs the script in the window, on the page's own origin and beside none of the page's code. */
export async function runPageScript(app: Application, script: string): Promise<Page> {
  // The page hears of the load by itself, and knows by an address of its own that the document before is gone.
  const search = `?${randomUUID()}`
  await app.shell.load(`app://bundle/bootstrap-theme.js${search}`)
  await app.page.waitForURL((address) => address.search === search)
  await app.page.evaluate(script)
  return app.page
}
