/*
 * Runs the pass over the batch that the search describes. The pass method in the vocabulary
 * settings picks the branch: browsing draws the words read by `useBatch`, while judging and
 * spelling share one session and differ in their screen. Both branches turn search, intent and
 * conditions into a record through `useVocabularyStartRequest`.
 */
import { useNavigate } from '@tanstack/react-router'
import { useSessionExclusionSettings } from '@/ui/session/plans/use-session-exclusion-settings'
import { useSessionPreviewConfig } from '@/ui/session/plans/use-session-preview-config'
import type { RecordIntent } from '@/ui/session/records/record-intent'
import { PracticeSpellingSessionView } from '@/ui/session/spelling-screen/PracticeSpellingSessionView'
import { entryIdsOf, type VocabularySearch } from '@/ui/vocabulary/notebook/vocabulary-search'
import { type RecordConditions, useVocabularyStartRequest } from '@/ui/vocabulary/sessions/start-requests'
import { useVocabularyJudgmentSession } from '@/ui/vocabulary/sessions/use-vocabulary-judgment-session'
import { VocabularyBrowseSession } from '@/ui/vocabulary/sessions/VocabularyBrowseSession'
import { VocabularyJudgmentSessionView } from '@/ui/vocabulary/sessions/VocabularyJudgmentSessionView'
import { batchStudyListParams, narrowsBatch } from './batch-list-params'
import { RemoveKnownAfterBatch } from './RemoveKnownAfterBatch'
import { useBatch } from './use-batch'

interface BatchPassProps {
  readonly search: VocabularySearch
  readonly intent: RecordIntent['intent']
  readonly conditions: RecordConditions | null
}

/** The pass over the batch that the learner has chosen in the start dialog. */
export function BatchPass(props: BatchPassProps) {
  const { passMethod } = useSessionExclusionSettings('vocabulary')
  // Two components rather than a condition within one, as each calls hooks that the other doesn't
  // need.
  return passMethod === 'browse' ? (
    <BrowsedBatch {...props} />
  ) : (
    <JudgedBatch {...props} isSpelled={passMethod === 'spelling'} />
  )
}

function BrowsedBatch({ search, intent, conditions }: BatchPassProps) {
  const record = useVocabularyStartRequest({ search, intent, conditions })
  const { list, batch } = useBatch(search)
  const navigate = useNavigate()
  return (
    <VocabularyBrowseSession
      items={batch.words}
      isLoading={list.isPending}
      error={list.error}
      entry="vocabulary"
      record={record}
      onExit={() => void navigate({ to: '/vocabulary' })}
    />
  )
}

function JudgedBatch({
  search,
  intent,
  conditions,
  isSpelled,
}: BatchPassProps & { readonly isSpelled: boolean }) {
  // The session gets the filters and the chosen entries, not a list already read. The ids go in
  // separately because `batchStudyListParams` leaves them out.
  const session = useVocabularyJudgmentSession({
    ...batchStudyListParams(search),
    vocabularyIds: entryIdsOf(search),
    record: useVocabularyStartRequest({ search, intent, conditions }),
  })
  const { form, errorMode } = useSessionPreviewConfig('vocabulary')
  const navigate = useNavigate()
  // Goes into the summary of either screen. It needs no condition here: `RemoveKnownAfterBatch`
  // draws nothing as long as no word has been recognized.
  const removal = <RemoveKnownAfterBatch entryIds={session.state.recognizedVocabularyIds} />
  if (isSpelled) {
    return (
      <PracticeSpellingSessionView
        page={session.spellingPage}
        form={form ?? 'dictation'}
        errorMode={errorMode}
        summaryExtraAction={removal}
      />
    )
  }
  // Clearing navigates to an empty search, which drops filters and chosen ids alike. Where
  // `narrowsBatch` finds neither, the view gets no such action.
  return (
    <VocabularyJudgmentSessionView
      result={session}
      // The pass goes on, with all of the notebook.
      onClearFilters={
        narrowsBatch(search) ? () => void navigate({ to: '/vocabulary/batch-study', search: {} }) : undefined
      }
      summaryExtraAction={removal}
    />
  )
}
