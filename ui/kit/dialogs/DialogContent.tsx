import { type DialogContentProps, DialogSurface } from './DialogSurface'

/** With a close button in its corner. */
export function DialogContent(props: DialogContentProps) {
  return <DialogSurface {...props} closeMode="corner" />
}
