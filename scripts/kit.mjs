// `npm run kit`: every component of the interface in its states, light beside dark.
import { fileURLToPath } from 'node:url'
import { createServer } from 'vite'

const server = await createServer({
  configFile: fileURLToPath(new URL('../vite.config.ts', import.meta.url)),
  // Beside a running `npm run dev`, each keeps its own prepared libraries.
  cacheDir: fileURLToPath(new URL('../node_modules/.vite-kit', import.meta.url)),
  server: { port: 0, strictPort: false },
})
await server.listen()
process.stdout.write(`${new URL('kit.html', server.resolvedUrls?.local[0])}\n`)
