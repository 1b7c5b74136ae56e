/*
 * Supplies a set of vocabulary entries as static data, each one teaching a headword twice: first
 * through word parts, collocations and short examples, then through a long sentence taken apart.
 * Word parts and linked words sit inside ordinary strings, marked with double square brackets, and
 * `\n` separates the steps, so both are part of the content and must survive edits. The sentence
 * breakdown runs in English order, while the full translation is written separately because
 * natural Chinese often reorders the parts. Nothing here is computed or shared as mutable state;
 * the value is ready as soon as the module loads.
 */
import type { WordEntry } from '../types'

/**
 * Find a note's place through `refs`, not by searching for `keyword`: 'spend thirty years looking
 * for' differs from the sentence's 'spent', and other keywords contain '…'. Refs may skip pieces:
 * for 'independent', [0, 2, 3, 4] leaves out the inserted clause at 1, which the difficulty note
 * covers with [1]. Roles can repeat, as 'include' has three 'subj' pieces after its verb, so one
 * piece per role cannot be assumed. The fourth piece element is an optional finer label. `paper`
 * is optional too and may sit on either exam sentence, so test for the field, not the position.
 * Structure notes carry no keyword.
 */
export const day3: readonly WordEntry[] = [
  {
    spelling: 'maintain',
    meaning: 'v. 保持；维修；坚持认为',
    example: ['It costs more to maintain a boat than to buy one.', '养一条船比买一条船还贵。'],
    memory:
      '划分：main + tain\n针对第1个元素采用词根法：[[-manu-|-main-]] 表示“手”\n针对第2个元素采用词根法：[[-tain-]] 表示“握住”\n联系单词的含义再综合考虑：用手一直握住不放 → 保持',
    accumulation:
      '① [[-manu-]] 手：[[manage]] 管理、[[manual]] 手册、[[manufacture]] 制造\n② [[-tain-]] 握住：[[contain]] 包含、[[sustain]] 维持',
    etymology: '[[-manu-|-main-]] 手 + [[-tain-]] 握住 → 握在手里不放 → 保持、维护',
    collocations: [
      ['maintain contact with', '与……保持联系'],
      ['maintain order', '维持秩序'],
      ['maintain a balance', '保持平衡'],
      ['well maintained', '保养得好的'],
    ],
    relations: {
      near_synonym: ['sustain'],
      synonym: ['preserve'],
      antonym: ['abandon'],
      derivative: ['maintenance'],
    },
    exams: [
      {
        text: [
          'The two schools have maintained their friendship for forty years.',
          '两所学校的友谊保持了四十年。',
        ],
        paper: ['gaokao', 2017],
      },
      { text: ['He maintains that he never saw the broken vase.', '他坚持说自己从没见过那只打碎的花瓶。'] },
    ],
    long: {
      pieces: [
        ['Although the railway closed in 1968, ', '虽然铁路在1968年就停运了', 'adv', '让步状语'],
        ["the station master's daughter, Odile, ", '站长的女儿奥迪尔', 'subj'],
        ['still maintains ', '仍然维护着', 'pred'],
        ['the little garden ', '小花园', 'obj'],
        ['on the platform ', '站台上的', 'attr', '后置定语'],
        ['as if a passenger might arrive at any moment.', '仿佛随时会有乘客到来', 'adv', '方式状语'],
      ],
      translation: '虽然铁路1968年就停运了，站长的女儿奥迪尔仍照料着站台上的小花园，仿佛随时会有乘客到来。',
      notes: [
        {
          kind: 'structure',
          refs: [1, 2, 3],
          text: '主干是 the daughter maintains the garden，Odile 是 daughter 的同位语。',
        },
        {
          kind: 'difficulty',
          keyword: 'as if a passenger might arrive',
          refs: [5],
          text: 'as if 后面说的不是事实，所以用 might 而不用 may。',
        },
        {
          kind: 'target',
          keyword: 'maintains',
          refs: [2],
          text: '这里是“维护、保养”；后面接 that 从句时，意思变成“坚持认为”。',
          examples: [['She maintains that the dog can read.', '她坚称那只狗识字。']],
        },
        {
          kind: 'transfer',
          keyword: 'at any moment',
          refs: [5],
          text: '“随时”可以说 at any moment，比 very soon 更有等待的感觉。',
          examples: [['It may rain at any moment.', '随时可能下雨。']],
        },
      ],
    },
  },
  {
    spelling: 'reject',
    meaning: 'v. 拒绝；退回；不接受\nn. 次品',
    example: [
      'The machine rejected my coin, so I gave it a gentle kick.',
      '机器退回了我的硬币，我就轻轻踢了它一脚。',
    ],
    memory:
      '划分：re + ject\n针对第1个元素采用前缀法：[[re-]] 表示“往回”\n针对第2个元素采用词根法：[[-ject-]] 表示“扔”\n联系单词的含义再综合考虑：递过去的东西被扔了回来 → 拒绝',
    accumulation:
      '① [[re-]] 回：[[refuse]] 拒绝、[[reflect]] 反射\n② [[-ject-]] 扔：[[object]] 反对、[[project]] 项目、[[inject]] 注射',
    etymology: '[[re-]] 回 + [[-ject-]] 扔 → 扔回来 → 拒绝',
    collocations: [
      ['reject an offer', '拒绝提议'],
      ['reject an idea', '否定想法'],
      ['feel rejected', '觉得被冷落'],
    ],
    relations: {
      near_synonym: ['deny'],
      synonym: ['refuse'],
      antonym: ['accept'],
      derivative: ['rejection'],
    },
    exams: [
      {
        text: [
          'The editor rejected the story but asked to see the next one.',
          '编辑退了这篇稿，却说想看看下一篇。',
        ],
      },
      {
        text: [
          'Mother birds do not reject a chick that people have touched.',
          '雏鸟被人碰过，鸟妈妈也不会嫌弃它。',
        ],
        paper: ['gaokao', 2019],
      },
    ],
    long: {
      pieces: [
        ['Having been rejected by nine publishers, ', '被九家出版社拒绝后', 'adv', '时间状语'],
        ['Imogen Thrale ', '伊莫金·思雷尔', 'subj'],
        ['printed ', '印了', 'pred'],
        ['the novel ', '那部小说', 'obj'],
        ['herself ', '她自己', 'appos', '同位语'],
        ['and sold it ', '并且卖书', 'pred', '并列谓语'],
        ['from the back of a milk truck.', '从送奶车的车尾', 'adv', '地点状语'],
      ],
      translation: '被九家出版社拒绝后，伊莫金·思雷尔自己把小说印了出来，放在送奶车的车尾卖。',
      notes: [
        { kind: 'structure', refs: [1, 2, 5], text: '一个主语，两个并列谓语：Thrale printed … and sold …。' },
        {
          kind: 'difficulty',
          keyword: 'Having been rejected',
          refs: [0],
          text: '先被拒绝，后来才自己印书，所以用 having been done 表示“已经被……之后”。',
        },
        {
          kind: 'target',
          keyword: 'rejected',
          refs: [0],
          text: 'reject 比 refuse 正式，宾语多是提议、稿件、申请；refuse 后面还能接 to do，reject 不能。',
          examples: [['The committee rejected the plan.', '委员会否决了这个计划。']],
        },
        {
          kind: 'transfer',
          keyword: 'printed the novel herself',
          refs: [2, 3, 4],
          text: '反身代词放在句末，强调“亲自、自己动手”。',
          examples: [['He built the house himself.', '房子是他自己盖的。']],
        },
      ],
    },
  },
  {
    spelling: 'independent',
    meaning: 'adj. 独立的；自主的',
    example: ['At six she was independent enough to cook her own eggs.', '六岁时她就很独立，会自己煎鸡蛋。'],
    memory:
      '划分：in + de + pend + ent\n针对第3个元素采用词根法：[[-pend-]] 表示“悬挂”\n由此延伸：de + pend 是挂在别人下面，也就是“依靠”\n联系单词的含义再综合考虑：不（in）挂靠别人的（ent）→ 独立的',
    accumulation:
      '① [[in-]] 不：[[invisible]] 看不见的、[[incredible]] 难以置信的\n② [[-pend-]] 悬挂：[[depend]] 依靠、[[suspend]] 悬挂、[[expense]] 花费',
    etymology: '[[in-]] 不 + [[de-]] 向下 + [[-pend-]] 悬挂 + [[-ent]] ……的 → 不挂在别人身上的 → 独立的',
    collocations: [
      ['be independent of', '不依赖；独立于'],
      ['an independent country', '独立国家'],
      ['independent thinking', '独立思考'],
    ],
    relations: {
      near_synonym: ['free'],
      synonym: ['autonomous'],
      antonym: ['dependent'],
      derivative: ['independence'],
    },
    exams: [
      {
        text: ['Living on her own for a year made her more independent.', '独自生活一年后，她更独立了。'],
        paper: ['gaokao', 2016],
      },
      {
        text: [
          'The test results were checked by an independent laboratory.',
          '检测结果由一家独立实验室复核过。',
        ],
      },
    ],
    long: {
      pieces: [
        ['What young Caspian wanted most, ', '小卡斯皮恩最想要的', 'subj', '主语从句'],
        ['his aunt finally understood, ', '他姑姑终于明白了', 'adv', '插入语'],
        ['was ', '是', 'pred'],
        ['not money ', '不是钱', 'scomp', '表语'],
        ['but the chance ', '而是机会', 'scomp', '表语'],
        ['to be independent of everyone, ', '不依靠任何人的', 'attr', '后置定语'],
        ['including her.', '包括她', 'adv', '状语'],
      ],
      translation: '姑姑终于明白，小卡斯皮恩最想要的不是钱，而是有机会不依靠任何人，包括她。',
      notes: [
        {
          kind: 'structure',
          refs: [0, 2, 3, 4],
          text: '分三步读。①找主干：What … was … the chance。②看对比：not A but B，“不是 A，而是 B”。③最后补上 including her，连姑姑也包括在内。',
        },
        {
          kind: 'difficulty',
          keyword: 'his aunt finally understood',
          refs: [1],
          text: '前后有逗号的短句是插入语，先跳过它读，句子就清楚了。',
        },
        {
          kind: 'target',
          keyword: 'independent',
          refs: [5],
          text: '“不依赖”是 independent of，反过来“依靠”是 dependent on，介词不同。',
          examples: [['She is independent of her parents.', '她不依靠父母。']],
        },
        {
          kind: 'transfer',
          keyword: 'the chance to do',
          refs: [4, 5],
          text: 'chance 后面用 to do 说明是做什么的机会。',
          examples: [['This is your chance to win.', '这是你赢的机会。']],
        },
      ],
    },
  },
  {
    spelling: 'discover',
    meaning: 'v. 发现；发觉',
    example: [
      'I discovered a secret drawer while I was dusting the old desk.',
      '擦那张旧书桌时，我发现了一个暗格。',
    ],
    memory:
      '划分：dis + cover\n针对第1个元素采用前缀法：[[dis-]] 表示“去掉”\n针对第2个元素采用词基法：[[cover（词基）|cover]] 是“盖子”\n联系单词的含义再综合考虑：掀开盖子，看见里面的东西 → 发现',
    accumulation:
      '① [[dis-]] 去掉、分开：[[discourage]] 使泄气、[[dismiss]] 解散\n② [[cover（词基）|cover]] 盖子：[[discovery]] 发现',
    etymology: '[[dis-]] 去掉 + [[cover（词基）|cover]] 盖子 → 揭开盖子 → 发现',
    collocations: [
      ['discover the truth', '发现真相'],
      ['discover by chance', '偶然发现'],
      ['newly discovered', '新发现的'],
    ],
    relations: {
      near_synonym: ['explore'],
      synonym: ['detect'],
      antonym: ['conceal'],
      derivative: ['discovery'],
    },
    exams: [
      {
        text: [
          'Only when the rain stopped did we discover that the tent had a hole.',
          '雨停了我们才发现帐篷有个洞。',
        ],
      },
      {
        text: [
          'Divers have discovered an underwater forest that is ten thousand years old.',
          '潜水员发现了一片一万年前的水下森林。',
        ],
        paper: ['gaokao', 2022],
      },
    ],
    long: {
      pieces: [
        ['It was not until the museum moved ', '直到博物馆搬家', 'adv', '时间状语'],
        ['that Professor Iwasaki ', '岩崎教授', 'subj'],
        ['discovered, ', '才发现', 'pred'],
        ['behind a heavy cupboard, ', '在一个笨重的柜子后面', 'adv', '地点状语'],
        ['the letter ', '那封信', 'obj'],
        ['he had spent thirty years looking for.', '他花三十年寻找的', 'attr', '定语从句'],
      ],
      translation: '直到博物馆搬家，岩崎教授才在一个笨重的柜子后面，发现了他找了三十年的那封信。',
      notes: [
        {
          kind: 'structure',
          refs: [1, 2, 4],
          text: '去掉 it was … that，主干是 Professor Iwasaki discovered the letter。',
        },
        {
          kind: 'difficulty',
          keyword: 'It was not until … that',
          refs: [0],
          text: 'not until 的强调句，译成“直到……才……”，that 后面用肯定形式。',
        },
        {
          kind: 'target',
          keyword: 'discovered',
          refs: [2],
          text: 'discover 的东西本来就在那里，只是没人知道；invent 的东西原来不存在。',
          examples: [['She discovered a new star.', '她发现了一颗新星。']],
        },
        {
          kind: 'transfer',
          keyword: 'spend thirty years looking for',
          refs: [5],
          text: 'spend 时间 doing，不用 to do。',
          examples: [['I spent an hour looking for my glasses.', '我花了一小时找眼镜。']],
        },
      ],
    },
  },
  {
    spelling: 'include',
    meaning: 'v. 包括；把……列入',
    example: ['The price includes a boat ride and all the mango you can eat.', '价钱包括坐船，杧果随便吃。'],
    memory:
      '划分：in + clude\n针对第1个元素采用前缀法：[[in-]] 表示“里面”\n针对第2个元素采用词根法：[[-clud-]] 表示“关”\n联系单词的含义再综合考虑：把它也关到里面来 → 包括',
    accumulation:
      '① [[in-]] 里面：[[inspire]] 激励、[[insert]] 插入\n② [[-clud-]] 关：[[exclude]] 排除、[[conclude]] 得出结论、[[disclose]] 透露',
    etymology: '[[in-]] 里面 + [[-clud-]] 关 → 关在里面 → 包括',
    collocations: [
      ['include in the price', '包含在价格里'],
      ['up to and including', '直到并包括'],
      ['include everyone', '让大家都参与'],
    ],
    relations: {
      near_synonym: ['involve'],
      synonym: ['contain'],
      antonym: ['exclude'],
      derivative: ['inclusive'],
    },
    exams: [
      {
        text: [
          'The list of guests included three teachers, a baker and a goat.',
          '客人名单上有三位老师、一位面包师，还有一只山羊。',
        ],
        paper: ['gaokao', 2018],
      },
      {
        text: [
          'Please include your phone number in case we need to reach you.',
          '请写上电话号码，以便我们联系您。',
        ],
      },
    ],
    long: {
      pieces: [
        ['Among the things ', '在那些东西当中', 'adv', '状语'],
        ["included in Vasquez's suitcase ", '装在巴斯克斯手提箱里的', 'attr', '后置定语'],
        ['were ', '有', 'pred'],
        ['a violin without strings, ', '一把没有弦的小提琴', 'subj', '倒装主语'],
        ['an elevator manual ', '一本电梯说明书', 'subj', '倒装主语'],
        ['and forty-one left shoes.', '和四十一只左脚的鞋', 'subj', '倒装主语'],
      ],
      translation: '巴斯克斯的手提箱里，有一把没弦的小提琴、一本电梯说明书，还有四十一只左脚的鞋。',
      notes: [
        {
          kind: 'structure',
          refs: [2, 3, 4, 5],
          text: '完全倒装：地点放在句首，真正的主语是 were 后面的三样东西。',
        },
        {
          kind: 'difficulty',
          keyword: 'included in …',
          refs: [1],
          text: 'included 是过去分词，修饰 things，不是句子的谓语。',
        },
        {
          kind: 'target',
          keyword: 'included',
          refs: [1],
          text: 'include 只列出一部分；要说“由……全部组成”，用 consist of。',
          examples: [['The team includes two doctors.', '队里有两名医生。']],
        },
        {
          kind: 'transfer',
          keyword: 'Among … were …',
          refs: [0, 2],
          text: '把最有意思的东西留到最后说，可以用这种倒装。',
          examples: [['Among the guests was a famous clown.', '客人当中有一位著名的小丑。']],
        },
      ],
    },
  },
  {
    spelling: 'victory',
    meaning: 'n. 胜利；成功',
    example: [
      'The whole village danced all night to celebrate the victory.',
      '全村人跳了一夜的舞，庆祝胜利。',
    ],
    memory:
      '赢了比赛，人人伸出两根手指比个 V，这个 V 就是 victory 的第一个字母。\n词根 [[-vict-]] 表示“征服”，征服了对手 → 胜利。',
    accumulation:
      '① [[-vict-]] 征服：[[victorious]] 胜利的、[[convince]] 使确信\n② 同样以 ory 结尾的名词：[[memory]] 记忆、[[territory]] 领土',
    etymology: '[[-vict-]] 征服 → 征服对手 → 胜利',
    collocations: [
      ['win a victory over', '战胜'],
      ['a narrow victory', '险胜'],
      ['lead somebody to victory', '带领某人取胜'],
    ],
    relations: {
      near_synonym: ['success'],
      synonym: ['triumph'],
      antonym: ['defeat'],
      derivative: ['victorious'],
    },
    exams: [
      {
        text: [
          'Their victory came in the last second, with a shot from half the court away.',
          '他们在最后一秒，靠一记半场投篮赢了比赛。',
        ],
      },
      {
        text: [
          'To a shy child, asking one question in class is a small victory.',
          '对害羞的孩子来说，在课堂上问一个问题就是小小的胜利。',
        ],
        paper: ['gaokao', 2015],
      },
    ],
    long: {
      pieces: [
        ['The victory ', '那场胜利', 'subj'],
        ['for which General Tavish is remembered ', '塔维什将军因之被铭记的', 'attr', '定语从句'],
        ['was won ', '赢得', 'pred'],
        ['without a single shot, ', '没开一枪', 'adv', '方式状语'],
        ['because he invited the enemy to dinner ', '因为他请敌人吃饭', 'adv', '原因状语'],
        ['and listened.', '并且倾听', 'adv', '原因状语'],
      ],
      translation: '塔维什将军因一场胜利名垂后世，而那场胜仗没开一枪，因为他请敌人来吃晚饭，听他们把话说完。',
      notes: [
        {
          kind: 'structure',
          refs: [0, 2],
          text: '主干是 The victory was won；for which 从句说明是哪一场胜利。',
        },
        {
          kind: 'difficulty',
          keyword: 'for which … is remembered',
          refs: [1],
          text: 'be remembered for something：介词 for 提到了 which 前面。',
        },
        {
          kind: 'target',
          keyword: 'victory',
          refs: [0],
          text: 'victory 和 win 搭配：win a victory；“战胜谁”用 victory over。',
          examples: [['It was our first victory over the city team.', '那是我们第一次战胜市队。']],
        },
        {
          kind: 'transfer',
          keyword: 'without a single …',
          refs: [3],
          text: 'without a single 加单数名词，比 without any 语气更强。',
          examples: [['He finished without a single mistake.', '他一个错也没犯就做完了。']],
        },
      ],
    },
  },
]
