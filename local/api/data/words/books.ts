import { namedId } from '../ids'
import { b30Words } from './b30/day-1'
import { wordId } from './links'
import { phonetics } from './phonetics'

export interface LibraryBook {
  readonly id: string
  /** Short name by which tests and the control door know the book. */
  readonly key: string
  readonly name: string
  readonly target_exam: 'gaokao' | 'cet4' | 'cet6' | 'kaoyan' | 'toefl' | 'ielts' | 'oral' | null
  readonly lifecycle_status: 'released' | 'preparing' | 'presale'
  readonly expected_launch_at?: string
  /** Out of the list of books; only scopes still name it. */
  readonly expired: boolean
  /** Ids of the words, study Day by study Day; a Day may be empty. */
  readonly study_days: readonly (readonly string[])[]
}

type Description = Pick<LibraryBook, 'name' | 'target_exam'> &
  Partial<Pick<LibraryBook, 'lifecycle_status' | 'expected_launch_at' | 'expired'>>

function book(key: string, description: Description, studyDays: readonly (readonly string[])[]): LibraryBook {
  return {
    id: namedId(`book:${key}`),
    key,
    lifecycle_status: 'released',
    expired: false,
    ...description,
    study_days: studyDays.map((day) => day.map(wordId)),
  }
}

function inDays(spellings: readonly string[], perDay: number): readonly (readonly string[])[] {
  return Array.from({ length: Math.ceil(spellings.length / perDay) }, (_, day) =>
    spellings.slice(day * perDay, (day + 1) * perDay),
  )
}

const spellingsOf = (entries: readonly { readonly spelling: string }[]) =>
  entries.map((entry) => entry.spelling)

/** The most used words first. */
export function byFrequency(spellings: readonly string[]): readonly string[] {
  const used = (spelling: string) => phonetics[spelling]?.[2] ?? 0
  return spellings.toSorted((a, b) => used(b) - used(a) || (a < b ? -1 : 1))
}

export const libraryBooks: readonly LibraryBook[] = [
  book('b30', { name: '高考核心 30 词', target_exam: 'gaokao' }, inDays(spellingsOf(b30Words), 6)),
  book(
    'toefl',
    {
      name: '托福词汇',
      target_exam: 'toefl',
      lifecycle_status: 'preparing',
      expected_launch_at: '明年春季',
    },
    [],
  ),
  book('ielts', { name: '雅思词汇', target_exam: 'ielts', lifecycle_status: 'presale' }, []),
]
