/*
 * Draws one insight as a line with a title, an optional badge and a summary at the end. With
 * children, the line becomes a trigger that opens a scrolling panel; without them it stays a plain
 * heading. Both forms use the same head and the same classes, so they line up when they stand
 * below one another.
 */
import type { ReactNode } from 'react'
import { Badge } from '@/ui/kit/buttons/Badge'
import { ChevronDownIcon } from '@/ui/kit/icons/icons'
import { Collapsible, CollapsiblePanel, CollapsibleTrigger } from '@/ui/kit/surfaces/collapsible'
import { ScrollView } from '@/ui/kit/surfaces/ScrollView'

interface InsightHeadProps {
  readonly title: string
  readonly mark?: string | undefined
  readonly summary?: ReactNode
}

interface InsightProps extends InsightHeadProps {
  /** Without details there is nothing to open. */
  readonly children?: ReactNode
}

const headClass = 'flex min-h-12 w-full items-center gap-2 px-4 py-2 text-start'

/** One thing that the figures say, in a line that opens. */
export function Insight({ children, ...head }: InsightProps) {
  // Any falsy child counts as no details, so null, 0 or an empty string also gives the plain line.
  if (!children) {
    return (
      <div>
        <h3 className={headClass}>
          <InsightHead {...head} />
        </h3>
      </div>
    )
  }
  // The trigger sits inside the heading, so the line can still be found by its heading. Its group
  // class is what lets the chevron turn when the panel opens.
  return (
    <Collapsible>
      <h3>
        <CollapsibleTrigger
          className={`${headClass} group cursor-pointer transition-colors motion-fade hover:bg-accent focus-visible:rounded-lg focus-visible:-outline-offset-2`}
        >
          <InsightHead {...head} />
          <ChevronDownIcon className="size-icon-md shrink-0 text-muted-foreground transition-transform motion-fade group-data-panel-open:rotate-180" />
        </CollapsibleTrigger>
      </h3>
      <CollapsiblePanel>
        <div className="px-3 pt-1 pb-3">
          <ScrollView surface="insight" gutter="overlay" role="region" aria-label={`${head.title}详情`}>
            {children}
          </ScrollView>
        </div>
      </CollapsiblePanel>
    </Collapsible>
  )
}

/**
 * The summary's span is drawn even without a summary: it takes up the free room and so keeps the
 * chevron at the end of the line.
 */
function InsightHead({ title, mark, summary }: InsightHeadProps) {
  return (
    <>
      <span className="shrink-0 text-body font-semibold">{title}</span>
      {mark && (
        <Badge variant="soft" size="sm">
          {mark}
        </Badge>
      )}
      <span className="min-w-0 flex-1 text-end text-body text-balance text-muted-foreground">{summary}</span>
    </>
  )
}
