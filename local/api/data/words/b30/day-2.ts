/*
 * Holds one batch of English vocabulary entries for Chinese-speaking learners as a plain constant
 * array, with no functions and no work at load time beyond building the literals. Each entry goes
 * from a headword with its gloss and memory aids, through related words and exam sentences, to one
 * long sentence cut into pieces. The notes under that sentence refer back to the pieces by
 * zero-based position, so the two lists must be edited together. The import is type-only and
 * erased at compile time, so WordEntry checks the shape here but adds no runtime dependency.
 */
import type { WordEntry } from '../types'

/**
 * Joining the English halves of `pieces` in order must give the whole sentence, so trailing spaces
 * matter: 'Okafor ' plus 'observed ' would run together without them. `refs` count those pieces
 * from 0: for 'observe', [1, 2, 3] selects 'Okafor ', 'observed ' and 'the same family of monkeys
 * '. Inserting a piece at the front would turn that into [2, 3, 4]. A target note's keyword is the
 * form used in the sentence, so 'reduce' is noted under 'reduced'. The annotation makes the
 * compiler check the tuples and strings like 'adv' against WordEntry; `readonly` blocks push or
 * element assignment at compile time but freezes nothing at runtime.
 */
export const day2: readonly WordEntry[] = [
  {
    spelling: 'observe',
    meaning: 'v. 观察；注意到；遵守；评论说',
    example: [
      'If you observe the ants closely, you will see that they never collide.',
      '仔细观察蚂蚁，你会发现它们从不相撞。',
    ],
    memory:
      '划分：ob + serve\n针对第1个元素采用前缀法：[[ob-]] 表示“对着”\n针对第2个元素采用词根法：[[-serv-]] 表示“留意、保持”\n联系单词的含义再综合考虑：眼睛对着它，一直留着意 → 观察；一直守着规矩 → 遵守',
    accumulation:
      '① [[ob-]] 对着：[[obvious]] 明显的、[[object]] 物体\n② [[-serv-]] 保持：[[preserve]] 保存、[[reserve]] 保留',
    etymology: '[[ob-]] 对着 + [[-serv-]] 留意、保持 → 对着看、守着做 → 观察、遵守',
    collocations: [
      ['observe the rules', '遵守规则'],
      ['observe a change in', '注意到……的变化'],
      ['observe a festival', '庆祝节日'],
    ],
    relations: {
      near_synonym: ['notice'],
      synonym: ['monitor'],
      antonym: ['ignore'],
      derivative: ['observation'],
    },
    exams: [
      {
        text: [
          'By observing the stars, the girl taught herself to tell the time at night.',
          '女孩靠观察星星，学会了在夜里判断时间。',
        ],
        paper: ['gaokao', 2019],
      },
      { text: ['Visitors are asked to observe a minute of silence at noon.', '中午请来访者静默一分钟。'] },
    ],
    long: {
      pieces: [
        ['Sitting behind a curtain of leaves, ', '坐在树叶织成的帘子后面', 'adv', '伴随状语'],
        ['Okafor ', '奥卡福', 'subj'],
        ['observed ', '观察', 'pred'],
        ['the same family of monkeys ', '同一个猴子家庭', 'obj'],
        ['for eleven years ', '整整十一年', 'adv', '时间状语'],
        ['before he published a single paragraph.', '之后才发表了一段文字', 'adv', '时间状语从句'],
      ],
      translation: '奥卡福躲在浓密的树叶后面，把同一个猴子家庭观察了十一年，才发表了第一段文字。',
      notes: [
        {
          kind: 'structure',
          refs: [1, 2, 3],
          text: '主干是 Okafor observed the monkeys；前后的状语交代姿势、时间和耐心。',
        },
        {
          kind: 'difficulty',
          keyword: 'before he published a single paragraph',
          refs: [5],
          text: 'before 在这里译成“……之后才……”更顺，突出等待之久。',
        },
        {
          kind: 'target',
          keyword: 'observed',
          refs: [2],
          text: 'observe 指长时间、有目的地看，比 see 和 notice 更专注。',
          examples: [['Doctors observed the patient overnight.', '医生对病人观察了一整夜。']],
        },
        {
          kind: 'transfer',
          keyword: 'Sitting behind …, Okafor …',
          refs: [0, 1],
          text: '分词放句首，它的逻辑主语必须和主句主语一致：是 Okafor 坐着。',
          examples: [['Walking home, I found a wallet.', '走路回家时，我捡到一个钱包。']],
        },
      ],
    },
  },
  {
    spelling: 'confident',
    meaning: 'adj. 自信的；确信的',
    example: ['She walked onto the ice as confident as a penguin.', '她走上冰面，像只企鹅一样自信。'],
    memory:
      '划分：con + fid + ent\n针对第2个元素采用词根法：[[-fid-]] 表示“相信”\n针对第3个元素采用后缀法：[[-ent]] 表示“……的”\n联系单词的含义再综合考虑：完完全全（con）相信自己的 → 自信的',
    accumulation:
      '① [[-fid-]] 相信：[[confidence]] 信心\n② [[-ent]] ……的：[[current]] 当前的、[[efficient]] 高效的',
    etymology: '[[con-]] 完全 + [[-fid-]] 相信 + [[-ent]] ……的 → 完全相信的 → 自信的',
    collocations: [
      ['be confident of success', '有信心成功'],
      ['feel confident about', '对……有信心'],
      ['quietly confident', '胸有成竹'],
    ],
    relations: {
      near_synonym: ['positive'],
      synonym: ['certain'],
      antonym: ['doubtful'],
      derivative: ['confidence'],
    },
    exams: [
      {
        text: [
          'He is confident that the old bridge will last another winter.',
          '他确信那座老桥还能再撑一个冬天。',
        ],
      },
      {
        text: [
          'After a month of practice, the shy boy became a confident speaker.',
          '练习一个月后，那个害羞的男孩能自信地发言了。',
        ],
        paper: ['gaokao', 2016],
      },
    ],
    long: {
      pieces: [
        [
          'However confident Captain Sorley sounded on the radio, ',
          '不管索利船长在无线电里听上去多么自信',
          'adv',
          '让步状语',
        ],
        ['his hands ', '他的双手', 'subj'],
        ['were shaking ', '在颤抖', 'pred'],
        ['so badly ', '如此厉害', 'adv', '程度状语'],
        ['that he could hardly hold the map.', '以致几乎拿不住地图', 'adv', '结果状语'],
      ],
      translation: '不管索利船长在无线电里听上去多么自信，他的手其实抖得几乎拿不住地图。',
      notes: [
        {
          kind: 'structure',
          refs: [1, 2],
          text: '主干是 his hands were shaking，前面的 however 从句与它形成对比。',
        },
        {
          kind: 'difficulty',
          keyword: 'However confident … sounded',
          refs: [0],
          text: 'however 后面紧跟形容词，意思是“无论多么”，不是“然而”。',
        },
        {
          kind: 'target',
          keyword: 'confident',
          refs: [0],
          text: 'confident 放在 sound、feel、look 后面作表语；“对……有信心”用 confident of 或 about。',
          examples: [['I feel confident about tomorrow.', '我对明天很有信心。']],
        },
        {
          kind: 'transfer',
          keyword: 'so badly that',
          refs: [3, 4],
          text: 'badly 在这里不是“糟糕地”，而是“厉害地”。',
          examples: [['My feet hurt so badly that I took off my shoes.', '脚疼得厉害，我把鞋脱了。']],
        },
      ],
    },
  },
  {
    spelling: 'permit',
    meaning: 'v. 允许；使成为可能\nn. 许可证',
    example: ['Dogs are permitted on the beach after six in the evening.', '傍晚六点以后可以带狗上沙滩。'],
    memory:
      '划分：per + mit\n针对第1个元素采用前缀法：[[per-]] 表示“通过”\n针对第2个元素采用词根法：[[-mit-]] 表示“送”\n联系单词的含义再综合考虑：挥挥手，把你送过关卡 → 允许',
    accumulation:
      '① [[per-]] 通过、彻底：[[perform]] 执行、[[persuade]] 说服\n② [[-mit-]] 送：[[admit]] 准许进入、[[submit]] 提交、[[commit]] 承诺',
    etymology: '[[per-]] 通过 + [[-mit-]] 送 → 放行 → 允许',
    collocations: [
      ['permit somebody to do something', '允许某人做某事'],
      ['weather permitting', '天气允许的话'],
      ['a parking permit', '停车证'],
    ],
    relations: {
      near_synonym: ['approve'],
      synonym: ['allow'],
      antonym: ['forbid'],
      derivative: ['permission'],
    },
    exams: [
      {
        text: [
          'Students are not permitted to use phones during lunch, so they have started to talk.',
          '午饭时不准用手机，学生们于是聊起天来。',
        ],
        paper: ['gaokao', 2015],
      },
      {
        text: [
          'Time permitting, we will visit the lighthouse on the way back.',
          '时间允许的话，我们回程去看灯塔。',
        ],
      },
    ],
    long: {
      pieces: [
        ['The law ', '那条法律', 'subj'],
        ['that permitted Lord Aldric to collect taxes ', '允许奥尔德里克勋爵收税的', 'attr', '定语从句'],
        ['also required ', '也要求', 'pred'],
        ['him ', '他', 'obj'],
        ['to repair the roads, ', '修路', 'ocomp', '宾补'],
        ['a duty ', '一项义务', 'appos', '同位语'],
        ['he preferred to forget.', '他宁愿忘掉的', 'attr', '定语从句'],
      ],
      translation: '那条允许奥尔德里克勋爵收税的法律，也要求他修路，这项义务他却宁愿忘掉。',
      notes: [
        {
          kind: 'structure',
          refs: [0, 2, 3, 4],
          text: '主干是 The law required him to repair the roads；that 从句夹在主语和谓语之间。',
        },
        {
          kind: 'difficulty',
          keyword: 'a duty he preferred to forget',
          refs: [5, 6],
          text: 'a duty 是对前面整件事（修路）的补充说明，后面省略了 that。',
        },
        {
          kind: 'target',
          keyword: 'permitted',
          refs: [1],
          text: 'permit somebody to do 和 require somebody to do 结构相同，这句话正好让两个词一前一后对照。',
          examples: [['The guard permitted us to enter.', '门卫允许我们进去。']],
        },
        {
          kind: 'transfer',
          keyword: '…, a duty he preferred to forget',
          refs: [5, 6],
          text: '句末加一个名词短语来评论前面的事，简洁又有味道。',
          examples: [
            [
              'He sang at breakfast, a habit we soon came to love.',
              '他早饭时爱唱歌，我们很快就喜欢上了他这习惯。',
            ],
          ],
        },
      ],
    },
  },
  {
    spelling: 'visible',
    meaning: 'adj. 看得见的；明显的',
    example: [
      'On a clear night the comet is visible without a telescope.',
      '晴朗的夜里，不用望远镜就能看见那颗彗星。',
    ],
    memory:
      '划分：vis + ible\n针对第1个元素采用词根法：[[-vid-|-vis-]] 表示“看”\n针对第2个元素采用后缀法：[[-able|-ible]] 表示“能……的”\n联系单词的含义再综合考虑：能被看到的 → 看得见的\n\n![天晴了，远处的山和太阳都看得见](/media/img/visible.png)',
    accumulation:
      '① [[-vid-]] 看：[[vision]] 视力、[[evidence]] 证据\n② [[-able]] 能……的：[[durable]] 耐用的、[[capable]] 有能力的',
    etymology: '[[-vid-|-vis-]] 看 + [[-able|-ible]] 能……的 → 看得见的',
    collocations: [
      ['clearly visible', '清晰可见'],
      ['visible to the naked eye', '肉眼可见'],
      ['barely visible', '几乎看不见'],
    ],
    relations: {
      near_synonym: ['obvious'],
      synonym: ['apparent'],
      antonym: ['invisible'],
      derivative: ['vision'],
    },
    exams: [
      {
        text: [
          'The scar on the tree is still visible after sixty years.',
          '六十年过去，树上的疤痕仍看得见。',
        ],
      },
      {
        text: [
          'From the top of the tower, the sea was visible as a thin silver line.',
          '从塔顶望去，海是一条细细的银线。',
        ],
        paper: ['gaokao', 2021],
      },
    ],
    long: {
      pieces: [
        ['So thin was the ice on Lake Morwen ', '莫温湖上的冰薄得', 'scomp', '倒装表语'],
        ['that the fish below ', '以致冰下的鱼', 'adv', '结果状语'],
        ['were clearly visible, ', '清晰可见', 'adv', '结果状语'],
        ['which ', '这一点', 'attr', '定语从句'],
        ['made the children applaud ', '让孩子们鼓起掌来', 'attr', '定语从句'],
        ['and their parents retreat.', '也让父母们往后退', 'attr', '定语从句'],
      ],
      translation: '莫温湖上的冰薄得连冰下的鱼都看得清清楚楚，孩子们见了直鼓掌，父母们却吓得往后退。',
      notes: [
        {
          kind: 'structure',
          refs: [0],
          text: '正常语序是 The ice was so thin that …；把 so thin 提到句首，was 和 the ice 就要倒过来。',
        },
        {
          kind: 'difficulty',
          keyword: 'which made …',
          refs: [3, 4, 5],
          text: 'which 指前面整件事（鱼看得清清楚楚），不是指 fish。',
        },
        {
          kind: 'target',
          keyword: 'visible',
          refs: [2],
          text: 'visible 多作表语；说“对谁可见”用 visible to。',
          examples: [['The sign is visible to every driver.', '每个司机都看得见那块牌子。']],
        },
        {
          kind: 'transfer',
          keyword: 'So … was … that …',
          refs: [0],
          text: '想让描写更有力，可以这样倒装。',
          examples: [['So loud was the music that the windows shook.', '音乐响得窗户都在震。']],
        },
      ],
    },
  },
  {
    spelling: 'generous',
    meaning: 'adj. 慷慨的；丰富的',
    example: [
      'The cook was generous with the noodles and even more generous with the chili.',
      '厨师面给得多，辣椒给得更多。',
    ],
    memory:
      'gene（基因）+ rous。\n好像大方刻在基因里，见人就想给 → 慷慨的。\n词根的本义也差不多：出身（[[-gen-]]）好的人应当大方。',
    accumulation:
      '① [[-gen-]] 出生、产生：[[gentle]] 温和的、[[genius]] 天才\n② [[-ous]] ……的：[[curious]] 好奇的、[[precious]] 珍贵的',
    etymology: '[[-gen-]] 出生 + [[-ous]] ……的 → 出身高贵、气度大的 → 慷慨的',
    collocations: [
      ["generous with one's time", '不吝惜时间'],
      ['a generous offer', '优厚的提议'],
      ['a generous helping', '满满一大份'],
    ],
    relations: {
      near_synonym: ['considerate'],
      synonym: ['liberal'],
      antonym: ['selfish'],
      derivative: ['generosity'],
    },
    exams: [
      {
        text: [
          "A generous stranger paid for the old man's medicine and left without a word.",
          '一位好心的陌生人替老人付了药钱，一声不响地走了。',
        ],
        paper: ['gaokao', 2018],
      },
      { text: ['It was generous of her to share the prize with her rivals.', '她把奖金分给对手，真大方。'] },
    ],
    long: {
      pieces: [
        ['Old Fennimore, ', '老费尼莫尔', 'subj'],
        ['whom everyone took for a poor man, ', '人人都以为他很穷', 'attr', '定语从句'],
        ['turned out ', '原来', 'pred'],
        ['to be so generous ', '是如此慷慨', 'scomp', '表语'],
        ['that half the village ', '以致半个村子的人', 'adv', '结果状语'],
        ['had studied at his expense.', '都是靠他出钱念的书', 'adv', '结果状语'],
      ],
      translation: '人人都以为老费尼莫尔是个穷人，没想到他慷慨得很，半个村子的人都是靠他出钱念的书。',
      notes: [
        {
          kind: 'structure',
          refs: [0, 2, 3],
          text: '主干是 Old Fennimore turned out to be generous；whom 从句说的是大家原来的误会。',
        },
        {
          kind: 'difficulty',
          keyword: 'took for',
          refs: [1],
          text: 'take A for B 是“把 A 当成 B”，whom 是 took 的宾语。',
        },
        {
          kind: 'target',
          keyword: 'generous',
          refs: [3],
          text: '说人大方用 generous；“在某方面不吝啬”用 generous with，“对谁慷慨”用 generous to。',
          examples: [['He is generous to his students.', '他对学生很大方。']],
        },
        {
          kind: 'transfer',
          keyword: 'at his expense',
          refs: [5],
          text: "at somebody's expense 是“由某人付钱”，也可以指“拿某人取乐”，要看上下文。",
          examples: [["We ate at the company's expense.", '我们吃饭是公司出的钱。']],
        },
      ],
    },
  },
  {
    spelling: 'reduce',
    meaning: 'v. 减少；降低；使沦为',
    example: [
      'Turn down the heat and reduce the sauce until it coats a spoon.',
      '把火关小，酱汁收到能挂住勺子为止。',
    ],
    memory:
      '划分：re + duce\n针对第1个元素采用前缀法：[[re-]] 表示“往回”\n针对第2个元素采用词根法：[[-duc-]] 表示“引导”\n联系单词的含义再综合考虑：把数字往回引 → 减少',
    accumulation:
      '① [[re-]] 回、再：[[recover]] 恢复、[[reject]] 拒绝\n② [[-duc-]] 引导：[[produce]] 生产、[[introduce]] 介绍、[[educate]] 教育',
    etymology: '[[re-]] 回 + [[-duc-]] 引导 → 往回引 → 减少',
    collocations: [
      ['reduce the cost', '降低成本'],
      ['reduce stress', '缓解压力'],
      ['reduce by half', '减少一半'],
      ['be reduced to tears', '忍不住哭了'],
    ],
    relations: {
      near_synonym: ['diminish'],
      synonym: ['decrease'],
      antonym: ['increase'],
      derivative: ['reduction'],
    },
    exams: [
      {
        text: [
          'Planting trees along the road reduced the noise by a third.',
          '路边种树以后，噪声减少了三分之一。',
        ],
      },
      {
        text: [
          'To reduce waste, the school kitchen now lets students choose the size of their meal.',
          '为了减少浪费，学校食堂现在让学生自己选饭量。',
        ],
        paper: ['gaokao', 2020],
      },
    ],
    long: {
      pieces: [
        ['By asking every family ', '通过请每个家庭', 'adv', '方式状语'],
        ['to give up just one plastic bag a day, ', '每天少用一个塑料袋', 'adv', '方式状语'],
        ['Mayor Lindqvist ', '林奎斯特市长', 'subj'],
        ['reduced ', '减少了', 'pred'],
        ["the town's waste ", '全镇的垃圾', 'obj'],
        ['more than any policy had done.', '比任何政策的效果都大', 'adv', '比较状语'],
      ],
      translation: '林奎斯特市长只请每家每天少用一个塑料袋，减少的垃圾就比靠任何政策都多。',
      notes: [
        { kind: 'structure', refs: [2, 3, 4], text: "主干是 Mayor Lindqvist reduced the town's waste。" },
        {
          kind: 'difficulty',
          keyword: 'more than any policy had done',
          refs: [5],
          text: "done 代替 reduced the town's waste，避免重复；用 had done 是因为政策在前。",
        },
        {
          kind: 'target',
          keyword: 'reduced',
          refs: [3],
          text: 'reduce to 是“减少到”，reduce by 是“减少了”，一字之差，意思不同。',
          examples: [['The price was reduced by ten yuan to fifty.', '价格降了十元，降到五十元。']],
        },
        {
          kind: 'transfer',
          keyword: 'By asking …, Mayor …',
          refs: [0, 2],
          text: 'by doing 放句首，先说办法，再说成果。',
          examples: [['By starting early, we avoided the heat.', '我们早早出发，避开了暑热。']],
        },
      ],
    },
  },
]
