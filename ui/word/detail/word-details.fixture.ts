/*
 * Builds word records for tests and showcases without a server. `sampleWord` lays the given fields
 * over the outline of a spelling, and `decideWord` uses it for one word with markup, an example,
 * collocations and relations. Tests assert on these texts and step through them in order, so
 * rewording or reordering them can break a test.
 */
import type { WordDetailRecord } from '@/ui/word/content/word-detail-record'
import { outlineWord } from '@/ui/word/content/word-outline'

/** Words for showcases and tests, in the form in which the server describes them. */

/** A sound file without a sample. */
const silence = 'data:audio/wav;base64,UklGRiQAAABXQVZFZm10IBAAAAABAAEAQB8AAEAfAAABAAgAZGF0YQAAAAA='

/**
 * The spelling doubles as the id, so two samples of one spelling share it unless `known` brings
 * another. `known` is spread last: even a field given as undefined replaces the outlined one.
 */
export function sampleWord(spelling: string, known: Partial<WordDetailRecord> = {}): WordDetailRecord {
  return { ...outlineWord({ id: spelling, spelling }), ...known }
}

/**
 * The id is the spelling here too, which makes the related `decision` the same target as the
 * `decision` in `markup_links`.
 */
const related = (spelling: string, meaning: string) => ({
  id: spelling,
  spelling,
  display_text: spelling,
  meaning,
})

/**
 * Every name in double brackets has an entry in `markup_links` with the same characters, hyphens
 * included: `[[de-]]` goes with `de-` and leads to the prefix with id `de`.
 */
export const decideWord = sampleWord('decide', {
  pronunciation: '/dɪˈsaɪd/',
  audio_url: silence,
  definition_cn: 'v. 决定；下决心；裁决',
  from_root_seen: true,
  memory_markup:
    '划分：de + cide\n针对第1个元素采用前缀法：[[de-]] 表示“向下”\n针对第2个元素采用词根法：[[-cid-]] 表示“切”，剪刀 [[scissors]] 里也藏着它\n联系单词的含义再综合考虑：犹豫的线一刀剪断，不再回头 → 决定',
  root_affix_accumulation:
    '① [[de-]] 向下、离开：[[decline]] 下降、[[depend]] 依靠\n② [[-cid-]] 切：[[precise]] 精确的、[[decision]] 决定',
  etymology_markup: '[[de-]] 向下 + [[-cid-]] 切 → 一刀切下去 → 决定',
  analysis_seen_marks: [
    { root_id: 'de', root_spelling: 'de-' },
    { root_id: 'cid', root_spelling: '-cid-' },
  ],
  markup_links: [
    { target_identifier: 'de-', target_type: 'prefix', target_id: 'de' },
    { target_identifier: '-cid-', target_type: 'root', target_id: 'cid' },
    ...['scissors', 'decline', 'depend', 'precise', 'decision'].map((spelling) => ({
      target_identifier: spelling,
      target_type: 'word',
      target_id: spelling,
    })),
  ],
  book_id: 'book',
  sentence_zone_status: 'ready',
  examples: [
    {
      id: 'example',
      sentence: 'We could not decide between the two kittens, so we took both.',
      translation: '两只小猫难以取舍，我们就都抱回了家。',
      matched_surface: 'decide',
    },
  ],
  collocations: [
    { id: 'on', phrase: 'decide on', meaning: '选定' },
    { id: 'against', phrase: 'decide against', meaning: '决定不……' },
    { id: 'oneself', phrase: 'decide for oneself', meaning: '自己拿主意' },
    { id: 'by', phrase: 'be decided by', meaning: '由……决定' },
  ],
  relations: [
    { relation_type: 'derivative', words: [related('decision', 'n. 决定')] },
    { relation_type: 'near_synonym', words: [related('determine', 'v. 决定；查明')] },
    { relation_type: 'antonym', words: [related('hesitate', 'v. 犹豫')] },
  ],
})
