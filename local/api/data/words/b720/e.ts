/*
 * Collects the vocabulary entries that begin with e, from ecology to extend, in alphabetical
 * order, as literal data without functions. Many of them share the prefix ex-, and their etymology
 * notes repeat the same base in different shapes, which lets related words be matched by that base
 * instead of by their spelling. Control never enters this module beyond its first load, when the
 * array is created; after that, importers hold references to the same objects. A change made
 * through one reference would therefore be seen by the others.
 */
import type { WordEntry } from '../types'

/**
 * The text before the bar groups words, and the text after it shows the local shape: effect has
 * [[ex-|ef-]], educate has [[ex-|e-]], and exceed has plain [[ex-]] with no bar, where one form
 * serves as both. A parser must accept both layouts. Steps are joined by " + " and " → ", and the
 * number of arrows varies: electric has one, effect has two. Express carries three parts of speech
 * in meaning, split by two newlines. Elastic has no etymology key. Equality opens its example with
 * a capital, so matching the spelling there must ignore case.
 */
export const words: readonly WordEntry[] = [
  {
    spelling: 'ecology',
    meaning: 'n. 生态；生态学',
    example: ['The return of the wolves changed the ecology of the park.', '狼群归来改变了公园的生态。'],
    etymology: '[[-eco-]] 家 + [[-log-]] 学问 → 研究生物家园的学问 → 生态学',
  },
  {
    spelling: 'economy',
    meaning: 'n. 经济；节约',
    example: [
      "Tourism now plays a large part in the island's economy.",
      '旅游业如今在岛上经济里占了很大一块。',
    ],
    etymology: '[[-eco-]] 家 + nomy 管理 → 管好家里的钱 → 经济',
  },
  {
    spelling: 'educate',
    meaning: 'v. 教育；教导',
    example: [
      'The campaign aims to educate drivers about sharing the road with cyclists.',
      '这项活动旨在教育司机与骑车人共用道路。',
    ],
    etymology: '[[ex-|e-]] 向外 + [[-duc-]] 引导 + [[-ate]] 动词 → 把才能引导出来 → 教育',
  },
  {
    spelling: 'effect',
    meaning: 'n. 影响；效果',
    example: [
      'The new traffic lights had an immediate effect on the morning traffic.',
      '新红绿灯对早上的车流立刻起了作用。',
    ],
    etymology: '[[ex-|ef-]] 出 + [[-fect-]] 做 → 做出来的结果 → 效果',
  },
  {
    spelling: 'efficient',
    meaning: 'adj. 效率高的',
    example: ['The new washing machine is quiet and very efficient.', '新洗衣机声音小，效率又高。'],
    etymology: '[[ex-|ef-]] 出 + [[-fect-|-fic-]] 做 + [[-ent]] ……的 → 做得出成果的 → 高效的',
  },
  {
    spelling: 'effort',
    meaning: 'n. 努力；费力的事',
    example: [
      'With one last effort they pushed the car out of the mud.',
      '他们使出最后一把劲，把车从泥里推了出来。',
    ],
    etymology: '[[ex-|ef-]] 出 + [[-fort-]] 力气 → 使出力气 → 努力',
  },
  {
    spelling: 'elaborate',
    meaning: 'adj. 精心制作的；复杂的\nv. 详细说明',
    example: [
      'For one short dance they wore the most elaborate costumes.',
      '为了一段短短的舞，他们穿上了极其精致的服装。',
    ],
    etymology: '[[ex-|e-]] 出 + [[-labor-]] 劳动 + [[-ate]] ……的 → 下了功夫做出来的 → 精心制作的',
  },
  {
    spelling: 'elastic',
    meaning: 'adj. 有弹性的\nn. 松紧带',
    example: [
      'These trousers have an elastic waist, which is wise at New Year.',
      '这条裤子腰部有松紧带，过年穿正合适。',
    ],
  },
  {
    spelling: 'election',
    meaning: 'n. 选举',
    example: ['The election was decided by a single vote.', '这次选举以一票之差分出胜负。'],
    etymology: '[[ex-|e-]] 出 + [[-lect-]] 选 + [[-tion|-ion]] 名词 → 选出来 → 选举',
  },
  {
    spelling: 'electric',
    meaning: 'adj. 用电的；电动的',
    example: [
      "The electric bus moves so quietly that people don't hear it coming.",
      '电动公交车跑起来很安静，人们听不见它来了。',
    ],
    etymology: '[[-electr-]] 电 + [[-ic]] ……的 → 用电的',
  },
  {
    spelling: 'electronic',
    meaning: 'adj. 电子的',
    example: ['Please switch off all electronic devices before the exam.', '考试前请关闭所有电子设备。'],
    etymology: '[[-electr-]] 电 + [[-ic]] ……的 → 电子的',
  },
  {
    spelling: 'elevator',
    meaning: 'n. 电梯',
    example: [
      'The elevator stopped between floors, and we all introduced ourselves.',
      '电梯卡在两层楼之间，我们都做了自我介绍。',
    ],
    etymology: '[[ex-|e-]] 出 + [[-lev-]] 举起 + [[-or]] 物 → 把人举起来的东西 → 电梯',
  },
  {
    spelling: 'eliminate',
    meaning: 'v. 消除；淘汰',
    example: [
      'We were eliminated in the first round and cheered for everyone else.',
      '我们第一轮就被淘汰了，于是给其他队加油。',
    ],
    etymology: '[[ex-|e-]] 出 + [[-limin-]] 门槛 + [[-ate]] 动词 → 赶出门槛 → 淘汰',
  },
  {
    spelling: 'emancipate',
    meaning: 'v. 解放；使摆脱束缚',
    example: [
      'Washing machines helped to emancipate women from hours of heavy work.',
      '洗衣机帮助女性摆脱了长时间的繁重劳动。',
    ],
    etymology:
      '[[ex-|e-]] 出 + [[-manu-|-man-]] 手 + [[-cept-|-cip-]] 拿 + [[-ate]] 动词 → 从手中放出来 → 解放',
  },
  {
    spelling: 'emerge',
    meaning: 'v. 出现；浮现',
    example: ['A small green shoot emerged from the crack in the wall.', '墙缝里冒出一棵小小的绿芽。'],
    etymology: '[[ex-|e-]] 出 + [[-merg-]] 沉 → 从水下出来 → 浮现',
  },
  {
    spelling: 'emergency',
    meaning: 'n. 紧急情况',
    example: ['In an emergency, break the glass and pull the handle.', '紧急情况下，请打碎玻璃并拉下把手。'],
    etymology: '[[ex-|e-]] 出 + [[-merg-]] 沉 → 突然冒出来的事 → 紧急情况',
  },
  {
    spelling: 'emotion',
    meaning: 'n. 情感；情绪',
    example: [
      "His voice shook with emotion as he read his mother's letter.",
      '他念母亲的信时，激动得声音发抖。',
    ],
    etymology: '[[ex-|e-]] 出 + [[-mot-]] 动 + [[-tion|-ion]] 名词 → 心里动起来涌出来 → 情感',
  },
  {
    spelling: 'employ',
    meaning: 'v. 雇用；使用',
    example: [
      'The hotel employs a man whose only job is to feed the ducks.',
      '这家酒店雇了一个人，专门喂鸭子。',
    ],
    etymology: '[[in-|em-]] 里面 + [[-plic-|-ploy-]] 折叠 → 卷进工作里 → 雇用',
  },
  {
    spelling: 'employer',
    meaning: 'n. 雇主',
    example: ['My first employer paid me in cherries.', '我的第一位雇主用樱桃给我发工资。'],
    etymology: '[[employ（词基）|employ]] 雇用 + [[-er]] 人 → 雇主',
  },
  {
    spelling: 'encouragement',
    meaning: 'n. 鼓励',
    example: [
      'A few words of encouragement from her coach changed the whole game.',
      '教练几句鼓励的话扭转了整场比赛。',
    ],
    etymology: '[[en-]] 使有 + [[courage（词基）|courage]] 勇气 + [[-ment]] 名词 → 给人勇气 → 鼓励',
  },
  {
    spelling: 'endanger',
    meaning: 'v. 使遭受危险；危及',
    example: [
      'Plastic bags endanger sea turtles, which take them for jellyfish.',
      '塑料袋危及海龟的生命，它们会把塑料袋当成水母。',
    ],
    etymology: '[[en-]] 使 + [[danger（词基）|danger]] 危险 → 使陷入危险',
  },
  {
    spelling: 'endure',
    meaning: 'v. 忍受；持续',
    example: ['The plant can endure months without a drop of rain.', '这种植物几个月滴雨不下也能活。'],
    etymology: '[[en-]] 使 + [[-dur-]] 持久 → 使自己撑得久 → 忍受',
  },
  {
    spelling: 'enlarge',
    meaning: 'v. 放大；扩大',
    example: [
      'Could you enlarge this photo so that we can see the faces?',
      '能把这张照片放大，让我们看清人脸吗？',
    ],
    etymology: '[[en-]] 使 + large 大 → 使变大 → 放大',
  },
  {
    spelling: 'enormous',
    meaning: 'adj. 巨大的',
    example: ['An enormous pumpkin blocked the kitchen door.', '一个巨大的南瓜堵住了厨房门。'],
    etymology: '[[ex-|e-]] 出 + [[-norm-]] 标准 + [[-ous]] ……的 → 超出标准的 → 巨大的',
  },
  {
    spelling: 'enterprise',
    meaning: 'n. 企业；事业心',
    example: ['The family enterprise began with one cow.', '这个家族企业是从一头奶牛起家的。'],
    etymology: '[[inter-|enter-]] 在中间 + [[-prehend-|-pris-]] 抓 → 抓到手里干起来 → 事业',
  },
  {
    spelling: 'epidemic',
    meaning: 'n. 流行病；盛行\nadj. 流行性的',
    example: ['Schools closed for three weeks because of the flu epidemic.', '因为流感流行，学校停课三周。'],
    etymology: '[[epi-]] 在……之上 + [[-dem-]] 人民 + [[-ic]] ……的 → 落到大众头上的 → 流行病',
  },
  {
    spelling: 'equality',
    meaning: 'n. 平等',
    example: ['Equality begins with who washes the dishes.', '平等从谁洗碗开始。'],
    etymology: '[[-equ-]] 相等 + [[-al]] ……的 + [[-ity]] 名词 → 平等',
  },
  {
    spelling: 'equivalent',
    meaning: 'adj. 相等的\nn. 等价物',
    example: [
      'One large egg is equivalent to two small ones in this recipe.',
      '按这份菜谱，一个大鸡蛋相当于两个小的。',
    ],
    etymology: '[[-equ-]] 相等 + [[-val-]] 价值 + [[-ent]] ……的 → 价值相等的',
  },
  {
    spelling: 'error',
    meaning: 'n. 错误',
    example: ['A single spelling error made the whole sentence funny.', '一个拼写错误让整句话变得很好笑。'],
    etymology: '[[-err-]] 走偏 + [[-or]] 名词 → 走偏了 → 错误',
  },
  {
    spelling: 'essence',
    meaning: 'n. 本质；精华',
    example: [
      'The essence of good cooking is fresh food and patience.',
      '好厨艺的精髓在于新鲜的食材和耐心。',
    ],
    etymology: '[[-ess-]] 存在 + [[-ence]] 名词 → 使它成为它的东西 → 本质',
  },
  {
    spelling: 'essential',
    meaning: 'adj. 必不可少的；本质的\nn. 必需品',
    example: ['A good pair of boots is essential for this walk.', '走这条路线，一双好靴子必不可少。'],
    etymology: '[[-ess-]] 存在 + [[-ence|-ent]] 名词 + [[-al]] ……的 → 没有它就不存在的 → 必不可少的',
  },
  {
    spelling: 'evidence',
    meaning: 'n. 证据',
    example: ['The only evidence of the party was a single balloon.', '聚会留下的唯一证据是一只气球。'],
    etymology: '[[ex-|e-]] 出 + [[-vid-]] 看 + [[-ence]] 名词 → 让人看得见的东西 → 证据',
  },
  {
    spelling: 'exact',
    meaning: 'adj. 确切的；精确的',
    example: [
      "I don't remember the exact date, but it was snowing.",
      '确切日期我不记得了，只记得那天在下雪。',
    ],
    etymology: '[[ex-]] 出 + [[-act-]] 做 → 一直做到分毫不差 → 精确的',
  },
  {
    spelling: 'exaggerate',
    meaning: 'v. 夸张；夸大',
    example: [
      'The fisherman exaggerated a little more each time he told the story.',
      '那个渔夫每讲一次就多夸张一点。',
    ],
    etymology: '[[ex-]] 出 + [[ad-|ag-]] 朝向 + [[-gest-|-ger-]] 带 + [[-ate]] 动词 → 越堆越高 → 夸大',
  },
  {
    spelling: 'exceed',
    meaning: 'v. 超过；越过',
    example: ['The river exceeded its usual height by two meters.', '河水比平时高出两米。'],
    etymology: '[[ex-]] 出 + [[-ceed-]] 走 → 走出界限 → 超过',
  },
  {
    spelling: 'except',
    meaning: 'prep. 除……之外',
    example: ['Everyone except the goalkeeper ran forward.', '除了守门员，所有人都往前冲。'],
    etymology: '[[ex-]] 出去 + [[-cept-]] 拿 → 拿出去不算 → 除……之外',
  },
  {
    spelling: 'excite',
    meaning: 'v. 使兴奋；激发',
    example: [
      'The smell of the sea excited the children long before they could see it.',
      '还没看见海，海的气味就让孩子们兴奋起来。',
    ],
    etymology: '[[ex-]] 出 + [[-cit-]] 唤 → 把情绪唤出来 → 使兴奋',
  },
  {
    spelling: 'exclaim',
    meaning: 'v. 惊叫；大声说',
    example: ['"It moved!" the boy exclaimed, pointing at the stone.', '“它动了！”男孩指着石头惊叫。'],
    etymology: '[[ex-]] 出 + [[-claim-]] 喊叫 → 喊出声来 → 惊叫',
  },
  {
    spelling: 'exclude',
    meaning: 'v. 排除；不包括',
    example: ['The price excludes breakfast but includes the view.', '价格不含早餐，但风景免费。'],
    etymology: '[[ex-]] 出去 + [[-clud-]] 关 → 关在外面 → 排除',
  },
  {
    spelling: 'excuse',
    meaning: 'n. 借口；理由\nv. 原谅',
    example: [
      '"The dog ate it" is not an excuse any teacher believes.',
      '“被狗吃了”这种借口哪个老师都不信。',
    ],
    etymology: '[[ex-]] 出去 + [[-caus-|-cus-]] 原因 → 把责任推出去 → 借口',
  },
  {
    spelling: 'exhibit',
    meaning: 'v. 展出；表现出\nn. 展品',
    example: [
      'The gallery exhibits drawings by children from the local hospital.',
      '美术馆展出当地医院里孩子们的画。',
    ],
    etymology: '[[ex-]] 出来 + [[-habit-|-hibit-]] 持有 → 拿出来 → 展出',
  },
  {
    spelling: 'exit',
    meaning: 'n. 出口；退场\nv. 离开',
    example: ['The nearest exit may be behind you.', '离你最近的出口可能在你身后。'],
    etymology: '[[ex-]] 出 + [[-it-]] 走 → 走出去 → 出口',
  },
  {
    spelling: 'expansion',
    meaning: 'n. 扩大；膨胀',
    example: ['The expansion of the airport will take three years.', '机场扩建需要三年。'],
    etymology: '[[ex-]] 出 + [[-pand-|-pans-]] 展开 + [[-tion|-ion]] 名词 → 扩大',
  },
  {
    spelling: 'expect',
    meaning: 'v. 期待；预计；要求',
    example: ['We expect the parcel to arrive before the weekend.', '我们预计包裹周末前能到。'],
    etymology: '[[ex-]] 向外 + [[-spect-|-pect-]] 看 → 伸长脖子往外看 → 期待',
  },
  {
    spelling: 'expectation',
    meaning: 'n. 期待；期望值',
    example: ["The concert went beyond everyone's expectations.", '音乐会的精彩超出了所有人的期待。'],
    etymology: '[[ex-]] 向外 + [[-spect-|-pect-]] 看 + [[-tion]] 名词 → 往外张望的心情 → 期待',
  },
  {
    spelling: 'expedition',
    meaning: 'n. 探险；考察队',
    example: [
      'The expedition ran out of coffee before it ran out of food.',
      '探险队还没断粮，咖啡先喝完了。',
    ],
    etymology: '[[ex-]] 出 + [[-ped-]] 脚 + [[-tion|-ition]] 名词 → 迈开脚出门 → 探险',
  },
  {
    spelling: 'expense',
    meaning: 'n. 花费；开支',
    example: ['Rent is our biggest expense, followed by cat food.', '房租是我们最大的开支，其次是猫粮。'],
    etymology: '[[ex-]] 出 + [[-pend-|-pens-]] 称量 → 称出钱来付 → 花费',
  },
  {
    spelling: 'experience',
    meaning: 'n. 经验；经历\nv. 经历',
    example: [
      'No experience is needed, only strong arms and a sense of humor.',
      '不需要经验，有力气、有幽默感就行。',
    ],
    etymology: '[[ex-]] 出 + [[-per-]] 尝试 + [[-ence]] 名词 → 试出来的东西 → 经验',
  },
  {
    spelling: 'experiment',
    meaning: 'n. 实验\nv. 做实验',
    example: ['The experiment failed, but it smelled delicious.', '实验失败了，不过闻起来很香。'],
    etymology: '[[ex-]] 出 + [[-per-]] 尝试 + [[-ment]] 名词 → 试一试 → 实验',
  },
  {
    spelling: 'expert',
    meaning: 'n. 专家\nadj. 内行的',
    example: [
      "You don't need an expert to tell you that the milk is sour.",
      '牛奶酸没酸，用不着专家告诉你。',
    ],
    etymology: '[[ex-]] 出 + [[-per-]] 尝试 → 试过很多次的人 → 专家',
  },
  {
    spelling: 'explain',
    meaning: 'v. 解释；说明',
    example: ['Could you explain the rules once more, a little slower?', '能再慢一点解释一遍规则吗？'],
    etymology: '[[ex-]] 出 + [[-plan-|-plain-]] 平 → 铺平了给人看 → 解释',
  },
  {
    spelling: 'explode',
    meaning: 'v. 爆炸；激增',
    example: [
      'The bottle exploded because he had left it in the freezer.',
      '他把瓶子忘在冷冻室里，结果爆了。',
    ],
    etymology: '[[ex-]] 出 + [[-plaud-|-plod-]] 拍手 → 啪的一声冲出来 → 爆炸',
  },
  {
    spelling: 'explore',
    meaning: 'v. 探索；探险',
    example: ['We explored the market until our bags were full.', '我们在市场里四处逛，直到袋子都装满。'],
    etymology: '[[ex-]] 出 + [[-plor-]] 喊 → 猎人喊着把猎物赶出来 → 搜寻、探索',
  },
  {
    spelling: 'export',
    meaning: 'v. 出口\nn. 出口商品',
    example: [
      'Farmers here export roses to more than thirty countries.',
      '这里的农民把玫瑰出口到三十多个国家。',
    ],
    etymology: '[[ex-]] 出 + [[-port-]] 拿 → 拿出去 → 出口',
  },
  {
    spelling: 'expose',
    meaning: 'v. 暴露；揭露',
    example: ['Low tide exposes a garden of starfish.', '退潮后露出一片海星花园。'],
    etymology: '[[ex-]] 出 + [[-pos-]] 放 → 放到外面 → 暴露',
  },
  {
    spelling: 'express',
    meaning: 'v. 表达\nadj. 快速的\nn. 快车',
    example: ['Some feelings are easier to express in music.', '有些感情用音乐更容易表达。'],
    etymology: '[[ex-]] 出 + [[-press-]] 压 → 把心里的话压出来 → 表达',
  },
  {
    spelling: 'extend',
    meaning: 'v. 延长；扩大；伸出',
    example: ['The library has extended its opening hours during exams.', '考试期间，图书馆延长了开放时间。'],
    etymology: '[[ex-]] 出 + [[-tend-]] 伸 → 伸出去 → 延长',
  },
]
