/*
 * Fills a session screen that has no word, choosing by `kind` between a skeleton, a failure and an
 * empty state. Each sits in a 'single' SessionFrame, but only loading has a top bar and the status
 * role; the other two are centered at narrow width. Failure and empty state each hold a ref to
 * their next step and hand it to useFocusWhenFree. The children come last in every case.
 */
import { type ComponentType, type ReactNode, useRef } from 'react'
import { joinSceneReason } from '@/ui/core/failures/scene-reason'
import { Button } from '@/ui/kit/buttons/Button'
import { ignoreHeldEnter } from '@/ui/kit/buttons/held-enter'
import { useFocusWhenFree } from '@/ui/kit/buttons/use-focus-when-free'
import { Empty } from '@/ui/kit/feedback/Empty'
import { InlineFeedback } from '@/ui/kit/feedback/InlineFeedback'
import { InlineFeedbackAction } from '@/ui/kit/feedback/InlineFeedbackAction'
import type { IconProps } from '@/ui/kit/icons/icon'
import { pageContentWidthClasses } from '@/ui/kit/page/content-width'
import { ScrollView } from '@/ui/kit/surfaces/ScrollView'
import { SkeletonCover } from '@/ui/kit/surfaces/SkeletonCover'
import { SkeletonShell } from '@/ui/kit/surfaces/SkeletonShell'
import { SessionJudgmentRow } from '@/ui/session/canvas/SessionJudgmentRow'
import { SessionNavRow } from '@/ui/session/canvas/SessionNavRow'
import { centerContentClass } from '@/ui/word/canvas/center-spacing'
import { WordCardSkeleton } from '@/ui/word/card/WordCardSkeleton'
import { SessionFrame } from './SessionFrame'

export interface SceneAction {
  readonly label: string
  readonly onClick: () => void
}

interface LoadingScene {
  readonly kind: 'loading'
  readonly topBar: ReactNode
  /**
   * Left out, it counts as true and the action bar is drawn.
   */
  readonly hasActionBar?: boolean
}

interface ErrorScene {
  readonly kind: 'error'
  readonly title: string
  readonly detail?: string | null | undefined
  /**
   * Without a retry the way back becomes the next step and takes over the focus.
   */
  readonly retry?: (() => void) | undefined
  readonly back?: SceneAction | undefined
}

interface EmptyScene {
  readonly kind: 'empty'
  readonly icon: ComponentType<IconProps>
  readonly title: string
  readonly description?: string | undefined
  /**
   * Required here, unlike the steps of an error, so the focus has a button to go to.
   */
  readonly action: SceneAction
  readonly back?: SceneAction | undefined
}

/**
 * SessionScene tells the members apart by `kind` alone: loading returns first, then 'error' is
 * tested, and what remains is treated as empty. A further kind needs a branch of its own before
 * that last one.
 */
export type Scene = LoadingScene | ErrorScene | EmptyScene

interface SessionSceneProps {
  readonly scene: Scene
  readonly children?: ReactNode
}

/** Stands where a session has no word to show. */
export function SessionScene({ scene, children }: SessionSceneProps) {
  if (scene.kind === 'loading') {
    return (
      <SessionFrame panel="single" topBar={scene.topBar} role="status">
        <span className="sr-only">会话加载中</span>
        <WordPlaceholder hasActionBar={scene.hasActionBar ?? true} />
        {children}
      </SessionFrame>
    )
  }
  return (
    <SessionFrame panel="single" topBar={null}>
      <div className="flex min-h-0 flex-1 items-center justify-center p-inset-page">
        <div className={`w-full ${pageContentWidthClasses.narrow}`}>
          {scene.kind === 'error' ? <Failure {...scene} /> : <NothingToStudy {...scene} />}
        </div>
      </div>
      {children}
    </SessionFrame>
  )
}

/**
 * The rows of the skeleton require handlers even though they only lend it their shape.
 */
const doNothing = () => {}

/** Has the shape of a word that is still to be judged. */
function WordPlaceholder({ hasActionBar }: { readonly hasActionBar: boolean }) {
  // Going back is off and the judgment row is disabled, so nothing in the placeholder acts. The
  // real rows are used under the cover, which gives it their size.
  return (
    <SkeletonShell className="flex min-h-0 flex-1 flex-col">
      <ScrollView
        height="panel"
        gutter="overlay"
        contentClassName={`${centerContentClass} min-h-full justify-center`}
      >
        <WordCardSkeleton topic="recall" />
      </ScrollView>
      {hasActionBar && (
        <SessionNavRow canGoBack={false} onPrev={doNothing}>
          <SkeletonCover className="rounded-2xl">
            <SessionJudgmentRow
              disabled
              onRecognized={doNothing}
              onFuzzy={doNothing}
              onNotRecognized={doNothing}
            />
          </SkeletonCover>
        </SessionNavRow>
      )}
    </SkeletonShell>
  )
}

/**
 * One ref serves two places. With a retry it belongs to the retry action and the way back gets
 * none; without a retry the way back receives it. If both are absent there is no action to focus.
 */
function Failure({ title, detail, retry, back }: ErrorScene) {
  const nextRef = useRef<HTMLButtonElement>(null)
  useFocusWhenFree(nextRef, true)
  return (
    <div className="flex flex-wrap items-baseline justify-center gap-x-3">
      <InlineFeedback message={joinSceneReason(title, detail)} onAction={retry} actionRef={nextRef} />
      {back && <InlineFeedbackAction {...back} ref={retry ? undefined : nextRef} />}
    </div>
  )
}

/**
 * The main button can gain focus without being pressed, so an Enter still held from the screen
 * before could set it off at once. That is why it has ignoreHeldEnter on key down.
 */
function NothingToStudy({ icon, title, description, action, back }: EmptyScene) {
  const actionRef = useRef<HTMLButtonElement>(null)
  useFocusWhenFree(actionRef, true)
  return (
    <Empty
      icon={icon}
      title={title}
      description={description}
      action={
        <>
          <Button ref={actionRef} variant="outline" onClick={action.onClick} onKeyDown={ignoreHeldEnter}>
            {action.label}
          </Button>
          {back && <InlineFeedbackAction {...back} />}
        </>
      }
    />
  )
}
