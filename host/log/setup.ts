import { app } from 'electron'
import { log } from './host-log'

export interface FileLogOptions {
  /** Takes every error that nothing caught; it must not throw. */
  readonly recordFault: (failure: unknown) => void
}

/** Called once, when the host loads. From then on every error leaves a line in the log. */
export function setupFileLog({ recordFault }: FileLogOptions): void {
  // Whoever read the output may be gone. Taken for a fault, a failed print would be logged, and so printed again.
  for (const output of [process.stdout, process.stderr]) output.on('error', () => undefined)

  process.on('uncaughtException', (failure) => recordFault(failure))
  process.on('unhandledRejection', (failure) => recordFault(failure))

  app.on('certificate-error', (_event, _page, url, error) =>
    log.warn('app.certificate-error:', { url, error }),
  )
  app.on('child-process-gone', (_event, details) => log.warn('app.child-process-gone:', details))
  app.on('render-process-gone', (_event, _page, details) => log.warn('app.render-process-gone:', details))
  app.on('web-contents-created', (_event, page) => {
    page.on('preload-error', (_error, script, failure) => log.error('preload 加载失败', script, failure))
    page.on('unresponsive', () => log.warn('webContents.unresponsive:', { url: page.getURL() }))
    page.on('did-fail-load', (_failure, code, description, url, isMainFrame) =>
      log.warn('webContents.did-fail-load:', { code, description, url, isMainFrame }),
    )
  })
}
