/** Whether the path belongs to the screens for learners who are signed out. */
export function isAuthPath(path: string): boolean {
  return path === '/auth' || path.startsWith('/auth/')
}
