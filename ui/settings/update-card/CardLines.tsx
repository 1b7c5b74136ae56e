/*
 * Stacks a card's headline over whatever follows it; in an Explanation a long unbroken string,
 * such as an error message, may wrap anywhere instead of running out of the card.
 */
import type { ReactNode } from 'react'

interface CardLinesProps {
  readonly headline: string
  readonly children?: ReactNode
}

export function CardLines({ headline, children }: CardLinesProps) {
  return (
    <div className="flex flex-col items-start gap-2">
      <p className="flex min-h-control-sm items-center text-control font-medium">{headline}</p>
      {children}
    </div>
  )
}

export function Explanation({ children }: { readonly children: ReactNode }) {
  return <p className="text-caption text-pretty wrap-anywhere text-muted-foreground">{children}</p>
}
