/*
 * Draws the steps of a popover chain as a breadcrumb in one row, and shortens a long way to its
 * two ends with an ellipsis between them. The current step is drawn as an inert link, the others
 * as buttons that call the handler they came with, so nothing here holds state.
 */
import { Fragment } from 'react'
import { ChevronRightIcon, MoreIcon } from '@/ui/kit/icons/icons'

export interface BreadcrumbStep {
  readonly title: string
  readonly current: boolean
  readonly onNavigate?: (() => void) | undefined
}

/**
 * The limit is inclusive: four steps are shown in full, while five are shortened to two.
 */
const MOST_STEPS = 4

/** The way by which the learner came here. Of a long one only both ends are shown. */
export function PopoverBreadcrumb({ steps }: { readonly steps: readonly BreadcrumbStep[] }) {
  const isShortened = steps.length > MOST_STEPS
  // Of a, b, c, d and e this leaves a and e. Only the second of them has an index above 0, so the
  // ellipsis is drawn just once.
  const shown = isShortened ? [...steps.slice(0, 1), ...steps.slice(-1)] : steps
  return (
    <nav aria-label="breadcrumb" data-slot="breadcrumb" className="mb-1">
      <ol
        data-slot="breadcrumb-list"
        data-size="sm"
        className="flex items-center gap-1 text-fine text-muted-foreground"
      >
        {shown.map((step, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: the same word may have been met twice
          <Fragment key={index}>
            {index > 0 && <Separator />}
            {index > 0 && isShortened && (
              <>
                <li data-slot="breadcrumb-ellipsis" className="shrink-0">
                  <MoreIcon className="size-3" />
                  <span className="sr-only">More</span>
                </li>
                <Separator />
              </>
            )}
            <li data-slot="breadcrumb-item" lang="en" className="flex min-w-0">
              <Step {...step} />
            </li>
          </Fragment>
        ))}
      </ol>
    </nav>
  )
}

/**
 * An `ol` may hold only list items, so the separator is one too, but hidden from screen readers
 * lest it be read as a step.
 */
function Separator() {
  return (
    <li data-slot="breadcrumb-separator" role="presentation" aria-hidden="true" className="shrink-0">
      <ChevronRightIcon className="size-3" />
    </li>
  )
}

function Step({ title, current, onNavigate }: BreadcrumbStep) {
  if (current) {
    return (
      // biome-ignore lint/a11y/useSemanticElements lint/a11y/useFocusableInteractive: it leads to where the learner is
      <span
        data-slot="breadcrumb-page"
        role="link"
        aria-disabled="true"
        aria-current="page"
        className="truncate"
      >
        {title}
      </span>
    )
  }
  // The `after` layer makes the area that can be pressed taller than the small letters without
  // making the row higher.
  return (
    <button
      type="button"
      data-slot="breadcrumb-link"
      aria-label={title}
      onClick={onNavigate}
      className="relative max-w-16 truncate rounded-xs text-foreground outline-none after:absolute after:-inset-y-1.5 after:inset-x-0 hover:underline focus-visible:ring-2 focus-visible:ring-ring"
    >
      {title}
    </button>
  )
}
