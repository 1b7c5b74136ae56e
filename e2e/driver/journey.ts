import { test as base } from '@playwright/test'
import { Application, type LaunchOptions } from './application'
import { LocalApi } from './local-api'

interface JourneyFixtures {
  /** `test.use({ launch: { … } })` changes how the application starts. */
  launch: LaunchOptions
  /** The local API with nothing but its seed data. */
  api: LocalApi
  /** The application with its window open, signed out, with nothing that a learner has done. */
  app: Application
}

interface WorkerFixtures {
  apiServer: LocalApi
}

export const test = base.extend<JourneyFixtures, WorkerFixtures>({
  launch: [{}, { option: true }],

  apiServer: [
    // biome-ignore lint/correctness/noEmptyPattern: the runner reads from it what a fixture needs
    async ({}, use) => {
      const server = await LocalApi.start()
      await use(server)
      await server.stop()
    },
    { scope: 'worker' },
  ],

  api: async ({ apiServer }, use) => {
    await apiServer.reset()
    await use(apiServer)
  },

  app: async ({ api, launch }, use, journey) => {
    const app = await Application.launch(api, { ...launch, env: { LOCAL_SHELL_NO_3D: '1', ...launch.env } })
    await use(app)
    if (journey.status === 'timedOut') app.tellWhyItHangs('in the journey')
    if (journey.status !== journey.expectedStatus) {
      await journey.attach('host log', { body: app.log, contentType: 'text/plain' })
      await journey.attach('host output', { body: app.output.text, contentType: 'text/plain' })
    }
    await app.stop()
  },

  page: async ({ app }, use) => {
    await use(app.page)
  },
})

export { expect } from '@playwright/test'
