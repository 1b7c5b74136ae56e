/*
 * Renders the chosen explanations of a sentence analysis as a column of articles, each under a
 * badge. The caller owns the state: `visible` picks ids from `entries`, and `highlighted` tells
 * which segment rows are pressed. An overview entry becomes a list of toggle buttons, one for each
 * row from buildSegmentRows, and a press goes back through onToggleRow. Other entries are prose,
 * split into a lead and numbered points where splitPoints manages to.
 */
import { motion } from 'motion/react'
import type { SentenceAnalysisV2 } from '@/shared/contracts/content/sentence-analysis'
import { Badge } from '@/ui/kit/buttons/Badge'
import { usePrefersReducedMotion } from '@/ui/kit/motion/reduced-motion'
import { motionEnterTransition } from '@/ui/kit/motion/transitions'
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import { entryLabel, type ReaderEntry, splitPoints } from './reader-entries'
import { StudiedWord, type StudiedWordForm } from './StudiedWord'
import { buildSegmentRows } from './segment-rows'

interface OverviewProps {
  readonly analysis: SentenceAnalysisV2
  readonly target: StudiedWordForm
  readonly highlighted: readonly number[]
  readonly onToggleRow: (segment: number) => void
}

/**
 * Extends the overview's props so that the component can gather them with a rest pattern and hand
 * them on as they are.
 */
interface ReaderEntriesProps extends OverviewProps {
  readonly itemId: string
  readonly entries: readonly ReaderEntry[]
  /**
   * These ids are also indexes into `entries`, and their order here is the order on the page.
   */
  readonly visible: readonly number[]
}

const RISE_PX = 4

/** The explanations on show. They come in anew whenever others are chosen. */
export function ReaderEntries({ itemId, entries, visible, ...overview }: ReaderEntriesProps) {
  // With reduced motion `initial` is false, so the column stands in its end state at once instead
  // of fading in while it rises.
  const reducedMotion = usePrefersReducedMotion()
  // The key joins the item and the shown ids: item a with entries 0 and 2 gives "a 0,2". Choosing
  // entry 1 makes it "a 1", which mounts a new column and plays the entrance again. A change of
  // `highlighted` leaves the key alone, so pressing a row doesn't replay it.
  return (
    <motion.div
      key={`${itemId} ${visible.join()}`}
      initial={reducedMotion ? false : { opacity: 0, y: RISE_PX }}
      animate={{ opacity: 1, y: 0 }}
      transition={motionEnterTransition('base')}
      className="flex flex-col gap-[calc(var(--reader-paragraph-gap)*1.5)]"
    >
      {visible.map((id) => {
        // An id without an entry is skipped, so a selection that outlives its list leaves a gap
        // instead of failing on `entry.kind`.
        const entry = entries[id]
        if (!entry) return null
        return (
          <article
            key={id}
            data-entry={id}
            data-kind={entry.kind}
            className="flex flex-col gap-[calc(var(--reader-paragraph-gap)*0.6)]"
          >
            <div className="flex items-center gap-2">
              <Badge variant="outline" size="sm" className="text-muted-foreground">
                {entryLabel(entries, id)}
              </Badge>
              {entry.view === 'prose' && <span aria-hidden="true" className="h-px flex-1 bg-border/70" />}
            </div>
            {entry.view === 'overview' ? <Overview {...overview} /> : <Prose {...entry.item} />}
          </article>
        )
      })}
    </motion.div>
  )
}

function Overview({ analysis, target, highlighted, onToggleRow }: OverviewProps) {
  return (
    <div className="-mx-(--reader-bleed) flex flex-col gap-(--reader-row-gap)">
      {buildSegmentRows(analysis).map(({ segment, text, label, gloss }) => {
        // Comes from the caller's list: several rows may be pressed together, and a press shows
        // once that list has changed.
        const isPressed = highlighted.includes(segment)
        // Goes into one of two places: with a gloss the English has a line of its own and the
        // gloss shares the next with the label; without one the English takes the gloss's place.
        // Only the target segment is searched for the studied word, so the same word in another
        // segment stays plain.
        const english = (
          <span
            lang="en"
            className="min-w-0 text-reading leading-(--reader-row-leading) text-content-foreground wrap-anywhere"
          >
            {segment === analysis.targetRef ? <StudiedWord text={text} {...target} /> : text}
          </span>
        )
        // The label turns transparent instead of being removed, so it keeps its room and hovering
        // over a row doesn't shift the text.
        return (
          <button
            key={segment}
            type="button"
            aria-pressed={isPressed}
            onClick={() => onToggleRow(segment)}
            className={mergeClassNames(
              'group/row rounded-sm px-(--reader-bleed) py-0.5 text-start outline-none transition-colors motion-fade hover:bg-fill-soft focus-visible:ring-2 focus-visible:ring-ring',
              isPressed && 'bg-fill-soft',
            )}
          >
            {gloss && <span className="block">{english}</span>}
            <span className="flex items-baseline justify-between gap-2 text-caption text-muted-foreground">
              {gloss ? <span className="min-w-0 text-balance wrap-anywhere">{gloss}</span> : english}
              <span
                className={mergeClassNames(
                  'shrink-0 opacity-0 transition-opacity motion-fade group-hover/row:opacity-100 group-focus-visible/row:opacity-100',
                  isPressed && 'opacity-100',
                )}
              >
                {label}
              </span>
            </span>
          </button>
        )
      })}
    </div>
  )
}

/**
 * Taken from the union, so these props follow whatever the prose variant of ReaderEntry holds.
 */
type ProseProps = Extract<ReaderEntry, { view: 'prose' }>['item']

function Prose({ text, keyword, examples = [] }: ProseProps) {
  // A text that can't be split gives a nullish result and is shown whole as the lead, without a
  // numbered list.
  const { lead, points } = splitPoints(text) ?? { lead: text, points: [] }
  return (
    <div className="flex flex-col gap-(--reader-paragraph-gap) text-reading leading-(--reader-body-leading) text-pretty text-content-foreground wrap-anywhere">
      {(lead || keyword) && (
        <p>
          {keyword && (
            <>
              <strong lang="en" className="font-semibold text-foreground">
                {keyword}
              </strong>
              {' — '}
            </>
          )}
          {lead}
        </p>
      )}
      {points.length > 0 && (
        <ol className="flex list-decimal flex-col gap-[calc(var(--reader-paragraph-gap)*0.6)] ps-5 marker:text-caption marker:text-muted-foreground marker:tabular-nums">
          {points.map((point, index) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: two points may say the same
            <li key={index}>{point}</li>
          ))}
        </ol>
      )}
      {examples.map(([english, chinese], index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: and so may two examples
        <div key={index} className="border-s-2 ps-3 text-caption">
          <p lang="en" className="leading-[1.6] text-content-foreground">
            {english}
          </p>
          <p lang="zh-CN" className="leading-[1.58] text-muted-foreground">
            {chinese}
          </p>
        </div>
      ))}
    </div>
  )
}
