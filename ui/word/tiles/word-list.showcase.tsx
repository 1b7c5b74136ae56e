/*
 * Shows 20,000 sample words in a panel of limited height. One `fit`, made from the toolbar's width
 * and the wide page width, goes both to the provider and, as a style, to the box around the list.
 */
import { pageContentWidthVar } from '@/ui/kit/page/content-width'
import { useWidthFitChannel } from '@/ui/kit/page/use-width-fit-channel'
import { WidthFitProvider } from '@/ui/kit/page/WidthFitProvider'
import { SampleWordList } from './SampleWordList.fixture'

export const title = '单词列表'

/** What the toolbar needs with its search field open. */
const TOOLBAR_WIDTH_PX = 520

export default function WordListShowcase() {
  const fit = useWidthFitChannel(TOOLBAR_WIDTH_PX, pageContentWidthVar('wide'))
  return (
    <div className="workspace-panel h-(--showcase-height,40rem) py-4">
      <WidthFitProvider fit={fit}>
        <div className="mx-auto h-full" style={fit.style}>
          <SampleWordList length={20_000} />
        </div>
      </WidthFitProvider>
    </div>
  )
}
