import { booleanParser, oneOfParser, useListViewStateValue } from '@/ui/core/preferences/list-view-state'
import type { WordView } from '@/ui/kit/lists/PreviewWordViewSwitch'

/** A page that shows the words of a session before it begins. */
export type PreviewHost =
  | 'day-preview'
  | 'fsrs-preview'
  | 'practice-preview'
  | 'vocabulary-batch'
  | 'recap-judgment'
  | 'judgment-list'

/** Under which the page's list keeps what the learner chose. */
export const sessionPreviewScope = (host: PreviewHost): string => `session-preview/${host}`

const parseView = oneOfParser<WordView>(['list', 'grid'])

export function usePreviewDisplayMode(host: PreviewHost) {
  const [view, changeView] = useListViewStateValue<WordView>(
    sessionPreviewScope(host),
    'display_mode',
    'list',
    parseView,
  )
  return { view, changeView }
}

/** Whether the meanings are hidden, with the setter. */
export function usePreviewConceal(host: PreviewHost) {
  return useListViewStateValue(sessionPreviewScope(host), 'conceal', false, booleanParser)
}
