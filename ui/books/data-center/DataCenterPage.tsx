/*
 * Shows the data center page, with tabs for study amount and study time over one shared panel. The
 * chosen dimension lives in the address: a tab navigates, the search value changes, and both tabs
 * and panel follow it. The panel reads a single snapshot for both dimensions and shows either the
 * blocks or, when nothing could be read, an error with a retry.
 */
import { useNavigate, useSearch } from '@tanstack/react-router'
import { normalizeError } from '@/ui/core/failures/normalize-error'
import { InlineFeedback } from '@/ui/kit/feedback/InlineFeedback'
import { PageContentViewport } from '@/ui/kit/page/PageContentViewport'
import { Reveal } from '@/ui/kit/surfaces/Reveal'
import { Tabs, TabsContent, TabsList, TabsTrigger } from '@/ui/kit/tabs/tabs'
import { DataCenterBlocks } from './DataCenterBlocks'
import { DataCenterProfile } from './DataCenterProfile'
import { createDataCenterDimensionNavigation, type DataCenterDimension } from './data-center-search'
import { useDataCenterSnapshot } from './data-center-snapshot'

/** The learner's whole record, over all books. */
export function DataCenterPage() {
  // The only source of the chosen tab. A copy in local state could drift from the address when the
  // learner goes back or forward.
  const { dimension } = useSearch({ from: '/_app/data-center' })
  const navigate = useNavigate()
  // Nothing waits for the navigation, so its promise is dropped on purpose with `void`.
  const showDimension = (chosen: DataCenterDimension) =>
    void navigate({ to: '/data-center', ...createDataCenterDimensionNavigation(chosen) })
  return (
    <PageContentViewport width="medium">
      <h1 className="sr-only">数据中心</h1>
      <Tabs value={dimension} onValueChange={showDimension} className="gap-8">
        <div className="grid grid-cols-[1fr_minmax(0,auto)_1fr] items-center gap-4">
          <Reveal className="col-start-2 min-w-0">
            <DataCenterProfile />
          </Reveal>
          <Reveal delayStep={1} className="justify-self-end">
            <TabsList aria-label="数据维度">
              <TabsTrigger value="words">学习量</TabsTrigger>
              <TabsTrigger value="time">学习时长</TabsTrigger>
            </TabsList>
          </Reveal>
        </div>
        {/* One panel for both, so that what they share stays as it is. What it holds can be reached by itself. */}
        <TabsContent value={dimension} tabIndex={-1}>
          <SnapshotPanel dimension={dimension} />
        </TabsContent>
      </Tabs>
    </PageContentViewport>
  )
}

function SnapshotPanel({ dimension }: { readonly dimension: DataCenterDimension }) {
  const { data, error, refetch } = useDataCenterSnapshot()
  // An error counts only while there is no data: if a later read fails, the figures already there
  // stay on the page.
  if (error && !data) {
    return (
      <InlineFeedback
        message="数据中心加载失败"
        detail={normalizeError(error).userMessage}
        onAction={refetch}
      />
    )
  }
  // The status paragraph stays in place and only its text is emptied, as screen readers follow
  // changes within a live region. The blocks are drawn in both cases and show placeholders while
  // `data` is undefined, so their own state outlasts the loading.
  return (
    <>
      <p role="status" className="sr-only">
        {data ? '' : '数据中心加载中'}
      </p>
      <DataCenterBlocks dimension={dimension} snapshot={data} />
    </>
  )
}
