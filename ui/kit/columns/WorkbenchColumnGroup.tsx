/*
 * Lays out a workbench of three columns: a list, a centre that takes the room left over, and a
 * side column that slides. `useAuxPresence` turns `auxVisible` into a phase; `useWorkbenchColumns`
 * takes it together with the ref of the workspace and returns the styles and props for the
 * elements here. The outer element of the side column stays while hidden, and only its content
 * comes and goes with `presence.mounted`.
 */
import { type ReactNode, useRef } from 'react'
import type { WorkbenchWingId } from '@/ui/core/preferences/local-preferences'
import { useAuxPresence } from '@/ui/kit/motion/use-aux-presence'
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import { AuxColumnMotionProvider } from './AuxColumnMotion'
import { ResizableControlledHandle } from './ResizableControlledHandle'
import { useWorkbenchColumns } from './use-workbench-columns'

export interface WorkbenchColumn {
  readonly id: string
  readonly className?: string
  readonly content: ReactNode
  /** Names the handle to the column's right. */
  readonly handleLabel?: string
}

export interface WorkbenchColumnGroupProps {
  readonly workbench: WorkbenchWingId
  readonly auxVisible: boolean
  readonly className?: string
  /** The list, then the centre. */
  readonly columns: readonly [list: WorkbenchColumn, center: WorkbenchColumn]
  /** Slides in and out at the right. */
  readonly aux: Omit<WorkbenchColumn, 'className'>
  /** False for a skeleton: its columns stand where those of the workbench will, and can't be moved. */
  readonly interactive?: boolean
}

export function WorkbenchColumnGroup({
  workbench,
  auxVisible,
  className,
  columns: [list, center],
  aux,
  interactive = true,
}: WorkbenchColumnGroupProps) {
  const workspaceRef = useRef<HTMLDivElement>(null)
  const presence = useAuxPresence(auxVisible)
  const { containerProps, probes, listColumnStyle, listHandleProps, auxHandleProps, auxColumnProps } =
    useWorkbenchColumns({
      workbench,
      workspaceRef,
      phase: presence.phase,
      prepared: presence.prepared,
      handleLabels: { list: list.handleLabel, aux: aux.handleLabel },
      interactive,
    })
  // `containerProps` brings a class name of its own, which the `className` after the spread would
  // replace, so it is merged in by hand. The centre needs `min-w-0`: without it, wide content
  // could keep it from shrinking to the room the others leave.
  return (
    <div
      ref={workspaceRef}
      {...containerProps}
      className={mergeClassNames(containerProps.className, 'size-full', className)}
    >
      {probes}
      <div
        id={list.id}
        className={mergeClassNames('h-full shrink-0', list.className)}
        style={listColumnStyle}
      >
        {list.content}
      </div>
      <ResizableControlledHandle {...listHandleProps} />
      <div id={center.id} className={mergeClassNames('h-full min-w-0 flex-1', center.className)}>
        {center.content}
      </div>
      <ResizableControlledHandle {...auxHandleProps} />
      <div id={aux.id} {...auxColumnProps}>
        {presence.mounted && (
          <AuxColumnMotionProvider value={presence}>{aux.content}</AuxColumnMotionProvider>
        )}
      </div>
    </div>
  )
}
