/*
 * Shows the page parts side by side: one set of day rows scrolled in two viewports, and words
 * fitted to resizable panels. The button advances a counter in PageShowcase, the counter picks a
 * word, and FittedWord hands that word to useFitText, which writes a font size back onto the text
 * element.
 */
import { useRef, useState } from 'react'
import { Button } from '@/ui/kit/buttons/Button'
import { listContainerSurfaceClass, listRowSurfaceClass } from '@/ui/kit/surfaces/list-surfaces'
import { insetGroupPaddingClass } from './inset-group'
import { PageContentViewport } from './PageContentViewport'
import { PageTitle } from './PageTitle'
import { useFitText } from './use-fit-text'

export const title = '页面'

const words = ['abandon', 'benevolent', 'counterrevolutionary']
const days = Array.from({ length: 12 }, (_, index) => `第 ${index + 1} 天`)

function FittedWord({ word }: { readonly word: string }) {
  const containerRef = useRef<HTMLDivElement>(null)
  // The hook needs both elements: containerRef gives the room and ref the element that gets the
  // size. The limits set in the class below carry the hook's default property names, so none are
  // passed.
  const { ref, ready } = useFitText({ text: word, containerRef })
  return (
    <div ref={containerRef} className="workspace-panel w-56 resize-x px-4 py-2">
      <div
        ref={ref}
        className="w-full text-(length:--fit-font-size) font-bold whitespace-nowrap [--fit-font-size-max:3rem] [--fit-font-size-min:0.75rem]"
        style={{ opacity: ready ? 1 : 0 }}
      >
        {word}
      </div>
    </div>
  )
}

export default function PageShowcase() {
  // Counts clicks without limit; the remainder picks the word, so click 3 gives 3 % 3 = 0 and
  // starts again at the first.
  const [word, setWord] = useState(0)
  const dayRows = (
    <div className={listContainerSurfaceClass}>
      {days.map((day) => (
        <div key={day} className={`${listRowSurfaceClass} ${insetGroupPaddingClass} py-2`}>
          {day}
        </div>
      ))}
    </div>
  )
  return (
    <div className="flex flex-col gap-section">
      <div className="flex h-72 gap-4">
        <div className="min-w-0 flex-1 border">
          <PageContentViewport aria-label="设置">
            <PageTitle className="mb-4">设置</PageTitle>
            {dayRows}
          </PageContentViewport>
        </div>
        <div className="min-w-0 flex-1 border">
          <PageContentViewport width="medium" aria-label="计划" header={<PageTitle>学习计划</PageTitle>}>
            {dayRows}
          </PageContentViewport>
        </div>
      </div>
      <div className="flex items-center gap-4">
        <FittedWord word={words[word % words.length] ?? ''} />
        <FittedWord word="counterrevolutionary" />
        <Button variant="outline" onClick={() => setWord(word + 1)}>
          下一个词
        </Button>
      </div>
    </div>
  )
}
