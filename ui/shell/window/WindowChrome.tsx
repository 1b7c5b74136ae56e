import './window-chrome.css'
import type { ReactNode } from 'react'
import { useUpdateGateStore } from '@/ui/core/api/update-gate'
import { getDesktopPlatform } from '@/ui/core/desktop/desktop-runtime'
import { ForceUpdateOverlay } from './ForceUpdateOverlay'
import { WindowControls } from './WindowControls'

/** Around the whole page: what makes it a window, and what stands in front when this version is too old. */
export function WindowChrome({ children }: { readonly children: ReactNode }) {
  const mustUpdate = useUpdateGateStore((state) => state.mustUpdate)
  return (
    <>
      {getDesktopPlatform() !== null && <div aria-hidden="true" className="window-chrome-drag-region" />}
      {children}
      {mustUpdate ? <ForceUpdateOverlay /> : <WindowControls />}
    </>
  )
}
