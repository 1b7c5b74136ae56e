/*
 * Draws buttons that minimize, maximize or restore, and close the window, on Windows only. A press
 * goes out through performWindowControl, and the maximized state comes back through a
 * subscription. The middle button therefore changes its icon and name when the window reports a
 * change, not on the press.
 */
import { useEffect, useState } from 'react'
import { getDesktopPlatform } from '@/ui/core/desktop/desktop-runtime'
import { performWindowControl, subscribeWindowMaximized } from '@/ui/core/desktop/window'
import { CloseIcon, MinusIcon, SquareIcon, WindowRestoreIcon } from '@/ui/kit/icons/icons'

/** The three buttons of the title bar, where the system draws none itself. */
export function WindowControls() {
  return getDesktopPlatform() === 'win32' ? <WindowsControls /> : null
}

/**
 * A component of its own, so that no subscription is made on other platforms.
 */
function WindowsControls() {
  const [isMaximized, setIsMaximized] = useState(false)
  // What the subscription returns serves as the cleanup of the effect.
  useEffect(() => subscribeWindowMaximized(setIsMaximized), [])
  return (
    <div className="window-controls">
      <button
        type="button"
        aria-label="最小化窗口"
        className="window-control"
        onClick={() => performWindowControl('minimize')}
      >
        <MinusIcon />
      </button>
      <button
        type="button"
        aria-label={isMaximized ? '还原窗口' : '最大化窗口'}
        className="window-control"
        onClick={() => performWindowControl('toggle-maximize')}
      >
        {isMaximized ? <WindowRestoreIcon /> : <SquareIcon />}
      </button>
      <button
        type="button"
        aria-label="关闭窗口"
        className="window-control window-control-close"
        onClick={() => performWindowControl('close')}
      >
        <CloseIcon />
      </button>
    </div>
  )
}
