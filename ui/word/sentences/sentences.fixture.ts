/*
 * Sample data for one word, built up in layers: a sentence analysis goes into a long sentence,
 * which joins an exam sentence and two roots in one record made by sampleWord. The analysis cuts
 * the sentence into segments, and its items point at them by index through refs, counted from
 * zero: targetRef 3 is "respected ", and refs 5 and 6 are the because clause and "they offered".
 * The browser tests look for exact texts and spellings from here, so an edit may have to be made
 * there too.
 */
import type { SentenceAnalysisV2 } from '@/shared/contracts/content/sentence-analysis'
import type { WordSentence } from '@/shared/contracts/content/sentence-zone'
import type { RootRecord } from '@/shared/contracts/content/word-detail'
import { sampleWord } from '@/ui/word/detail/word-details.fixture'

/** A word with all that its side panels can show, for showcases and tests. */

export const respectAnalysis: SentenceAnalysisV2 = {
  version: 2,
  targetRef: 3,
  segments: [
    {
      text: 'Although Mercer rarely raised his voice, ',
      gloss: '虽然默瑟很少提高嗓门',
      role: 'adv',
      roleLabel: '让步状语',
    },
    { text: 'the students ', gloss: '学生们', role: 'subj', spine: true },
    { text: 'who worked in his laboratory ', gloss: '在他实验室工作的', role: 'attr', roleLabel: '定语从句' },
    { text: 'respected ', gloss: '尊敬', role: 'pred', spine: true },
    { text: 'him ', gloss: '他', role: 'obj', spine: true },
    { text: 'because he listened to every idea ', gloss: '因为他认真听每一个想法', role: 'adv' },
    { text: 'they offered', gloss: '他们提出的', role: 'attr' },
    { text: '.' },
  ],
  sections: [
    {
      kind: 'target',
      items: [
        {
          dimension: '目标词',
          keyword: 'respected',
          refs: [3],
          text: 'respect 直接带宾语，后面不加 to 或 for；作名词时才说 respect for somebody。',
          examples: [['We all have great respect for her.', '我们都非常尊敬她。']],
        },
      ],
    },
    {
      kind: 'structure',
      items: [
        {
          dimension: '句子结构',
          refs: [1, 3, 4],
          text: '先找主干，再看枝叶。①主干只有四个词：the students respected him。②前面的 although 从句说明“尽管怎样”。③后面的 because 从句说明“为什么”。',
        },
      ],
    },
    {
      kind: 'difficulty',
      items: [
        {
          dimension: '理解难点',
          keyword: 'who worked in his laboratory',
          refs: [2],
          text: '定语从句把主语和谓语隔开了。读到 worked 时不要急着当成主句的谓语，真正的谓语是后面的 respected。',
        },
        {
          dimension: '理解难点',
          keyword: 'every idea they offered',
          refs: [5, 6],
          text: 'they offered 前省略了 that，它修饰 idea，而不是另起一句。',
        },
      ],
    },
  ],
}

/**
 * Joined from the segments, so that wording and analysis can't drift apart: the reader is drawn
 * only for an analysis of exactly this text. The segments carry their own trailing spaces, except
 * "they offered", which has to meet the full stop.
 */
export const respectLong: WordSentence = {
  id: 'long',
  sentence: respectAnalysis.segments.map(({ text }) => text).join(''),
  translation: '虽然默瑟很少提高嗓门，在他实验室工作的学生却都尊敬他，因为他们提出的每一个想法他都认真听。',
  matched_surface: 'respected',
  reader_parse: respectAnalysis,
}

/**
 * Its matched_surface occurs in the sentence, which makes it a hit for the word. The tests change
 * both fields to get an exam sentence without one.
 */
export const respectExam: WordSentence = {
  id: 'exam',
  sentence: 'Students who feel respected by their teachers are more willing to ask questions in class.',
  translation: '感到被老师尊重的学生，更愿意在课堂上提问。',
  matched_surface: 'respected',
  origin: 'real_exam',
  exam_type: 'gaokao',
  exam_year: 2019,
}

/**
 * Blank values for the fields that the roots below don't set. It has to be spread first in each of
 * them, or its empty strings would overwrite theirs.
 */
const noRoot: RootRecord = {
  id: '',
  spelling: '',
  root_type: 'root',
  meaning: '',
  memory_method: null,
  markup_links: [],
  vocabulary_id: null,
  word_count: 0,
  quota_deferrals: [],
}

/**
 * The markup names re- twice and also links inspect, which is a word and not a root; the root
 * panel is expected to make just two tabs of this, re- and -spect-. The second root has an old
 * text in memory_method next to the memory_markup of its meta_word. The tests check that only the
 * latter is shown, so both must stay.
 */
export const respectWord = sampleWord('respect', {
  book_id: 'book',
  sentence_zone_status: 'ready',
  exam_examples: [respectExam],
  long_sentences: [respectLong],
  etymology_markup: '[[re-]] 回 + [[-spect-]] 看 → 回头再看一眼 → 尊敬；也见 [[re-]] 与 [[inspect]]',
  markup_links: [
    { target_identifier: 're-', target_type: 'prefix', target_id: 're' },
    { target_identifier: '-spect-', target_type: 'base', target_id: 'spect' },
    { target_identifier: 'inspect', target_type: 'word', target_id: 'inspect' },
  ],
  root_markups: [
    {
      ...noRoot,
      id: 're',
      spelling: 're-',
      root_type: 'prefix',
      meaning: '回；再',
      memory_method: '像回旋镖一样：扔出去，又回到手里。',
    },
    {
      ...noRoot,
      id: 'spect',
      spelling: '-spect-',
      root_type: 'base',
      meaning: '看',
      memory_method: '不该出现的旧文字',
      meta_word: {
        memory_markup: 'spectacles 是眼镜：戴上它才看得清。',
        markup_links: [],
        definitions: 'n. 眼镜',
        pronunciation: '/ˈspektəklz/',
        audio_url: null,
      },
    },
  ],
})
