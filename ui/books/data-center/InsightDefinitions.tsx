/*
 * Explains the figures behind a small info button. A constant list of terms and meanings is laid
 * out as a description list in a popover, where a scroll view holds texts that are higher than the
 * room at hand.
 */
import { Button } from '@/ui/kit/buttons/Button'
import { InfoIcon } from '@/ui/kit/icons/icons'
import { motionDurationMs } from '@/ui/kit/motion/durations'
import { Popover, PopoverContent, PopoverTitle, PopoverTrigger } from '@/ui/kit/popups/popover'
import { ScrollView } from '@/ui/kit/surfaces/ScrollView'

/**
 * Each pair is a term and its meaning. The term is also the React key, so no two may be alike. The
 * numbers in the texts, such as the 5 and 15 minutes for study time, are plain words tied to no
 * constant: whoever changes a rule must change its sentence too.
 */
const definitions = [
  ['词根杠杆', '只算词根。一个词根下有 3 个词的最近一次判断是认识，它才会出现在这里。'],
  ['顽固词', '生词本里被判不认识 2 次及以上的词，按次数从多到少取前 10 个。'],
  ['时长变化', '柱图取最近 14 个有学习记录的日子，一天一根。比上周是本周对上一整周。'],
  ['学习时段', '时段按学习发生的北京时间划分，四时段相加就是学习时长。回忆率把认识和模糊都算记得。'],
  [
    '学习时长',
    '只算你翻词、做判断的时间：相邻两次动作之间最多计 5 分钟，停下超过 15 分钟这一场学习就算结束，之后不再计时。',
  ],
  ['平均每词', '平均每词 = 累计学习时长 ÷ 累计已学，词数按你的全部词书去重。'],
  ['累计已学', '你判断过、打过有效标记或纯背过的词都算，一个词只计一次，之后再判断或复习同一个词不再累加。'],
  [
    '没判断过的词',
    '累计已学里打过标记或纯背过、还没亲自判断过的词，与认识、模糊、不认识三档相加等于累计已学。学习阶段到首页「未判断的词」处理，复习阶段到智能复习处理。',
  ],
  [
    '统计范围',
    '学习时长包含全部词书及生词本的所有模式，也包含纯背和拼写。当天时长按北京时间汇总，日历详情与四时段使用同一口径。当前词书的进度在词书计划页看。',
  ],
] as const

/** What exactly each figure counts. */
export function InsightDefinitions() {
  // Hovering opens it after a short delay, and the trigger remains a real button with a spoken
  // name. The popup gives up its own padding so that the scroll view reaches the edges, and the
  // title stays put above it.
  return (
    <Popover>
      <PopoverTrigger
        openOnHover
        delay={motionDurationMs('base')}
        closeDelay={motionDurationMs('fast')}
        render={<Button variant="ghost-muted" size="icon-sm" aria-label="学习洞察口径说明" />}
      >
        <InfoIcon />
      </PopoverTrigger>
      <PopoverContent
        align="start"
        collisionPadding={8}
        className="max-h-(--available-height) w-md gap-0 p-0"
      >
        <PopoverTitle className="px-4 pt-3 pb-1">口径说明</PopoverTitle>
        <ScrollView
          gutter="overlay"
          height="panel"
          role="region"
          aria-label="口径说明"
          className="rounded-b-lg"
          contentClassName="px-4 pt-1 pb-3"
        >
          <dl className="flex flex-col gap-2.5">
            {definitions.map(([term, meaning]) => (
              <div key={term}>
                <dt className="font-semibold">{term}</dt>
                <dd className="text-pretty text-muted-foreground">{meaning}</dd>
              </div>
            ))}
          </dl>
        </ScrollView>
      </PopoverContent>
    </Popover>
  )
}
