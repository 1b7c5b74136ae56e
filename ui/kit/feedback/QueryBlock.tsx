import { AnimatePresence } from 'motion/react'
import type { ReactNode } from 'react'
import { InboxIcon } from '@/ui/kit/icons/icons'
import { motionDurationMs } from '@/ui/kit/motion/durations'
import { usePrefersReducedMotion } from '@/ui/kit/motion/reduced-motion'
import { leaveHeldFocusInPlace } from '@/ui/kit/surfaces/hold-focus'
import { Skeleton } from '@/ui/kit/surfaces/Skeleton'
import { Empty } from './Empty'
import { InlineFeedback } from './InlineFeedback'
import { PhaseLayer } from './PhaseLayer'
import { type QueryBlockPhase, type QueryBlockTarget, useQueryBlockPhase } from './query-block-phase'

/** Where a load stands, as its screen knows it. */
export interface QueryBlockState {
  readonly isLoading: boolean
  readonly isError: boolean
  readonly errorMessage: string
  readonly errorDetail?: string | undefined
  readonly retry?: (() => unknown) | undefined
}

export interface QueryBlockProps<Data> {
  readonly state: QueryBlockState
  readonly data?: Data | undefined
  /** A function is called with the data, and not before there are any. */
  readonly children?: ReactNode | ((data: Data) => ReactNode)
  readonly isEmpty?: boolean
  /** The title of the empty state. */
  readonly empty?: string
  readonly emptyDescription?: string
  /** What the learner can do about it. */
  readonly emptyContents?: ReactNode
  /** These replace what the block draws by itself. */
  readonly loadingFallback?: ReactNode
  readonly errorFallback?: ReactNode
  readonly emptyFallback?: ReactNode
  /** The placeholder has the very shape of the content: it may come and go at once. */
  readonly samePlaceholderShape?: boolean
  readonly loadingLabel?: string
}

/** Shows one of skeleton, failure, empty state and content, without a flash when the load is quick. */
export function QueryBlock<Data>(props: QueryBlockProps<Data>) {
  const { samePlaceholderShape = false, loadingLabel = '内容加载中' } = props
  const fades = !usePrefersReducedMotion() && !samePlaceholderShape
  const phase = useQueryBlockPhase(targetOf(props), {
    delayMs: samePlaceholderShape ? 0 : motionDurationMs('base'),
    dwellMs: fades ? motionDurationMs('query-block-dwell') : 0,
  })
  const isBusy = phase === 'waiting' || phase === 'loading'
  return (
    <div
      ref={leaveHeldFocusInPlace}
      data-slot="query-block"
      aria-busy={isBusy}
      className="grid h-full min-h-0 w-full grid-cols-[minmax(0,1fr)]"
    >
      <span role="status" className="sr-only">
        {isBusy ? loadingLabel : ''}
      </span>
      <AnimatePresence initial={false}>
        <PhaseLayer key={phase} phase={phase} fades={fades}>
          {contentOf(phase, props)}
        </PhaseLayer>
      </AnimatePresence>
    </div>
  )
}

function targetOf<Data>({ state, isEmpty, children, data }: QueryBlockProps<Data>): QueryBlockTarget {
  if (state.isLoading) return 'loading'
  if (state.isError) return 'error'
  const lacksData = typeof children === 'function' && (data === undefined || data === null)
  return isEmpty || lacksData ? 'empty' : 'data'
}

function contentOf<Data>(phase: QueryBlockPhase, props: QueryBlockProps<Data>): ReactNode {
  const { state, data, children } = props
  switch (phase) {
    case 'waiting':
      return null
    case 'loading':
      return props.loadingFallback ?? <SkeletonBars />
    case 'error':
      return (
        props.errorFallback ?? (
          <InlineFeedback message={state.errorMessage} detail={state.errorDetail} onAction={state.retry} />
        )
      )
    case 'empty':
      return (
        props.emptyFallback ?? (
          <Empty
            icon={InboxIcon}
            title={props.empty ?? ''}
            description={props.emptyDescription}
            action={props.emptyContents}
          />
        )
      )
    case 'data':
      if (typeof children !== 'function') return children
      return data === undefined || data === null ? null : children(data)
  }
}

function SkeletonBars() {
  return (
    <div className="flex flex-col gap-3 py-3">
      <Skeleton className="h-8" />
      <Skeleton className="h-8" />
      <Skeleton className="h-8 w-2/3" />
    </div>
  )
}
