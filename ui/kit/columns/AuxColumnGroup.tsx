/*
 * Lays out resizable columns in a row, with one more at the right that comes and goes.
 * `useAuxPresence` turns `auxVisible` into a phase, and `useColumnPushPanels` turns that into
 * props for the group, its handles and its panels. The aux panel and its handle are rendered even
 * while hidden; only the content waits for `presence.mounted`, and it reads the same presence
 * through the provider.
 */
import { Fragment, type ReactNode } from 'react'
import { type AuxPresenceTiming, useAuxPresence } from '@/ui/kit/motion/use-aux-presence'
import { AuxColumnMotionProvider } from './AuxColumnMotion'
import type { PanelColumnSet } from './panel-sizes'
import { ResizableHandle, type ResizableHandleProps } from './ResizableHandle'
import { ResizablePanel } from './ResizablePanel'
import { ResizablePanelGroup } from './ResizablePanelGroup'
import { useColumnPushPanels } from './use-column-push-panels'

export interface PanelColumn {
  /**
   * Serves as React key and as panel id, so it must be unique in the group and stay the same
   * between renders; a layout saved under `autoSaveId` is found again by the panel ids.
   */
  readonly id: string
  readonly className?: string
  readonly content: ReactNode
  /** For the handle to the column's right. */
  readonly handle?: ResizableHandleProps
}

export interface AuxColumnGroupProps {
  readonly columnSet: PanelColumnSet
  readonly auxVisible: boolean
  readonly timing?: AuxPresenceTiming
  /** The group remembers its layout under this name. */
  readonly autoSaveId?: string
  readonly className?: string
  readonly columns: readonly PanelColumn[]
  /** Comes and goes at the right; its handle stands to its left. */
  readonly aux: Omit<PanelColumn, 'className'>
}

export function AuxColumnGroup({
  columnSet,
  auxVisible,
  timing,
  autoSaveId,
  className,
  columns,
  aux,
}: AuxColumnGroupProps) {
  const presence = useAuxPresence(auxVisible, timing)
  const push = useColumnPushPanels(columnSet, presence.phase, presence.prepared)
  // The props of `push` are spread after the caller's, so they win where both set one. A handle
  // between two columns belongs to the left one: before column 1 stands the handle of column 0.
  // Panel orders start at 1, so with two columns the aux panel gets 3.
  return (
    <ResizablePanelGroup
      direction="horizontal"
      keyboardResizeBy={1}
      autoSaveId={autoSaveId}
      className={className}
      {...push.containerProps}
      {...push.groupProps}
    >
      {columns.map((column, index) => (
        <Fragment key={column.id}>
          {index > 0 && (
            <ResizableHandle appearance="gap" {...columns[index - 1]?.handle} {...push.handleProps} />
          )}
          <ResizablePanel id={column.id} order={index + 1} {...push.columnProps(index, column.className)}>
            {column.content}
          </ResizablePanel>
        </Fragment>
      ))}
      <ResizableHandle appearance="gap" {...aux.handle} {...push.auxHandleProps(aux.handle?.className)} />
      <ResizablePanel id={aux.id} order={columns.length + 1} {...push.columnProps(columns.length)}>
        {presence.mounted && (
          <AuxColumnMotionProvider value={presence}>{aux.content}</AuxColumnMotionProvider>
        )}
      </ResizablePanel>
    </ResizablePanelGroup>
  )
}
