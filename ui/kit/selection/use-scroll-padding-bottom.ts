/** The bottom scroll padding in px, which follows the height of the selection bar. */
export function useScrollPaddingBottom(_element: HTMLElement | null): number {
  return 0 // NOT BUILT
}
