/*
 * Shows two resizable column groups one above the other, each with a side column that the same
 * button opens and closes. The visibility state lives here and goes to both groups, so a single
 * click changes them together. Both also take the same side content, an element wrapped in
 * `AuxColumnMotion`.
 */
import { useState } from 'react'
import { Button } from '@/ui/kit/buttons/Button'
import { AuxColumnGroup } from './AuxColumnGroup'
import { AuxColumnMotion } from './AuxColumnMotion'
import { WorkbenchColumnGroup } from './WorkbenchColumnGroup'

export const title = '可调宽度的分栏'

/**
 * Fills its parent's height, so it needs one that has a height; the `h-48` boxes below start that
 * chain.
 */
const panel = (text: string) => <div className="workspace-panel h-full truncate p-4">{text}</div>

const inspector = (
  <AuxColumnMotion as="section" className="h-full">
    {panel('相关单词')}
  </AuxColumnMotion>
)

export default function ColumnsShowcase() {
  const [auxVisible, setAuxVisible] = useState(true)
  return (
    <div className="flex flex-col gap-section">
      <Button className="self-start" variant="outline" onClick={() => setAuxVisible(!auxVisible)}>
        {auxVisible ? '收起辅助栏' : '展开辅助栏'}
      </Button>
      <div className="h-48">
        <WorkbenchColumnGroup
          workbench="recap"
          auxVisible={auxVisible}
          columns={[
            { id: 'demo-list', content: panel('单词列表'), handleLabel: '调整列表宽度' },
            { id: 'demo-detail', content: panel('单词详情') },
          ]}
          aux={{ id: 'demo-inspector', content: inspector, handleLabel: '调整辅助栏宽度' }}
        />
      </div>
      <div className="h-48">
        <AuxColumnGroup
          columnSet="vocabulary"
          auxVisible={auxVisible}
          columns={[{ id: 'demo-notebook', content: panel('生词本') }]}
          aux={{ id: 'demo-notebook-detail', content: inspector, handle: { 'aria-label': '调整详情宽度' } }}
        />
      </div>
    </div>
  )
}
