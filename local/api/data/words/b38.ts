/*
 * Supplies a fixed vocabulary list of 38 English words with Chinese glosses, as plain data with no
 * logic. An entry pairs a spelling with its meaning, an English sentence followed by its Chinese
 * translation, and sometimes a note that builds the meaning from word parts. The module has no
 * state that changes and no setup order: the array is built once when the module is first loaded,
 * and importers then share that one instance. The type import is erased at compile time, so it
 * adds no runtime dependency and serves just to check the literals.
 */
import type { WordEntry } from './types'

/**
 * The order is not alphabetical: autonomous, repel and revelation come first, and indulge and
 * retrieve follow vulnerable, so a lookup cannot use binary search. In etymology, double brackets
 * mark a word part, and a bar separates its base form from the shape it takes in this word: comply
 * uses [[con-|com-]] and [[-ple-|-ply-]]. Parts such as nomy and vel stay unbracketed. Words like
 * deteriorate and ambiguous omit the key, so readers must handle undefined. The example may
 * inflect the word: comply appears as "complies", which a plain substring search for the spelling
 * would miss.
 */
export const b38Words: readonly WordEntry[] = [
  {
    spelling: 'autonomous',
    meaning: 'adj. 自治的；自主的',
    example: [
      'The autonomous tractor plows all night without a driver.',
      '这台自动驾驶拖拉机整夜耕地，不用人开。',
    ],
    etymology: '[[auto-]] 自己 + nomy 管理 + [[-ous]] ……的 → 自己管自己的 → 自治的',
  },
  {
    spelling: 'repel',
    meaning: 'v. 击退；使厌恶；驱除',
    example: ['A few drops of lemon oil will repel the mosquitoes.', '几滴柠檬油就能驱蚊。'],
    etymology: '[[re-]] 回 + [[-pel-]] 推 → 推回去 → 击退',
  },
  {
    spelling: 'revelation',
    meaning: 'n. 揭示；出人意料的发现',
    example: ['Her first taste of fresh figs was a revelation.', '第一次尝到新鲜无花果，她大开眼界。'],
    etymology: '[[re-]] 反 + vel 面纱 + [[-tion|-ation]] 名词 → 揭开面纱 → 揭示',
  },
  {
    spelling: 'deteriorate',
    meaning: 'v. 恶化；变坏',
    example: [
      'The weather deteriorated so fast that the climbers turned back.',
      '天气迅速恶化，登山者只好折返。',
    ],
  },
  {
    spelling: 'compassion',
    meaning: 'n. 同情；怜悯',
    example: [
      'The nurse treated every patient with the same quiet compassion.',
      '护士对每位病人都怀着同样默默的怜悯。',
    ],
    etymology: '[[con-|com-]] 一起 + [[-pati-|-pass-]] 受苦 + [[-tion|-ion]] 名词 → 一起受苦 → 同情',
  },
  {
    spelling: 'ambiguous',
    meaning: 'adj. 模棱两可的',
    example: ['The sign was ambiguous, so half the cars turned left.', '路牌意思含糊，结果一半车都左转了。'],
  },
  {
    spelling: 'coherent',
    meaning: 'adj. 连贯的；有条理的',
    example: [
      'After three hours of sleep I could not form a coherent sentence.',
      '只睡了三个小时，我连句连贯的话都说不出来。',
    ],
    etymology: '[[co-]] 一起 + [[-hes-|-her-]] 粘住 + [[-ent]] ……的 → 粘在一起的 → 连贯的',
  },
  {
    spelling: 'comply',
    meaning: 'v. 遵守；服从',
    example: ['The old elevator no longer complies with safety rules.', '那部旧电梯已经不符合安全规定。'],
    etymology: '[[con-|com-]] 完全 + [[-ple-|-ply-]] 满 → 满足要求 → 遵守',
  },
  {
    spelling: 'contempt',
    meaning: 'n. 轻视；蔑视',
    example: ['The cat looked at the cheap fish with contempt.', '猫轻蔑地看了看那条便宜的鱼。'],
  },
  {
    spelling: 'deduce',
    meaning: 'v. 推断；演绎',
    example: [
      'From the mud on his boots she deduced that he had come by the river path.',
      '从他靴子上的泥，她推断他是沿河边小路来的。',
    ],
    etymology: '[[de-]] 向下 + [[-duc-]] 引导 → 顺着往下推 → 推断',
  },
  {
    spelling: 'deficiency',
    meaning: 'n. 缺乏；不足',
    example: [
      'Tiredness in winter may be a sign of vitamin D deficiency.',
      '冬天容易疲倦，可能是缺乏维生素 D。',
    ],
    etymology: '[[de-]] 离开 + [[-fect-|-fic-]] 做 → 没做够 → 不足',
  },
  {
    spelling: 'dilemma',
    meaning: 'n. 进退两难的困境',
    example: [
      'His dilemma was whether to save the cake or answer the door.',
      '他左右为难：是先救蛋糕，还是先去开门。',
    ],
  },
  {
    spelling: 'disperse',
    meaning: 'v. 分散；驱散',
    example: ['The crowd dispersed as soon as the food ran out.', '吃的一没了，人群就散了。'],
  },
  {
    spelling: 'eloquent',
    meaning: 'adj. 雄辩的；有说服力的',
    example: ['Her silence was more eloquent than any speech.', '她的沉默比任何演说都更有力。'],
  },
  {
    spelling: 'exempt',
    meaning: 'adj. 被免除的\nv. 免除',
    example: ['Books are exempt from tax in this country.', '在这个国家，书籍免税。'],
    etymology: '[[ex-]] 出 + [[-sum-|-empt-]] 拿 → 拿出去不算 → 免除',
  },
  {
    spelling: 'feasible',
    meaning: 'adj. 可行的',
    example: ['Is it feasible to finish the wall before the rains come?', '雨季来临前砌完这堵墙，可行吗？'],
    etymology: '[[-fect-|-feas-]] 做 + [[-able|-ible]] 能……的 → 做得成的 → 可行的',
  },
  {
    spelling: 'formidable',
    meaning: 'adj. 可怕的；令人敬畏的',
    example: ['My grandmother is a formidable card player.', '我奶奶打牌，谁碰上都发怵。'],
  },
  {
    spelling: 'hypothesis',
    meaning: 'n. 假说；假设',
    example: [
      'The experiment proved that our hypothesis was completely wrong.',
      '实验证明我们的假设完全错了。',
    ],
  },
  {
    spelling: 'impede',
    meaning: 'v. 妨碍；阻碍',
    example: ['Fallen trees impeded the rescue team for hours.', '倒下的树木把救援队耽搁了好几个小时。'],
    etymology: '[[in-|im-]] 里面 + [[-ped-]] 脚 → 把脚绊住 → 妨碍',
  },
  {
    spelling: 'inherent',
    meaning: 'adj. 固有的；内在的',
    example: ['There is an inherent risk in any journey by sea.', '任何海上航行都有其固有的风险。'],
    etymology: '[[in-]] 里面 + [[-hes-|-her-]] 粘住 + [[-ent]] ……的 → 粘在里面的 → 固有的',
  },
  {
    spelling: 'integrity',
    meaning: 'n. 正直；完整',
    example: [
      "The mayor's integrity was never in doubt: he still rented one room.",
      '市长的正直从没人怀疑：他至今只租着一间屋子。',
    ],
    etymology: '[[in-]] 不 + [[-tang-|-tegr-]] 碰 + [[-ity]] 名词 → 没被碰坏 → 完整、正直',
  },
  {
    spelling: 'intricate',
    meaning: 'adj. 错综复杂的；精细的',
    example: ['The box is covered with intricate carvings of birds.', '盒子上刻满了精细的鸟纹。'],
  },
  {
    spelling: 'lucrative',
    meaning: 'adj. 赚钱的；利润丰厚的',
    example: [
      'Selling umbrellas outside the stadium turned out to be lucrative.',
      '在体育场外卖伞，没想到很赚钱。',
    ],
  },
  {
    spelling: 'notorious',
    meaning: 'adj. 臭名昭著的',
    example: [
      'This corner is notorious for stealing hats on windy days.',
      '一刮风，这个拐角就“偷”帽子，远近闻名。',
    ],
    etymology: '[[-not-]] 知道 + [[-ous]] ……的 → 坏事人人知道的 → 臭名昭著的',
  },
  {
    spelling: 'obsolete',
    meaning: 'adj. 过时的；淘汰的',
    example: [
      'My phone was declared obsolete before I had learned to use it.',
      '我还没学会用这部手机，它就被宣布过时了。',
    ],
  },
  {
    spelling: 'paradox',
    meaning: 'n. 悖论；自相矛盾的人或事',
    example: [
      'It is a paradox that the more choices we have, the harder we find it to choose.',
      '选择越多越难选，这真是个悖论。',
    ],
  },
  {
    spelling: 'perpetual',
    meaning: 'adj. 永久的；没完没了的',
    example: ['The peak is covered in perpetual snow.', '那座山峰终年积雪。'],
    etymology: '[[per-]] 一直 + [[-pet-]] 追求 → 一直往前去的 → 永久的',
  },
  {
    spelling: 'plausible',
    meaning: 'adj. 貌似有理的',
    example: [
      'His excuse was plausible until his sister came in laughing.',
      '他的借口听着挺像回事，直到他妹妹笑着走进来。',
    ],
    etymology: '[[-plaud-|-plaus-]] 拍手 + [[-able|-ible]] 能……的 → 让人想鼓掌的 → 貌似有理的',
  },
  {
    spelling: 'prevalent',
    meaning: 'adj. 普遍的；盛行的',
    example: ['Colds are prevalent in the first weeks of term.', '开学头几周，感冒很普遍。'],
    etymology: '[[pre-]] 在前 + [[-val-]] 力量 + [[-ent]] ……的 → 力量压过别的 → 盛行的',
  },
  {
    spelling: 'resilient',
    meaning: 'adj. 有韧性的；恢复力强的',
    example: [
      'Grass is resilient: trampled on Sunday, upright by Tuesday.',
      '草很有韧性：周日被踩倒，周二又站直了。',
    ],
    etymology: '[[re-]] 回 + [[-sult-|-sil-]] 跳 + [[-ent]] ……的 → 能弹回来的 → 有韧性的',
  },
  {
    spelling: 'scrutiny',
    meaning: 'n. 仔细审查',
    example: ['The signature did not survive close scrutiny.', '那个签名经不起仔细推敲。'],
  },
  {
    spelling: 'subtle',
    meaning: 'adj. 微妙的；不易察觉的',
    example: ['There is a subtle taste of smoke in this tea.', '这茶里有一丝淡淡的烟熏味。'],
  },
  {
    spelling: 'tentative',
    meaning: 'adj. 试探性的；暂定的',
    example: ['The fawn took a few tentative steps and sat down.', '小鹿试探着走了几步，又坐下了。'],
    etymology: '[[-tempt-|-tent-]] 尝试 + [[-ive]] ……的 → 先试一试的 → 试探性的',
  },
  {
    spelling: 'transient',
    meaning: 'adj. 短暂的；转瞬即逝的',
    example: [
      'The pleasure of new shoes is transient; the pain lasts longer.',
      '穿新鞋的快乐转瞬即逝，脚疼倒更长久。',
    ],
    etymology: '[[trans-]] 越过 + [[-it-|-i-]] 走 + [[-ent]] ……的 → 走过去就没了的 → 短暂的',
  },
  {
    spelling: 'versatile',
    meaning: 'adj. 多才多艺的；用途多的',
    example: ['The potato may be the most versatile vegetable of all.', '土豆也许是用途最多的蔬菜。'],
    etymology: '[[-vers-]] 转 → 转到哪行都行的 → 多才多艺的',
  },
  {
    spelling: 'vulnerable',
    meaning: 'adj. 易受伤害的；脆弱的',
    example: [
      'Newly hatched turtles are vulnerable to hungry gulls.',
      '刚孵出的小海龟容易成为饥饿海鸥的猎物。',
    ],
  },
  {
    spelling: 'indulge',
    meaning: 'v. 沉溺；纵容；让自己享受',
    example: [
      'On Sundays I indulge in a long bath and a longer book.',
      '每到星期天，我就享受一个长长的热水澡和一本更长的书。',
    ],
  },
  {
    spelling: 'retrieve',
    meaning: 'v. 取回；检索',
    example: ['A diver retrieved the ring from the bottom of the lake.', '潜水员从湖底把戒指捞了上来。'],
  },
]
