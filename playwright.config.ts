import { defineConfig } from '@playwright/test'

export default defineConfig({
  testDir: 'e2e/journeys',
  testMatch: '*.journey.ts',
  fullyParallel: true,
  workers: 4,
  // Bounds for what hangs, not for what is slow: other work may share the machine.
  timeout: 90_000,
  expect: { timeout: 15_000 },
  forbidOnly: Boolean(process.env.CI),
  outputDir: 'test-results',
  projects: [
    // It builds anew, so nothing else may run on the built files meanwhile.
    { name: 'start', testMatch: 'start-command.journey.ts' },
    { name: 'journeys', testIgnore: 'start-command.journey.ts', dependencies: ['start'] },
  ],
})
