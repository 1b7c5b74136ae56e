/*
 * Turns a batch, already split into words and other entries, into what the preview shows: facts
 * for the header, the availability of the start and the copy for an empty list. A resumable record
 * outweighs the batch's own count, both in the label and in the number of words ahead. The search
 * matters once there are no words, to tell an empty notebook from a choice that nothing fits.
 */
import type { SessionRecordPeek } from '@/shared/contracts/learning/record-answers'
import { formatCount, formatRatio } from '@/ui/core/phrases/numbers'
import { passScopeLabel, willPassLabel } from '@/ui/core/phrases/progress'
import { CardsIcon } from '@/ui/kit/icons/icons'
import type { SessionFact } from '@/ui/session/facts/session-fact'
import { emptyReasonMessage, type SessionAvailability } from '@/ui/session/plans/availability'
import { practiceEmptyCopy, type SceneCopy, wordNounKind } from '@/ui/session/plans/scene-copy'
import { vocabularyEmptyCopy } from '@/ui/vocabulary/notebook/empty-copy'
import type { VocabularySearch } from '@/ui/vocabulary/notebook/vocabulary-search'
import type { splitVocabularyBatch } from '@/ui/vocabulary/sessions/vocabulary-batch'
import type { VocabularyItem } from '@/ui/word/notebook/vocabulary-item'
import { narrowsBatch } from './batch-list-params'

/**
 * Follows the splitter's return type, so a change there surfaces here when types are checked.
 */
type Batch = ReturnType<typeof splitVocabularyBatch>

function scaleFact(wordCount: number, preview: SessionRecordPeek | null): SessionFact {
  // No record, or a peek of another kind, means that the pass covers the whole batch.
  if (preview?.kind !== 'resumable') {
    const label = willPassLabel(wordCount, wordNounKind('vocabulary'))
    return { key: 'scale', icon: 'scale', label, emphasis: true }
  }
  // Both numbers come from the record, not from the batch, so the ratio stays that of the pass
  // begun before even if the list now holds a different number of words.
  const { position, queue_total } = preview.record
  const label = `${passScopeLabel('session')}已过 ${formatRatio(position, queue_total)}`
  return { key: 'scale', icon: 'pass', label, emphasis: true }
}

function nonWordsFact(entries: readonly VocabularyItem[]): SessionFact {
  return {
    key: 'non-words',
    icon: 'skip',
    label: `${formatCount(entries.length)} 个词根词缀不参与`,
    detail: {
      kind: 'words',
      title: '不参与判断的词根词缀',
      total: entries.length,
      groups: [
        {
          key: 'non-words',
          words: entries.map(({ content_id: id, spelling, definition_cn = null }) => ({
            id,
            spelling,
            meaning: definition_cn,
          })),
        },
      ],
      note: '词根词缀不作判断，留在生词本里，不进这次复习。',
    },
  }
}

/** What is to be known of the batch before it begins; `preview` says whether it was begun before. */
export function batchFacts(
  { words, nonWords }: Batch,
  preview: SessionRecordPeek | null,
): readonly SessionFact[] {
  const scale = scaleFact(words.length, preview)
  return nonWords.length > 0 ? [scale, nonWordsFact(nonWords)] : [scale]
}

/**
 * Just the part of the query that is needed here, so a plain object will do in its place.
 */
interface BatchList {
  readonly isFetching: boolean
  readonly isError: boolean
  readonly refetch: () => unknown
}

/** Of a batch without words. Whoever has chosen some of the notebook must not read that it is empty. */
const isNotebookEmpty = ({ nonWords }: Batch, search: VocabularySearch) =>
  nonWords.length === 0 && !narrowsBatch(search)

/** Whether the batch can be started, and how many words are still ahead. */
export function batchAvailability(
  batch: Batch,
  search: VocabularySearch,
  { isFetching, isError, refetch }: BatchList,
  preview: SessionRecordPeek | null,
): SessionAvailability {
  const { words } = batch
  // Asked before the error, so that a retry shows as loading and not as the failure it follows.
  // The error in turn comes before the words: a failed read blocks the start even if some are at
  // hand.
  if (isFetching) return { state: 'loading' }
  if (isError) return { state: 'error', message: '生词列表加载失败', retry: () => void refetch() }
  if (words.length > 0) {
    const begun = preview?.kind === 'resumable' ? preview.record : null
    // With a queue of 2 and position 1, one word is ahead. A resumable record alone doesn't get
    // here; the batch must hold words too.
    return { state: 'ready', willPass: begun ? begun.queue_total - begun.position : words.length, skipped: 0 }
  }
  const reason = isNotebookEmpty(batch, search) ? '生词本还没有词' : '当前范围里没有单词'
  return { state: 'empty', reason, adjustTarget: null }
}

/** What stands in place of the words. */
export function emptyBatchCopy(batch: Batch, search: VocabularySearch): SceneCopy {
  // Ids were asked for and neither a word nor a root came back. If a chosen root is left, the last
  // line answers instead.
  if (search.vocabulary_ids && batch.nonWords.length === 0) return practiceEmptyCopy('vocabulary')
  if (isNotebookEmpty(batch, search)) return vocabularyEmptyCopy
  return { icon: CardsIcon, title: emptyReasonMessage('当前范围里没有单词') }
}
