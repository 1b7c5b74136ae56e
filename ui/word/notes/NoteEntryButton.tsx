// NOT BUILT
interface NoteEntryButtonProps {
  readonly className?: string
  readonly variant?: 'icon' | 'labeled'
  readonly tooltipSide?: 'top' | 'bottom'
}

export function NoteEntryButton(_props: NoteEntryButtonProps) {
  return null
}
