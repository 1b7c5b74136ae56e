/*
 * Lays out the feedback components with sample props, to be looked at together. `LoadDemo` is the
 * part with state of its own: its buttons set a phase, from which the props of a `QueryBlock` are
 * derived. The samples around it stay as they are, and the handlers passed to them do nothing.
 */
import { useState } from 'react'
import { Button } from '@/ui/kit/buttons/Button'
import { BooksIcon, WarningCircleIcon } from '@/ui/kit/icons/icons'
import { CopyButton } from './CopyButton'
import { Empty } from './Empty'
import { InlineFeedback } from './InlineFeedback'
import { narrowedEmptyState } from './narrowed-empty-state'
import { Progress } from './Progress'
import { ProgressLabel } from './ProgressLabel'
import { ProgressValue } from './ProgressValue'
import { QueryBlock } from './QueryBlock'

export const title = '加载、失败与空状态'

const words = ['abandon', 'benevolent', 'candid']
/**
 * What the copy button offers for copying by hand.
 */
const fallback = { label: '反馈编号', value: '7K2M9QXA41BD' }

/**
 * One string holds the phase, and both flags of the block are derived from it, so loading and
 * failure are never set together.
 */
function LoadDemo() {
  const [phase, setPhase] = useState('data')
  // A load of 100 ms ends within the 200 ms that the browser test finds before a skeleton, so none
  // appears. One of 250 ms passes that mark, and the skeleton then stays for its minimum time,
  // unless motion is reduced.
  const loadFor = (ms: number) => {
    setPhase('loading')
    // The third argument is passed to `setPhase` when the time is up.
    setTimeout(setPhase, ms, 'data')
  }
  return (
    <div className="workspace-panel p-4">
      <div className="flex flex-wrap gap-2">
        <Button size="sm" variant="outline" onClick={() => loadFor(100)}>
          100 毫秒
        </Button>
        <Button size="sm" variant="outline" onClick={() => loadFor(250)}>
          250 毫秒
        </Button>
        <Button size="sm" variant="outline" onClick={() => setPhase('error')}>
          失败
        </Button>
      </div>
      <QueryBlock
        state={{
          isLoading: phase === 'loading',
          isError: phase === 'error',
          errorMessage: '单词列表加载失败',
          // Trying again takes long enough to bring up the skeleton.
          retry: () => loadFor(250),
        }}
      >
        {words.map((word) => (
          <p key={word} className="py-2">
            {word}
          </p>
        ))}
      </QueryBlock>
    </div>
  )
}

export default function FeedbackShowcase() {
  // The query alone narrows this list, so the result is the search variant. Its type still allows
  // null, hence the check where it is drawn.
  const narrowed = narrowedEmptyState({
    hasActiveFilters: false,
    // Required by the type, but not reached here, as no filter is active.
    clearFilters: () => {},
    search: { query: 'qwerty', clear: () => {} },
  })
  // The second block loads without end, and having the same shape it shows its skeleton at once.
  // The segments of 30, 20 and 15 on the default range of 0 to 100 end at 0.3, 0.5 and 0.65, which
  // leaves the last 35 percent of the track bare.
  return (
    <div className="flex flex-col gap-section">
      <div className="grid grid-cols-2 gap-4">
        <LoadDemo />
        <div className="workspace-panel p-4">
          <QueryBlock state={{ isLoading: true, isError: false, errorMessage: '' }} samePlaceholderShape />
        </div>
      </div>
      <div className="workspace-panel p-4">
        <InlineFeedback message="今日任务加载失败" detail="无法连接服务器" onAction={() => {}} />
        <InlineFeedback message="暂时不能判断这些词" actionPending onAction={() => {}} />
        <Empty variant="compact" icon={BooksIcon} title="还没有选择词书" />
        <div className="mt-3 flex flex-wrap gap-4">
          <CopyButton text="…" idleLabel="复制报错信息" copiedLabel="已复制报错信息" fallback={fallback} />
        </div>
      </div>
      <div className="workspace-panel flex flex-col gap-5 p-4">
        <Progress value={64} size="md">
          <ProgressLabel>正在下载 v1.4.0</ProgressLabel>
          <ProgressValue />
        </Progress>
        <Progress
          aria-label="已通过的词"
          size="lg"
          segments={[
            { value: 30, tone: 'success' },
            { value: 20, tone: 'warning' },
            { value: 15, tone: 'subdued' },
          ]}
        />
        <Progress aria-label="第 3 轮" value={40} tone="neutral" track="contrast" />
      </div>
      <div className="workspace-panel">
        {narrowed && <Empty {...narrowed} />}
        <Empty
          tone="error"
          icon={WarningCircleIcon}
          title="页面加载失败"
          description="重新加载通常可以恢复。仍然失败时，返回首页重新进入。"
          action={
            <>
              <Button>重试</Button>
              <Button variant="outline">返回首页</Button>
            </>
          }
        />
      </div>
    </div>
  )
}
