import { join } from 'node:path'
import { pathToFileURL } from 'node:url'
import { net, protocol } from 'electron'
import { contentSecurityPolicy } from './content-policy'
import { resolvePageFile } from './page-files'

/** Must run before the shell is ready. */
export function registerAppSchemePrivileges(): void {
  protocol.registerSchemesAsPrivileged([
    { scheme: 'app', privileges: { standard: true, secure: true, supportFetchAPI: true, codeCache: true } },
  ])
}

/** Serves the built page, which lies beside the folder of the host's own code. */
export function registerAppProtocol(): void {
  const pageFolder = join(import.meta.dirname, '..', 'page')
  protocol.handle('app', async (request) => {
    const target = resolvePageFile(request.url, pageFolder)
    if (target.kind === 'refused') return new Response(target.body, { status: target.status })
    // This very answer, not a copy: the shell knows the file's type only for the original.
    const answer = await net.fetch(pathToFileURL(target.path).href)
    // The session's header hook may not run for the answers of a scheme handler.
    answer.headers.set('Content-Security-Policy', contentSecurityPolicy(null))
    return answer
  })
}
