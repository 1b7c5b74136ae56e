import type { ComponentType, ReactNode } from 'react'
import type { IconProps } from '@/ui/kit/icons/icon'

export interface SceneAction {
  readonly label: string
  readonly onClick: () => void
}

export type Scene =
  | { readonly kind: 'loading'; readonly topBar: ReactNode; readonly hasActionBar?: boolean }
  | {
      readonly kind: 'error'
      readonly title: string
      readonly detail?: string | null | undefined
      readonly retry?: (() => void) | undefined
      readonly back?: SceneAction | undefined
    }
  | {
      readonly kind: 'empty'
      readonly icon: ComponentType<IconProps>
      readonly title: string
      readonly description?: string | undefined
      readonly action: SceneAction
      readonly back?: SceneAction | undefined
    }

interface SessionSceneProps {
  readonly scene: Scene
  readonly children?: ReactNode
}

/** Stands where a session has no word to show. */
export function SessionScene(_: SessionSceneProps): ReactNode {
  return 'NOT BUILT'
}
