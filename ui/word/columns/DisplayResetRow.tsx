interface DisplayResetRowProps {
  readonly label?: string
  readonly onAction: () => void
}

export function DisplayResetRow(_props: DisplayResetRowProps) {
  return null // NOT BUILT
}
