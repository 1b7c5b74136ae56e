import { type DialogContentProps, DialogSurface } from './DialogSurface'

/** The caller draws the control that closes it. */
export function DialogContentCustomClose(props: DialogContentProps) {
  return <DialogSurface {...props} closeMode="custom" />
}
