import type { ComponentProps } from 'react'
import { Panel } from 'react-resizable-panels'
import { type PanelSizePreset, panelSizePresets } from './panel-sizes'

export interface ResizablePanelProps extends ComponentProps<typeof Panel> {
  /** Its sizes hold where the panel gives none of its own. */
  readonly sizePreset?: PanelSizePreset
}

export function ResizablePanel({ sizePreset, ...rest }: ResizablePanelProps) {
  return <Panel data-slot="resizable-panel" {...(sizePreset && panelSizePresets[sizePreset])} {...rest} />
}
