/*
 * Builds a made-up word list of any length without randomness, and turns its words into the facts
 * that list cells show. A position in the list is scattered to a place among all combinations of
 * beginning, root and ending, and that place picks the three parts. Spelling, sound and meaning
 * are joined from the same parts, so they agree with each other. The remaining fields follow from
 * position, place or judgment by remainders, so a word with a given position is the same in a list
 * of any length.
 */
import type { Judgment } from '@/shared/contracts/learning/enumerations'
import { toStatusCell } from '@/ui/word/columns/judgment-status'
import type { ListWordFacts } from '@/ui/word/columns/list-cells'

/** One word of a learner's list, with what is known of it. */
export interface ListedWord {
  readonly id: string
  readonly word: string
  readonly phonetic: string
  readonly definition: string
  readonly judgment: Judgment | null
  readonly sourceDay: number
  readonly missCount: number
  readonly frequency: number
  readonly marks: { readonly analysis: boolean; readonly mnemonic: boolean }
}

/**
 * The three tables share this shape, but in an ending the meaning is a template: each @ stands
 * where the meaning of beginning and root goes.
 */
type Piece = readonly [spelling: string, sound: string, meaning: string]

/**
 * The empty first piece gives words without a beginning. The lengths of the tables matter
 * together: 16 beginnings, 50 roots and 25 endings make 20,000 combinations. STRIDE must share no
 * factor with that product, or places would repeat before all are used.
 */
const beginnings: readonly Piece[] = [
  ['', '', ''],
  ['re', 'riː', '重新'],
  ['un', 'ʌn', '未曾'],
  ['pre', 'priː', '预先'],
  ['inter', 'ˌɪntə', '互相'],
  ['sub', 'sʌb', '暗中'],
  ['trans', 'trænz', '来回'],
  ['over', 'ˌəʊvə', '过度'],
  ['mis', 'mɪs', '错误'],
  ['counter', 'ˌkaʊntə', '反向'],
  ['de', 'diː', '向下'],
  ['ex', 'ɪks', '向外'],
  ['out', 'aʊt', '向前'],
  ['fore', 'fɔː', '提前'],
  ['super', 'ˌsuːpə', '反复'],
  ['under', 'ˌʌndə', '勉强'],
]

const roots: readonly Piece[] = [
  ['act', 'ækt', '行动'],
  ['cept', 'sept', '拿取'],
  ['claim', 'kleɪm', '呼喊'],
  ['cred', 'kred', '相信'],
  ['dict', 'dɪkt', '言说'],
  ['duct', 'dʌkt', '引导'],
  ['fact', 'fækt', '制作'],
  ['flect', 'flekt', '弯曲'],
  ['form', 'fɔːm', '塑造'],
  ['fract', 'frækt', '打破'],
  ['gest', 'dʒest', '运送'],
  ['grad', 'ɡræd', '行走'],
  ['ject', 'dʒekt', '投掷'],
  ['junct', 'dʒʌŋkt', '连接'],
  ['lect', 'lekt', '挑选'],
  ['mand', 'mɑːnd', '命令'],
  ['merg', 'mɜːdʒ', '沉没'],
  ['mess', 'mes', '发送'],
  ['mot', 'məʊt', '移动'],
  ['not', 'nəʊt', '标记'],
  ['pass', 'pɑːs', '通过'],
  ['pend', 'pend', '悬挂'],
  ['plac', 'pleɪs', '安放'],
  ['plant', 'plɑːnt', '种植'],
  ['port', 'pɔːt', '搬运'],
  ['press', 'pres', '按压'],
  ['quest', 'kwest', '寻求'],
  ['rupt', 'rʌpt', '断裂'],
  ['script', 'skrɪpt', '书写'],
  ['sect', 'sekt', '切割'],
  ['sens', 'sens', '感觉'],
  ['serv', 'sɜːv', '保存'],
  ['sign', 'saɪn', '签署'],
  ['spect', 'spekt', '观看'],
  ['stat', 'steɪt', '站立'],
  ['strict', 'strɪkt', '拉紧'],
  ['struct', 'strʌkt', '建造'],
  ['tact', 'tækt', '触碰'],
  ['tend', 'tend', '伸展'],
  ['text', 'tekst', '编织'],
  ['tort', 'tɔːt', '扭转'],
  ['tract', 'trækt', '牵拉'],
  ['turb', 'tɜːb', '搅动'],
  ['us', 'juːz', '使用'],
  ['vent', 'vent', '到来'],
  ['vers', 'vɜːs', '翻转'],
  ['vis', 'vɪz', '看见'],
  ['vit', 'vaɪt', '生活'],
  ['voc', 'vəʊk', '召唤'],
  ['volv', 'vɒlv', '滚动'],
]

