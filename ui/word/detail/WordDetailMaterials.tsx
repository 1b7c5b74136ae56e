/*
 * Draws the collocations and the related words as two lists, each left out when it has nothing to
 * show. `WordDetailMaterials` decides what is there and writes the captions, and `MaterialList`
 * puts a plain or a folding frame around the content. Each folding list keeps its own open state,
 * which starts from the default and is reset through the React key. Grid columns are set on the
 * outer element and handed down to the rows as subgrids, so each list shares its column widths.
 */
import { type ReactNode, useId, useState } from 'react'
import { formatCount } from '@/ui/core/phrases/numbers'
import { InlineFeedback } from '@/ui/kit/feedback/InlineFeedback'
import { ChevronDownIcon } from '@/ui/kit/icons/icons'
import { Collapsible, CollapsiblePanel } from '@/ui/kit/surfaces/collapsible'
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import type { WordDetailRecord } from '@/ui/word/content/word-detail-record'
import { MarkupLink } from '@/ui/word/links/MarkupLink'
import { MarkupSourceProvider } from '@/ui/word/links/reading-contexts'
import type { RenderBlocked } from './blocked-renderer'
import { detailGroupProps, detailUnitProps } from './detail-focus'
import {
  detailSectionTitles,
  hasCollocationSection,
  relationGroups,
  relationTypeLabels,
} from './detail-sections'
import { detailUnitClass } from './detail-unit-class'
import { TargetWordHighlight } from './TargetWordHighlight'
import { WordDetailSectionHeading } from './WordDetailSectionHeading'

export interface CollocationRetry {
  /**
   * Becomes the action of the default failure message.
   */
  readonly onRetryCollocations?: (() => void) | undefined
  readonly isRetryingCollocations?: boolean | undefined
  /** Draws a failure that blocks the collocations. */
  readonly renderQuotaBlocked?: RenderBlocked | undefined
}

interface WordDetailMaterialsProps extends CollocationRetry {
  readonly word: WordDetailRecord
  /** `reveal`: each list can be folded away. */
  readonly mode: 'reveal' | 'static'
  /**
   * Matters only in `reveal` mode; a static list shows its content at all times.
   */
  readonly expandByDefault?: boolean
}

/** What belongs around a word: its collocations and its relatives. */
export function WordDetailMaterials({
  word,
  mode,
  expandByDefault = true,
  ...collocationRetry
}: WordDetailMaterialsProps) {
  const relations = relationGroups(word)
  const hasCollocations = hasCollocationSection(word)
  // Without this the empty wrapper would still take up a gap between the sections around it.
  if (!hasCollocations && relations.length === 0) return null

  // A word can stand in more than one group but is counted once: groups with the ids a, b and b, c
  // give a caption of 3, not 4.
  const relatedIds = new Set(relations.flatMap(({ words }) => words.map(({ id }) => id)))
  const folding = { isFoldable: mode === 'reveal', openByDefault: expandByDefault }
  // Another word, or another default, starts anew.
  const startKey = `${word.id} ${expandByDefault}`
  return (
    <div data-word-section="materials" className="flex flex-col gap-section">
      {hasCollocations && (
        <MaterialList
          key={`collocation ${startKey}`}
          id="collocation"
          caption={word.collocations_error ? '加载失败' : `${formatCount(word.collocations?.length ?? 0)} 条`}
          {...folding}
        >
          <Collocations word={word} {...collocationRetry} />
        </MaterialList>
      )}
      {relations.length > 0 && (
        <MaterialList
          key={`relations ${startKey}`}
          id="relations"
          caption={`${formatCount(relatedIds.size)} 个`}
          {...folding}
        >
          <MarkupSourceProvider source={{ type: 'word', id: word.id, field: 'relations' }}>
            <Relations groups={relations} />
          </MarkupSourceProvider>
        </MaterialList>
      )}
    </div>
  )
}

interface MaterialListProps {
  readonly id: 'collocation' | 'relations'
  /**
   * Drawn only in the foldable form; the static one has no room for it in its heading.
   */
  readonly caption: string
  readonly isFoldable: boolean
  /**
   * Read when the list is mounted. A later change has an effect only because the caller's key
   * changes with it.
   */
  readonly openByDefault: boolean
  readonly children: ReactNode
}

/**
 * The content sits in the same section, with the same title, in both forms. Only the foldable one
 * gets a button, a caption and an arrow.
 */
