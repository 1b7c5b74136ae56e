/*
 * Maps the state of one Day's recap to the props of RecapView and adds the texts for it. The
 * judging props pass through unchanged.
 */
import { type RecapJudging, RecapView } from './RecapView'
import type { RecapAssaultState } from './use-recap-assault-state'

interface RecapAssaultViewProps extends RecapJudging {
  readonly state: RecapAssaultState
}

export function RecapAssaultView({
  state: { data, load, mode, reading },
  ...judging
}: RecapAssaultViewProps) {
  // For day_number 3 the title ends in 'Day 3'; until there is data it goes without a number.
  return (
    <RecapView
      {...judging}
      texts={{
        title: data ? `突击复盘 Day ${data.day_number}` : '突击复盘',
        notFound: '这一天的复盘不存在',
        failed: '突击复盘加载失败',
        empty: { title: '这一天还没有已学的词', description: '先学完这一天，或换一天。' },
      }}
      load={load}
      reading={reading}
      mode={mode}
      words={data?.words}
      listHeading={data && `DAY ${data.day_number}`}
      sourceDayNumber={data?.day_number}
    />
  )
}
