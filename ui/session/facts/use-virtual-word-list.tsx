import { useVirtualizer } from '@tanstack/react-virtual'
import {
  type ReactNode,
  type RefCallback,
  type RefObject,
  useCallback,
  useLayoutEffect,
  useMemo,
  useRef,
  useState,
} from 'react'
import { passFocusToViewport } from '@/ui/kit/surfaces/pass-focus-to-viewport'
import { useLeanDrawing } from '@/ui/kit/surfaces/use-lean-drawing'
import { useTypicalRowHeight } from '@/ui/kit/surfaces/use-typical-row-height'
import { virtualListOptions } from '@/ui/kit/surfaces/virtual-list-options'
import { useRootFontSize } from '@/ui/kit/theme/root-font-size'
import { WordListSizer } from './WordListSizer'
import { type WordListTextSource, wordListTexts } from './word-list-texts'

const FIRST_ROW_HEIGHT_PX = 32
const NO_SPELLINGS: readonly string[] = []

/** As it is laid out: while a popup opens, everything in it looks smaller. */
const topOf = (element: Element | null): number =>
  element instanceof HTMLElement ? element.offsetTop + topOf(element.offsetParent) : 0
const heightOf = (row: Element) => Number.parseFloat(getComputedStyle(row).height)

const keepFocusInList = (row: HTMLLIElement) => () => passFocusToViewport(row)

interface VirtualWordListOptions<Word> extends Omit<WordListTextSource<Word>, 'alignSpellings'> {
  readonly getKey: (word: Word) => string
  /** How many rows are drawn beyond those in sight. */
  readonly overscan: number
  readonly alignSpellings?: WordListTextSource<Word>['alignSpellings'] | undefined
}

interface VirtualWordList<Word> {
  /** The rows to draw. */
  readonly rows: readonly { readonly index: number; readonly key: string; readonly word: Word }[]
  /** For each row. */
  readonly rowRef: RefCallback<HTMLLIElement>
  /** For the list, which has the columns of `wordListGridClass`. */
  readonly listProps: {
    readonly ref: RefObject<HTMLUListElement | null>
    readonly style: { readonly paddingTop: number; readonly paddingBottom: number }
  }
  /** Stands first in the list. */
  readonly sizer: ReactNode
}

/**
 * A long word list of which only the rows in sight exist, in columns that fit all of its words. It stands in a
 * `ScrollView`, by itself or with other things.
 */
export function useVirtualWordList<Word>({
  words,
  getKey,
  getSpelling,
  getMeaning,
  overscan,
  alignSpellings = NO_SPELLINGS,
}: VirtualWordListOptions<Word>): VirtualWordList<Word> {
  const ref = useRef<HTMLUListElement>(null)
  const rowHeight = useTypicalRowHeight(FIRST_ROW_HEIGHT_PX)
  /** Where the list begins in what scrolls. */
  const [start, setStart] = useState(0)
  const getScrollElement = () => ref.current?.closest<HTMLElement>('[data-scroll-view-viewport]') ?? null
  const list = useVirtualizer<HTMLElement, HTMLLIElement>({
    count: words.length,
    getScrollElement,
    getItemKey: useCallback(
      (index: number) => {
        const word = words[index]
        return word === undefined ? index : getKey(word)
      },
      [words, getKey],
    ),
    ...virtualListOptions,
    estimateSize: rowHeight.estimate,
    overscan,
    scrollMargin: start,
  })
  useLeanDrawing(list)
  // Rows are as high as the learner's font size makes them.
  useRootFontSize()

  /** Where to scroll once the list has the length that goes with its new rows. */
  const nextOffset = useRef<number>(undefined)
  useLayoutEffect(() => {
    const viewport = getScrollElement()
    if (viewport && nextOffset.current !== undefined) viewport.scrollTop = nextOffset.current
    nextOffset.current = undefined

    if (viewport) setStart(topOf(ref.current) - topOf(viewport))

    const row = ref.current?.querySelector(':scope > li:not([data-list-word-sizer])')
    const height = row ? heightOf(row) : 0
    if (!(height > 0) || height === rowHeight.estimate()) return
    const passed = Math.min((viewport?.scrollTop ?? 0) - start, list.getTotalSize())
    if (viewport && passed > 0) {
      nextOffset.current = viewport.scrollTop + passed * (height / rowHeight.estimate() - 1)
      viewport.scrollTop = nextOffset.current
    }
    rowHeight.learn(height, list)
  })

  const texts = useMemo(
    () => wordListTexts({ words, getSpelling, getMeaning, alignSpellings }),
    [words, getSpelling, getMeaning, alignSpellings],
  )
  const drawn = list.getVirtualItems()
  return {
    rows: drawn.flatMap(({ index, key }) => {
      const word = words[index]
      return word === undefined ? [] : [{ index, key: String(key), word }]
    }),
    rowRef: keepFocusInList,
    listProps: {
      ref,
      style: {
        paddingTop: (drawn.at(0)?.start ?? start) - start,
        paddingBottom: list.getTotalSize() + start - (drawn.at(-1)?.end ?? start),
      },
    },
    sizer: <WordListSizer {...texts} />,
  }
}
