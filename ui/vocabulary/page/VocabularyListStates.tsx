import { useNavigate } from '@tanstack/react-router'
import type { ReactNode } from 'react'
import { Button } from '@/ui/kit/buttons/Button'
import { Empty } from '@/ui/kit/feedback/Empty'
import { narrowedEmptyState } from '@/ui/kit/feedback/narrowed-empty-state'
import { QueryBlock } from '@/ui/kit/feedback/QueryBlock'
import { WarningCircleIcon } from '@/ui/kit/icons/icons'
import { vocabularyEmptyCopy } from '@/ui/vocabulary/notebook/empty-copy'
import type { VocabularyNotebook } from '@/ui/vocabulary/notebook/use-vocabulary-notebook'
import { vocabularyErrorText } from '@/ui/word/notebook/vocabulary-item'
import { VocabularyCollectionSkeleton } from './VocabularyCollectionSkeleton'

interface VocabularyListStatesProps {
  readonly notebook: VocabularyNotebook
  /** The entries. */
  readonly children: ReactNode
}

const FAILED = '生词列表加载失败'

/** The list, or what there is to say while it has no entries. */
export function VocabularyListStates({ notebook, children }: VocabularyListStatesProps) {
  const isEmpty = !notebook.vocabularyList?.items.length
  const reason = vocabularyErrorText(notebook.listError)
  return (
    <QueryBlock
      state={{
        isLoading: notebook.listLoading || (isEmpty && notebook.listRefetching),
        isError: isEmpty && notebook.listError !== null,
        errorMessage: reason ?? FAILED,
        retry: notebook.refetchList,
      }}
      isEmpty={isEmpty}
      loadingLabel="生词列表加载中"
      loadingFallback={
        <VocabularyCollectionSkeleton
          displayMode={notebook.displayMode}
          visibleColumns={notebook.columns.visible}
        />
      }
      errorFallback={
        <Empty
          fill
          icon={WarningCircleIcon}
          title={FAILED}
          description={reason}
          action={
            <Button variant="outline" onClick={notebook.refetchList}>
              重试
            </Button>
          }
        />
      }
      emptyFallback={<NoEntries notebook={notebook} />}
    >
      {children}
    </QueryBlock>
  )
}

function NoEntries({ notebook }: { readonly notebook: VocabularyNotebook }) {
  const navigate = useNavigate()
  const narrowed = narrowedEmptyState({
    hasActiveFilters: notebook.hasActiveFilters,
    clearFilters: notebook.filterView.clearFilters,
    search: { query: notebook.searchQuery, clear: () => notebook.handleSearchQueryChange('') },
    noun: '生词',
  })
  const ownState = {
    ...vocabularyEmptyCopy,
    action: (
      <Button variant="outline" onClick={() => void navigate({ to: '/book-plan' })}>
        去词书计划
      </Button>
    ),
  }
  return <Empty fill {...(narrowed ?? ownState)} />
}
