import type { ReactNode } from 'react'

interface CountedWordsProps {
  readonly figure: ReactNode
  /** What the figure counts. */
  readonly label: ReactNode
}

/** The one figure of a day, with what it counts below it. */
export function CountedWords({ figure, label }: CountedWordsProps) {
  return (
    <div className="flex flex-col items-center pb-3">
      {figure}
      <p className="text-muted-foreground">{label}</p>
    </div>
  )
}
