/** Whether a study session has the window for itself: then no key leads away from it by accident. */
export function isImmersiveSessionRoute(path: string): boolean {
  if (path.startsWith('/learn/preview/')) return false
  return path === '/vocabulary/batch-study' || path.startsWith('/learn/')
}
