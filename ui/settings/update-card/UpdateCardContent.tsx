/*
 * Turns the state of the card into its body, with one branch for each kind. It holds no state: the
 * download and the new check are started by functions that the caller passes in, and `helpFor`
 * wraps a reason, one for slow downloads and one for failures, into the way to support. Release
 * notes open through `openChangelog`, which is handed a note only for a version still on offer.
 */
import type { ReactNode } from 'react'
import { Button, type ButtonProps } from '@/ui/kit/buttons/Button'
import { LoadingButton } from '@/ui/kit/buttons/LoadingButton'
import { Progress } from '@/ui/kit/feedback/Progress'
import { openChangelog } from '@/ui/settings/release-notes/open-changelog'
import { CardLines, Explanation } from './CardLines'
import { FailedUpdate } from './FailedUpdate'
import type { UpdateCardState } from './update-card-state'

interface UpdateCardContentProps {
  readonly card: UpdateCardState
  readonly startDownload: () => Promise<void>
  readonly checkAgain: () => Promise<void>
  /** The way to support, behind a reason to look for it. */
  readonly helpFor: (reason: string) => ReactNode
}

export function UpdateCardContent({ card, startDownload, checkAgain, helpFor }: UpdateCardContentProps) {
  const { version } = card
  // Each kind of the union returns from its own branch. A kind added without one would run past
  // the switch and yield undefined, so the card would have no body.
  switch (card.kind) {
    case 'available':
      return (
        <CardLines headline={`发现新版本 v${version}`}>
          <Explanation>确认后开始下载，不会后台静默拉取；下载完成后自动重启安装。</Explanation>
          <LoadingButton type="button" className="w-full" onAction={startDownload}>
            下载更新
          </LoadingButton>
          {card.previewNote && (
            <NotesButton className="w-full" onClick={() => openChangelog(version, card.previewNote)}>
              查看更新内容
            </NotesButton>
          )}
        </CardLines>
      )
    // The bar takes nothing below 0, so a progress of -1 is drawn as an empty bar.
    case 'downloading':
      return (
        <CardLines headline={`正在下载 v${version}`}>
          {/* Read out with every percent, it would drown all else. */}
          <div aria-live="off" className="flex w-full items-center gap-2">
            <Progress
              size="md"
              aria-label="下载进度"
              value={Math.max(0, card.progress)}
              className="min-w-0 flex-1"
            />
            <span className="text-caption text-muted-foreground tabular-nums">{card.progress}%</span>
          </div>
          <Explanation>下载完成后自动重启安装。</Explanation>
          {helpFor('下载过慢或多次失败时，可以')}
        </CardLines>
      )
    case 'downloaded':
      return (
        <CardLines headline={`v${version} 已就绪`}>
          <Explanation>马上自动重启安装。</Explanation>
        </CardLines>
      )
    case 'error':
      return (
        <FailedUpdate
          version={version}
          error={card.error}
          checkAgain={checkAgain}
          help={helpFor('需要我们帮忙时可以')}
        />
      )
    // Without notes for the running version the headline stands alone, as the button would have
    // nothing to open.
    case 'updated':
      return (
        <CardLines headline={`已更新到 v${version}`}>
          {card.hasNotes && <NotesButton onClick={() => openChangelog(version)}>查看更新内容</NotesButton>}
        </CardLines>
      )
    case 'welcome':
      return (
        <CardLines headline="欢迎使用岚帆">
          <NotesButton onClick={() => openChangelog(version)}>查看本版更新</NotesButton>
        </CardLines>
      )
  }
}

/**
 * The props are spread last, so a caller can replace the type and the variant as well as add a
 * class or a handler.
 */
function NotesButton(props: ButtonProps) {
  return <Button type="button" variant="outline" {...props} />
}
