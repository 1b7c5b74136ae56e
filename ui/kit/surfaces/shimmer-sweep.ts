const SHIMMER = 'loading-skeleton-shimmer'

let skeletons = new Set<Element>()

function isShimmerOf(element: Element, animation: Animation): boolean {
  return (
    animation instanceof CSSAnimation &&
    animation.animationName === SHIMMER &&
    animation.effect instanceof KeyframeEffect &&
    animation.effect.target === element
  )
}

/** Sends the highlights of the given skeletons from the window's left edge to its right one, all in step. */
function sweepInStep(elements: Iterable<Element>) {
  const starts = [...elements].map((element) => ({ element, left: element.getBoundingClientRect().left }))
  for (const { element, left } of starts) {
    for (const animation of element.getAnimations({ subtree: true })) {
      if (!isShimmerOf(element, animation)) continue
      if (animation.effect instanceof KeyframeEffect) {
        animation.effect.setKeyframes([
          { transform: `translateX(calc(-100% - ${left}px))` },
          { transform: `translateX(calc(100vw - ${left}px))` },
        ])
      }
      animation.startTime = 0
    }
  }
}

/** Skeletons that begin a sweep in the same frame are measured together, before any of them is changed. */
function collectSkeleton({ animationName, target }: AnimationEvent) {
  if (animationName !== SHIMMER || !(target instanceof Element)) return
  if (skeletons.size === 0) {
    requestAnimationFrame(() => {
      const begun = skeletons
      skeletons = new Set()
      sweepInStep(begun)
    })
  }
  skeletons.add(target)
}

/** One highlight crosses the whole window, over every skeleton in it. Calling it again changes nothing. */
export function alignShimmersToWindow() {
  if (typeof document === 'undefined') return
  document.addEventListener('animationstart', collectSkeleton, true)
  document.addEventListener('animationiteration', collectSkeleton, true)
}
