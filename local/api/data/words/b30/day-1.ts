/*
 * Holds the entries of six words as plain data, with no logic of its own. Each entry goes from a
 * short example and memory text through word parts, collocations, related words and exam sentences
 * to one long sentence cut into pieces with notes. That last part has the form that analysisOf
 * reads: it turns the pieces into segments and sorts the notes by kind. Sentences stand in pairs,
 * English first and Chinese second. In the double-bracket markup a bar separates two forms, as
 * where the etymology of achieve sets -capit- beside -chiev-, the shape found in this word.
 */
import type { WordEntry } from '../types'

/**
 * The refs of a note count pieces from 0: for respect, [1, 3, 4] picks "the students", "respected"
 * and "him". Splitting, joining or moving a piece therefore means recounting the refs of that
 * sentence. Pieces put together in order give the full sentence, so each but the last ends in a
 * space. A piece is text, gloss, role and, where given, a label; subj, pred, obj, scomp and ocomp
 * mark the backbone, attr and adv do not. The word studied should stand whole inside one piece,
 * and the first piece containing it is taken as the target.
 */
export const day1: readonly WordEntry[] = [
  {
    spelling: 'respect',
    meaning: 'v. 尊敬；尊重\nn. 尊敬；（某个）方面',
    example: [
      'Good friends respect each other even when they disagree.',
      '好朋友就算意见不合，也会彼此尊重。',
    ],
    memory:
      '划分：re + spect\n针对第1个元素采用前缀法：[[re-]] 表示“再、回”\n针对第2个元素采用词根法：[[-spect-]] 表示“看”\n联系单词的含义再综合考虑：遇到敬佩的人，走过去了还要一再回头看 → 尊敬',
    accumulation:
      '① [[re-]] 再、回：[[reduce]] 减少、[[reject]] 拒绝\n② [[-spect-]] 看：[[inspect]] 检查、[[expect]] 期待、[[suspect]] 怀疑',
    etymology:
      '[[re-]] 一再、回 + [[-spect-]] 看 → 一再回头看 → 看重 → 尊敬\n名词的“方面”来自“看的角度”：in this respect 就是“从这个角度看”。',
    collocations: [
      ['show respect for', '对……表示尊重'],
      ["earn somebody's respect", '赢得某人的尊重'],
      ['in every respect', '在各个方面'],
      ['with respect to', '关于；至于'],
    ],
    relations: {
      near_synonym: ['admire'],
      synonym: ['honor'],
      antonym: ['despise'],
      derivative: ['respectful', 'respective'],
    },
    exams: [
      {
        text: [
          'Students who feel respected by their teachers are more willing to ask questions in class.',
          '感到被老师尊重的学生，更愿意在课堂上提问。',
        ],
        paper: ['gaokao', 2019],
      },
      {
        text: [
          'The old doctor won the respect of the whole village by never refusing a patient.',
          '这位老医生从不拒绝病人，赢得了全村人的尊敬。',
        ],
      },
    ],
    long: {
      pieces: [
        ['Although Mercer rarely raised his voice, ', '虽然默瑟很少提高嗓门', 'adv', '让步状语'],
        ['the students ', '学生们', 'subj'],
        ['who worked in his laboratory ', '在他实验室工作的', 'attr', '定语从句'],
        ['respected ', '尊敬', 'pred'],
        ['him ', '他', 'obj'],
        ['because he listened to every idea ', '因为他认真听每一个想法', 'adv', '原因状语'],
        ['they offered.', '他们提出的', 'attr', '定语从句'],
      ],
      translation:
        '虽然默瑟很少提高嗓门，在他实验室工作的学生却都尊敬他，因为他们提出的每一个想法他都认真听。',
      notes: [
        {
          kind: 'structure',
          refs: [1, 3, 4],
          text: '先找主干，再看枝叶。①主干只有四个词：the students respected him。②前面的 although 从句说明“尽管怎样”。③后面的 because 从句说明“为什么”。',
        },
        {
          kind: 'difficulty',
          keyword: 'who worked in his laboratory',
          refs: [2],
          text: '定语从句把主语和谓语隔开了。读到 worked 时不要急着当成主句的谓语，真正的谓语是后面的 respected。',
        },
        {
          kind: 'difficulty',
          keyword: 'every idea they offered',
          refs: [5, 6],
          text: 'they offered 前省略了 that，它修饰 idea，而不是另起一句。',
        },
        {
          kind: 'target',
          keyword: 'respected',
          refs: [3],
          text: 'respect 直接带宾语，后面不加 to 或 for；作名词时才说 respect for somebody。',
          examples: [['We all have great respect for her.', '我们都非常尊敬她。']],
        },
        {
          kind: 'transfer',
          keyword: "rarely raise one's voice",
          refs: [0],
          text: '“从不大声说话”可以这样写，比 speak quietly 更有画面。',
          examples: [['My grandfather never raised his voice at us.', '爷爷从来没有冲我们大声说过话。']],
        },
      ],
    },
  },
  {
    spelling: 'achieve',
    meaning: 'v. 达到；实现；取得（成就）',
    example: ['With patience you can achieve more than with strength.', '靠耐心能做成的事，比靠力气多。'],
    memory:
      '把 achieve 拆成 a（一个）+ chieve（像 chief，首领）。\n一步步往上走，终于成了“一个首领” → 达到目标、取得成就。\n\n![山坡一层高过一层](/media/img/achieve.png)',
    accumulation:
      '① [[-capit-]] 头：[[capital]] 首都、[[captain]] 队长\n② 同样表示“做成”的词：[[accomplish]] 完成、[[attain]] 达到',
    etymology: '[[ad-|a-]] 朝向 + [[-capit-|-chiev-]] 头 → 把事情一路做到“头” → 达到、实现',
    collocations: [
      ['achieve a goal', '实现目标'],
      ['achieve success', '取得成功'],
      ['achieve a balance', '达到平衡'],
      ['a sense of achievement', '成就感'],
    ],
    relations: {
      near_synonym: ['attain'],
      synonym: ['accomplish'],
      antonym: ['fail'],
      derivative: ['achievement'],
    },
    exams: [
      {
        text: [
          'She achieved her dream of becoming a pilot at the age of forty-five.',
          '她四十五岁时实现了当飞行员的梦想。',
        ],
        paper: ['gaokao', 2018],
      },
      { text: ['You cannot achieve lasting change in a single week.', '持久的改变不可能一周就实现。'] },
    ],
    long: {
      pieces: [
        ['What Halden achieved in his short life ', '哈尔登在短暂一生中取得的成就', 'subj', '主语从句'],
        ['surprised ', '使……吃惊', 'pred'],
        ['even his teachers, ', '甚至是他的老师们', 'obj'],
        ['who had once advised him ', '他们曾劝他', 'attr', '定语从句'],
        ['to give up biology.', '放弃生物学', 'ocomp', '宾补'],
      ],
      translation: '哈尔登在短暂的一生中取得的成就，连他的老师都感到吃惊，而他们当年还劝他放弃生物学。',
      notes: [
        {
          kind: 'structure',
          refs: [0, 1, 2],
          text: '整句的主语不是一个词，而是 what 引导的从句；主干是 What … surprised his teachers。',
        },
        {
          kind: 'difficulty',
          keyword: 'What … achieved',
          refs: [0],
          text: 'what 从句有两个身份。①在外面，整个从句作主句的主语。②在里面，what 等于 the things that，作 achieved 的宾语，所以 achieved 后面不能再加宾语。',
        },
        {
          kind: 'difficulty',
          keyword: 'advised him to give up',
          refs: [3, 4],
          text: 'advise somebody to do：不定式说明“劝他做什么”。',
        },
        {
          kind: 'target',
          keyword: 'achieved',
          refs: [0],
          text: 'achieve 的宾语是目标或成果（a goal, success），不说 achieve a place 表示“到达某地”，那要用 reach。',
          examples: [['They finally achieved their goal.', '他们终于实现了目标。']],
        },
        {
          kind: 'transfer',
          keyword: 'surprise even …',
          refs: [1, 2],
          text: '用 even 引出最不可能吃惊的人，能突出成就之大。',
          examples: [['The soup surprised even the cook.', '这汤连厨师自己都没想到会这么好。']],
        },
      ],
    },
  },
  {
    spelling: 'benefit',
    meaning: 'n. 好处；益处\nv. 使受益；得益',
    example: [
      'The whole street benefits from the shade of that old tree.',
      '整条街都沾了那棵老树的光，有阴凉可乘。',
    ],
    memory:
      '划分：bene + fit\n针对第1个元素采用前缀法：[[bene-]] 表示“好”\n针对第2个元素采用词形联想：fit 是“合适”\n联系单词的含义再综合考虑：又好又合适的东西，当然让人受益',
    accumulation: '① [[bene-]] 好：[[beneficial]] 有益的\n② [[-fect-]] 做：[[profit]] 利润、[[effect]] 效果',
    etymology: '[[bene-]] 好 + [[-fect-|-fit-]] 做 → 做好事 → 好处、使受益',
    collocations: [
      ['benefit from', '从……中受益'],
      ['for the benefit of', '为了……的利益'],
      ['of great benefit to', '对……大有好处'],
      ['the benefit of the doubt', '姑且相信'],
    ],
    relations: {
      near_synonym: ['profit'],
      synonym: ['advantage'],
      antonym: ['harm'],
      derivative: ['beneficial'],
    },
    exams: [
      {
        text: [
          'Regular exercise brings benefits that no medicine can replace.',
          '经常锻炼带来的好处，什么药都代替不了。',
        ],
      },
      {
        text: [
          'Both the farmers and the birds benefit from the new way of planting rice.',
          '新的种稻方法让农民和鸟儿都得到了好处。',
        ],
        paper: ['gaokao', 2021],
      },
    ],
    long: {
      pieces: [
        ['According to a study ', '根据一项研究', 'adv', '状语'],
        ['carried out by Dr Ravenna, ', '由拉文纳博士开展的', 'attr', '后置定语'],
        ['people ', '人们', 'subj'],
        ['who sleep seven hours a night ', '每晚睡七小时的', 'attr', '定语从句'],
        ['benefit ', '受益', 'pred'],
        ['not only in mood ', '不仅在情绪上', 'adv', '状语'],
        ['but also in memory.', '而且在记忆力上', 'adv', '状语'],
      ],
      translation: '根据拉文纳博士的一项研究，每晚睡七小时的人，不仅情绪更好，记忆力也会受益。',
      notes: [
        {
          kind: 'structure',
          refs: [2, 4],
          text: '主干只有两个词：people benefit。前面的 according to 交代来源，后面的 not only … but also … 说明在哪些方面。',
        },
        {
          kind: 'difficulty',
          keyword: 'carried out by Dr Ravenna',
          refs: [1],
          text: '过去分词短语修饰 study，相当于 which was carried out by …。',
        },
        {
          kind: 'target',
          keyword: 'benefit',
          refs: [4],
          text: '这里 benefit 作不及物动词，“受益”；说从什么当中受益要加 from。',
          examples: [['Children benefit from reading aloud.', '孩子能从朗读中受益。']],
        },
        {
          kind: 'transfer',
          keyword: 'not only in … but also in …',
          refs: [5, 6],
          text: '两个并列部分形式要一致：前面用了 in，后面也要用 in。',
          examples: [
            ['She is strict not only with others but also with herself.', '她不仅对别人严格，对自己也严格。'],
          ],
        },
      ],
    },
  },
  {
    spelling: 'encourage',
    meaning: 'v. 鼓励；促进',
    example: [
      'My coach encouraged me to finish the race, even if I had to walk.',
      '教练鼓励我跑完全程，哪怕走也要走到终点。',
    ],
    memory:
      '划分：en + courage\n针对第1个元素采用前缀法：[[en-]] 表示“使有”\n针对第2个元素采用词基法：[[courage（词基）|courage]] 是“勇气”\n联系单词的含义再综合考虑：把勇气放进别人心里 → 鼓励',
    accumulation:
      '① [[en-]] 使：[[endanger]] 使遭受危险、[[enlarge]] 放大\n② [[courage（词基）|courage]] 勇气：[[discourage]] 使泄气、[[encouragement]] 鼓励',
    etymology: '[[en-]] 使有 + [[courage（词基）|courage]] 勇气 → 给人勇气 → 鼓励',
    collocations: [
      ['encourage somebody to do something', '鼓励某人做某事'],
      ['encourage creativity', '激发创造力'],
      ['feel encouraged by', '因……受到鼓舞'],
    ],
    relations: {
      near_synonym: ['support'],
      synonym: ['inspire'],
      antonym: ['discourage'],
      derivative: ['encouragement'],
    },
    exams: [
      {
        text: [
          'The program encourages children to grow their own vegetables.',
          '这个项目鼓励孩子们自己种菜。',
        ],
        paper: ['gaokao', 2020],
      },
      {
        text: [
          'It is easier to encourage a good habit than to break a bad one.',
          '鼓励好习惯比改掉坏习惯容易。',
        ],
      },
    ],
    long: {
      pieces: [
        ['When the orchestra refused to hire her, ', '当乐团不肯录用她时', 'adv', '时间状语'],
        ['it was her neighbor Bellamy ', '是她的邻居贝拉米', 'subj', '强调主语'],
        ['who encouraged ', '鼓励', 'pred'],
        ['her ', '她', 'obj'],
        ['to play in the street, ', '在街头演奏', 'ocomp', '宾补'],
        [
          'where thousands of strangers heard her.',
          '在那里成千上万的陌生人听到了她的琴声',
          'attr',
          '定语从句',
        ],
      ],
      translation: '乐团不肯录用她时，是邻居贝拉米鼓励她到街头演奏，结果成千上万的陌生人听到了她的琴声。',
      notes: [
        {
          kind: 'structure',
          refs: [1, 2, 3, 4],
          text: 'it was … who … 是强调句，去掉它们就是 Her neighbor Bellamy encouraged her to play in the street。',
        },
        {
          kind: 'difficulty',
          keyword: 'it was … who',
          refs: [1, 2],
          text: '这里的 it 不指任何东西，who 也不是在修饰 Bellamy，而是用来突出“正是他”。',
        },
        {
          kind: 'target',
          keyword: 'encouraged',
          refs: [2],
          text: 'encourage somebody to do：宾语后面用带 to 的不定式，不用 encourage somebody doing。',
          examples: [['They encouraged us to ask questions.', '他们鼓励我们提问。']],
        },
        {
          kind: 'transfer',
          keyword: 'it was … who …',
          refs: [1, 2],
          text: '想强调“是谁做的”，就用这个句型。',
          examples: [['It was my sister who found the key.', '找到钥匙的是我妹妹。']],
        },
        {
          kind: 'culture',
          keyword: 'play in the street',
          refs: [4],
          text: '街头演奏在许多城市很常见，听众把钱放进琴盒。英式英语管这叫 busking。',
        },
      ],
    },
  },
  {
    spelling: 'protect',
    meaning: 'v. 保护；防护',
    example: [
      'A thick coat of snow protects the young wheat from frost.',
      '厚厚的积雪像棉被，保护麦苗不受霜冻。',
    ],
    memory:
      '划分：pro + tect\n针对第1个元素采用前缀法：[[pro-]] 表示“向前”\n针对第2个元素采用词根法：[[-tect-]] 表示“遮盖”\n联系单词的含义再综合考虑：冲到前面，张开双臂把人遮住 → 保护',
    accumulation:
      '① [[pro-]] 向前：[[progress]] 进步、[[promote]] 促进\n② [[-tect-]] 遮盖：[[detect]] 察觉、[[protection]] 保护',
    etymology: '[[pro-]] 向前 + [[-tect-]] 遮盖 → 在前面遮挡 → 保护',
    collocations: [
      ['protect somebody from', '保护某人免受'],
      ['protect the environment', '保护环境'],
      ['a protected species', '受保护的物种'],
    ],
    relations: {
      near_synonym: ['guard'],
      synonym: ['defend'],
      antonym: ['attack'],
      derivative: ['protection'],
    },
    exams: [
      { text: ['Wear a hat to protect your eyes from the sun.', '戴顶帽子，别让太阳伤了眼睛。'] },
      {
        text: [
          'Local people have worked for decades to protect the cranes and their lake.',
          '几十年来，当地人一直在保护鹤群和它们栖息的湖泊。',
        ],
        paper: ['gaokao', 2022],
      },
    ],
    long: {
      pieces: [
        ['The wall ', '那道墙', 'subj'],
        ['that Empress Oriana built along the river ', '奥丽安娜女皇沿河修建的', 'attr', '定语从句'],
        ['was meant ', '本来是用来', 'pred'],
        ['to protect the city from attack, ', '保护城市免受攻击', 'scomp', '主补'],
        ['yet it has saved far more lives ', '但它救下了多得多的生命', 'pred', '并列分句'],
        ['by holding back floods.', '靠的是挡住洪水', 'adv', '方式状语'],
      ],
      translation: '奥丽安娜女皇沿河修的那道墙，本意是保护城市免受攻击，可它挡住洪水救下的人，要多得多。',
      notes: [
        {
          kind: 'structure',
          refs: [0, 2, 4],
          text: 'yet 连接两个并列分句：前半句说本意，后半句说实际效果。',
        },
        {
          kind: 'difficulty',
          keyword: 'was meant to',
          refs: [2],
          text: 'be meant to do 表示“本来打算用来做……”，常暗示结果不一样。',
        },
        {
          kind: 'target',
          keyword: 'protect … from',
          refs: [3],
          text: 'protect 后面先说保护谁，再用 from 说防什么。',
          examples: [['The roof protects us from the rain.', '屋顶为我们挡雨。']],
        },
        {
          kind: 'transfer',
          keyword: 'save far more lives by doing',
          refs: [4, 5],
          text: 'by doing 说明方法；far 用来加强比较级。',
          examples: [['You can learn far more by listening.', '多听能学到多得多的东西。']],
        },
      ],
    },
  },
  {
    spelling: 'create',
    meaning: 'v. 创造；造成',
    example: [
      'Children can create a whole world out of two cardboard boxes.',
      '孩子用两只纸箱就能造出一个世界。',
    ],
    memory: 'create 里藏着 ate（吃了）。\n吃饱了才有力气创造；想起 ate，结尾就不会拼错。',
    accumulation:
      '① [[-cresc-]] 生长、产生：[[increase]] 增加、[[concrete]] 具体的\n② [[-ate]] 动词：[[generate]] 产生、[[celebrate]] 庆祝',
    etymology: '[[-cresc-|-cre-]] 产生 + [[-ate]] 动词 → 使产生 → 创造',
    collocations: [
      ['create a problem', '造成问题'],
      ['create jobs', '创造就业机会'],
      ['create an atmosphere', '营造气氛'],
      ['create space for', '为……腾出空间'],
    ],
    relations: {
      near_synonym: ['produce'],
      synonym: ['invent'],
      antonym: ['destroy'],
      derivative: ['creative'],
    },
    exams: [
      {
        text: [
          'The artist created a huge map of the city using only bottle tops.',
          '这位艺术家只用瓶盖就拼出了一幅巨大的城市地图。',
        ],
        paper: ['gaokao', 2017],
      },
      {
        text: [
          'A single careless word can create a misunderstanding that lasts for years.',
          '一句不经意的话，可能造成持续多年的误会。',
        ],
      },
    ],
    long: {
      pieces: [
        ['Using nothing but sand and water, ', '只用沙子和水', 'adv', '方式状语'],
        ['the sculptor Tamsin Vale ', '雕塑家塔姆辛·韦尔', 'subj'],
        ['created ', '创造了', 'pred'],
        ['a palace so detailed ', '一座如此精细的宫殿', 'obj'],
        ['that visitors were afraid ', '以致游客担心', 'adv', '结果状语'],
        ['to breathe near it.', '在它旁边呼吸', 'adv', '状语'],
      ],
      translation: '雕塑家塔姆辛·韦尔只用沙子和水，就造出一座精细无比的宫殿，游客连在旁边呼吸都怕把它吹坏。',
      notes: [
        {
          kind: 'structure',
          refs: [1, 2, 3],
          text: '主干是 the sculptor created a palace，其余都在说怎样造、精细到什么程度。',
        },
        {
          kind: 'difficulty',
          keyword: 'so detailed that',
          refs: [3, 4],
          text: 'so … that … 表示“如此……以致……”；a palace so detailed 里的 detailed 放在名词后面修饰它。',
        },
        {
          kind: 'target',
          keyword: 'created',
          refs: [2],
          text: 'create 强调做出原本没有的东西；批量生产产品要用 produce 或 manufacture。',
          examples: [['She created a new kind of puzzle.', '她创造了一种新的拼图。']],
        },
        {
          kind: 'transfer',
          keyword: 'nothing but',
          refs: [0],
          text: 'nothing but 等于 only，但语气更强。',
          examples: [['He ate nothing but rice for a week.', '整整一周他只吃米饭。']],
        },
      ],
    },
  },
]
