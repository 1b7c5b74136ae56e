/*
 * Writes the line that tells how much of a Day is done and where it continues. The count is always
 * part of it; the next word is added for study, the round when there is one, and a note while the
 * page is offline. Pressing the next word reports its id to the caller, which does the locating,
 * and the round opens a popover with the progress of every round.
 */
import type { DayPreview } from '@/shared/contracts/learning/days'
import { useIsPageOnline } from '@/ui/core/connectivity/network-status'
import { formatCount, formatRatio } from '@/ui/core/phrases/numbers'
import { ReviewRoundList } from '@/ui/day/rounds/ReviewRoundList'
import { fiveRoundCopy } from '@/ui/day/rounds/round-copy'
import { Button } from '@/ui/kit/buttons/Button'
import { Popover, PopoverContent, PopoverTitle, PopoverTrigger } from '@/ui/kit/popups/popover'
import { isRestartedEntry } from '@/ui/session/plans/day-pass-methods'

interface DayStandingProps {
  readonly day: DayPreview
  readonly onLocate: (wordId: string) => void
}

/** How far the learner has come in the Day, and where it goes on. */
export function DayStanding({ day, onLocate }: DayStandingProps) {
  const { completed_words, day_total_words, mode, current_round } = day
  const isOnline = useIsPageOnline()
  // A Day without words has no standing, and a ratio out of zero would say nothing. This return
  // has to stay below the online hook, since hooks must run in the same order with every drawing.
  if (day_total_words === 0) return null
  return (
    <p className="flex items-center gap-1.5 text-muted-foreground tabular-nums">
      <span>已完成 {formatRatio(completed_words, day_total_words)}</span>
      {mode === 'study' && (
        <>
          <Point />
          <NextWord day={day} onLocate={onLocate} />
        </>
      )}
      {current_round && (
        <>
          <Point />
          <CurrentRound round={current_round} progress={day.round_progress} />
        </>
      )}
      {/* What was learned since the network went is not counted yet. */}
      {!isOnline && (
        <>
          <Point />
          <span>网络连接已断开，恢复后更新</span>
        </>
      )}
    </p>
  )
}

/**
 * The dot only parts the pieces for the eye, so screen readers skip it.
 */
const Point = () => <span aria-hidden="true">·</span>

/**
 * Has three answers, tried in order. A restarted entry is said to be finished, even if a word to
 * continue with is named. Otherwise that word is looked up in the Day, and if it isn't among the
 * words a general phrase takes its place, so the button never appears without a word to locate.
 */
function NextWord({ day, onLocate }: DayStandingProps) {
  if (isRestartedEntry(day)) return <span>已全部完成</span>
  const next = day.words.find(({ id }) => id === day.continue_word_id)
  if (!next) return <span>从下一词继续</span>
  return (
    <span>
      从{' '}
      <Button
        variant="link"
        size="content"
        lang="en"
        aria-label={`定位到上次学到的词 ${next.spelling}`}
        className="text-body"
        onClick={() => onLocate(next.id)}
      >
        {next.spelling}
      </Button>{' '}
      继续
    </span>
  )
}

/**
 * The round can be missing from a Day, but this part is drawn only when there is one, so the type
 * leaves null out.
 */
interface CurrentRoundProps {
  readonly round: NonNullable<DayPreview['current_round']>
  readonly progress: DayPreview['round_progress']
}

/**
 * Lists the rounds in the order in which the progress gives them and marks the one equal to the
 * current round. With current at 2, an entry with round 2, total 30 and completed 12 is marked and
 * ends in "12 / 30".
 */
function CurrentRound({ round: current, progress }: CurrentRoundProps) {
  return (
    <Popover>
      <PopoverTrigger
        openOnHover
        render={
          <Button
            variant="link"
            size="content"
            aria-label={`当前轮次 ${current} 轮，查看各轮进度`}
            className="text-body"
          />
        }
      >
        {current} 轮
      </PopoverTrigger>
      <PopoverContent align="start" className="w-80">
        <PopoverTitle>各轮进度</PopoverTitle>
        <ReviewRoundList
          items={progress.map(({ round, total, completed }) => ({
            round,
            title: `${round} ${fiveRoundCopy(round).title}`,
            current: round === current,
            trailing: `${formatCount(completed)} / ${formatCount(total)}`,
          }))}
        />
      </PopoverContent>
    </Popover>
  )
}