const endings: readonly Piece[] = [
  ['able', 'əbl', 'adj. 可@的'],
  ['ability', 'əˈbɪləti', 'n. 可@性'],
  ['ably', 'əbli', 'adv. 可@地'],
  ['al', 'əl', 'adj. @的'],
  ['ance', 'əns', 'n. @；@的状态'],
  ['ed', 'ɪd', 'adj. 已@的'],
  ['er', 'ə', 'n. @者；@工具'],
  ['ery', 'əri', 'n. @的技艺；@的场所；（总称）@行业'],
  ['ful', 'fʊl', 'adj. 善于@的'],
  ['fully', 'fʊli', 'adv. 着力@地'],
  ['ing', 'ɪŋ', 'n. @；adj. 正在@的'],
  ['ion', 'ʃn', 'n. @；@的过程；@的结果'],
  ['ional', 'ʃənl', 'adj. @过程中的'],
  ['ionally', 'ʃənəli', 'adv. 就@而言'],
  ['ionist', 'ʃənɪst', 'n. 主张@的人'],
  ['ious', 'iəs', 'adj. 惯于@的'],
  ['ism', 'ɪzəm', 'n. @主义'],
  ['ist', 'ɪst', 'n. 专事@的人'],
  ['ive', 'ɪv', 'adj. 能@的；易于@的；起@作用的'],
  ['ively', 'ɪvli', 'adv. 不断@地'],
  ['iveness', 'ɪvnəs', 'n. @的能力'],
  ['less', 'ləs', 'adj. 无法@的'],
  ['lessness', 'ləsnəs', 'n. 无法@的处境'],
  ['ment', 'mənt', 'n. @；供@用的设施；（尤指长期而周密的）@安排'],
  ['or', 'ə', 'n. @者'],
]

/**
 * Seven entries, two of them null, repeated down the list: positions 2 and 5 are unjudged, then 9
 * and 12.
 */
const judgments = ['recognized', 'unknown', null, 'recognized', 'fuzzy', null, 'recognized'] as const

/** Far apart in the alphabet, as words are in the order in which a learner meets them. */
const STRIDE = 7919

/** Words put together from their parts, the same at every call: 20,000 differ. */
export function sampleList(length: number): readonly ListedWord[] {
  return Array.from({ length }, (_, position) => sampleWord(position))
}

function sampleWord(position: number): ListedWord {
  // Position 1 lands on place 7919. 7919 % 16 is 15, "under"; floor(7919 / 16) is 494, and 494 %
  // 50 is 44, "vent"; floor(7919 / 800) is 9, "fully". The word is "underventfully". Position
  // 20,000 is back at place 0.
  const place = (position * STRIDE) % (beginnings.length * roots.length * endings.length)
  const [start, startSound, manner] = pieceAt(beginnings, place)
  const [root, rootSound, doing] = pieceAt(roots, Math.floor(place / beginnings.length))
  const [end, endSound, use] = pieceAt(endings, Math.floor(place / beginnings.length / roots.length))
  const judgment = judgments[position % judgments.length] ?? null
  // Fifty words in a row share a day, and after day 30, at position 1500, day 1 comes again. A
  // recognized word has no misses, others have 0 to 4. Frequency hangs on the place, not the
  // position: for place 7919 the remainder is 940, and 40,000 / 941 rounds to 43.
  return {
    id: `word-${position}`,
    word: start + root + end,
    phonetic: `/${startSound}ˈ${rootSound}${endSound}/`,
    definition: use.replaceAll('@', manner + doing),
    judgment,
    sourceDay: 1 + (Math.floor(position / 50) % 30),
    missCount: judgment === 'recognized' ? 0 : position % 5,
    frequency: Math.round(40_000 / (1 + (place % 997))),
    marks: { analysis: position % 3 === 0, mnemonic: position % 4 === 1 },
  }
}

/**
 * Wraps the index, so callers may pass quotients beyond the table's end. The fallback is only
 * reached with an empty table.
 */
function pieceAt(pieces: readonly Piece[], index: number): Piece {
  return pieces[index % pieces.length] ?? ['', '', '']
}

/**
 * Takes the judgment out and puts a status in its stead; all other fields pass through unchanged.
 */
export function factsOfWord({ judgment, ...facts }: ListedWord): ListWordFacts {
  const status = toStatusCell({
    pending: false,
    fresh: null,
    latest: judgment && { judgment },
    neverJudged: judgment ? null : 'both',
  })
  return { ...facts, status }
}
