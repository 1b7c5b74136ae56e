/*
 * Holds a second set of six vocabulary entries in the same shape, again as pure data built once
 * when the module loads. Short texts are pairs with English first and Chinese second, while the
 * long sentence is cut into tuples of English text, Chinese gloss, grammatical role and an
 * optional finer label. Since these tuples are told apart by position alone, swapping two strings
 * still satisfies a plain string type but puts the wrong language in the slot. The notes then
 * explain the sentence by citing tuple positions, and the full translation stands apart because
 * Chinese word order often differs from the pieces.
 */
import type { WordEntry } from '../types'

/**
 * A refs list may skip positions when a pattern is split: 'prevent' uses [3, 5] for "prevented …
 * from", passing over piece 4, "travelers ". Text fields carry their own markup, so keep it
 * intact: \n breaks lines, as between the noun and verb senses of 'progress', whose memory text
 * also ends with a Markdown image after a blank line. In [[-cept-|-cover-]] the bar separates a
 * root's base form from the spelling found in this word. The memory and etymology texts may
 * disagree on purpose: 'recover' is remembered through "cover", yet its etymology calls that
 * likeness a coincidence. The readonly array type blocks push and index assignment at compile time
 * only.
 */
export const day6: readonly WordEntry[] = [
  {
    spelling: 'recover',
    meaning: 'v. 恢复；痊愈；找回',
    example: ['He recovered from the flu in time for the dumplings.', '他流感好得正是时候，赶上了吃饺子。'],
    memory:
      '划分：re + cover\n针对第1个元素采用前缀法：[[re-]] 表示“再、回”\n针对第2个元素采用词形联想：cover 是“覆盖”\n联系单词的含义再综合考虑：伤口重新（re）被新皮盖住（cover）→ 痊愈、恢复',
    accumulation:
      '① [[re-]] 再、回：[[restore]] 恢复、[[renew]] 更新\n② [[-cept-]] 拿：[[accept]] 接受、[[capture]] 捕获、[[recovery]] 恢复',
    etymology:
      '[[re-]] 回 + [[-cept-|-cover-]] 拿 → 拿回来 → 找回、恢复\n它和 cover（覆盖）只是碰巧拼写相同。',
    collocations: [
      ['recover from', '从……中恢复'],
      ["recover one's strength", '恢复体力'],
      ['fully recovered', '完全康复'],
    ],
    relations: {
      near_synonym: ['heal'],
      synonym: ['restore'],
      antonym: ['deteriorate'],
      derivative: ['recovery'],
    },
    exams: [
      {
        text: [
          'It took the forest thirty years to recover from the fire.',
          '这片森林花了三十年才从火灾中恢复过来。',
        ],
        paper: ['gaokao', 2022],
      },
      {
        text: [
          'The police recovered the stolen bicycle from the bottom of the canal.',
          '警方从运河底下找回了被偷的自行车。',
        ],
      },
    ],
    long: {
      pieces: [
        [
          'While Anselm was recovering in the military hospital, ',
          '安塞尔姆在军队医院养伤时',
          'adv',
          '时间状语',
        ],
        ['a nurse ', '一名护士', 'subj'],
        ['taught ', '教', 'pred'],
        ['him ', '他', 'obj'],
        ['the names of the stars ', '星星的名字', 'obj'],
        ['that filled his window each night.', '每晚布满他窗口的', 'attr', '定语从句'],
      ],
      translation: '安塞尔姆在军队医院养伤时，一名护士教他认识了每晚布满窗口的星星。',
      notes: [
        {
          kind: 'structure',
          refs: [1, 2, 3, 4],
          text: 'teach 带两个宾语：教谁（him）和教什么（the names）。',
        },
        {
          kind: 'difficulty',
          keyword: 'that filled his window',
          refs: [5],
          text: '定语从句修饰的是 stars，不是 names，看意思：布满窗口的是星星。',
        },
        {
          kind: 'target',
          keyword: 'recovering',
          refs: [0],
          text: '“病愈”是 recover from an illness，不能说 recover an illness；recover 直接带宾语时是“找回”。',
          examples: [['She has recovered from her cold.', '她感冒好了。']],
        },
        {
          kind: 'transfer',
          keyword: 'While …, …',
          refs: [0],
          text: 'while 从句用进行时，表示主句的事在这段时间里发生。',
          examples: [['While I was cooking, the lights went out.', '我正做饭时停电了。']],
        },
      ],
    },
  },
  {
    spelling: 'prevent',
    meaning: 'v. 防止；阻止',
    example: [
      'A drop of oil will prevent the door from singing at night.',
      '滴一滴油，门夜里就不会吱呀唱歌了。',
    ],
    memory:
      '划分：pre + vent\n针对第1个元素采用前缀法：[[pre-]] 表示“在前”\n针对第2个元素采用词根法：[[-ven-|-vent-]] 表示“来”\n联系单词的含义再综合考虑：赶在坏事前面到来，把它拦住 → 防止',
    accumulation:
      '① [[pre-]] 在前、预先：[[predict]] 预测、[[prejudice]] 偏见\n② [[-ven-]] 来：[[invent]] 发明、[[convenient]] 方便的、[[prevention]] 预防',
    etymology: '[[pre-]] 在前 + [[-ven-|-vent-]] 来 → 抢先来到 → 防止',
    collocations: [
      ['prevent somebody from doing', '阻止某人做'],
      ['prevent disease', '预防疾病'],
      ['prevent accidents', '防止事故'],
    ],
    relations: {
      near_synonym: ['avoid'],
      synonym: ['hinder'],
      antonym: ['allow'],
      derivative: ['prevention'],
    },
    exams: [
      {
        text: [
          'Nothing could prevent the old man from watering his roses, not even rain.',
          '什么都拦不住老人给玫瑰浇水，下雨也不行。',
        ],
      },
      {
        text: [
          'The bridge has a special path that prevents deer from running onto the road.',
          '桥上有条专用通道，防止鹿跑到公路上。',
        ],
        paper: ['gaokao', 2018],
      },
    ],
    long: {
      pieces: [
        ['The bell that Brother Osric rang every evening ', '奥斯里克修士每晚敲的钟', 'subj'],
        ['did ', '做了', 'pred'],
        ['more than mark the hour: ', '比报时更多的事', 'obj'],
        ['it prevented ', '它防止', 'pred', '解释分句'],
        ['travelers ', '旅人', 'obj'],
        ['from losing their way ', '迷路', 'ocomp', '宾补'],
        ['in the fog.', '在雾中', 'adv', '地点状语'],
      ],
      translation: '奥斯里克修士每晚敲的钟，作用不只是报时，它还让雾中的旅人不致迷路。',
      notes: [
        {
          kind: 'structure',
          refs: [0, 1, 2],
          text: '主干是 The bell did more than mark the hour；冒号后面解释“不只”在哪里。',
        },
        {
          kind: 'difficulty',
          keyword: 'did more than mark the hour',
          refs: [1, 2],
          text: 'did 在这里是主要动词“做”，不是帮别的动词加强语气；do more than 加动词原形，意思是“不仅仅做了……”。',
        },
        {
          kind: 'target',
          keyword: 'prevented … from',
          refs: [3, 5],
          text: 'prevent somebody from doing：from 后面用动名词；from 有时可以省略，但 keep … from 里的 from 不能省。',
          examples: [['Good shoes prevent you from slipping.', '好鞋能防滑。']],
        },
        {
          kind: 'transfer',
          keyword: 'more than …: …',
          refs: [2, 3],
          text: '先抛出一句“不只是……”，再用冒号给出答案，句子有起伏。',
          examples: [['He was more than a teacher: he was a friend.', '他不只是老师，还是朋友。']],
        },
      ],
    },
  },
  {
    spelling: 'sympathy',
    meaning: 'n. 同情；赞同',
    example: [
      'I have every sympathy for anyone who has to wake a teenager.',
      '谁要是得叫醒青少年起床，我深表同情。',
    ],
    memory:
      '划分：sym + pathy\n针对第1个元素采用前缀法：[[syn-|sym-]] 表示“共同”\n针对第2个元素采用词根法：[[-path-]] 表示“感情、痛苦”\n联系单词的含义再综合考虑：你痛我也痛，感情相通 → 同情',
    accumulation:
      '① [[-path-]] 感情：[[sympathetic]] 同情的\n② 意思相近的词：[[pity]] 怜悯、[[compassion]] 同情、[[mercy]] 仁慈',
    etymology: '[[syn-|sym-]] 共同 + [[-path-]] 感情 → 感情相通 → 同情',
    collocations: [
      ['feel sympathy for', '同情'],
      ['express sympathy', '表示慰问'],
      ['in sympathy with', '支持；赞同'],
    ],
    relations: {
      near_synonym: ['pity'],
      synonym: ['compassion'],
      antonym: ['indifference'],
      derivative: ['sympathetic'],
    },
    exams: [
      {
        text: [
          'She listened with sympathy and did not once look at her watch.',
          '她满怀同情地听着，一次也没看表。',
        ],
        paper: ['gaokao', 2015],
      },
      { text: ['The letter expressed the sympathy of the whole class.', '这封信表达了全班同学的慰问。'] },
    ],
    long: {
      pieces: [
        ['What the widow Marchetti needed ', '寡妇马尔凯蒂需要的', 'subj', '主语从句'],
        ['was ', '是', 'pred'],
        ['neither sympathy ', '既不是同情', 'scomp', '表语'],
        ['nor encouragement ', '也不是鼓励', 'scomp', '表语'],
        ['but someone ', '而是有个人', 'scomp', '表语'],
        ['to carry firewood up the stairs ', '把柴火搬上楼', 'attr', '后置定语'],
        ['before winter came.', '在冬天到来之前', 'adv', '时间状语'],
      ],
      translation: '寡妇马尔凯蒂需要的，不是同情，也不是鼓励，而是有人赶在入冬前帮她把柴火搬上楼。',
      notes: [
        {
          kind: 'structure',
          refs: [0, 1, 2, 3, 4],
          text: 'what 从句作主语，was 后面是三个并列的表语：neither … nor … but …。',
        },
        {
          kind: 'difficulty',
          keyword: 'neither … nor … but',
          refs: [2, 3, 4],
          text: '前两项否定，but 引出真正需要的东西，意思是“而是”。',
        },
        {
          kind: 'target',
          keyword: 'sympathy',
          refs: [2],
          text: '“对谁的同情”用 sympathy for；sympathy 不可数，pity 语气上更居高临下。',
          examples: [['I feel great sympathy for her.', '我很同情她。']],
        },
        {
          kind: 'culture',
          keyword: 'sympathy',
          refs: [2],
          text: '英语国家的人得知朋友的亲人去世，会寄一张 sympathy card，写上一两句慰问的话。',
        },
        {
          kind: 'transfer',
          keyword: 'someone to do',
          refs: [4, 5],
          text: 'someone 后面用 to do，表示“有人来做……”。',
          examples: [['We need someone to feed the cat.', '我们需要有人来喂猫。']],
        },
      ],
    },
  },
  {
    spelling: 'flexible',
    meaning: 'adj. 灵活的；柔韧的',
    example: ['Cats are so flexible that they can sleep in a fruit bowl.', '猫身子软得能睡在果盘里。'],
    memory:
      '划分：flex + ible\n针对第1个元素采用词根法：[[-flect-|-flex-]] 表示“弯”\n针对第2个元素采用后缀法：[[-able|-ible]] 表示“能……的”\n联系单词的含义再综合考虑：能弯的 → 柔韧的；做事能转弯 → 灵活的',
    accumulation:
      '① [[-flect-]] 弯：[[reflect]] 反射、[[flexibility]] 灵活性\n② [[-able]] 能……的：[[responsible]] 负责的、[[incredible]] 难以置信的',
    etymology: '[[-flect-|-flex-]] 弯 + [[-able|-ible]] 能……的 → 能弯的 → 柔韧的、灵活的',
    collocations: [
      ['flexible working hours', '弹性工作时间'],
      ['a flexible plan', '灵活的计划'],
      ['be flexible about', '在……方面好商量'],
    ],
    relations: {
      near_synonym: ['adaptable'],
      synonym: ['elastic'],
      antonym: ['rigid'],
      derivative: ['flexibility'],
    },
    exams: [
      {
        text: [
          'Our plans are flexible, so come whenever the train lets you.',
          '我们的安排很灵活，火车几点到，你就几点来。',
        ],
      },
      {
        text: [
          'Young bamboo is flexible and bends under the snow without breaking.',
          '嫩竹子很柔韧，被雪压弯也不会折断。',
        ],
        paper: ['gaokao', 2021],
      },
    ],
    long: {
      pieces: [
        ['The rules of the house, ', '这座房子的规矩', 'subj'],
        ['as Grandmother Petrakis explained them, ', '照彼得拉基斯奶奶的解释', 'adv', '插入从句'],
        ['were ', '是', 'pred'],
        ['flexible ', '灵活的', 'scomp', '表语'],
        ['except for one: ', '只有一条例外', 'adv', '状语'],
        ['nobody ate alone.', '谁也不能一个人吃饭', 'appos', '同位语从句'],
      ],
      translation: '照彼得拉基斯奶奶的解释，家里的规矩都好商量，只有一条例外：谁也不能一个人吃饭。',
      notes: [
        {
          kind: 'structure',
          refs: [0, 2, 3],
          text: '主干是 The rules were flexible；as 从句是插进来的说明。',
        },
        {
          kind: 'difficulty',
          keyword: 'as … explained them',
          refs: [1],
          text: 'as 在这里是“按照……的说法”，不表示原因。',
        },
        {
          kind: 'target',
          keyword: 'flexible',
          refs: [3],
          text: 'flexible 既可以说身体和材料，也可以说安排和态度。',
          examples: [['My boss is flexible about holidays.', '老板对休假很好商量。']],
        },
        {
          kind: 'transfer',
          keyword: 'except for one:',
          refs: [4, 5],
          text: '先说“都可以”，再用 except for 和冒号引出唯一的例外。',
          examples: [['Everything was ready except for one thing: the bride.', '一切就绪，只差一样：新娘。']],
        },
      ],
    },
  },
  {
    spelling: 'progress',
    meaning: 'n. 进步；进展\nv. 进展；前进',
    example: [
      'Progress on the wall is slow because the builders keep stopping for tea.',
      '砌墙进展缓慢，因为工人们老停下来喝茶。',
    ],
    memory:
      '划分：pro + gress\n针对第1个元素采用前缀法：[[pro-]] 表示“向前”\n针对第2个元素采用词根法：[[-gress-]] 表示“走”\n联系单词的含义再综合考虑：一步步向前走 → 进步\n\n![走过一座山坡，前面还有一座](/media/img/progress.png)',
    accumulation:
      '① [[pro-]] 向前：[[produce]] 生产、[[project]] 项目、[[propose]] 提议\n② [[-gress-]] 走：[[aggressive]] 有进取心的、[[congress]] 代表大会',
    etymology: '[[pro-]] 向前 + [[-gress-]] 走 → 往前走 → 进步',
    collocations: [
      ['make progress in', '在……方面取得进步'],
      ['in progress', '进行中'],
      ['steady progress', '稳步进展'],
    ],
    relations: {
      near_synonym: ['development'],
      synonym: ['advance'],
      antonym: ['retreat'],
      derivative: ['progressive'],
    },
    exams: [
      {
        text: [
          'You will make more progress in ten minutes a day than in one long night.',
          '每天十分钟，比熬一个长夜进步更大。',
        ],
        paper: ['gaokao', 2017],
      },
      {
        text: [
          "The teacher writes home about the children's progress, not their mistakes.",
          '老师给家长写信，说的是孩子的进步，不是错误。',
        ],
      },
    ],
    long: {
      pieces: [
        ['Looking through forty years of records, ', '翻看四十年的记录', 'adv', '伴随状语'],
        ['the violin maker Sorrentino ', '提琴匠索伦蒂诺', 'subj'],
        ['saw ', '看到', 'pred'],
        ['how little progress he had made ', '自己进步多么小', 'obj', '宾语从句'],
        ['in any one year ', '在任何一年里', 'adv', '时间状语'],
        ['and how much in all.', '而总共又进步了多少', 'obj', '宾语从句'],
      ],
      translation:
        '提琴匠索伦蒂诺翻看四十年的工作记录，发现单看哪一年，自己都没多少进步，合起来却进步了那么多。',
      notes: [
        { kind: 'structure', refs: [1, 2, 3, 5], text: 'saw 后面有两个并列的 how 从句，形成对比。' },
        {
          kind: 'difficulty',
          keyword: 'how much in all',
          refs: [5],
          text: '这里省略了 progress he had made，补上就完整了。',
        },
        {
          kind: 'target',
          keyword: 'progress',
          refs: [3],
          text: 'progress 作名词时不可数，不说 a progress；“取得进步”固定用 make progress。',
          examples: [['She is making good progress in math.', '她数学进步很大。']],
        },
        {
          kind: 'transfer',
          keyword: 'how little … how much …',
          refs: [3, 5],
          text: '用一对反义词前后呼应，句子短而有力。',
          examples: [
            [
              'He told us how little he owned and how much he enjoyed it.',
              '他说自己拥有的很少，乐趣却很多。',
            ],
          ],
        },
      ],
    },
  },
  {
    spelling: 'produce',
    meaning: 'v. 生产；产生；出示\nn. 农产品',
    example: [
      'Three old hives produce more honey than the family can eat.',
      '三只旧蜂箱产的蜜，一家人都吃不完。',
    ],
    memory:
      '划分：pro + duce\n针对第1个元素采用前缀法：[[pro-]] 表示“向前”\n针对第2个元素采用词根法：[[-duc-]] 表示“引导”\n联系单词的含义再综合考虑：把东西引到人前来 → 生产、拿出来',
    accumulation:
      '① [[pro-]] 向前：[[promote]] 促进、[[proceed]] 继续进行\n② [[-duc-]] 引导：[[reduce]] 减少、[[product]] 产品、[[conduct]] 进行',
    etymology: '[[pro-]] 向前 + [[-duc-]] 引导 → 引到前面来 → 生产、出示',
    collocations: [
      ['produce results', '产生结果'],
      ['produce a ticket', '出示车票'],
      ['fresh produce', '新鲜农产品'],
    ],
    relations: {
      near_synonym: ['generate'],
      synonym: ['manufacture'],
      antonym: ['consume'],
      derivative: ['product'],
    },
    exams: [
      {
        text: [
          'The magician produced a live duck from an empty umbrella.',
          '魔术师从一把空伞里变出一只活鸭子。',
        ],
      },
      {
        text: [
          'The island produces all its electricity from wind and waves.',
          '这座岛的电全靠风力和海浪发出来。',
        ],
        paper: ['gaokao', 2019],
      },
    ],
    long: {
      pieces: [
        ['Poor as the soil was, ', '土地虽然贫瘠', 'adv', '让步状语'],
        ['the Abernathy sisters ', '阿伯纳西姐妹', 'subj'],
        ['produced ', '种出了', 'pred'],
        ['a pumpkin ', '一个南瓜', 'obj'],
        ['so large ', '如此之大', 'attr', '后置定语'],
        ['that it had to be transported to the fair ', '以致得被运到集市', 'adv', '结果状语'],
        ['on a fire engine.', '用消防车', 'adv', '方式状语'],
      ],
      translation: '土地虽然贫瘠，阿伯纳西姐妹却种出了一个巨型南瓜，最后只好用消防车运到集市上。',
      notes: [
        { kind: 'structure', refs: [1, 2, 3], text: '主干是 the sisters produced a pumpkin。' },
        {
          kind: 'difficulty',
          keyword: 'Poor as the soil was',
          refs: [0],
          text: '等于 Although the soil was poor，形容词提到 as 前面表示让步。',
        },
        {
          kind: 'target',
          keyword: 'produced',
          refs: [2],
          text: 'produce 作动词重音在后，作名词（农产品）重音在前。',
          examples: [
            ['The farm produces rice and sells its produce online.', '农场种稻子，农产品在网上卖。'],
          ],
        },
        {
          kind: 'transfer',
          keyword: 'so large that …',
          refs: [4, 5],
          text: '别只说 very large，说说大到了什么地步。',
          examples: [['The cake was so tall that it leaned.', '蛋糕高得都歪了。']],
        },
      ],
    },
  },
]
