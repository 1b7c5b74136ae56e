const UUID = /[0-9a-f]{8}(?:-[0-9a-f]{4}){3}-[0-9a-f]{12}/i

/** A path without the ids in it, so that failures on one route can be counted together. */
export function normalizeRoute(path: string): string {
  return path
    .split('/')
    .map((piece) => (UUID.test(piece) ? ':id' : /^\d+$/.test(piece) ? ':n' : piece))
    .join('/')
}
