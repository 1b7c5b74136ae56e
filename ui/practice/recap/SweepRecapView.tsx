/*
 * Fits the state of a sweep into the shared RecapView by adding its texts, the Day of the selected
 * word and a block for when no book is chosen.
 */
import { BooksIcon } from '@/ui/kit/icons/icons'
import { RecapStateBlock } from '@/ui/practice/recap-list/RecapStateBlock'
import { BackToBookPlan, type RecapJudging, RecapView } from './RecapView'
import type { SweepRecapState } from './use-sweep-recap-state'

const texts = {
  title: '扫荡复盘',
  notFound: '这本词书的复盘不存在',
  failed: '扫荡复盘加载失败',
  empty: { title: '这本词书还没有已学的词', description: '学过的词会在这里集中复盘。' },
}

interface SweepRecapViewProps extends RecapJudging {
  readonly state: SweepRecapState
}

export function SweepRecapView({ state, ...judging }: SweepRecapViewProps) {
  // With no word selected, or while dayOf is undefined, sourceDayNumber is undefined. Without a
  // book id the missing block takes the place of the whole content, so RecapView never gets to
  // look at load.
  const { reading, words, dayOf, load, mode } = state
  return (
    <RecapView
      {...judging}
      texts={texts}
      load={load}
      reading={reading}
      mode={mode}
      words={words}
      sourceDayNumber={reading.selectedWord ? dayOf?.get(reading.selectedWord.word_id) : undefined}
      missing={
        reading.bookId === undefined ? (
          <RecapStateBlock
            icon={BooksIcon}
            title="还没有选择词书"
            description="扫荡复盘按词书整理已学的词。"
            action={<BackToBookPlan onClick={reading.returnToBookPlan} />}
          />
        ) : undefined
      }
    />
  )
}
