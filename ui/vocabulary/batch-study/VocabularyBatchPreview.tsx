/*
 * Shows the batch before it is studied: its words, what a start would cover, and the control that
 * begins it. `useBatch` reads the entries, which are cut down to preview rows and joined with
 * their status by id. `useBatchOpening` tells whether a record was begun before, and both the
 * facts in the header and the availability of the start depend on it. Starting hands an intent to
 * the parent, which then puts the pass in place of this view.
 */
import { useMemo } from 'react'
import { InlineFeedback } from '@/ui/kit/feedback/InlineFeedback'
import { PreviewWordViewSwitch } from '@/ui/kit/lists/PreviewWordViewSwitch'
import { PageTitle } from '@/ui/kit/page/PageTitle'
import { InfoTip } from '@/ui/kit/tooltips/InfoTip'
import { usePreviewDisplayMode } from '@/ui/session/preview-shell/preview-view-state'
import type { PreviewWord } from '@/ui/session/preview-shell/preview-word'
import { SessionPreviewCta } from '@/ui/session/preview-shell/SessionPreviewCta'
import { SessionPreviewShell } from '@/ui/session/preview-shell/SessionPreviewShell'
import { SessionPreviewToolbar } from '@/ui/session/preview-shell/SessionPreviewToolbar'
import { SessionPreviewWordList } from '@/ui/session/preview-shell/SessionPreviewWordList'
import { useSessionPreviewList } from '@/ui/session/preview-shell/use-session-preview-list'
import { type RecordIntent, recordOpenIntent } from '@/ui/session/records/record-intent'
import type { VocabularySearch } from '@/ui/vocabulary/notebook/vocabulary-search'
import type { RecordConditions } from '@/ui/vocabulary/sessions/start-requests'
import { notebookStatusCell } from '@/ui/word/columns/judgment-status'
import type { FactsOf } from '@/ui/word/columns/list-cells'
import { isMasteredWord, type VocabularyItem } from '@/ui/word/notebook/vocabulary-item'
import { batchAvailability, batchFacts, emptyBatchCopy } from './batch-facts'
import { useBatch } from './use-batch'
import { useBatchOpening } from './use-batch-opening'

const explainer = '只过你在生词本里勾的词，顺序和列表一致。词根词缀不参与判断。不影响词书计划和每天的进度。'

/**
 * The list hook, the display mode and the word list all get this one name, so it has to stay the
 * same for the three.
 */
const host = 'vocabulary-batch'
const columns = {
  available: ['phonetic', 'definition', 'status'],
  defaults: ['phonetic', 'definition', 'status'],
} as const

/**
 * The row's `id` is the `content_id`, not the id of the notebook entry. `factsOf` looks entries up
 * by the same key, so the two must change together.
 */
function previewWordOf({
  content_id: id,
  spelling,
  pronunciation,
  definition_cn,
}: VocabularyItem): PreviewWord {
  return { id, spelling, pronunciation, definition_cn }
}

interface VocabularyBatchPreviewProps {
  readonly search: VocabularySearch
  readonly conditions: RecordConditions | null
  /**
   * The parent keeps the conditions, because the pass needs them after this view is gone.
   */
  readonly onConditions: (conditions: RecordConditions) => void
  readonly onStart: (intent: RecordIntent['intent']) => void
}

/** The batch as it will be studied, before it begins. */
export function VocabularyBatchPreview({
  search,
  conditions,
  onConditions,
  onStart,
}: VocabularyBatchPreviewProps) {
  const { list, batch } = useBatch(search)
  // Tied to `batch`, so the rows keep their identity across renders that don't bring a new one.
  const words = useMemo(() => batch.words.map(previewWordOf), [batch])
  const factsOf = useMemo((): FactsOf => {
    const entryOf = new Map(batch.words.map((entry) => [entry.content_id, entry]))
    // Looks up in a map built once per batch instead of searching the words for each row. An id
    // outside the batch has no facts.
    return (id) => {
      const entry = entryOf.get(id)
      if (!entry) return undefined
      const { reviewed_in_vocabulary: reviewed } = entry
      return { status: notebookStatusCell({ mastered: isMasteredWord(entry), reviewed }) }
    }
  }, [batch])
  const { visibleWords, display, controls } = useSessionPreviewList({ host, words, columns, factsOf })
  const { view, changeView } = usePreviewDisplayMode(host)
  const preview = useBatchOpening(search, conditions, onConditions)

  // The words and the placeholder for the facts go by `isPending`, but the start goes by
  // `isFetching`, inside `batchAvailability`. A repeated read can thus hold back the start while
  // the list stays in view.
  return (
    <SessionPreviewShell
      width="medium"
      headerWidth="medium"
      footerWidth="medium"
      header={<PageTitle>生词本复习</PageTitle>}
      info={<InfoTip label="这次怎么过">{explainer}</InfoTip>}
      sessionFacts={list.data && batchFacts(batch, preview)}
      sessionFactsPending={list.isPending ? [{ label: '这次会过 000 个单词', expandable: false }] : undefined}
      tools={
        <>
          <PreviewWordViewSwitch view={view} onViewChange={changeView} />
          <SessionPreviewToolbar controls={controls} />
        </>
      }
      contentBusy={list.isPending}
      contentBusyLabel="生词列表加载中"
      content={
        list.isError ? (
          <InlineFeedback
            message="生词列表加载失败"
            onAction={() => void list.refetch()}
            actionPending={list.isFetching}
          />
        ) : (
          <SessionPreviewWordList
            host={host}
            words={visibleWords}
            view={view}
            display={display}
            empty={emptyBatchCopy(batch, search)}
            pending={list.isPending ? { selection: false } : undefined}
          />
        )
      }
      footer={
        <SessionPreviewCta
          mode="vocabulary"
          ctaLabel="开始复习"
          explainer={explainer}
          availability={batchAvailability(batch, search, list, preview)}
          browseAvailable
          recordPreview={preview}
          recordIntent={search.record_intent}
          onStart={(choice) => onStart(recordOpenIntent(choice))}
        />
      }
    />
  )
}
