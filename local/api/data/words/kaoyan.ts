/*
 * Supplies the ten words of the book `kaoyan`, each with a meaning, one example and an etymology.
 * books.ts cuts the list into Days of five in the order written, and library.ts fills in what the
 * entries omit: null for the memory text, empty lists for exams, collocations, relations and long
 * sentences.
 */
import type { WordEntry } from './types'

/**
 * The first five entries make Day 1 and `entrepreneurship` opens Day 2, so an insertion moves
 * every later word along, and an eleventh word would open a third Day and fail the library test.
 * Bracketed parts of an etymology must name a known word part or word; parts such as "infra" or
 * "bureau" stand without brackets. A new word also needs its sounds in the phonetics table, and
 * its example must contain the spelling or a form that inflections.ts derives, as a whole word.
 */
export const kaoyanWords: readonly WordEntry[] = [
  {
    spelling: 'conscientious',
    meaning: 'adj. 认真尽责的',
    example: [
      'A conscientious reader wrote in to correct a date from 1642.',
      '一位较真的读者来信，纠正了一个 1642 年的日期。',
    ],
    etymology: '[[con-]] 完全 + [[-sci-]] 知道 + [[-ent]] ……的 + [[-ous]] ……的 → 心里清楚该做什么的 → 尽责的',
  },
  {
    spelling: 'unprecedented',
    meaning: 'adj. 史无前例的',
    example: [
      'The summer brought an unprecedented number of jellyfish to the beaches.',
      '今年夏天，海滩上的水母多得史无前例。',
    ],
    etymology:
      '[[un-]] 不 + [[pre-]] 在前 + [[-ceed-|-ced-]] 走 + [[-ent]] ……的 → 前面没人走过的 → 史无前例的',
  },
  {
    spelling: 'incompatible',
    meaning: 'adj. 不相容的；合不来的',
    example: [
      'The two systems are incompatible, as are their inventors.',
      '这两套系统互不兼容，两位发明者也合不来。',
    ],
    etymology:
      '[[in-]] 不 + [[con-|com-]] 一起 + [[-pati-]] 忍受 + [[-able|-ible]] 能……的 → 不能互相忍受的 → 不相容的',
  },
  {
    spelling: 'philanthropy',
    meaning: 'n. 慈善事业',
    example: [
      "His philanthropy began with a single scholarship for the baker's son.",
      '他的慈善事业始于资助面包师儿子的一份奖学金。',
    ],
    etymology: '[[-phil-]] 爱 + anthrop 人 → 爱人类 → 慈善',
  },
  {
    spelling: 'simultaneously',
    meaning: 'adv. 同时地',
    example: [
      'All the clocks in the shop struck twelve simultaneously, except one.',
      '店里所有的钟同时敲响十二点，只有一只例外。',
    ],
    etymology: '[[-simil-|-simul-]] 相同 + [[-ous]] ……的 + [[-ly]] ……地 → 在相同的时刻 → 同时地',
  },
  {
    spelling: 'entrepreneurship',
    meaning: 'n. 企业家精神；创业',
    example: ['The course in entrepreneurship starts with selling lemonade.', '创业课从卖柠檬水开始。'],
    etymology:
      '[[inter-|entre-]] 在中间 + [[-prehend-|-pren-]] 抓 + [[-ship]] 名词 → 把事业抓在手里的精神 → 企业家精神',
  },
  {
    spelling: 'infrastructure',
    meaning: 'n. 基础设施',
    example: [
      'Most of the loan went into infrastructure such as roads and water pipes.',
      '贷款大部分用于修路、铺水管等基础设施。',
    ],
    etymology: 'infra 在下面 + [[-struct-]] 建造 + [[-ure]] 名词 → 建在底下的东西 → 基础设施',
  },
  {
    spelling: 'bureaucracy',
    meaning: 'n. 官僚机构；繁琐手续',
    example: [
      'It took eleven forms and much bureaucracy to open a tea stall.',
      '开个茶摊要填十一张表，手续繁琐得很。',
    ],
    etymology: 'bureau 办公桌 + [[-crat-|-crac-]] 统治 → 由办公桌来统治 → 官僚机构',
  },
  {
    spelling: 'counterproductive',
    meaning: 'adj. 适得其反的',
    example: ['Shouting at a frightened horse is counterproductive.', '冲受惊的马大喊大叫，只会适得其反。'],
    etymology:
      '[[contra-|counter-]] 相反 + [[pro-]] 向前 + [[-duc-|-duct-]] 引导 + [[-ive]] ……的 → 引出相反结果的 → 适得其反的',
  },
  {
    spelling: 'incomprehensible',
    meaning: 'adj. 难以理解的',
    example: [
      'The instructions were incomprehensible even to the man who wrote them.',
      '那份说明书连写它的人自己都看不懂。',
    ],
    etymology:
      '[[in-]] 不 + [[con-|com-]] 一起 + [[-prehend-|-prehens-]] 抓 + [[-able|-ible]] 能……的 → 抓不住意思的 → 难以理解的',
  },
]
