import type { ReactNode } from 'react'
import { ScrollView } from '@/ui/kit/surfaces/ScrollView'

/** The options of a popup, which scroll when there are more than the window has room for. */
export function PopupScroll({ children }: { readonly children: ReactNode }) {
  return (
    <ScrollView
      gutter="overlay"
      className="flex min-h-0 flex-col"
      viewportClassName="max-h-(--available-height) min-h-0"
      contentClassName="p-1"
    >
      {children}
    </ScrollView>
  )
}
