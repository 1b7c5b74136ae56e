// NOT BUILT
import type { AudioDemand, ContentDemand } from './content-demand'

export interface DeclaredDemands {
  readonly scope: string
  readonly demands: readonly (ContentDemand | AudioDemand)[]
  readonly enabled?: boolean
}

export function useContentSupplyDemands(_declared: DeclaredDemands): void {}
