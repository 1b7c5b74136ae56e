/*
 * Supplies six English vocabulary entries for Chinese-speaking learners as one constant array,
 * with no functions and no state. Each entry moves from a quick gloss and example, through a
 * memory aid, word parts, phrases and related words, to exam-style sentences and one long sentence
 * taken apart. That long sentence is the only part with internal links: its notes point back into
 * its list of pieces by position, so the two must be edited together. The import is type-only and
 * vanishes when compiled, so the array has no runtime dependency and the shape is checked only at
 * compile time.
 */
import type { WordEntry } from '../types'

/**
 * Numbers in refs are zero-based positions in the same entry's pieces. For 'expand', refs [1, 2,
 * 3] pick "the residents of Tarrowen ", "planted " and "a belt of trees ", the main clause its
 * note quotes. Inserting, splitting or removing a piece shifts later positions, so every refs list
 * in that entry must be rechecked; the compiler won't notice a number that now points at the wrong
 * piece. Pieces join without a separator, so all but the last keep a trailing space. Find notes by
 * kind, not position: 'unite' has a culture note before its transfer note, the other entries have
 * none.
 */
export const day5: readonly WordEntry[] = [
  {
    spelling: 'expand',
    meaning: 'v. 扩大；膨胀；详述',
    example: [
      'Metal expands in the heat, which is why the gate sticks in July.',
      '金属受热膨胀，所以一到七月大门就卡住。',
    ],
    memory:
      '划分：ex + pand\n针对第1个元素采用前缀法：[[ex-]] 表示“向外”\n针对第2个元素采用词根法：[[-pand-]] 表示“展开”\n联系单词的含义再综合考虑：向外展开 → 扩大（想象面团在盆里慢慢胀起来）',
    accumulation:
      '① [[ex-]] 向外：[[export]] 出口、[[extend]] 延长、[[exceed]] 超过\n② [[-pand-]] 展开：[[expansion]] 扩大',
    etymology: '[[ex-]] 向外 + [[-pand-]] 展开 → 向外展开 → 扩大',
    collocations: [
      ['expand a business', '扩大生意'],
      ['expand on an idea', '详细阐述想法'],
      ['rapidly expanding', '迅速扩张的'],
    ],
    relations: {
      near_synonym: ['extend'],
      synonym: ['enlarge'],
      antonym: ['shrink'],
      derivative: ['expansion'],
    },
    exams: [
      {
        text: [
          'The family expanded their tiny shop into a bookstore with a garden.',
          '这家人把小店扩成了一家带花园的书店。',
        ],
        paper: ['gaokao', 2020],
      },
      {
        text: [
          'Reading widely will expand both your vocabulary and your world.',
          '广泛阅读既能扩大词汇量，也能开阔眼界。',
        ],
      },
    ],
    long: {
      pieces: [
        ['As the desert expanded southward, ', '随着沙漠向南扩张', 'adv', '时间状语'],
        ['the residents of Tarrowen ', '塔罗温的居民', 'subj'],
        ['planted ', '种了', 'pred'],
        ['a belt of trees ', '一条林带', 'obj'],
        ['so wide ', '如此之宽', 'attr', '后置定语'],
        ['that it took a full day ', '以致要花整整一天', 'adv', '结果状语'],
        ['to cross on foot.', '才能徒步穿过', 'adv', '状语'],
      ],
      translation: '沙漠一路向南扩张，塔罗温的居民便种下一条林带，宽得徒步走一整天才能穿过去。',
      notes: [
        { kind: 'structure', refs: [1, 2, 3], text: '主干是 the residents planted a belt of trees。' },
        {
          kind: 'difficulty',
          keyword: 'so wide that it took …',
          refs: [4, 5, 6],
          text: 'it 指代后面的 to cross on foot：“花一整天”的是“走过去”这件事。',
        },
        {
          kind: 'target',
          keyword: 'expanded',
          refs: [0],
          text: 'expand 强调向四面变大；把时间或长度拉长，用 extend。',
          examples: [['The city has expanded in every direction.', '这座城市向四面八方扩展。']],
        },
        {
          kind: 'transfer',
          keyword: 'As …, …',
          refs: [0],
          text: 'as 引出的从句表示“随着”，后面的动作同步发生。',
          examples: [['As the sun rose, the mist disappeared.', '太阳升起，雾就散了。']],
        },
      ],
    },
  },
  {
    spelling: 'necessary',
    meaning: 'adj. 必要的；必需的',
    example: ['Is it really necessary to iron your socks?', '袜子真的有必要熨吗？'],
    memory:
      '拼写总写错？记住“一件衬衫，一个领子，两只袖子”：一个 c（collar），两个 s（sleeves）→ necessary。',
    accumulation:
      '① [[-ceed-]] 走：[[process]] 过程、[[access]] 通道、[[success]] 成功\n② [[-ary]] ……的：[[primary]] 首要的、[[ordinary]] 普通的',
    etymology: '[[-neg-|-ne-]] 不 + [[-ceed-|-cess-]] 走 + [[-ary]] ……的 → 走不开、绕不过的 → 必要的',
    collocations: [
      ['if necessary', '必要时'],
      ['it is necessary to do', '有必要做'],
      ['absolutely necessary', '绝对必要'],
    ],
    relations: {
      near_synonym: ['vital'],
      synonym: ['essential'],
      antonym: ['unnecessary'],
      derivative: ['necessity'],
    },
    exams: [
      { text: ['Take only what is necessary; the path is steep.', '只带必需的东西，山路很陡。'] },
      {
        text: ['It is necessary for a good doctor to be a good listener.', '好医生必须善于倾听。'],
        paper: ['gaokao', 2014],
      },
    ],
    long: {
      pieces: [
        ['Dr Quillfeather insisted ', '奎尔费瑟医生坚持认为', 'pred'],
        ['that laughter was as necessary to his patients ', '笑对病人就像……一样必要', 'obj', '宾语从句'],
        ['as any medicine ', '和任何药一样', 'adv', '比较状语'],
        ['he could prescribe, ', '他能开的', 'attr', '定语从句'],
        ['and so he kept a trumpet ', '于是他放了一把小号', 'pred', '并列分句'],
        ['beside his desk.', '在书桌旁', 'adv', '地点状语'],
      ],
      translation:
        '奎尔费瑟医生坚持认为，对病人来说，欢笑和他能开的任何药一样必不可少，所以他书桌旁总放着一把小号。',
      notes: [
        { kind: 'structure', refs: [0, 1, 4], text: 'and so 连接两个分句：前面是想法，后面是他因此做的事。' },
        {
          kind: 'difficulty',
          keyword: 'as necessary … as any medicine',
          refs: [1, 2],
          text: 'as … as … 中间夹着 to his patients，读的时候把两个 as 连起来。',
        },
        {
          kind: 'target',
          keyword: 'necessary',
          refs: [1],
          text: '“对某人必不可少”是 necessary to 或 necessary for；不说 I am necessary to do，要说 It is necessary for me to do。',
          examples: [['It is necessary for us to rest.', '我们有必要休息。']],
        },
        {
          kind: 'transfer',
          keyword: 'as … as any …',
          refs: [1, 2],
          text: '用 as … as any 把一件平常事抬到最高。',
          examples: [['This soup is as good as any in the city.', '这汤不输城里任何一家。']],
        },
      ],
    },
  },
  {
    spelling: 'attract',
    meaning: 'v. 吸引；引起（注意、兴趣）',
    example: [
      'A saucer of beer will attract every snail in the garden.',
      '一小碟啤酒能把园子里的蜗牛全引来。',
    ],
    memory:
      '划分：at + tract\n针对第1个元素采用前缀法：[[ad-|at-]] 表示“朝向”\n针对第2个元素采用词根法：[[-tract-]] 表示“拉”\n联系单词的含义再综合考虑：把目光拉向自己 → 吸引（想想拖拉机 tractor，也是专管“拉”的）',
    accumulation:
      '① [[ad-]] 朝向：[[admire]] 钦佩、[[adapt]] 适应\n② [[-tract-]] 拉：[[contract]] 合同、[[retreat]] 撤退、[[attractive]] 有吸引力的',
    etymology: '[[ad-|at-]] 朝向 + [[-tract-]] 拉 → 拉过来 → 吸引',
    collocations: [
      ['attract attention', '引起注意'],
      ['attract visitors', '吸引游客'],
      ['be attracted to', '被……吸引'],
    ],
    relations: {
      near_synonym: ['fascinate'],
      synonym: ['appeal'],
      antonym: ['repel'],
      derivative: ['attractive'],
    },
    exams: [
      {
        text: [
          'The smell of fresh bread attracted a long line of customers.',
          '新鲜面包的香味引来长长一队顾客。',
        ],
        paper: ['gaokao', 2021],
      },
      {
        text: [
          'Bright flowers attract bees by day, and white ones attract moths by night.',
          '鲜艳的花白天引来蜜蜂，白色的花夜里引来飞蛾。',
        ],
      },
    ],
    long: {
      pieces: [
        ['Strange as it sounds, ', '听起来很奇怪', 'adv', '让步状语'],
        ['it was the enormous silence of Ellery Bay ', '是埃勒里湾无边的寂静', 'subj', '强调主语'],
        ['that attracted ', '吸引了', 'pred'],
        ['the musicians, ', '音乐家们', 'obj'],
        ['who came to hear ', '他们来聆听', 'attr', '定语从句'],
        ['what their own songs were missing.', '自己的歌里缺了什么', 'obj', '宾语从句'],
      ],
      translation: '说来奇怪，吸引音乐家们的正是埃勒里湾无边的寂静，他们来这里，是想听出自己的歌里缺了什么。',
      notes: [
        {
          kind: 'structure',
          refs: [1, 2, 3],
          text: '强调句 it was … that …，还原后是 The silence attracted the musicians。',
        },
        {
          kind: 'difficulty',
          keyword: 'Strange as it sounds',
          refs: [0],
          text: '形容词提前的 as 表示“虽然”，等于 Although it sounds strange。',
        },
        {
          kind: 'target',
          keyword: 'attracted',
          refs: [2],
          text: 'attract 的主语是有吸引力的事物；“我被吸引”要用被动 I was attracted to/by。',
          examples: [['I was attracted by the music.', '音乐把我吸引住了。']],
        },
        {
          kind: 'transfer',
          keyword: 'Adj. as …, …',
          refs: [0],
          text: '让步句的另一种写法，适合写在文章开头。',
          examples: [['Tired as he was, he kept walking.', '他虽然累，还是继续往前走。']],
        },
      ],
    },
  },
  {
    spelling: 'reveal',
    meaning: 'v. 揭示；透露；显露',
    example: ['The curtain rose to reveal a stage covered in real snow.', '大幕升起，露出铺满真雪的舞台。'],
    memory:
      '划分：re + veal\n针对第1个元素采用前缀法：[[re-]] 表示“反、去掉”\n针对第2个元素采用词形联想：veal 像 veil（面纱）\n联系单词的含义再综合考虑：掀开面纱，露出真面目 → 揭示',
    accumulation:
      '① [[re-]] 反、回：[[remove]] 移开、[[release]] 释放\n② 意思相近的词：[[expose]] 揭露、[[disclose]] 透露、[[exhibit]] 展出',
    etymology: '[[re-]] 反 + veal 面纱 → 揭开面纱 → 揭示',
    collocations: [
      ['reveal a secret', '泄露秘密'],
      ['reveal the truth', '揭示真相'],
      ['a revealing remark', '说漏嘴的话'],
    ],
    relations: {
      near_synonym: ['expose'],
      synonym: ['disclose'],
      antonym: ['conceal'],
      derivative: ['revelation'],
    },
    exams: [
      {
        text: [
          'X-rays revealed an older painting under the portrait.',
          'X 光显示，肖像下面还有一幅更早的画。',
        ],
      },
      {
        text: [
          'The study reveals that crows can remember a human face for years.',
          '研究表明，乌鸦能记住一张人脸好几年。',
        ],
        paper: ['gaokao', 2017],
      },
    ],
    long: {
      pieces: [
        ['Only on the last page ', '直到最后一页', 'adv', '时间状语'],
        ['does the author reveal ', '作者才透露', 'pred'],
        ['that the brave Lady Corisande, ', '勇敢的科丽桑德夫人', 'obj', '宾语从句'],
        ['whose diary we have been reading, ', '我们一直在读她的日记', 'attr', '定语从句'],
        ['was in fact a cat.', '其实是一只猫', 'obj', '宾语从句'],
      ],
      translation:
        '直到最后一页，作者才透露：我们一直在读的日记，主人是勇敢的科丽桑德夫人，而她其实是一只猫。',
      notes: [
        {
          kind: 'structure',
          refs: [0, 1],
          text: 'only 加状语放在句首，主句要部分倒装：does the author reveal。',
        },
        {
          kind: 'difficulty',
          keyword: 'Lady Corisande … was in fact a cat',
          refs: [2, 4],
          text: '从句的主语和谓语被 whose 从句隔开，要跳过中间连起来读。',
        },
        {
          kind: 'target',
          keyword: 'reveal',
          refs: [1],
          text: 'reveal 后面接 that 从句或名词；show 更口语，reveal 含有“原来不知道”的意思。',
          examples: [['She revealed that she was the writer.', '她透露自己就是作者。']],
        },
        {
          kind: 'transfer',
          keyword: 'Only … does/did …',
          refs: [0, 1],
          text: '制造悬念时很好用：先说“直到”，再说结果。',
          examples: [['Only then did I understand.', '那时我才明白。']],
        },
      ],
    },
  },
  {
    spelling: 'effective',
    meaning: 'adj. 有效的；生效的',
    example: [
      'The most effective alarm clock I know has four legs and is hungry.',
      '我知道的最管用的闹钟有四条腿，而且肚子饿。',
    ],
    memory:
      '划分：effect + ive\n针对第1个元素采用词形联想：[[effect]] 是“效果”\n针对第2个元素采用后缀法：[[-ive]] 表示“……的”\n联系单词的含义再综合考虑：有效果的 → 有效的。别和 [[efficient]] 弄混：effective 说管不管用，efficient 说省不省力。',
    accumulation:
      '① [[-fect-]] 做：[[affect]] 影响、[[perfect]] 完美的、[[defect]] 缺陷\n② [[-ive]] ……的：[[active]] 活跃的、[[passive]] 被动的',
    etymology: '[[ex-|ef-]] 出 + [[-fect-]] 做 + [[-ive]] ……的 → 做得出结果的 → 有效的',
    collocations: [
      ['effective against', '对……有效'],
      ['cost-effective', '划算的'],
      ['become effective', '生效'],
    ],
    relations: {
      near_synonym: ['efficient'],
      synonym: ['valid'],
      antonym: ['useless'],
      derivative: ['effect'],
    },
    exams: [
      {
        text: [
          'Drawing a picture is an effective way to remember a new word.',
          '画一幅画是记住新单词的有效办法。',
        ],
        paper: ['gaokao', 2019],
      },
      { text: ['The new rule becomes effective on the first of May.', '新规定五月一日起生效。'] },
    ],
    long: {
      pieces: [
        ['Of all the speeches made that night, ', '那晚的所有演讲中', 'adv', '范围状语'],
        ['the most effective ', '最有力的', 'subj'],
        ['was ', '是', 'pred'],
        ['that of little Wendeline, ', '小温德琳的', 'scomp', '表语'],
        ['who simply held up ', '她只是举起', 'attr', '定语从句'],
        ['a jar of brown liquid ', '一罐浑黄的液体', 'obj'],
        ['from the village well.', '从村里的井里打来的', 'attr', '后置定语'],
      ],
      translation:
        '那晚所有的演讲中，最有力的是小温德琳的：她只是举起一罐浑黄的液体，那是从村里的井中打来的。',
      notes: [
        {
          kind: 'structure',
          refs: [1, 2, 3],
          text: '主干是 the most effective was that of Wendeline；effective 后面省略了 speech。',
        },
        {
          kind: 'difficulty',
          keyword: 'that of',
          refs: [3],
          text: 'that 代替前面的 the speech，避免重复；复数时用 those of。',
        },
        {
          kind: 'target',
          keyword: 'effective',
          refs: [1],
          text: 'effective 看结果，efficient 看过程：方法有效是 effective，做得又快又省是 efficient。',
          examples: [['This medicine is effective against fever.', '这种药退烧有效。']],
        },
        {
          kind: 'transfer',
          keyword: 'Of all …, the most … was …',
          refs: [0, 1],
          text: '写“印象最深的”时，可以先划出范围，再说最高的那一个。',
          examples: [['Of all the gifts, the smallest was the best.', '所有礼物中，最小的那件最好。']],
        },
      ],
    },
  },
  {
    spelling: 'unite',
    meaning: 'v. 联合；团结',
    example: [
      'The two clubs united to save the last cinema in town.',
      '两个俱乐部联合起来，要保住镇上最后一家电影院。',
    ],
    memory:
      '划分：uni + te\n针对第1个元素采用前缀法：[[uni-]] 表示“一”\n联系单词的含义再综合考虑：很多人变成“一” → 联合、团结（想想校服 [[uniform]]：统一的样式，大家像一个整体）',
    accumulation:
      '① [[uni-]] 一：[[unity]] 统一、[[uniform]] 制服\n② 意思相近的词：[[combine]] 结合、[[join]] 连接、[[assemble]] 集合',
    etymology: '[[uni-]] 一 → 合成一体 → 联合、团结',
    collocations: [
      ['unite against', '联合起来对抗'],
      ['unite behind', '团结支持'],
      ['the United Nations', '联合国'],
    ],
    relations: { near_synonym: ['join'], synonym: ['combine'], antonym: ['divide'], derivative: ['unity'] },
    exams: [
      {
        text: [
          "Music united people who could not speak a word of each other's language.",
          '语言完全不通的人，因为音乐走到了一起。',
        ],
      },
      {
        text: [
          'When the flood came, the whole valley united to build a wall of sandbags.',
          '洪水来时，整个山谷的人齐心垒起一道沙袋墙。',
        ],
        paper: ['gaokao', 2016],
      },
    ],
    long: {
      pieces: [
        ['If the farmers of Upper and Lower Bracken ', '如果上、下布拉肯的农民', 'adv', '条件状语'],
        ['had not united ', '没有联合起来', 'adv', '条件状语'],
        ['in that dry summer, ', '在那个干旱的夏天', 'adv', '时间状语'],
        ['neither village ', '两个村子都不', 'subj'],
        ['would have had sufficient water ', '会有足够的水', 'pred'],
        ['to see the autumn.', '撑到秋天', 'adv', '结果状语'],
      ],
      translation: '那个干旱的夏天，要不是上、下布拉肯两村的农民联合起来，哪个村子的水都撑不到秋天。',
      notes: [
        {
          kind: 'structure',
          refs: [1, 4],
          text: '与过去事实相反的假设：从句用 had done，主句用 would have done。事实是他们联合了，也有水喝。',
        },
        {
          kind: 'difficulty',
          keyword: 'neither village',
          refs: [3],
          text: 'neither 表示“两者都不”，后面接单数名词，句子不再用 not。',
        },
        {
          kind: 'target',
          keyword: 'united',
          refs: [1],
          text: 'unite 多指人为共同目标团结起来；把东西合在一起用 combine。',
          examples: [['They united to fight the fire.', '他们联合起来救火。']],
        },
        {
          kind: 'culture',
          refs: [1],
          text: '许多组织和国家的名字里都有 united：联合国是 the United Nations，英国的全称以 the United Kingdom 开头。',
        },
        {
          kind: 'transfer',
          keyword: 'see the autumn',
          refs: [5],
          text: 'see 的主语可以是地点或物：“见证、撑到”。',
          examples: [['The old car will not see another winter.', '这辆老车撑不到下个冬天了。']],
        },
      ],
    },
  },
]
