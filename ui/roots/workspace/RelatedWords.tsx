/*
 * Chooses what stands in the column for a picked word. Without a word it invites the learner to
 * pick one, without a book it asks for a book, and with both it shows the word's card. The card
 * starts from the summary that came with the pick, so there is something to read even if the
 * details fail to load.
 */
import type { Ref } from 'react'
import { useBookSelectionStore } from '@/ui/core/books/book-selection-store'
import { bookSelectionCopy } from '@/ui/core/phrases/book-selection'
import { blockedStateOrForbidden } from '@/ui/kit/blocked-states/blocked-states-by-code'
import { Button } from '@/ui/kit/buttons/Button'
import { Empty } from '@/ui/kit/feedback/Empty'
import { BooksIcon, CursorClickIcon } from '@/ui/kit/icons/icons'
import type { AudioButtonHandle } from '@/ui/word/audio/audio-button-handle'
import { outlineWord } from '@/ui/word/content/word-outline'
import { WordCardPanel } from '@/ui/word/side-panel/WordCardPanel'
import type { InspectorWord } from './inspector-word'

export interface RelatedWordsProps {
  readonly externalSelectedWord: InspectorWord | null
  readonly onClose: () => void
  readonly currentBookId: string | null | undefined
  /** Lets the page play the word's pronunciation. */
  readonly audioControllerRef: Ref<AudioButtonHandle>
}

/** Everything about the word that the learner picked in a root's family. */
export function RelatedWords({ externalSelectedWord, currentBookId, ...rest }: RelatedWordsProps) {
  // The word is checked first, so the request for a book appears only once a word has been picked.
  // Null, undefined and an empty id all count as no book.
  if (!externalSelectedWord) return <Empty fill icon={CursorClickIcon} title="从中栏选择一个关联词" />
  if (!currentBookId) return <BookRequired />
  return <PickedWord picked={externalSelectedWord} bookId={currentBookId} {...rest} />
}

function BookRequired() {
  const state = blockedStateOrForbidden('CONTENT_BOOK_REQUIRED')
  // Reads the store at the click, so this component does not subscribe to it and is not drawn
  // again when it changes.
  const selectBook = () => useBookSelectionStore.getState().setStageOpen(true)
  return (
    <Empty
      fill
      icon={BooksIcon}
      title={state.title}
      action={
        <>
          <p className="text-muted-foreground">{state.description}</p>
          <Button variant="outline" onClick={selectBook}>
            {bookSelectionCopy.select}
          </Button>
        </>
      }
    />
  )
}

/**
 * Both values are required here, because RelatedWords has already ruled out the empty cases.
 */
interface PickedWordProps extends Pick<RelatedWordsProps, 'onClose' | 'audioControllerRef'> {
  readonly picked: InspectorWord
  readonly bookId: string
}

function PickedWord({ picked, bookId, onClose, audioControllerRef }: PickedWordProps) {
  // The source belongs to the card's origin and is kept out of the outline. The rest is the
  // summary, whose links are copied into a new array for outlineWord.
  const { contentSource, ...summary } = picked
  return (
    <div data-shortcut-scope="native" className="h-full">
      <WordCardPanel
        outline={outlineWord({ ...summary, markup_links: [...summary.markup_links] })}
        outlineServes
        failureMessage="单词详情加载失败，已显示当前摘要。"
        origin={{ sourceBookId: bookId, contentSource }}
        autoPlayScene="root-detail"
        density="compact"
        audioControllerRef={audioControllerRef}
        contentTestId="word-inspector-content"
        close={{ label: '关闭关联词详情', onClose }}
      />
    </div>
  )
}
