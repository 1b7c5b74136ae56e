/*
 * Shows one root with its sections, or what stands in for it while it is chosen, loading or
 * failed. RootDetail decides whether there is a root to read, ReadRoot fetches and normalizes it,
 * and RootPanel draws the result and reports it through onLoaded. The normalized object is also
 * the mark by which the panel tells one answer from another, so its identity has to stay the same
 * between renders.
 */
import { useQuery } from '@tanstack/react-query'
import { useEffectEvent, useLayoutEffect, useMemo, useState } from 'react'
import { normalizeError } from '@/ui/core/failures/normalize-error'
import { joinSceneReason } from '@/ui/core/failures/scene-reason'
import { renderBlockedStateFallback } from '@/ui/kit/blocked-states/BlockedStateFallback'
import { Empty } from '@/ui/kit/feedback/Empty'
import { InlineFeedback } from '@/ui/kit/feedback/InlineFeedback'
import { QueryBlock } from '@/ui/kit/feedback/QueryBlock'
import { TreeStructureIcon } from '@/ui/kit/icons/icons'
import { RootFullSection } from '@/ui/roots/family/RootFullSection'
import {
  normalizeRootDetail,
  type OnRootWordClick,
  type RootFamilyDetail,
} from '@/ui/roots/family/root-family'
import { rootFamilyOutlineQuery } from '@/ui/roots/family/root-family-queries'
import { useVocabularyToggle } from '@/ui/word/actions/use-vocabulary-toggle'
import { RootTypeLabel } from '@/ui/word/labels/RootTypeLabel'
import { meaningText } from '@/ui/word/markup/meaning-text'
import { WordSidePanel } from '@/ui/word/side-panel/WordSidePanel'
import { RootDetailSkeleton } from './RootDetailSkeleton'
import { RootSectionNav } from './RootSectionNav'

interface ReadRootProps {
  readonly rootId: string
  readonly bookId: string | null | undefined
  readonly onWordClick: OnRootWordClick
  readonly activeWordId?: string | null
  readonly onLoaded: (root: RootFamilyDetail) => void
}

export interface RootDetailProps extends Omit<ReadRootProps, 'rootId'> {
  readonly rootId: string | undefined
  /** A root is about to be selected. */
  readonly selectionPending?: boolean
}

/**
 * A given root wins over selectionPending, so an open root stays on the screen while a list is
 * being read. The invitation to choose appears only when nothing is about to be selected.
 */
export function RootDetail({ rootId, selectionPending = false, ...rest }: RootDetailProps) {
  if (rootId) return <ReadRoot {...rest} rootId={rootId} />
  if (selectionPending) return <RootDetailSkeleton />
  return <Empty fill icon={TreeStructureIcon} title="从左侧选择一个构词元素" />
}

function ReadRoot(props: ReadRootProps) {
  const { rootId, bookId } = props
  const { data, error, isPending, isFetching, refetch } = useQuery(rootFamilyOutlineQuery(rootId, bookId))
  // Normalized once per answer. A new object on every render would report the root again each time
  // and bring back the sections that were hidden as empty.
  const root = useMemo(() => data && normalizeRootDetail(data.content), [data])
  // The error depends on whether there is a root, not on the last request. If a later refetch
  // fails, the root already read remains. The same flag is also true during the first load, when
  // isLoading is set beside it.
  return (
    <QueryBlock
      state={{ isLoading: isPending, isError: !root, errorMessage: '' }}
      data={root}
      loadingFallback={<RootDetailSkeleton />}
      errorFallback={
        <div className="p-inset-page">
          {renderBlockedStateFallback(
            error,
            <InlineFeedback
              message={joinSceneReason('构词元素加载失败', normalizeError(error).userMessage)}
              onAction={refetch}
              actionPending={isFetching}
            />,
          )}
        </div>
      }
    >
      {(root) => <RootPanel {...props} root={root} />}
    </QueryBlock>
  )
}

function RootPanel({
  root,
  rootId,
  bookId,
  onWordClick,
  activeWordId = null,
  onLoaded,
}: ReadRootProps & { readonly root: RootFamilyDetail }) {
  const { spelling, rootType } = root.identity
  // Calls the newest onLoaded without making it a dependency of the effect. The workspace passes a
  // new function on each render, and that alone must not report the root again.
  const report = useEffectEvent(onLoaded)
  // Any later, it could take back the root that the learner has chosen meanwhile.
  useLayoutEffect(() => report(root), [root])
  // A section that finds itself empty calls hideSection. It then disappears from the body and from
  // the navigation together, since both use this filtered list.
  const { sections, hideSection } = useFilledSections(root)
  const { isFavorite, isPending, toggle } = useVocabularyToggle({
    targetType: rootType,
    contentId: rootId,
    vocabularyId: root.vocabularyId,
    label: spelling,
    sourceBookId: bookId,
  })
  return (
    <WordSidePanel
      entityId={rootId}
      title={spelling}
      bodyLayout="grid"
      scrollOverlay={<RootSectionNav rootId={rootId} sections={sections} bookId={bookId} />}
      leading={
        <p data-reading-focus="" className="text-reading">
          <RootTypeLabel rootType={rootType} className="me-2 align-middle" />
          {meaningText(root.meaning)}
        </p>
      }
      bookmark={{ isFavorite, isPending, onToggle: toggle }}
      note={{ kind: 'root', entityId: rootId, entityLabel: spelling, sourceBookId: bookId }}
    >
      {sections.map((section) => (
        <RootFullSection
          key={section.id}
          rootId={rootId}
          section={section}
          bookId={bookId}
          onWordClick={onWordClick}
          activeWordId={activeWordId}
          onEmptySection={hideSection}
          renderBlocked={renderBlockedStateFallback}
        />
      ))}
    </WordSidePanel>
  )
}

/** The sections without those that turned out to have nothing to show. */
function useFilledSections(root: RootFamilyDetail) {
  // The ids are stored with the root they belong to. When another root object arrives, they no
  // longer apply and all its sections are shown again, without an effect to reset them.
  const [empty, setEmpty] = useState({ root, ids: [] as readonly string[] })
  const emptyIds = empty.root === root ? empty.ids : []
  return {
    sections: root.sections.filter(({ id }) => !emptyIds.includes(id)),
    // Builds on the latest state, so two sections that report in the same batch are both kept: []
    // becomes ["a"] and then ["a", "b"]. The first report for another root starts a new list.
    hideSection: (id: string) =>
      setEmpty((before) => ({ root, ids: before.root === root ? [...before.ids, id] : [id] })),
  }
}
