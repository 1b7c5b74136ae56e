/*
 * Supplies a fixed vocabulary list for English headwords from "factor" to "humble", with Chinese
 * glosses and a bilingual sample sentence for each. No logic runs here: loading the module builds
 * one array, and whatever imports it does the rest. The entries share a small text notation inside
 * their strings, so a change to separators or brackets alters data that the compiler sees only as
 * plain text. The type import is erased at compile time and serves purely to check the shape of
 * the entries.
 */
import type { WordEntry } from '../types'

/**
 * Entries run alphabetically and no spelling repeats, so a new word belongs at its sorted place.
 * In meaning, "\n" starts a new part of speech and "；" separates senses: "figure" gives a noun
 * line with three senses, then a verb line. The example pair is positional, English first and
 * Chinese second; swapping them still type-checks if both are strings. Readers must cope with a
 * missing etymology, as in "fascinate" or "guard". In [[a|b]], b is the form seen in this word and
 * a the shared one: "fraction" has [[-frag-|-fract-]], "fragile" plain [[-frag-]]. "+" may also
 * follow "→", as in "humanity".
 */
export const words: readonly WordEntry[] = [
  {
    spelling: 'factor',
    meaning: 'n. 因素；要素',
    example: [
      'Price was not the only factor in our choice of hotel.',
      '我们选酒店，价格并不是唯一的考虑因素。',
    ],
    etymology: '[[-fect-|-fact-]] 做 + [[-or]] 物 → 起作用的东西 → 因素',
  },
  {
    spelling: 'factory',
    meaning: 'n. 工厂',
    example: [
      'The old chocolate factory has been turned into a library.',
      '那座老巧克力厂已经改成了图书馆。',
    ],
    etymology: '[[-fect-|-fact-]] 做 → 做东西的地方 → 工厂',
  },
  {
    spelling: 'fail',
    meaning: 'v. 失败；不及格；未能',
    example: ['The lights failed just as the ghost came on stage.', '鬼魂一上台，灯就灭了。'],
    etymology: '[[-fall-|-fail-]] 骗、使落空 → 落空 → 失败',
  },
  {
    spelling: 'fame',
    meaning: 'n. 名声；名望',
    example: ['Fame came to the poet long after his death.', '这位诗人去世很久以后才出名。'],
    etymology: '[[-fam-]] 名声',
  },
  {
    spelling: 'farewell',
    meaning: 'n. 告别\nadj. 告别的',
    example: ['The students sang a farewell song for their cleaner.', '学生们给保洁阿姨唱了一首送别歌。'],
    etymology: 'fare 走 → 一路走好 → 告别',
  },
  {
    spelling: 'fascinate',
    meaning: 'v. 使着迷',
    example: ['Trains have fascinated him ever since he could walk.', '从会走路起，他就迷上了火车。'],
  },
  {
    spelling: 'fiction',
    meaning: 'n. 小说；虚构',
    example: ['The truth about the lost ship is stranger than fiction.', '那艘失踪船的真相比小说还离奇。'],
    etymology: '[[-fig-|-fict-]] 塑造 + [[-tion|-ion]] 名词 → 塑造出来的故事 → 虚构',
  },
  {
    spelling: 'figure',
    meaning: 'n. 数字；人物；身材\nv. 认为',
    example: ['A tall figure in a long coat was waiting by the gate.', '一个穿长大衣的高个子身影等在门口。'],
    etymology: '[[-fig-]] 塑造 + [[-ure]] 名词 → 塑造出来的样子 → 人物',
  },
  {
    spelling: 'finance',
    meaning: 'n. 财政；金融\nv. 为……提供资金',
    example: [
      'The film was financed by people who each gave ten yuan.',
      '这部电影的资金来自每人十元的捐款。',
    ],
    etymology: '[[-fin-]] 结束 + [[-ance]] 名词 → 结清账目 → 财政',
  },
  {
    spelling: 'firm',
    meaning: 'adj. 坚固的；坚定的\nn. 公司',
    example: ['Press gently: a ripe pear is firm but not hard.', '轻轻按一下：熟梨结实，但不硬。'],
    etymology: '[[-firm-]] 坚固',
  },
  {
    spelling: 'flame',
    meaning: 'n. 火焰',
    example: ['A single flame lit up the whole cave.', '一点火苗照亮了整个山洞。'],
    etymology: '[[-flam-]] 火焰',
  },
  {
    spelling: 'flexibility',
    meaning: 'n. 灵活性；柔韧性',
    example: ['Yoga has improved both my flexibility and my temper.', '瑜伽让我的身体更柔韧，脾气也更好了。'],
    etymology: '[[-flect-|-flex-]] 弯 + [[-able|-ib]] 能……的 + [[-ity]] 名词 → 能弯的程度 → 柔韧性',
  },
  {
    spelling: 'flourish',
    meaning: 'v. 茂盛；兴旺',
    example: ['Tomatoes flourish on our sunny balcony.', '西红柿在我们家向阳的阳台上长得很旺。'],
    etymology: '[[-flor-|-flour-]] 花 + [[-ish]] 动词 → 像花一样盛开 → 兴旺',
  },
  {
    spelling: 'fluent',
    meaning: 'adj. 流利的',
    example: ['After a year in Cairo she was fluent in Arabic.', '在开罗待了一年，她的阿拉伯语说得很流利。'],
    etymology: '[[-flu-]] 流动 + [[-ent]] ……的 → 话像水一样流出来 → 流利的',
  },
  {
    spelling: 'forbid',
    meaning: 'v. 禁止',
    example: [
      'The sign forbids fishing, so the fish come here to rest.',
      '牌子上写着禁止钓鱼，鱼儿就都来这里歇着。',
    ],
  },
  {
    spelling: 'formal',
    meaning: 'adj. 正式的',
    example: ['Do I need a formal invitation, or can I just turn up?', '我需要正式的请柬，还是直接来就行？'],
    etymology: '[[-form-]] 形状 + [[-al]] ……的 → 讲究形式的 → 正式的',
  },
  {
    spelling: 'found',
    meaning: 'v. 创办；建立',
    example: ['Two sisters founded the school in an empty barn.', '两姐妹在一座空谷仓里创办了这所学校。'],
    etymology: '[[-fund-|-found-]] 底部 → 打下地基 → 建立',
  },
  {
    spelling: 'fraction',
    meaning: 'n. 分数；一小部分',
    example: ['The insurance paid only a fraction of the cost.', '保险只赔了费用的一小部分。'],
    etymology: '[[-frag-|-fract-]] 破碎 + [[-tion|-ion]] 名词 → 碎成的一小块 → 小部分',
  },
  {
    spelling: 'fragile',
    meaning: 'adj. 易碎的；脆弱的',
    example: [
      'Mark the box "fragile" or nobody will carry it with care.',
      '在箱子上写明“易碎”，不然没人会轻拿轻放。',
    ],
    etymology: '[[-frag-]] 破碎 → 容易破的 → 易碎的',
  },
  {
    spelling: 'free',
    meaning: 'adj. 自由的；免费的；空闲的\nv. 释放',
    example: ['Are you free on Saturday to help me move a piano?', '你周六有空帮我搬钢琴吗？'],
  },
  {
    spelling: 'fundamental',
    meaning: 'adj. 基本的；根本的',
    example: ['Trust is fundamental to any friendship.', '信任是一切友谊的基础。'],
    etymology: '[[-fund-]] 底部 + [[-ment]] 名词 + [[-al]] ……的 → 打底的 → 基本的',
  },
  {
    spelling: 'gene',
    meaning: 'n. 基因',
    example: [
      'Scientists have found the gene that makes some cats orange.',
      '科学家找到了让一些猫变成橘色的基因。',
    ],
    etymology: '[[-gen-]] 出生 → 与生俱来的东西 → 基因',
  },
  {
    spelling: 'generate',
    meaning: 'v. 产生；发（电）',
    example: ['Those windmills generate enough power for the whole island.', '那些风车发的电够全岛用。'],
    etymology: '[[-gen-]] 产生 + [[-ate]] 动词 → 产生',
  },
  {
    spelling: 'generation',
    meaning: 'n. 一代人',
    example: [
      'The noodle recipe has been in the family for five generations.',
      '这个面条配方在家里传了五代。',
    ],
    etymology: '[[-gen-]] 出生 + [[-ate]] 动词 + [[-tion|-ion]] 名词 → 同时出生的一批人 → 一代人',
  },
  {
    spelling: 'generosity',
    meaning: 'n. 慷慨；大方',
    example: [
      "The villagers' generosity filled our truck with fruit.",
      '村民们的慷慨让我们的卡车装满了水果。',
    ],
    etymology: '[[-gen-]] 出生 + [[-ous]] ……的 + [[-ity]] 名词 → 出身高贵的气度 → 慷慨',
  },
  {
    spelling: 'genius',
    meaning: 'n. 天才；天赋',
    example: ["You don't have to be a genius to repair a bicycle.", '修自行车用不着是天才。'],
    etymology: '[[-gen-]] 出生 → 生来就有的才能 → 天才',
  },
  {
    spelling: 'gentle',
    meaning: 'adj. 温和的；轻柔的',
    example: ['A gentle breeze moved the curtains.', '微风轻轻吹动窗帘。'],
    etymology: '[[-gen-]] 出生 → 出身好、有教养的 → 温和的',
  },
  {
    spelling: 'geography',
    meaning: 'n. 地理；地理学',
    example: [
      'Our geography teacher has visited every place he talks about.',
      '我们地理老师讲到的每个地方他都去过。',
    ],
    etymology: '[[-geo-]] 地 + [[-graph-]] 写、画 → 把大地画下来 → 地理学',
  },
  {
    spelling: 'gesture',
    meaning: 'n. 手势；姿态',
    example: ['He made a gesture that meant "tea?" and I nodded.', '他做了个“喝茶吗”的手势，我点点头。'],
    etymology: '[[-gest-]] 带、做 + [[-ure]] 名词 → 身体带出的动作 → 手势',
  },
  {
    spelling: 'govern',
    meaning: 'v. 统治；治理',
    example: ['The island is governed by a council of fishermen.', '这座岛由渔民委员会管理。'],
  },
  {
    spelling: 'government',
    meaning: 'n. 政府',
    example: [
      'The government will plant a tree for every baby born this year.',
      '今年每出生一个婴儿，政府就种一棵树。',
    ],
    etymology: '[[govern（词基）|govern]] 治理 + [[-ment]] 名词 → 治理国家的机构 → 政府',
  },
  {
    spelling: 'gradual',
    meaning: 'adj. 逐渐的',
    example: ["You won't notice the change because it is so gradual.", '变化太慢了，你察觉不到。'],
    etymology: '[[-grad-]] 步 + [[-al]] ……的 → 一步步的 → 逐渐的',
  },
  {
    spelling: 'graduate',
    meaning: 'v. 毕业\nn. 毕业生',
    example: ['My uncle graduated on the same day as his son.', '叔叔和他儿子同一天毕业。'],
    etymology: '[[-grad-]] 步、级 + [[-ate]] 动词 → 走完每一级 → 毕业',
  },
  {
    spelling: 'grammar',
    meaning: 'n. 语法',
    example: [
      'Children learn the grammar of their language without a single rule.',
      '孩子学母语语法，一条规则也不用背。',
    ],
    etymology: '[[-gram-]] 写 → 书写的规矩 → 语法',
  },
  {
    spelling: 'grateful',
    meaning: 'adj. 感激的',
    example: ['I am grateful to the stranger who returned my wallet.', '我很感激那位还我钱包的陌生人。'],
    etymology: '[[-grat-]] 感激 + [[-ful]] 充满 → 感激的',
  },
  {
    spelling: 'gratitude',
    meaning: 'n. 感激之情',
    example: [
      'She baked bread for the firefighters to show her gratitude.',
      '她给消防员烤了面包，表达感激。',
    ],
    etymology: '[[-grat-]] 感激 → 感激之情',
  },
  {
    spelling: 'gravity',
    meaning: 'n. 重力；严重性',
    example: [
      'On the moon, gravity is so weak that you can jump over a car.',
      '月球上重力很弱，你可以跳过一辆汽车。',
    ],
    etymology: '[[-grav-]] 重 + [[-ity]] 名词 → 重力',
  },
  {
    spelling: 'guard',
    meaning: 'n. 警卫；看守\nv. 守卫',
    example: ['Two stone lions guard the entrance to the temple.', '两只石狮守着寺庙的大门。'],
  },
  {
    spelling: 'habit',
    meaning: 'n. 习惯',
    example: ['He has a habit of humming when he is nervous.', '他一紧张就爱哼歌。'],
    etymology: '[[-habit-]] 持有 → 一直带在身上的做法 → 习惯',
  },
  {
    spelling: 'harm',
    meaning: 'n. 伤害\nv. 伤害；损害',
    example: ['Most spiders do no harm and eat the insects that do.', '大多数蜘蛛不伤人，还吃害虫。'],
  },
  {
    spelling: 'harmless',
    meaning: 'adj. 无害的',
    example: ['The snake looks frightening but is completely harmless.', '这条蛇看着吓人，其实完全无害。'],
    etymology: '[[harm（词基）|harm]] 伤害 + [[-less]] 没有 → 无害的',
  },
  {
    spelling: 'heal',
    meaning: 'v. 治愈；愈合',
    example: ['The cut will heal faster if you keep it dry.', '保持干燥，伤口会愈合得更快。'],
  },
  {
    spelling: 'heritage',
    meaning: 'n. 遗产；传统',
    example: ["The wooden bridge is part of the town's heritage.", '这座木桥是小城的历史遗产。'],
    etymology: '[[-her-]] 继承 + [[-age]] 名词 → 继承下来的东西 → 遗产',
  },
  {
    spelling: 'hesitate',
    meaning: 'v. 犹豫',
    example: ["Don't hesitate to call me if the dog refuses to eat.", '狗要是不吃东西，尽管打电话给我。'],
    etymology: '[[-hes-]] 粘住 + [[-ate]] 动词 → 脚像粘住了 → 犹豫',
  },
  {
    spelling: 'hinder',
    meaning: 'v. 阻碍；妨碍',
    example: ['Strong winds hindered the search for the missing boat.', '大风妨碍了对失踪船只的搜寻。'],
  },
  {
    spelling: 'honor',
    meaning: 'n. 荣誉；荣幸\nv. 尊敬；给……荣誉',
    example: [
      'The town honors its bus drivers with a party every New Year.',
      '每到新年，小城都为公交司机办聚会，向他们致敬。',
    ],
  },
  {
    spelling: 'hospitable',
    meaning: 'adj. 好客的',
    example: [
      'The hospitable shepherds shared their last piece of cheese with us.',
      '好客的牧羊人把最后一块奶酪分给了我们。',
    ],
    etymology: '[[-hospit-]] 客人 + [[-able]] 能……的 → 好客的',
  },
  {
    spelling: 'hospitality',
    meaning: 'n. 好客；款待',
    example: [
      'Thank you for your hospitality and for the second breakfast.',
      '谢谢您的款待，还有那第二顿早餐。',
    ],
    etymology: '[[-hospit-]] 客人 + [[-al]] ……的 + [[-ity]] 名词 → 好客',
  },
  {
    spelling: 'humanity',
    meaning: 'n. 人类；人性',
    example: ['The discovery of fire changed the course of humanity.', '火的发现改变了人类的进程。'],
    etymology: '[[-hum-]] 土地 → 大地上的人 + [[-ity]] 名词 → 人类',
  },
  {
    spelling: 'humble',
    meaning: 'adj. 谦逊的；简陋的',
    example: [
      'The champion is still as humble as on her first day of training.',
      '这位冠军仍像第一天训练时那样谦逊。',
    ],
    etymology: '[[-hum-]] 土地 → 贴近地面的 → 谦逊的',
  },
]
