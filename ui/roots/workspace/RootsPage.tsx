import { RootsWorkspace } from './RootsWorkspace'
import { useRootsPageController } from './use-roots-page-controller'

/** 词根澜越: lets a learner wander through roots and the words that grow from them. */
export function RootsPage() {
  return <RootsWorkspace {...useRootsPageController()} />
}
