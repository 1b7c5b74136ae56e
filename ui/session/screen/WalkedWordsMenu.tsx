/*
 * Draws a button that opens a menu of the words already passed, numbered in the order walked.
 * Choosing a row opens the popover of that word beside the menu, which stays open; changeOpen
 * holds back those closings that belong to the popover. The last row is scrolled into view when it
 * is attached, and gets the focus once opening is complete. The key for reading aloud finds its
 * word in the DOM, by the data attributes that each row carries, so rows and useReadHighlighted
 * have to agree on these names.
 */
import { useQueryClient } from '@tanstack/react-query'
import { type ComponentProps, useCallback, useRef, useState } from 'react'
import { passScopeLabel } from '@/ui/core/phrases/progress'
import { Button } from '@/ui/kit/buttons/Button'
import { Empty } from '@/ui/kit/feedback/Empty'
import { ListBulletsIcon } from '@/ui/kit/icons/icons'
import {
  DropdownMenu,
  DropdownMenuContent,
  DropdownMenuItem,
  DropdownMenuTrigger,
} from '@/ui/kit/popups/dropdown-menu'
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import { Tooltip, TooltipContent, TooltipTrigger } from '@/ui/kit/tooltips/tooltip'
import { FACT_POPOVER_WIDTHS } from '@/ui/session/facts/fact-popover-widths'
import { isNonBlankText } from '@/ui/session/facts/non-blank-text'
import { WordListMeaning } from '@/ui/session/facts/WordListMeaning'
import { useMenuFocusReturn } from '@/ui/session/plans/use-menu-focus-return'
import { passedWordsList, type SessionProgress } from '@/ui/session/wrapup/session-progress'
import { playCurrentWordNow } from '@/ui/word/audio/play-current-word'
import { useWordCapabilities } from '@/ui/word/keys/use-word-capabilities'
import { useChainContextBook } from '@/ui/word/links/reading-contexts'
import { useOpenMarkupPopover } from '@/ui/word/links/use-open-markup-popover'
import { usePlaybackOwner } from '@/ui/word/playback/use-playback-owner'

export interface SessionTopBarWord {
  readonly id: string
  readonly spelling: string
  /**
   * Where isNonBlankText turns the meaning down, the spelling in the menu spans the column of the
   * meaning as well.
   */
  readonly meaning?: string | null | undefined
  readonly rosterIndex?: number | undefined
}

interface WalkedWordsMenuProps {
  readonly words: readonly SessionTopBarWord[]
  readonly progress: SessionProgress
}

/**
 * A layer marked data-closed no longer counts, even while it is still in the document.
 */
const openPopoverSelector = '[data-markup-popover-layer]:not([data-closed])'

/**
 * Taken from the menu's own callback, so that it follows the reasons and events that DropdownMenu
 * reports.
 */
type OpenChangeDetails = Parameters<NonNullable<ComponentProps<typeof DropdownMenu>['onOpenChange']>>[1]

/** What closes the popover of a word, or goes on inside it, leaves the menu that it was opened from. */
function isMeantForPopover({ reason, event }: OpenChangeDetails): boolean {
  // A key press does not point at a layer, so an open popover anywhere in the document is enough:
  // that Escape leaves the menu open, and one pressed without a popover closes it.
  if (reason === 'escape-key') return document.querySelector(openPopoverSelector) !== null
  // When the focus moves, the target is not where it goes; relatedTarget is. It is null when
  // nothing receives the focus, which then counts as meant for the menu.
  const target = event instanceof FocusEvent ? event.relatedTarget : event.target
  return target instanceof Element && target.closest(openPopoverSelector) !== null
}

