import { extname, isAbsolute, join, relative, sep } from 'node:path'

export type PageFile =
  | { readonly kind: 'file'; readonly path: string }
  | { readonly kind: 'refused'; readonly status: 400 | 403; readonly body: string }

/**
 * The file that answers an address of the `app` scheme. A path without file extension is a route of the
 * page, which the entry document draws; only the path counts, not the host.
 */
export function resolvePageFile(address: string, pageFolder: string): PageFile {
  let path: string
  try {
    path = decodeURIComponent(new URL(address).pathname)
  } catch {
    return { kind: 'refused', status: 400, body: 'bad request' }
  }
  const lastSegment = path.slice(path.lastIndexOf('/') + 1)
  const file = join(pageFolder, extname(lastSegment) === '' ? 'index.html' : path)
  if (isOutside(file, pageFolder)) return { kind: 'refused', status: 403, body: 'forbidden' }
  return { kind: 'file', path: file }
}

function isOutside(file: string, folder: string): boolean {
  const way = relative(folder, file)
  return way === '..' || way.startsWith(`..${sep}`) || isAbsolute(way)
}
