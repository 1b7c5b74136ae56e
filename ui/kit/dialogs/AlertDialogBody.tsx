/*
 * Presets the scroll area of an alert dialog; the caller's props override the presets.
 */
import { ScrollView, type ScrollViewProps } from '@/ui/kit/surfaces/ScrollView'

export function AlertDialogBody(props: ScrollViewProps) {
  return <ScrollView data-slot="alert-dialog-body" height="panel" gutter="overlay" {...props} />
}
