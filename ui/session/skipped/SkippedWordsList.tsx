import { useId, useState } from 'react'
import type { ExclusionReason } from '@/shared/contracts/learning/enumerations'
import { formatCount } from '@/ui/core/phrases/numbers'
import { ChevronDownIcon } from '@/ui/kit/icons/icons'
import { Collapsible, CollapsiblePanel, CollapsibleTrigger } from '@/ui/kit/surfaces/collapsible'
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import { skipReasonPhrase, skipReversalPhrase } from '@/ui/session/plans/skip-reasons'
import { SkippedGroupHeading } from './SkippedGroupHeading'
import { SkippedGroupWords } from './SkippedGroupWords'
import { SkippedWordsTabs } from './SkippedWordsTabs'
import type { SkippedGroup, SkippedList } from './skipped-list'
import { type SkippedListForm, skippedListScroll } from './skipped-list-scroll'

/** Which groups are open, kept by whoever shows several lists. */
export interface SkippedListExpansion {
  readonly isOpen: (reason: ExclusionReason) => boolean
  readonly setOpen: (reason: ExclusionReason, open: boolean) => void
}

interface SkippedWordsListProps {
  readonly list: SkippedList
  readonly layout?: 'list' | 'tabs'
  /** Every group stands open under a heading. */
  readonly fixedOpen?: boolean
  /** How each group is at first. */
  readonly defaultOpen?: boolean
  readonly expansion?: SkippedListExpansion | undefined
  /** `restorable`: the groups say which reason no longer holds. */
  readonly labels?: 'skipped' | 'restorable'
  /** Otherwise it is as wide as its words, within limits. */
  readonly fullWidth?: boolean
  /** Spellings of lists beside this one, so that their columns line up. */
  readonly alignSpellings?: readonly string[] | undefined
  /** The sizes of groups beside these, so that all scroll alike. */
  readonly alignGroupCounts?: readonly number[] | undefined
}

/** The words that a session left out, by reason. A group is read when it is opened. */
export function SkippedWordsList({
  list,
  layout = 'list',
  fixedOpen = false,
  defaultOpen = false,
  expansion,
  labels = 'skipped',
  fullWidth = false,
  alignSpellings,
  alignGroupCounts = [],
}: SkippedWordsListProps) {
  const listId = useId()
  const ownExpansion = useOwnExpansion(defaultOpen)
  const { isOpen, setOpen } = expansion ?? ownExpansion
  if (list.groups.length === 0) return null

  const form: SkippedListForm = layout === 'tabs' ? 'tabs' : fixedOpen ? 'fixed-open' : 'disclosure'
  const scroll = skippedListScroll(form, [...list.groups.map(({ count }) => count), ...alignGroupCounts])
  const labelOf = ({ reason }: SkippedGroup) =>
    (labels === 'restorable' ? skipReversalPhrase(reason) : undefined) ?? skipReasonPhrase(reason)
  const wordsOf = (group: SkippedGroup) => (
    <SkippedGroupWords {...{ listId, list, group, scroll, alignSpellings }} label={labelOf(group)} />
  )

  return (
    <div
      data-testid="skipped-words-list"
      className={mergeClassNames('min-w-0', fullWidth ? 'w-full' : 'w-fit min-w-72 max-w-sm')}
    >
      {form === 'tabs' ? (
        <SkippedWordsTabs groups={list.groups} labelOf={labelOf} wordsOf={wordsOf} />
      ) : (
        <div className="divide-y">
          {list.groups.map((group) =>
            fixedOpen ? (
              <section key={group.reason} className="py-2 first:pt-0 last:pb-0">
                <SkippedGroupHeading>{labelOf(group)}</SkippedGroupHeading>
                {wordsOf(group)}
              </section>
            ) : (
              <Collapsible
                key={group.reason}
                open={isOpen(group.reason)}
                onOpenChange={(open) => setOpen(group.reason, open)}
              >
                <CollapsibleTrigger className="group flex h-control-md w-full cursor-pointer items-center gap-2 rounded-md text-start text-body outline-none focus-visible:ring-3 focus-visible:ring-(--focus-ring)">
                  <span className="min-w-0 flex-1 truncate">{labelOf(group)}</span>
                  <span className="text-muted-foreground tabular-nums">{formatCount(group.count)}</span>
                  <ChevronDownIcon className="size-icon-sm text-faint-foreground transition-transform motion-fade group-data-panel-open:rotate-180" />
                </CollapsibleTrigger>
                <CollapsiblePanel>
                  <div className="pb-2">{wordsOf(group)}</div>
                </CollapsiblePanel>
              </Collapsible>
            ),
          )}
        </div>
      )}
    </div>
  )
}

function useOwnExpansion(defaultOpen: boolean): SkippedListExpansion {
  const [openGroups, setOpenGroups] = useState<Partial<Record<ExclusionReason, boolean>>>({})
  return {
    isOpen: (reason) => openGroups[reason] ?? defaultOpen,
    setOpen: (reason, open) => setOpenGroups((before) => ({ ...before, [reason]: open })),
  }
}
