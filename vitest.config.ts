import { readFileSync } from 'node:fs'
import { ServerResponse } from 'node:http'
import { fileURLToPath } from 'node:url'
import tailwindcss from '@tailwindcss/vite'
import react from '@vitejs/plugin-react'
import { playwright } from '@vitest/browser-playwright'
import { defineConfig } from 'vitest/config'
import { BaseSequencer, type TestSpecification, type Vite, type Vitest } from 'vitest/node'
import { findChromium } from './scripts/find-program.mjs'

const root = fileURLToPath(new URL('.', import.meta.url))
const alias = { '@': root.replace(/\/$/, '') }

// Tests in Node run without one, too.
const executablePath = findChromium() ?? undefined

const primitives = [
  'alert-dialog',
  'autocomplete',
  'button',
  'checkbox',
  'collapsible',
  'dialog',
  'menu',
  'merge-props',
  'number-field',
  'popover',
  'preview-card',
  'progress',
  'radio',
  'radio-group',
  'scroll-area',
  'select',
  'switch',
  'tabs',
  'toggle',
  'toggle-group',
  'tooltip',
  'use-render',
]

const pageLibraries = [
  ...primitives.map((name) => `@base-ui/react/${name}`),
  '@number-flow/react',
  '@remixicon/react',
  '@tanstack/react-query',
  '@tanstack/react-router',
  '@tanstack/react-virtual',
  'canvas-confetti',
  'class-variance-authority',
  'date-fns',
  'input-otp',
  'motion/react',
  'react',
  'react-day-picker',
  'react-dom',
  'react-dom/client',
  'react-hook-form',
  'react-markdown',
  'react-resizable-panels',
  'react/jsx-dev-runtime',
  'react/jsx-runtime',
  'recharts',
  'sonner',
  'tailwind-merge',
  'zod',
  'zustand',
  'zustand/middleware',
]

/**
 * Every file draws on a page of its own, which loads some 800 modules. Source maps are most of what is sent: those of
 * libraries, which nobody reads, are left out. A page need not ask again for what the page before it has loaded.
 */
function quickModules(): Vite.Plugin {
  let isWatching = true
  return {
    name: 'quick-modules',
    enforce: 'post',
    configureVitest({ vitest }: { vitest: Vitest }) {
      isWatching = vitest.config.watch
    },
    transform: {
      filter: { id: /\/node_modules\// },
      // Unchanged code would keep its map.
      handler: (code) => ({ code: `${code}\n`, map: { mappings: '' } }),
    },
    configureServer({ middlewares }) {
      middlewares.use((request, response, next) => {
        if (!isWatching && request.headers['sec-fetch-dest'] === 'script') keepInBrowser(response)
        next()
      })
    },
  }
}

/** Whatever else is said of caching later on. */
function keepInBrowser(response: ServerResponse): void {
  const setHeader = ServerResponse.prototype.setHeader.bind(response)
  setHeader('Cache-Control', 'max-age=3600')
  response.setHeader = (name, value) => (name === 'Cache-Control' ? response : setHeader(name, value))
}

/**
 * The showcases take longest by far: begun last, they would leave the other workers idle. Files that replace modules
 * come last, since the browser forgets every module for them.
 */
class QuickOrder extends BaseSequencer {
  override async sort(files: TestSpecification[]): Promise<TestSpecification[]> {
    const rank = ({ moduleId }: TestSpecification) => {
      if (moduleId.includes('/ui/kit-page/')) return 0
      return readFileSync(moduleId, 'utf8').includes('vi.mock(') ? 2 : 1
    }
    const sorted = await super.sort(files)
    return sorted.toSorted((one, other) => rank(one) - rank(other))
  }
}

export default defineConfig({
  test: {
    sequence: { sequencer: QuickOrder },
    projects: [
      {
        resolve: { alias },
        test: {
          name: 'node',
          environment: 'node',
          include: ['**/*.test.{ts,tsx}'],
          exclude: ['**/*.browser.test.*', 'node_modules/**', 'dist/**', 'e2e/**'],
        },
      },
      {
        plugins: [react(), tailwindcss(), quickModules()],
        resolve: { alias },
        // Found up front: a library discovered in the middle of a run would reload React under the tests.
        optimizeDeps: { include: pageLibraries },
        test: {
          name: 'chromium',
          // After the tests in Node, and few pages at once: each draws in software where no graphics card is.
          sequence: { groupOrder: 1 },
          maxWorkers: 6,
          // Bounds for what hangs, not for what is slow: several browsers share the machine.
          testTimeout: 90_000,
          expect: { poll: { timeout: 15_000 } },
          include: ['**/*.browser.test.{ts,tsx}'],
          exclude: ['node_modules/**', 'dist/**', 'e2e/**'],
          setupFiles: ['ui/kit/theme/fresh-page.fixture.ts'],
          browser: {
            enabled: true,
            headless: true,
            screenshotFailures: false,
            provider: playwright({ launchOptions: { executablePath } }),
            instances: [{ browser: 'chromium' }],
          },
        },
      },
    ],
  },
})
