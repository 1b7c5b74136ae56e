import { readFile, writeFile } from 'node:fs/promises'
import { fileURLToPath } from 'node:url'
import tailwindcss from '@tailwindcss/vite'
import react from '@vitejs/plugin-react'
import { defineConfig, type HtmlTagDescriptor, type Plugin, runnerImport } from 'vite'

const root = fileURLToPath(new URL('.', import.meta.url)).replace(/\/$/, '')
const alias = { '@': root }

/** The learner's computer asks for pictures and sounds where the page comes from. */
const media = { '/media': { target: process.env.QV_API_ORIGIN ?? 'http://127.0.0.1:8000' } }

const address = {
  host: '127.0.0.1',
  port: Number(process.env.PAGE_PORT ?? 5173),
  strictPort: true,
  proxy: media,
}

const settings = {
  __API_ORIGIN__: JSON.stringify(process.env.QV_API_ORIGIN ?? ''),
  __ERROR_REPORTING_DSN__: JSON.stringify(process.env.QV_ERROR_REPORTING_DSN ?? ''),
}

/** The faces of the commonest characters and of the first screen. Text waits for its face. */
const COMMON_FACES = /\/(?:inter-latin|noto-sans-sc-(?:10[379]|11[35-9]))-wght-normal/

/** Has the browser fetch them with the scripts, rather than when the first text has been laid out. */
const earlyFonts: Plugin = {
  name: 'early-fonts',
  apply: 'build',
  transformIndexHtml: {
    order: 'post',
    handler: (_page, { bundle = {} }) =>
      Object.keys(bundle)
        .filter((file) => COMMON_FACES.test(file))
        .map(
          (file): HtmlTagDescriptor => ({
            tag: 'link',
            attrs: { rel: 'preload', as: 'font', type: 'font/woff2', crossorigin: true, href: `/${file}` },
            injectTo: 'head',
          }),
        ),
  },
}

/** The style sheet of the design tokens follows their table while one edits it. */
const liveTokens: Plugin = {
  name: 'live-tokens',
  apply: 'serve',
  configureServer({ watcher }) {
    watcher.add(`${root}/shared/contracts/tokens`)
  },
  async hotUpdate({ file }) {
    if (this.environment.name !== 'client' || !file.startsWith(`${root}/shared/contracts/tokens/`)) return
    const sheet = `${root}/ui/kit/theme/tokens.css`
    const before = await readFile(sheet, 'utf8')
    // Read apart from the server's own modules, which the next edit may replace meanwhile.
    const { module } = await runnerImport<typeof import('./ui/kit/theme/token-styles')>(
      `${root}/ui/kit/theme/token-styles.ts`,
      { resolve: { alias } },
    )
    const styles = module.renderTokenStyles()
    await writeFile(sheet, styles)
    // Colours show in the open page; lengths and durations are also read by scripts, which need a new one.
    const changed = styles.split('\n').filter((line) => !before.includes(line))
    const hasOnlyColors = changed.every((line) => /: (?:hsl|color-mix)\(/.test(line))
    return changed.length > 0 && hasOnlyColors ? [] : undefined
  },
}

const installed = (packages: string) => new RegExp(`[\\\\/]node_modules[\\\\/](?:${packages})[\\\\/]`)

export default defineConfig({
  define: settings,
  root: `${root}/ui`,
  plugins: [react(), tailwindcss(), earlyFonts, liveTokens],
  resolve: { alias },
  build: {
    outDir: `${root}/dist/page`,
    emptyOutDir: true,
    target: 'chrome140',
    // The browser reads a few scripts side by side. Many small ones cost it more than what stands in them, so what the
    // window opens with is whole: the page with its sign-in screen, and the signed-in frame with home.
    rolldownOptions: {
      output: {
        codeSplitting: {
          groups: [
            { name: 'react', test: installed('react|react-dom|scheduler'), tags: ['$initial'], priority: 2 },
            {
              name: 'interface',
              test: installed('@base-ui|@floating-ui|@remixicon|sonner|tailwind-merge'),
              tags: ['$initial'],
              priority: 1,
            },
            { name: 'libraries', test: installed('[^/\\\\]+'), tags: ['$initial'] },
            { name: 'page', tags: ['$initial'] },
            { name: 'home', test: /[\\/]ui[\\/](?:shell[\\/]layout|books[\\/]home)[\\/]/ },
          ],
        },
      },
    },
  },
  server: address,
  preview: address,
})
