import { release } from 'node:os'
import { join } from 'node:path'
import { appFolder } from '../system/package-facts'
import { settings } from '../system/settings'
import { provideSystemCommands } from './system-commands'

/** What the host reads of its process, from the moment that it loads. */
Object.assign(process, {
  getSystemVersion: () => settings.systemVersion ?? release(),
  resourcesPath: settings.resourcesFolder ?? join(appFolder, 'dist'),
})
if (settings.platform) {
  Object.defineProperty(process, 'platform', { value: settings.platform })
  provideSystemCommands(settings.platform)
}
