import {
  type ComponentType,
  createElement,
  type LazyExoticComponent,
  lazy,
  type ReactNode,
  Suspense,
  useState,
} from 'react'

/** A component whose code is loaded when it is first drawn, or before. */
interface LazyView<Props> {
  readonly current: () => ComponentType<Props> | LazyExoticComponent<ComponentType<Props>>
  /** Never fails: code that is missing says so when it is drawn. */
  readonly preload: () => Promise<void>
}

export function createLazyView<Props>(load: () => Promise<ComponentType<Props>>): LazyView<Props> {
  let loaded: ComponentType<Props> | undefined
  const loadView = async () => {
    loaded = await load()
    return { default: loaded }
  }
  const whileLoading = lazy(loadView)
  return {
    current: () => loaded ?? whileLoading,
    async preload() {
      await loadView().catch(() => {})
    },
  }
}

interface LazyProps<Props> {
  readonly view: LazyView<Props>
  readonly props: Props
  /** Holds the place until the code is there. */
  readonly fallback?: ReactNode
}

/** What is loaded already is there at once: a lazy component would leave its place empty for a moment. */
export function Lazy<Props extends object>({ view, props, fallback }: LazyProps<Props>) {
  // Drawn as another component once it is loaded, it would forget what was done in it.
  const [View] = useState(view.current)
  return <Suspense fallback={fallback}>{createElement(View, props)}</Suspense>
}
