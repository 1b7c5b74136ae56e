/*
 * Supplies the twelve words of the book `cards`, which between them show what a word may carry or
 * lack, from `decide` with relations, exam sentences and an analysis down to `thunder` with a
 * meaning alone. entries.ts collects the list, books.ts puts the spellings in this order on a
 * single Day, and library.ts turns each entry into a full word. There an omitted memory text
 * becomes null and omitted exams an empty list. Names in double square brackets become links, and
 * those in the etymology also decide to which word parts the word belongs.
 */
import type { WordEntry } from './types'

/**
 * The order counts, since the library test finds cards by place: `decide` at 0, `run` at 9. The
 * pieces of a long sentence are joined without a separator, hence their trailing spaces, and refs
 * count pieces from 0, so refs 1 and 2 of `decide` are "decided " and "to leave ". `direction`
 * gives its own sentence, whose comma its pieces lack, and the test expects this one analysis to
 * fail. A related word needs an entry with a meaning, which rules out `serendipity`, and a
 * sentence must hold its word or an inflected form.
 */
export const cardsWords: readonly WordEntry[] = [
  {
    spelling: 'decide',
    meaning: 'v. 决定；下决心；裁决',
    example: [
      'We could not decide between the two kittens, so we took both.',
      '两只小猫难以取舍，我们就都抱回了家。',
    ],
    memory:
      '划分：de + cide\n针对第1个元素采用前缀法：[[de-]] 表示“向下”\n针对第2个元素采用词根法：[[-cid-]] 表示“切”，剪刀 [[scissors]] 里也藏着它\n联系单词的含义再综合考虑：犹豫的线一刀剪断，不再回头 → 决定',
    accumulation:
      '① [[de-]] 向下、离开：[[decline]] 下降、[[depend]] 依靠\n② [[-cid-]] 切：[[precise]] 精确的、[[decision]] 决定',
    etymology: '[[de-]] 向下 + [[-cid-]] 切 → 一刀切下去 → 决定',
    collocations: [
      ['decide on', '选定'],
      ['decide against', '决定不……'],
      ['decide for oneself', '自己拿主意'],
      ['be decided by', '由……决定'],
    ],
    relations: {
      near_synonym: ['determine'],
      synonym: ['conclude'],
      antonym: ['hesitate'],
      derivative: ['decision'],
    },
    exams: [
      {
        text: [
          'He decided to walk to school every day and ended up knowing all the neighbors.',
          '他决定每天走路上学，结果认识了所有的邻居。',
        ],
        paper: ['gaokao', 2020],
      },
      {
        text: [
          'The weather will decide whether we eat indoors or outdoors.',
          '在屋里吃还是在外面吃，要看天气。',
        ],
      },
    ],
    long: {
      pieces: [
        ['She ', '她', 'subj'],
        ['decided ', '决定', 'pred'],
        ['to leave ', '离开', 'obj'],
        ['before the rain began.', '在下雨之前', 'adv', '时间状语'],
      ],
      translation: '她决定趁雨还没下就走。',
      notes: [
        {
          kind: 'structure',
          refs: [0, 1, 2],
          text: '主干是 She decided to leave，句末的 before 从句说明什么时候离开。',
        },
        {
          kind: 'difficulty',
          keyword: 'decided to leave',
          refs: [1, 2],
          text: 'to leave 是 decided 的宾语：“决定”的内容是“离开”。',
        },
        {
          kind: 'difficulty',
          keyword: 'before the rain began',
          refs: [3],
          text: 'before 从句用一般过去时；按中文习惯，可以译成“趁雨还没下”。',
        },
        {
          kind: 'target',
          keyword: 'decided',
          refs: [1],
          text: 'decide 后面接 to do，不接 doing。',
          examples: [['They decided to stay.', '他们决定留下。']],
        },
      ],
    },
  },
  {
    spelling: 'remember',
    meaning: 'v. 记得；记住；缅怀',
    example: ['Remember to feed the fish while we are away.', '我们不在家时，记得喂鱼。'],
    memory:
      '划分：re + member\n针对第1个元素采用前缀法：[[re-]] 表示“再”\n针对第2个元素采用词根法：[[-memor-|-memb-]] 表示“记得”\n联系单词的含义再综合考虑：再一次想起来 → 记得',
    etymology: '[[re-]] 再 + [[-memor-|-memb-]] 记得 → 再次想起 → 记得',
    collocations: [
      ['remember to do', '记得去做'],
      ['remember doing', '记得做过'],
      ['remember somebody to', '代……向……问好'],
    ],
    relations: { near_synonym: ['recognize'], derivative: ['memory'] },
    long: {
      pieces: [
        ['Nobody in the village ', '村里没有人', 'subj'],
        ['remembered ', '记得', 'pred'],
        ['who had planted the great oak, ', '是谁种下那棵大橡树', 'obj', '宾语从句'],
        ['but everyone claimed ', '但人人都声称', 'pred', '并列分句'],
        ['it was a relative.', '那是自家的亲戚', 'obj', '宾语从句'],
      ],
      translation: '村里没人记得那棵大橡树是谁种的，可人人都说是自家亲戚。',
      notes: [
        { kind: 'structure', refs: [0, 1, 3], text: 'but 连接两个分句：没人记得，人人都说。' },
        {
          kind: 'target',
          keyword: 'remembered',
          refs: [1],
          text: 'remember to do 是“记得要去做”，remember doing 是“记得做过”。',
          examples: [['I remember locking the door.', '我记得锁过门了。']],
        },
      ],
    },
  },
  {
    spelling: 'distance',
    meaning: 'n. 距离；远处',
    example: ['In the distance a single light moved across the hill.', '远处，一点灯光在山坡上移动。'],
    memory:
      '划分：dis + stance\n针对第1个元素采用前缀法：[[dis-]] 表示“分开”\n针对第2个元素采用词根法：[[-stat-|-st-]] 表示“站”\n联系单词的含义再综合考虑：两个人分开站着 → 中间有了距离',
    etymology: '[[dis-]] 分开 + [[-stat-|-st-]] 站 + [[-ance]] 名词 → 分开站 → 距离',
    collocations: [
      ['in the distance', '在远处'],
      ["keep one's distance", '保持距离'],
      ['within walking distance', '走路就能到'],
    ],
    exams: [
      {
        text: [
          "The school is within walking distance if you don't mind two hills.",
          '要是不嫌翻两座山，走路就能到学校。',
        ],
        paper: ['gaokao', 2016],
      },
      { text: ['Distance made the two friends write longer letters.', '距离让两个朋友的信越写越长。'] },
    ],
  },
  {
    spelling: 'direction',
    meaning: 'n. 方向；指导；（复数）说明',
    example: [
      'I asked three people for directions and visited three new streets.',
      '我向三个人问了路，结果逛了三条没去过的街。',
    ],
    memory:
      '划分：di + rect + ion\n针对第2个元素采用词根法：[[-rect-]] 表示“直”\n联系单词的含义再综合考虑：一直指过去的那一头 → 方向',
    etymology: '[[dis-|di-]] 分开 + [[-rect-]] 直 + [[-tion|-ion]] 名词 → 直直指去 → 方向',
    collocations: [
      ['in the direction of', '朝……方向'],
      ['a sense of direction', '方向感'],
      ['under the direction of', '在……指导下'],
    ],
    exams: [
      {
        text: [
          'My sense of direction is so poor that I get lost in the supermarket.',
          '我方向感差得在超市里都会迷路。',
        ],
      },
      {
        text: ['Follow the directions on the box and add water slowly.', '按盒子上的说明做，慢慢加水。'],
        paper: ['gaokao', 2018],
      },
    ],
    long: {
      sentence: 'The wind changed direction, and the boats turned for home.',
      pieces: [
        ['The wind ', '风', 'subj'],
        ['changed ', '改变', 'pred'],
        ['direction ', '方向', 'obj'],
        ['and the boats turned for home.', '船只掉头回家', 'pred', '并列分句'],
      ],
      translation: '风向一变，船就掉头回家了。',
      notes: [
        { kind: 'structure', refs: [0, 1, 2, 3], text: 'and 连接两个先后发生的动作。' },
        { kind: 'target', keyword: 'direction', refs: [2], text: 'change direction 中间不加冠词。' },
      ],
    },
  },
  {
    spelling: 'instrument',
    meaning: 'n. 乐器；仪器；工具',
    example: ['The smallest instrument in the band makes the most noise.', '乐队里最小的乐器，动静最大。'],
    memory:
      '划分：in + stru + ment\n针对第2个元素采用词根法：[[-struct-|-stru-]] 表示“建造”\n联系单词的含义再综合考虑：用来造东西的家伙 → 工具、仪器；造出音乐的 → 乐器',
    etymology: '[[in-]] 里面 + [[-struct-|-stru-]] 建造 + [[-ment]] 名词 → 用来建造的东西 → 工具',
    collocations: [
      ['a musical instrument', '乐器'],
      ['surgical instruments', '手术器械'],
      ['an instrument of change', '推动变革的工具'],
    ],
    exams: [
      {
        text: ['She can play seven instruments but cannot read music.', '她会演奏七种乐器，却不识谱。'],
        paper: ['gaokao', 2019],
      },
      { text: ['The pilot trusted his instruments, not his eyes.', '飞行员相信的是仪表，不是自己的眼睛。'] },
    ],
    silent: true,
  },
  {
    spelling: 'ice cream',
    meaning: 'n. 冰激凌',
    example: [
      'The ice cream melted before we had agreed on who would get the last spoon.',
      '最后一勺归谁还没商量好，冰激凌就化了。',
    ],
  },
  {
    spelling: 'a.m.',
    meaning: 'adv. 上午；午前',
    example: [
      'The bakery opens at 5 a.m. and the line forms at four.',
      '面包店早上五点开门，四点就有人排队。',
    ],
  },
  {
    spelling: 'pneumonoultramicroscopicsilicovolcanoconiosis',
    meaning: 'n. 肺尘病；火山硅肺病（因吸入极细的硅尘而患的肺病）',
    example: [
      'The spelling contest ended when someone wrote pneumonoultramicroscopicsilicovolcanoconiosis without a mistake.',
      '有人一个字母不差地写出了“火山硅肺病”，拼写比赛就此结束。',
    ],
    etymology:
      'pneumon 肺 + ultra 极 + [[micro-]] 小 + [[-scop-]] 看 + silico 硅 + volcano 火山 + coni 尘 + osis 病 → 由火山灰里的极细硅尘引起的肺病',
  },
  {
    spelling: 'disproportionately',
    meaning: 'adv. 不成比例地；过大或过小地',
    example: [
      "The puppy's ears are disproportionately large, like two borrowed sails.",
      '小狗的耳朵大得不成比例，像借来的两片帆。',
    ],
    etymology:
      '[[dis-]] 不 + [[pro-]] 按照 + [[-part-|-port-]] 部分 + [[-tion|-ion]] 名词 + [[-ate]] ……的 + [[-ly]] ……地 → 各部分不相称地 → 不成比例地',
    exams: [
      {
        text: [
          'Rising food prices hurt poor families disproportionately.',
          '食品涨价，穷人家受的影响格外大。',
        ],
      },
    ],
  },
  {
    spelling: 'run',
    meaning:
      'v. 跑；奔跑；（机器）运转；经营；管理；（颜色）掉色；流淌；竞选；（公共汽车等）行驶\nn. 跑步；（一段）路程；一连串',
    shortMeaning: 'v. 跑；经营',
    example: ['My grandmother runs a hotel for dogs.', '我奶奶开了一家狗狗旅馆。'],
  },
  { spelling: 'thunder', meaning: 'n. 雷；雷声\nv. 打雷；轰隆作响' },
  {
    spelling: 'serendipity',
    meaning: null,
    example: [
      'By pure serendipity, the two lost brothers sat down on the same bench.',
      '纯属机缘巧合，两个失散的兄弟坐到了同一张长椅上。',
    ],
  },
]
