import { fileURLToPath } from 'node:url'
import tailwindcss from '@tailwindcss/vite'
import react from '@vitejs/plugin-react'
import { defineConfig } from 'vite'

const root = fileURLToPath(new URL('.', import.meta.url)).replace(/\/$/, '')

/** The learner's computer asks for pictures and sounds where the page comes from. */
const media = { '/media': { target: process.env.QV_API_ORIGIN ?? 'http://127.0.0.1:8000' } }

const settings = {
  __API_ORIGIN__: JSON.stringify(process.env.QV_API_ORIGIN ?? ''),
  __ERROR_REPORTING_DSN__: JSON.stringify(process.env.QV_ERROR_REPORTING_DSN ?? ''),
}

export default defineConfig({
  define: settings,
  root: `${root}/ui`,
  plugins: [react(), tailwindcss()],
  resolve: { alias: { '@': root } },
  build: { outDir: `${root}/dist/page`, emptyOutDir: true, target: 'chrome140' },
  server: { host: '127.0.0.1', port: 5173, strictPort: true, proxy: media },
  preview: { host: '127.0.0.1', port: Number(process.env.PAGE_PORT ?? 4173), strictPort: true, proxy: media },
})
