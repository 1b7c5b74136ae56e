/*
 * Shows a gear button whose menu lists the other books and saves each tick as soon as it is made.
 * The rows are drawn from the scope query alone, with no local copy of the choice, so a tick moves
 * only when the cached scope does. `toggle` works out the new list of references from those
 * candidates and gives it to the save mutation. One save runs at a time, because each sends the
 * whole list.
 */
import type { ScopeCandidate } from '@/shared/contracts/learning/book-scope'
import { Button } from '@/ui/kit/buttons/Button'
import { SettingsIcon } from '@/ui/kit/icons/icons'
import {
  DropdownMenu,
  DropdownMenuCheckboxItem,
  DropdownMenuContent,
  DropdownMenuGroup,
  DropdownMenuItem,
  DropdownMenuLabel,
  DropdownMenuSeparator,
  DropdownMenuTrigger,
} from '@/ui/kit/popups/dropdown-menu'
import { SkeletonInline } from '@/ui/kit/surfaces/SkeletonInline'
import { showErrorToast } from '@/ui/kit/toasts/error-toasts'
import { Tooltip, TooltipContent, TooltipTrigger } from '@/ui/kit/tooltips/tooltip'
import { useBookScope } from './book-scope'
import { bookScopeCopy } from './book-scope-copy'
import { isLocked, toggledReferences, useSaveBookScope } from './use-save-book-scope'

/**
 * A missing count has no number to show, so it gets the same words as an expired book. The state
 * goes first: an expired book with an overlap of 4 still reads as expired, without the 4.
 */
function candidateLabel({ name, state, overlap_count }: ScopeCandidate): string {
  return state === 'expired' || overlap_count === null
    ? bookScopeCopy.expiredRow(name)
    : bookScopeCopy.availableRow(name, overlap_count)
}

/** Lets the learner choose which other books cover words of this one. */
export function BookScopeMenu({ bookId }: { readonly bookId: string }) {
  const { data: scope, isError, refetch } = useBookScope(bookId)
  const { mutate: save, isPending: isSaving } = useSaveBookScope(bookId)

  function toggle(candidateId: string): void {
    // Falsy while a save is running or before the scope has been read, and then nothing is sent.
    // An empty list is truthy, so a choice that leaves no book is still saved.
    const references = !isSaving && scope && toggledReferences(scope.candidates, candidateId)
    if (references) save(references, { onError: () => showErrorToast(bookScopeCopy.saveFailed) })
  }

  // The menu stays open on a click so that several books can be ticked in a row. A placeholder row
  // stands in until the scope is read, and a row for trying again after a failure. Both depend on
  // `!scope`, so a failed later read leaves the known rows in place. Rows are disabled during a
  // save, which matches the check in `toggle`. The footer counts 0 until the scope is there.
  return (
    <DropdownMenu stayOpenOnItemClick>
      <Tooltip>
        <TooltipTrigger
          render={
            <DropdownMenuTrigger
              render={<Button variant="ghost-muted" size="icon-sm" aria-label={bookScopeCopy.gear} />}
            />
          }
        >
          <SettingsIcon />
        </TooltipTrigger>
        <TooltipContent>{bookScopeCopy.gear}</TooltipContent>
      </Tooltip>
      <DropdownMenuContent align="end" className="max-w-80">
        <DropdownMenuGroup>
          <DropdownMenuLabel>{bookScopeCopy.menuTitle}</DropdownMenuLabel>
          <div className="flex flex-col gap-1 px-control-inset-sm pb-2 text-control-sm text-muted-foreground">
            <p>{bookScopeCopy.menuBody}</p>
            <p>{bookScopeCopy.menuNote}</p>
          </div>
          {!scope && !isError && (
            <DropdownMenuCheckboxItem checked={false} disabled>
              <SkeletonInline sample={bookScopeCopy.noCandidates} />
            </DropdownMenuCheckboxItem>
          )}
          {!scope && isError && <DropdownMenuItem onClick={() => void refetch()}>重试</DropdownMenuItem>}
          {scope?.candidates.length === 0 && (
            <p className="px-control-inset-sm py-1 text-control">{bookScopeCopy.noCandidates}</p>
          )}
          {scope?.candidates.map((candidate) => (
            <DropdownMenuCheckboxItem
              key={candidate.book_id}
              checked={candidate.selected}
              disabled={isSaving || isLocked(candidate)}
              onCheckedChange={() => toggle(candidate.book_id)}
            >
              {candidateLabel(candidate)}
            </DropdownMenuCheckboxItem>
          ))}
        </DropdownMenuGroup>
        <DropdownMenuSeparator />
        <p className="px-control-inset-sm py-1 text-control-sm text-muted-foreground">
          {bookScopeCopy.footer(scope?.exempt_total ?? 0)}
        </p>
      </DropdownMenuContent>
    </DropdownMenu>
  )
}
