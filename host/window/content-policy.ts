/** The local API as a developer's machine runs it; a page from a development server may call it directly. */
const DEVELOPMENT_API_ORIGINS = ['http://localhost:8000', 'http://127.0.0.1:8000']

/** What the page may load and run. `developmentUrl` is null when the page comes from the application's files. */
export function contentSecurityPolicy(developmentUrl: URL | null): string {
  const development = developmentUrl !== null
  return [
    "default-src 'self'",
    `script-src 'self'${development ? " 'unsafe-inline' 'unsafe-eval'" : ''}`,
    "style-src 'self' 'unsafe-inline'",
    "img-src 'self' data: blob: https:",
    `media-src 'self'${development ? ' data:' : ''} https:`,
    "font-src 'self' data:",
    [
      "connect-src 'self' https: ws:",
      ...(development ? [developmentUrl.href, ...DEVELOPMENT_API_ORIGINS] : []),
    ].join(' '),
  ].join('; ')
}