/** The words behind the learner, the last of them in front. */
export function WalkedWordsMenu({ words, progress }: WalkedWordsMenuProps) {
  const [isOpen, setIsOpen] = useState(false)
  // Kept as state and not as a ref: the element arriving has to cause another render, in which
  // useReadHighlighted gets it.
  const [popup, setPopup] = useState<HTMLElement | null>(null)
  const lastRowRef = useRef<HTMLElement>(null)
  const { captureOnTrigger, finalFocus } = useMenuFocusReturn()
  const openPopover = useOpenMarkupPopover()

  const walked = passedWordsList(words, progress)
  const hasMeanings = walked.some(({ meaning }) => isNonBlankText(meaning))
  // Each row is a grid of its own, so an automatic column would differ from row to row. The width
  // comes from the digits of the highest number: 12 words give 2ch.
  const numberWidth = `${String(walked.length).length}ch`
  const label = progress.kind === 'position' ? '前面的词' : `${passScopeLabel(progress.scope)}已过`
  useReadHighlighted(popup, isOpen && walked.length > 0)

  /** It is in view from the first frame on; the focus can follow only when the menu has opened. */
  const showLastRow = useCallback((row: HTMLElement | null) => {
    // The callback keeps its identity, or React would detach and attach it on every render and
    // scroll down again each time. On detaching the row is null, which clears the ref and scrolls
    // nothing.
    lastRowRef.current = row
    const viewport = row?.closest('[data-scroll-view-viewport]')
    if (viewport) viewport.scrollTop = viewport.scrollHeight
  }, [])

  const changeOpen: ComponentProps<typeof DropdownMenu>['onOpenChange'] = (open, details) => {
    // Cancelled, the change leaves isOpen as it was. Opening is not held back.
    if (!open && isMeantForPopover(details)) details.cancel()
    else setIsOpen(open)
  }

  return (
    <DropdownMenu
      modal={false}
      stayOpenOnItemClick
      open={isOpen}
      onOpenChange={changeOpen}
      onOpenChangeComplete={(open) => {
        // With no words passed there is no last row, and the focus is left alone.
        if (open) lastRowRef.current?.focus()
      }}
    >
      <Tooltip>
        <TooltipTrigger
          render={
            <DropdownMenuTrigger
              render={<Button variant="ghost-muted" size="icon-sm" />}
              aria-label={label}
              onClick={captureOnTrigger}
            />
          }
        >
          <ListBulletsIcon />
        </TooltipTrigger>
        <TooltipContent>{label}</TooltipContent>
      </Tooltip>
      <DropdownMenuContent
        ref={setPopup}
        align="end"
        finalFocus={finalFocus}
        className={mergeClassNames(
          'max-h-[min(var(--available-height,20rem),20rem)]',
          FACT_POPOVER_WIDTHS[hasMeanings ? 'wide' : 'narrow'],
        )}
      >
        {walked.length === 0 && (
          <div className="px-control-inset-sm py-1">
            <Empty variant="compact" title="还没有过完的词" />
          </div>
        )}
        {walked.map(({ id, spelling, meaning }, index) => (
          <DropdownMenuItem
            // On a review Day a word comes once in every round.
            // biome-ignore lint/suspicious/noArrayIndexKey: a word is known by its place, too.
            key={`${index}-${id}`}
            ref={index === walked.length - 1 ? showLastRow : undefined}
            data-word-id={id}
            data-spelling={spelling}
            onClick={(event) =>
              openPopover(
                { identifier: spelling, targetType: 'word', targetId: id },
                event.currentTarget,
                event,
              )
            }
            className="grid grid-cols-[auto_minmax(0,2fr)_minmax(0,3fr)] gap-2"
          >
            <span className="text-end text-muted-foreground tabular-nums" style={{ width: numberWidth }}>
              {index + 1}
            </span>
            <span
              lang="en"
              className={mergeClassNames('truncate font-medium', !isNonBlankText(meaning) && 'col-span-2')}
            >
              {spelling}
            </span>
            <WordListMeaning meaning={meaning} />
          </DropdownMenuItem>
        ))}
      </DropdownMenuContent>
    </DropdownMenu>
  )
}

/** Lets the key for reading aloud say the word that the learner has moved to. */
function useReadHighlighted(popup: HTMLElement | null, isEnabled: boolean): void {
  const queryClient = useQueryClient()
  const bookId = useChainContextBook()
  const { owner } = usePlaybackOwner()
  function read() {
    // Looked up at the moment of the key press, so no highlight has to be kept in state. Without a
    // popup or a highlighted row both values are undefined and nothing is played.
    const { wordId, spelling } = popup?.querySelector<HTMLElement>('[data-highlighted]')?.dataset ?? {}
    if (wordId && spelling) playCurrentWordNow({ queryClient, bookId, wordId, spelling, owner })
  }
  useWordCapabilities(popup, { read }, isEnabled)
}
