import { shuffledBy } from '../hash'
import { namedId } from '../ids'
import { written } from './entries'
import { wordId } from './links'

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

type Description = Pick<LibraryBook, 'name' | 'target_exam'> & Partial<LibraryBook>

type Spellings = readonly string[]

function book(key: string, description: Description, studyDays: readonly Spellings[]): LibraryBook {
  return {
    id: namedId(`book:${key}`),
    key,
    lifecycle_status: 'released',
    expired: false,
    ...description,
    study_days: studyDays.map((day) => day.map(wordId)),
  }
}

function inDays(spellings: Spellings, perDay: number): readonly Spellings[] {
  return Array.from({ length: Math.ceil(spellings.length / perDay) }, (_, day) =>
    spellings.slice(day * perDay, (day + 1) * perDay),
  )
}

function spellingsOf(name: keyof typeof written): Spellings {
  return written[name].map((entry) => entry.spelling)
}

/** What `b720` shares with `b30`, there on the Days 1, 2, 3, 5 and 6. */
const SHARED_WITH_B30 = [
  ...['respect', 'create'],
  ...['observe', 'permit', 'reduce'],
  ...['maintain', 'discover', 'include'],
  ...['attract', 'effective'],
  ...['progress', 'produce'],
]

/** Four words of `b30`, then words of `b720`. */
const OLD_WORDS = [
  ...['victory', 'unite', 'recover', 'flexible'],
  ...[
    'abandon',
    'accident',
    'battle',
    'brief',
    'candle',
    'captain',
    'century',
    'courage',
    'danger',
    'dentist',
  ],
  ...['dictionary', 'elevator', 'factory', 'farewell', 'gentle', 'grammar', 'habit', 'journey', 'laundry'],
  ...['mirror', 'navy', 'passenger', 'pity', 'salary', 'secret', 'vacation'],
]

/** Neither by letter nor by frequency, so that every order of practice looks different. */
const longBookWords = shuffledBy('b720', [...spellingsOf('b720'), ...SHARED_WITH_B30], (word) => word)

const [phrases1 = [], phrases2 = [], phrases3 = [], phrases4 = []] = inDays(spellingsOf('oral'), 5)

export const libraryBooks: readonly LibraryBook[] = [
  book('b30', { name: '高考核心 30 词', target_exam: 'gaokao' }, inDays(spellingsOf('b30'), 6)),
  book('b38', { name: '六级冲刺 38 词', target_exam: 'cet6' }, inDays(spellingsOf('b38'), 5)),
  book('b720', { name: '四级高频 720 词', target_exam: 'cet4' }, inDays(longBookWords, 20)),
  book('cards', { name: '词卡样例', target_exam: null }, [spellingsOf('cards')]),
  book('oral', { name: '口语短语', target_exam: 'oral' }, [phrases1, phrases2, [], phrases3, phrases4]),
  book('kaoyan', { name: '考研长难词', target_exam: 'kaoyan' }, inDays(spellingsOf('kaoyan'), 5)),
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
  book('old', { name: '旧版词书', target_exam: null, expired: true }, inDays(OLD_WORDS, 10)),
]
