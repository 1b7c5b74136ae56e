/*
 * Puts together the menu items for a word or root and hands them to renderMenu, which draws the
 * menu around them. The notebook items need a known vocabularyId, and the mnemonic mark is offered
 * for words only. Next to the menu stands a hidden element for the notebook's key, which uses the
 * same toggle as the menu item, so both act on one state.
 */
import { useRouter } from '@tanstack/react-router'
import { useRef } from 'react'
import { CLOSE_SEARCH_EVENT } from '@/ui/core/keys/open-search'
import { IconWeightSwap } from '@/ui/kit/icons/IconWeightSwap'
import { BookmarkIcon, VocabularyBookIcon } from '@/ui/kit/icons/icons'
import { DropdownMenuItem } from '@/ui/kit/popups/dropdown-menu'
import { vocabularyToggleLabels } from '@/ui/word/actions/AddToVocabularyButton'
import { useVocabularyToggle, type VocabularyToggle } from '@/ui/word/actions/use-vocabulary-toggle'
import { useWordCapabilities } from '@/ui/word/keys/use-word-capabilities'
import type { ActionMenuParameters, RenderActionMenu } from '@/ui/word/links/content-explorer'
import { useMarkRevokeConfirmation } from '@/ui/word/marks/revoke-decision'
import { useMnemonicMark } from '@/ui/word/marks/use-mnemonic-mark'
import { MnemonicMarkMenuItem } from './MnemonicMarkMenuItem'

interface PopoverActionMenuProps extends ActionMenuParameters {
  readonly renderMenu: RenderActionMenu
}

/** What a learner can do with the word or root that a popover shows. */
export function PopoverActionMenu({
  targetType,
  targetId,
  title,
  vocabularyId,
  contentBookId,
  source,
  closePopover,
  renderMenu,
}: PopoverActionMenuProps) {
  const bookmark = useVocabularyToggle({
    targetType,
    contentId: targetId,
    vocabularyId: vocabularyId ?? null,
    label: title,
    sourceBookId: contentBookId,
    contentSource: source,
  })
  const isWord = targetType === 'word'
  // Hooks can't be called conditionally, so a root passes null for the word and its menu item is
  // left out below.
  const mark = useMnemonicMark({
    wordId: isWord ? targetId : null,
    source,
    beforeRevoke: useMarkRevokeConfirmation(),
  })
  // Undefined means that the notebook state is not known, and hides the item and the key. Null is
  // an answer and shows both: the hook above gets null in either case, so the difference has to be
  // taken from the parameter itself.
  const isNotebookKnown = vocabularyId !== undefined
  const router = useRouter()

  function showInNotebook() {
    // The popover and the search are told to close before the page changes, so that they don't
    // stay in front of the notebook.
    closePopover()
    // Sent through the window, so this menu needs no reference to the search and works the same
    // when none is open.
    window.dispatchEvent(new Event(CLOSE_SEARCH_EVENT))
    void router.navigate({
      to: '/vocabulary',
      search: { locate_word_id: targetId, locate_target_type: targetType },
      // A step back from the notebook to the notebook would seem to do nothing.
      replace: router.latestLocation.pathname === '/vocabulary',
    })
  }

  return (
    <>
      {renderMenu(
        <>
          {isNotebookKnown && <BookmarkMenuItem {...bookmark} />}
          {isNotebookKnown && bookmark.isFavorite && (
            <DropdownMenuItem onClick={showInNotebook}>
              <VocabularyBookIcon />
              在生词本中查看
            </DropdownMenuItem>
          )}
          {isWord && (
            <MnemonicMarkMenuItem
              marked={mark.isMarked ?? false}
              pending={mark.isPending || !(mark.isReady || mark.isError)}
              failed={mark.isError}
              retry={mark.retry}
              toggle={mark.toggle}
            />
          )}
        </>,
      )}
      {isNotebookKnown && <PopoverFavoriteShortcut {...bookmark} />}
    </>
  )
}

/**
 * Disabled while a change is on its way, so a second click can't send another toggle on top of it.
 */
function BookmarkMenuItem({ isFavorite, isPending, toggle }: VocabularyToggle) {
  return (
    <DropdownMenuItem disabled={isPending} onClick={toggle}>
      <IconWeightSwap
        icon={BookmarkIcon}
        active={isFavorite}
        className={isFavorite ? 'text-warning' : undefined}
      />
      {isFavorite ? vocabularyToggleLabels.remove : vocabularyToggleLabels.add}
    </DropdownMenuItem>
  )
}

/** Lets the notebook's key act on this popover, whose menu is mostly closed. */
function PopoverFavoriteShortcut({ isPending, toggle }: VocabularyToggle) {
  // The span draws nothing; it gives useWordCapabilities an element inside the popover that is
  // there even while the menu is closed.
  const placeRef = useRef<HTMLSpanElement>(null)
  useWordCapabilities(placeRef, {
    favorite() {
      // The key doesn't pass through the menu item and its disabled state, so a change on its way
      // has to be checked for again here.
      if (!isPending) toggle()
    },
  })
  return <span ref={placeRef} hidden />
}
