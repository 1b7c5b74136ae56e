import { autoUpdater } from 'electron-updater'

// Loaded on demand, when the window is open: reading this library takes longer than the rest of the host.

// All our installers bring the whole program along.
autoUpdater.disableWebInstaller = true

export { autoUpdater }
