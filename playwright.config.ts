import { defineConfig } from '@playwright/test'

export default defineConfig({
  testDir: 'e2e/journeys',
  fullyParallel: true,
  workers: 4,
  timeout: 30_000,
  expect: { timeout: 5_000 },
  forbidOnly: Boolean(process.env.CI),
  outputDir: 'test-results',
  projects: [
    // It builds anew, so nothing else may run on the built files meanwhile.
    { name: 'start', testMatch: 'start-command.spec.ts' },
    { name: 'journeys', testIgnore: 'start-command.spec.ts', dependencies: ['start'] },
  ],
})
