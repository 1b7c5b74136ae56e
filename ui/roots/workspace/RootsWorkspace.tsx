/*
 * Lays out the roots page as a list, the chosen root and a third column for a picked word. The
 * controller owns the selection and hands it in. A click in the list goes to selectRoot, a loaded
 * root is reported to noteLoadedRoot, and a word picked in the detail comes back as pickedWord and
 * opens the third column. The book is shared by all three and also reaches deeper components
 * through the providers.
 */
import { useIsFetching } from '@tanstack/react-query'
import { useMemo, useRef, useState } from 'react'
import { queryKeys } from '@/ui/core/cache/query-keys'
import { useWorkspaceNarrow } from '@/ui/kit/columns/use-workspace-narrow'
import { WorkbenchColumnGroup } from '@/ui/kit/columns/WorkbenchColumnGroup'
import { WorkspacePanels } from '@/ui/kit/page/WorkspacePanels'
import { Reveal } from '@/ui/kit/surfaces/Reveal'
import { RootList } from '@/ui/roots/list/RootList'
import type { AudioButtonHandle } from '@/ui/word/audio/audio-button-handle'
import { useWordCapabilities } from '@/ui/word/keys/use-word-capabilities'
import { MarkContextProvider, type MarkEntryContext } from '@/ui/word/links/mark-context'
import { ChainContextBookProvider, ExampleScopeBookProvider } from '@/ui/word/links/reading-contexts'
import { issuePlaybackIntent } from '@/ui/word/playback/playback-kernel'
import { usePlaybackOwner } from '@/ui/word/playback/use-playback-owner'
import { useContentSupplyDemands } from '@/ui/word/supply/use-content-supply-demands'
import { RootDetail } from './RootDetail'
import type { RootsPageController } from './use-roots-page-controller'
import { WordInspector } from './WordInspector'

/** The list of roots, the chosen one, and the card of a word picked in it. */
export function RootsWorkspace({
  rootId,
  pickedWord,
  bookId,
  isBookPending,
  selectRoot,
  noteLoadedRoot,
  pickWord,
  closeWord,
}: RootsPageController) {
  // The card stays until its column has closed.
  const [shownWord, setShownWord] = useState(pickedWord)
  // Set during rendering, so React starts over with the new word before it draws the children, and
  // the comparison ends the repetition. When pickedWord goes from a word to null, the old one
  // stays in shownWord, and the next pick replaces it.
  if (pickedWord && pickedWord !== shownWord) setShownWord(pickedWord)

  const workspaceRef = useRef<HTMLDivElement>(null)
  const audioRef = useRef<AudioButtonHandle>(null)
  const { owner } = usePlaybackOwner()
  // The intent is issued at the moment of playing, not while rendering. Without a mounted audio
  // button nothing is played.
  const readAloud = () => void audioRef.current?.play(issuePlaybackIntent(owner, 'manual'))
  // Depends on pickedWord and not on shownWord, so a card that is just closing can no longer be
  // read aloud.
  useWordCapabilities(workspaceRef, { read: pickedWord ? readAloud : undefined })
  // Closes the word when the workspace is reported as narrow, but not while wasNarrow is null. A
  // word that is open at that first report therefore stays.
  useWorkspaceNarrow(workspaceRef, (isNarrow, wasNarrow) => {
    if (isNarrow && wasNarrow !== null) closeWord()
  })
  // Asks for the content of the shown word ahead of other work. Both the word and the book are
  // needed, and without either the list of demands is empty.
  useContentSupplyDemands({
    scope: 'root-quorvane-inspector',
    enabled: Boolean(shownWord && bookId),
    demands:
      shownWord && bookId
        ? [{ wordId: shownWord.id, bookId, priority: 'now', source: shownWord.contentSource }]
        : [],
  })
  // Counts the requests under the prefix of all root lists. While one runs and no root is chosen,
  // the detail shows its skeleton instead of inviting the learner to choose.
  const isListFetching = useIsFetching({ queryKey: queryKeys.rootListPrefix() }) > 0
  // The same object is kept until the book changes, so that a render of the workspace alone does
  // not update every reader of the context.
  const markContext = useMemo(
    (): MarkEntryContext => ({ entry_context: 'root_page', book_id: bookId ?? null }),
    [bookId],
  )

  const list = (
    <Reveal className="h-full">
      <RootList
        currentBookId={bookId}
        selectedRootId={rootId}
        onRootClick={selectRoot}
        isLoading={isBookPending}
      />
    </Reveal>
  )
  const detail = (
    <Reveal delayStep={1} className="h-full">
      <section
        aria-label="构词元素详情"
        data-shortcut-scope="native"
        className="workspace-panel h-full min-w-0"
      >
        <RootDetail
          // Before the book is known, everything would be read twice.
          rootId={isBookPending ? undefined : rootId}
          bookId={bookId}
          onWordClick={pickWord}
          onLoaded={({ identity }) => noteLoadedRoot(identity.id)}
          activeWordId={pickedWord?.id ?? null}
          selectionPending={isBookPending || isListFetching}
        />
      </section>
    </Reveal>
  )
  // Empty until the first word is picked. After that the card stays mounted even when its column
  // is closed.
  const inspector = shownWord && (
    <WordInspector
      externalSelectedWord={shownWord}
      onClose={closeWord}
      currentBookId={bookId}
      audioControllerRef={audioRef}
    />
  )
  // The column's visibility follows pickedWord while its content follows shownWord, so it closes
  // with the card still inside.
  return (
    <MarkContextProvider value={markContext}>
      <ChainContextBookProvider bookId={bookId}>
        <ExampleScopeBookProvider bookId={bookId}>
          <WorkspacePanels ref={workspaceRef} data-testid="root-quorvane-workspace">
            <WorkbenchColumnGroup
              workbench="root-quorvane"
              auxVisible={pickedWord !== null}
              columns={[
                { id: 'root-browser-panel', content: list, handleLabel: '调整词根列表宽度' },
                { id: 'root-detail-panel', content: detail },
              ]}
              aux={{ id: 'root-related-panel', content: inspector, handleLabel: '调整单词详情宽度' }}
            />
          </WorkspacePanels>
        </ExampleScopeBookProvider>
      </ChainContextBookProvider>
    </MarkContextProvider>
  )
}
