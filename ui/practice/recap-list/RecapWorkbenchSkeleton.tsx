/*
 * Stands in for the recap workbench while there are no words to show, built from the same column
 * group and the same inspector component. The inspector hook decides here too whether the third
 * column is open, but nothing can be toggled or folded: the callbacks are empty and the columns
 * are not interactive.
 */
import { useRef } from 'react'
import { WorkbenchColumnGroup } from '@/ui/kit/columns/WorkbenchColumnGroup'
import { WorkspacePanels } from '@/ui/kit/page/WorkspacePanels'
import { SkeletonInline } from '@/ui/kit/surfaces/SkeletonInline'
import { WordCardBodySkeleton, WordCardSkeleton } from '@/ui/word/card/WordCardSkeleton'
import { WordSidePanel } from '@/ui/word/side-panel/WordSidePanel'
import { RecapInspector } from './RecapInspector'
import { RecapWordListSkeleton } from './RecapWordListSkeleton'
import { useRecapInspector } from './use-recap-inspector'

const label = '复盘内容加载中'
const nothing = () => {}
/**
 * Serves both sections of the inspector, which are thus drawn unfolded and stay so.
 */
const fixedSection = { expanded: true, onExpandedChange: nothing }

/** Has the shape of the workbench while its words are on the way. */
export function RecapWorkbenchSkeleton() {
  const workspaceRef = useRef<HTMLDivElement>(null)
  // Takes the same kind of ref as in the workbench, so the hook must find it on the outer panels
  // here as well.
  const inspector = useRecapInspector(workspaceRef)
  const detail = (
    <section aria-label="单词详情加载占位" className="workspace-panel h-full">
      <WordSidePanel
        entityId="recap-center-placeholder"
        title={<SkeletonInline sample="example" />}
        aside={{ visible: inspector.isOpen, onToggle: nothing, contentHint: '' }}
        contentInert
        leading={<WordCardSkeleton />}
      >
        <WordCardBodySkeleton />
      </WordSidePanel>
    </section>
  )
  const aux = (
    <aside aria-label="复盘辅助栏加载占位" inert className="h-full min-w-48">
      <RecapInspector
        contentKey="recap-skeleton"
        surfaceKey="recap-skeleton"
        word={undefined}
        loading
        bookId={undefined}
        root={fixedSection}
        sentences={fixedSection}
      />
    </aside>
  )
  // The status role lets a screen reader tell of the waiting, and the hidden text gives it
  // something to read, as the placeholders themselves have no words.
  return (
    <WorkspacePanels ref={workspaceRef} role="status" aria-label={label} aria-busy>
      <span className="sr-only">{label}</span>
      <WorkbenchColumnGroup
        workbench="recap"
        interactive={false}
        auxVisible={inspector.isOpen}
        columns={[
          { id: 'recap-skeleton-browser', content: <RecapWordListSkeleton /> },
          { id: 'recap-skeleton-detail', content: detail },
        ]}
        aux={{ id: 'recap-skeleton-inspector', content: aux }}
      />
    </WorkspacePanels>
  )
}
