import { settings } from '../system/settings'

/** Runs before the host loads, which reads the platform as soon as it does. */
if (settings.platform) Object.defineProperty(process, 'platform', { value: settings.platform })
