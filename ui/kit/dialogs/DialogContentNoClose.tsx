import { type DialogContentProps, DialogSurface } from './DialogSurface'

/** Closed by its buttons, by Escape or by a press outside. */
export function DialogContentNoClose(props: DialogContentProps) {
  return <DialogSurface {...props} closeMode="none" />
}