function MaterialList({ id, caption, isFoldable, openByDefault, children }: MaterialListProps) {
  const [isOpen, setIsOpen] = useState(openByDefault)
  // Ties the button's `aria-controls` to the panel it opens.
  const listId = useId()
  const title = detailSectionTitles[id]
  // Comes after the hooks, which must run in the same order on every render.
  if (!isFoldable) {
    return (
      <section data-word-section={id} {...detailGroupProps}>
        <WordDetailSectionHeading>{title}</WordDetailSectionHeading>
        {children}
      </section>
    )
  }
  return (
    <section data-word-section={id} {...detailGroupProps}>
      <WordDetailSectionHeading
        trigger={{
          'aria-expanded': isOpen,
          'aria-controls': listId,
          onClick: () => setIsOpen(!isOpen),
        }}
        trailing={
          <span className="flex items-center gap-1 text-caption text-muted-foreground tabular-nums">
            {caption}
            <ChevronDownIcon
              className={mergeClassNames(
                'size-icon-sm transition-[rotate] motion-fade',
                !isOpen && '-rotate-90',
              )}
            />
          </span>
        }
      >
        {title}
      </WordDetailSectionHeading>
      <Collapsible id={listId} open={isOpen}>
        {/* Wide enough for the rings of what is inside. */}
        <CollapsiblePanel className="-mx-3 -my-1 px-3 py-1">{children}</CollapsiblePanel>
      </Collapsible>
    </section>
  )
}

/** The columns of a list line up, however long its words are. */
const itemProps = {
  ...detailUnitProps,
  className: `${detailUnitClass} col-span-2 grid grid-cols-subgrid items-baseline gap-x-4 py-1 text-reading`,
}
/**
 * The first column is as wide as its longest phrase, up to 60 percent. The second takes the rest,
 * and its minimum of 0 lets long meanings wrap instead of pushing the grid wider.
 */
const twoColumnsClass = 'grid grid-cols-[fit-content(60%)_minmax(0,1fr)] gap-x-4'

const Meaning = ({ children }: { readonly children: string }) => (
  <span lang="zh-CN" className="text-muted-foreground">
    {children}
  </span>
)

/**
 * A failure and the list don't exclude each other: collocations that did arrive are still drawn
 * below the message. The message is passed to `renderQuotaBlocked` as a fallback, and without a
 * renderer of the caller's own that fallback is what appears.
 */
function Collocations({
  word,
  onRetryCollocations,
  isRetryingCollocations = false,
  renderQuotaBlocked = (_error, fallback) => fallback,
}: CollocationRetry & { readonly word: WordDetailRecord }) {
  return (
    <>
      {Boolean(word.collocations_error) &&
        renderQuotaBlocked(
          word.collocations_error,
          <InlineFeedback
            message="搭配加载失败"
            onAction={onRetryCollocations}
            actionPending={isRetryingCollocations}
          />,
        )}
      <ul className={twoColumnsClass}>
        {word.collocations?.map(({ id, phrase, meaning }) => (
          <li key={id} {...itemProps}>
            <span lang="en">
              <TargetWordHighlight text={phrase} word={word.spelling} />
            </span>
            <Meaning>{meaning}</Meaning>
          </li>
        ))}
      </ul>
    </>
  )
}

/**
 * Three columns hold the type, the word and its meaning. Each group spans all three, its list
 * takes the last two, and the rows take both of those through `itemProps`. A subgrid at every
 * level keeps the words aligned across groups, so dropping one would break the alignment below it.
 */
function Relations({ groups }: { readonly groups: ReturnType<typeof relationGroups> }) {
  return (
    <div className="grid grid-cols-[auto_fit-content(50%)_minmax(0,1fr)] gap-x-4">
      {groups.map(({ type, words }) => (
        <div key={type} className="col-span-3 grid grid-cols-subgrid items-baseline">
          <h3 className="py-1 text-caption text-muted-foreground">{relationTypeLabels[type]}</h3>
          <ul className="col-span-2 grid grid-cols-subgrid">
            {words.map(({ id, spelling, display_text, meaning }) => (
              <li key={id} {...itemProps}>
                <span>
                  <MarkupLink identifier={spelling} targetType="word" targetId={id} label={display_text} />
                </span>
                <Meaning>{meaning}</Meaning>
              </li>
            ))}
          </ul>
        </div>
      ))}
    </div>
  )
}
