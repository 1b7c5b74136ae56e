// NOT BUILT
import type { ReactNode } from 'react'
import type { AsideSurface } from './ContentAside'

interface EmptyAsideProps {
  readonly title: string
  readonly titleHoverAction?: ReactNode
  readonly surface?: AsideSurface
}

interface LoadingAsideProps extends EmptyAsideProps {
  readonly titleContent?: ReactNode
}

export const EmptyAside = (_props: EmptyAsideProps) => null
export const LoadingAside = (_props: LoadingAsideProps) => null
