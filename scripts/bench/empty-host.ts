import { app, BrowserWindow, protocol } from 'electron'

// The least that opens a window. One word stands in its page, since nothing tells when an empty one is painted.
const PAGE = '<!doctype html><title>Empty</title><h1>Empty</h1>'

protocol.registerSchemesAsPrivileged([{ scheme: 'app', privileges: { standard: true, secure: true } }])
app.on('window-all-closed', () => app.quit())

void app.whenReady().then(() => {
  protocol.handle('app', () => new Response(PAGE, { headers: { 'Content-Type': 'text/html' } }))
  const window = new BrowserWindow({ show: false, width: 1280, height: 832 })
  window.once('ready-to-show', () => window.show())
  void window.loadURL('app://bundle/')
})
