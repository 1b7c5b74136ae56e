/** Tells of updates in the corner of the window. NOT BUILT */
export function DesktopUpdateLiveActivity() {
  return null
}
