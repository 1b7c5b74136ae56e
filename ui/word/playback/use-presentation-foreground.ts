// NOT BUILT
export interface PresentationForeground {
  readonly foreground: boolean
  readonly openedFresh: boolean
}

export function usePresentationForeground(): PresentationForeground {
  return { foreground: true, openedFresh: true }
}
