/*
 * Leads from the preview of a batch to its pass within one route. The search comes from the
 * address, while intent and conditions live in state here, so what was settled in the preview is
 * still there when the pass takes over.
 */
import { useSearch } from '@tanstack/react-router'
import { useMemo, useState } from 'react'
import type { RecordIntent } from '@/ui/session/records/record-intent'
import { OfOneLearner } from '@/ui/session/screen/OfOneLearner'
import { validateVocabularySearch } from '@/ui/vocabulary/notebook/vocabulary-search'
import type { RecordConditions } from '@/ui/vocabulary/sessions/start-requests'
import { BatchPass } from './BatchPass'
import { VocabularyBatchPreview } from './VocabularyBatchPreview'

/** Studies a batch of the notebook: first its preview, then the pass itself. */
export function VocabularyBatchStudyPage() {
  return (
    <OfOneLearner>
      <BatchStudy />
    </OfOneLearner>
  )
}

function BatchStudy() {
  const address = useSearch({ strict: false })
  const search = useMemo(() => validateVocabularySearch(address), [address])
  /** Null until the learner begins. */
  const [intent, setIntent] = useState<RecordIntent['intent'] | null>(null)
  const [conditions, setConditions] = useState<RecordConditions | null>(null)
  if (intent === null) {
    return (
      <VocabularyBatchPreview
        search={search}
        conditions={conditions}
        onConditions={setConditions}
        onStart={setIntent}
      />
    )
  }
  // Changing the search leaves the intent as it is, so the pass goes on without a return to the
  // preview.
  return <BatchPass search={search} intent={intent} conditions={conditions} />
}
