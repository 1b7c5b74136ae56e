import type { ReactNode } from 'react'

interface DueWordsProps {
  readonly figure: ReactNode
  readonly label: ReactNode
}

/** How much smart review has for today. */
export function DueWords({ figure, label }: DueWordsProps) {
  return (
    <div className="flex flex-col items-center pb-3">
      {figure}
      {/* The figure has room below it already. */}
      <p className="-mt-3 text-muted-foreground">{label}</p>
    </div>
  )
}
