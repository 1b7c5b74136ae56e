import { Button } from '@/ui/kit/buttons/Button'
import { InfoTip } from './InfoTip'
import { TruncatedText } from './TruncatedText'
import { Tooltip, TooltipContent, TooltipProvider, TooltipTrigger } from './tooltip'

export const title = '提示与截断的文字'

const sentence =
  'She was too candid to pretend that the plan had ever pleased her. 她太坦率，装不出喜欢这个计划的样子。'

export default function TooltipsShowcase() {
  return (
    <TooltipProvider>
      <div className="flex flex-col gap-4">
        <div className="flex items-center gap-3">
          {['加入生词本', '巧记标记'].map((name) => (
            <Tooltip key={name}>
              <TooltipTrigger render={<Button variant="outline" />}>{name}</TooltipTrigger>
              <TooltipContent>{name}</TooltipContent>
            </Tooltip>
          ))}
          <span className="flex items-center gap-1">
            记忆强度
            <InfoTip label="什么是记忆强度">
              {['强度越高，复习间隔越短。', '更改后从下一次复习起生效。', '已经排好的复习不变。']}
            </InfoTip>
          </span>
        </div>
        <div className="flex max-w-80 flex-col gap-3 rounded-lg border bg-card p-4">
          <TruncatedText text={sentence} />
          <TruncatedText text={sentence} triggerAs="toggletip" overflow="fade" />
          <TruncatedText text={sentence} triggerAs="text" />
          <TruncatedText text="candid" lang="en" />
        </div>
      </div>
    </TooltipProvider>
  )
}
