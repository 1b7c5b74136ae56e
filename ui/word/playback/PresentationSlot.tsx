import { createContext, type ReactNode, use, useState } from 'react'
import type { PresentationGen, VisibleSlot } from './presentation-gens'
import { usePresentations } from './presentations'

const ProviderContext = createContext<string | null>(null)
const GenContext = createContext<PresentationGen | null>(null)

interface PresentationProviderProps {
  /** One for each stack of popovers. */
  readonly id: string
  readonly children: ReactNode
}

export function PresentationProvider({ id, children }: PresentationProviderProps) {
  return <ProviderContext value={id}>{children}</ProviderContext>
}

interface PresentationSlotProps {
  readonly slot: VisibleSlot['slot']
  readonly children: ReactNode
}

/** Around the content of one popover of the stack. */
export function PresentationSlot({ slot, children }: PresentationSlotProps) {
  const provider = use(ProviderContext)
  const outer = use(GenContext)
  const gen = usePresentations(({ gens }) =>
    gens.find((candidate) => candidate.provider === provider && candidate.slot === slot),
  )
  // A popover that fades out keeps its place, or its word would sound as if it stood on the page.
  const [lastGen, setLastGen] = useState(gen)
  if (gen && gen !== lastGen) setLastGen(gen)
  return <GenContext value={gen ?? lastGen ?? outer}>{children}</GenContext>
}

/** The showing in which a component stands; null on the page itself. */
export function usePresentationGen(): PresentationGen | null {
  return use(GenContext)
}
