import { autoUpdater } from 'electron-updater'

// Loaded on demand, when the window is open: reading this library takes longer than the rest of the host.

// Each of our installers contains the whole program.
autoUpdater.disableWebInstaller = true

export { autoUpdater }
