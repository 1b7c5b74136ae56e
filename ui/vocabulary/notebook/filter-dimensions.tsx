/*
 * Describes what the notebook can be filtered by and finds the count shown for a choice. Each
 * dimension offers its choices and has a toQuery that turns the chosen value into one filter_
 * parameter of the request. The server counts the choices under names of its own, which countedAs
 * joins to the dimension keys. So a new dimension needs an entry there too, or its choices stay
 * without a count.
 */
import { UNKNOWN_COUNT_THRESHOLDS } from '@/shared/contracts/learning/limits'
import type { VocabularyFilterCounts } from '@/shared/contracts/notebook/figures'
import { BooksIcon, CheckCircleIcon, HashIcon, ShapesIcon, SyncIcon } from '@/ui/kit/icons/icons'
import type { ListFilterDimension } from '@/ui/kit/lists/list-filters'

interface FilteringBook {
  readonly id: string
  readonly name: string
}

const WORDS_ONLY = '只统计单词'

/** A choice of the last visit, while nobody can say what the book is called: the list doesn't wait for that. */
export const rememberedBook = (id: string): FilteringBook => ({ id, name: '上次选的词书' })

/** By what the notebook can be filtered. */
export function vocabularyFilterDimensions(
  books: readonly FilteringBook[],
  areBooksLoading: boolean,
): readonly ListFilterDimension[] {
  // The book options come from the caller and are disabled while the books load; the other options
  // are fixed here.
  return [
    {
      key: 'book',
      label: '词书',
      icon: <BooksIcon />,
      options: books.map(({ id, name }) => ({ value: id, label: name })),
      optionsDisabled: areBooksLoading,
      toQuery: ([value = '']) => ({ filter_book_id: value }),
    },
    {
      key: 'target_type',
      label: '类型',
      icon: <ShapesIcon />,
      options: [
        { value: 'word', label: '单词' },
        { value: 'prefix', label: '前缀' },
        { value: 'suffix', label: '后缀' },
        { value: 'root', label: '词根' },
        { value: 'base', label: '词基' },
      ],
      toQuery: ([value = '']) => ({ filter_target_type: value }),
    },
    {
      key: 'mastered',
      label: '认识',
      icon: <CheckCircleIcon />,
      options: [
        { value: 'unmastered', label: '未认识' },
        { value: 'mastered', label: '已认识' },
      ],
      // Expects a chosen value: with none this would give false, which asks for the unmastered and
      // not for both.
      toQuery: ([value]) => ({ filter_is_mastered: value === 'mastered' }),
      revealsColumn: 'status',
      optionsNote: WORDS_ONLY,
    },
    {
      key: 'reviewed',
      label: '复习',
      icon: <SyncIcon />,
      options: [
        { value: 'unreviewed', label: '未复习' },
        { value: 'reviewed', label: '已复习' },
      ],
      toQuery: ([value]) => ({ filter_reviewed: value === 'reviewed' }),
      revealsColumn: 'status',
      optionsNote: WORDS_ONLY,
    },
    {
      key: 'unknown_count',
      label: '不认识次数',
      icon: <HashIcon />,
      options: UNKNOWN_COUNT_THRESHOLDS.map((times) => ({
        value: String(times),
        label: `${times} 次及以上${times === 2 ? '（顽固词）' : ''}`,
      })),
      // Options are text while the parameter is a number, so '3' becomes 3 here.
      toQuery: ([value]) => ({ filter_unknown_count: Number(value) }),
      revealsColumn: 'missCount',
    },
  ]
}

const countedAs: Readonly<Record<string, keyof VocabularyFilterCounts>> = {
  book: 'books',
  target_type: 'target_types',
  mastered: 'mastered',
  reviewed: 'reviewed',
  unknown_count: 'unknown_count',
}

/** How many entries a choice would leave; undefined before that is known. */
export function vocabularyHitCount(
  counts: VocabularyFilterCounts | undefined,
  dimensionKey: string,
  value: string,
): number | undefined {
  // A key that isn't listed ends as undefined, the same as counts that haven't come.
  const name = countedAs[dimensionKey]
  if (!counts || !name) return undefined
  const { all, values } = counts[name]
  // The empty value means no choice and gets the total. A value the server doesn't name counts as
  // 0, not as unknown: with a total of 9 and 4 for 'word', '' gives 9, 'word' 4 and 'base' 0.
  return value === '' ? all : (values.find((counted) => counted.value === value)?.count ?? 0)
}
