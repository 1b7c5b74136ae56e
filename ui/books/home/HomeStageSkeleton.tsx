/*
 * Draws a motionless outline of the home screen while the day is loading. The shape kept in the
 * local preferences store gives a phase and a list of secondary actions; the phase picks a
 * ready-made block, and the actions follow beneath it. Real buttons and sample texts go into the
 * skeleton pieces, and everything stands in the same layout that the loaded view uses for its
 * other states.
 */
import type { ReactNode } from 'react'
import { useLocalPreferencesStore } from '@/ui/core/preferences/preferences-store'
import { Skeleton } from '@/ui/kit/surfaces/Skeleton'
import { SkeletonCover } from '@/ui/kit/surfaces/SkeletonCover'
import { SkeletonInline } from '@/ui/kit/surfaces/SkeletonInline'
import { BigFigure } from './BigFigure'
import { CountedWords } from './CountedWords'
import { HomeStageLayout } from './HomeStageLayout'
import { SecondaryActions } from './SecondaryActions'
import { StartButton } from './StartButton'
import { secondaryAction } from './secondary-actions'
import type { HomePhase } from './today'

/**
 * The buttons ask for a handler, but an outline has nothing to start or open.
 */
const nothing = () => {}
const start = (
  <SkeletonCover className="rounded-full">
    <StartButton label="开始今日学习" isStarting={false} onStart={nothing} />
  </SkeletonCover>
)
const figure = <SkeletonInline sample={<BigFigure value={20} />} />
const line = (sample: string) => <SkeletonInline sample={sample} />

/** The outline of what the learner saw last time. */
const placeholders: Readonly<Record<HomePhase, ReactNode>> = {
  task: (
    <>
      {start}
      {line('DAY 12 还剩 20 词')}
    </>
  ),
  maintenance: (
    <>
      <CountedWords figure={figure} label={line('今天到期')} />
      {start}
    </>
  ),
  completed: (
    <>
      <div className="text-l1">{line('DAY 12 已完成')}</div>
      <CountedWords figure={figure} label={line('词')} />
      {line('本书已学 120 词')}
    </>
  ),
  noPlan: null,
  calm: null,
}

export function HomeStageSkeleton() {
  const shape = useLocalPreferencesStore((state) => state.homeStageShape)
  // With no shape remembered, the outline is that of a task without secondary actions.
  const { phase, secondaryActions } = shape ?? { phase: 'task', secondaryActions: [] }
  // For `noPlan` and `calm` this is null, and then remembered secondary actions are left out as
  // well.
  const content = placeholders[phase]
  return (
    <HomeStageLayout
      aria-label="今日任务加载中"
      contentInert
      monument={phase === 'task' && <MonumentPlaceholder />}
    >
      {content && (
        <div className="flex flex-col items-center gap-4">
          {content}
          {secondaryActions.length > 0 && (
            <SkeletonCover className="rounded-full">
              <SecondaryActions
                actions={secondaryActions.map((kind) => secondaryAction(kind))}
                onOpen={nothing}
              />
            </SkeletonCover>
          )}
        </div>
      )}
    </HomeStageLayout>
  )
}

/**
 * Drawn in the task phase only. In the others the layout gets `false` and puts its own spacer
 * under the content.
 */
function MonumentPlaceholder() {
  return (
    <div className="flex h-(--monument-box) items-center justify-center">
      <Skeleton className="h-3/5 w-2/3 rounded-2xl" />
    </div>
  )
}
