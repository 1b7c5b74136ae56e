import { useQueryClient } from '@tanstack/react-query'
import { useEffect } from 'react'
import { type Demand, projectionOf } from './content-demand'
import { getContentSupply } from './supplies'

export interface DeclaredDemands {
  readonly scope: string
  readonly demands: readonly Demand[]
  readonly enabled?: boolean
}

function textOf(demand: Demand): string {
  if ('need' in demand) return ['audio', demand.bookId, demand.accent, demand.wordId].join(':')
  const { bookId, wordId, priority, source = null } = demand
  return [bookId, wordId, priority, projectionOf(demand), JSON.stringify(source)].join(':')
}

/** Has these words fetched ahead for as long as the component is there. */
export function useContentSupplyDemands({ scope, demands, enabled = true }: DeclaredDemands): void {
  const supply = getContentSupply(useQueryClient())
  const wanted = demands.map(textOf).toSorted().join('|')

  useEffect(() => (enabled ? () => supply.release(scope) : undefined), [supply, scope, enabled])
  // biome-ignore lint/correctness/useExhaustiveDependencies: a new list that wants the same says nothing new
  useEffect(() => {
    if (enabled) supply.ensure({ scope, demands })
  }, [supply, scope, enabled, wanted])
}
