import { ScrollView, type ScrollViewProps } from '@/ui/kit/surfaces/ScrollView'

/** The part of a dialog that scrolls between its header and its footer. */
export function DialogBody(props: ScrollViewProps) {
  return <ScrollView data-slot="dialog-body" height="panel" gutter="overlay" {...props} />
}
