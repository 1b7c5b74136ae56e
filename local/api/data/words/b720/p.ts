/*
 * Provides the vocabulary entries for words beginning with p, from paragraph to purpose, as
 * ready-made data that needs no set-up or call order. A reader of the array gets display text in
 * Chinese and English together with derivations whose bracketed parts can be picked out by a
 * parser. Large families such as pre- and pro- run through neighbouring entries, so their shared
 * forms have to stay spelled alike. The Chinese gloss after a part is fitted to the word at hand
 * and can differ between entries: per- is 彻底 in perfect, 每 in percentage and 通过 in permission.
 */
import type { WordEntry } from '../types'

/**
 * Roots that look alike are kept apart by the form before the bar. Passage has plain -pass- for
 * 通过, while passion and passive have -pati-|-pass- for feeling or enduring; shortening the latter
 * to -pass- would merge two roots. Hyphens matter too: par- in pardon is a variant of the prefix
 * per-, but -par- in prepare is a root. In meaning, a newline separates parts of speech and a
 * full-width semicolon separates senses, so pardon yields a noun line and a verb line. The
 * readonly type stops edits to the array at compile time, but nothing freezes it at run time.
 */
export const words: readonly WordEntry[] = [
  {
    spelling: 'paragraph',
    meaning: 'n. 段落',
    example: ['Read the first paragraph aloud and then close the book.', '朗读第一段，然后合上书。'],
    etymology: '[[-graph-]] 写 → 原指写在旁边的分段记号 → 段落',
  },
  {
    spelling: 'pardon',
    meaning: 'n. 原谅；赦免\nv. 原谅',
    example: ['I beg your pardon, I thought this seat was free.', '对不起，我以为这个座位没人。'],
    etymology: '[[per-|par-]] 彻底 + [[-don-]] 给 → 彻底给予宽恕 → 原谅',
  },
  {
    spelling: 'participate',
    meaning: 'v. 参加；参与',
    example: [
      'Over two hundred villagers participated in cleaning the river.',
      '两百多位村民参加了河道清理。',
    ],
    etymology: '[[-part-]] 部分 + [[-cept-|-cip-]] 拿 + [[-ate]] 动词 → 拿一份 → 参与',
  },
  {
    spelling: 'particular',
    meaning: 'adj. 特定的；讲究的',
    example: [
      'Is there a particular reason why you are wearing a raincoat indoors?',
      '你在屋里穿雨衣，有什么特别的原因吗？',
    ],
    etymology: '[[-part-]] 部分 + [[-ary|-ar]] ……的 → 其中一小部分的 → 特定的',
  },
  {
    spelling: 'partner',
    meaning: 'n. 伙伴；搭档',
    example: ['My tennis partner is eighty and never misses a ball.', '我的网球搭档八十岁了，从不漏球。'],
    etymology: '[[-part-]] 部分 + [[-er]] 人 → 各占一份的人 → 伙伴',
  },
  {
    spelling: 'passage',
    meaning: 'n. 通道；（文章）一段',
    example: ['A secret passage leads from the library to the kitchen.', '一条秘密通道从书房通到厨房。'],
    etymology: '[[-pass-]] 通过 + [[-age]] 名词 → 通过的地方 → 通道',
  },
  {
    spelling: 'passenger',
    meaning: 'n. 乘客',
    example: [
      'Every passenger clapped when the plane finally touched the ground.',
      '飞机终于着地时，乘客们都鼓起掌来。',
    ],
    etymology: '[[-pass-]] 通过 + [[-er]] 人 → 路过的人 → 乘客',
  },
  {
    spelling: 'passion',
    meaning: 'n. 激情；酷爱',
    example: ['Her passion for maps began with a treasure hunt.', '她对地图的痴迷始于一次寻宝游戏。'],
    etymology: '[[-pati-|-pass-]] 感受 + [[-tion|-ion]] 名词 → 强烈的感受 → 激情',
  },
  {
    spelling: 'passive',
    meaning: 'adj. 被动的；消极的',
    example: ["Don't be a passive listener; ask at least one question.", '别只是被动地听，至少提一个问题。'],
    etymology: '[[-pati-|-pass-]] 忍受 + [[-ive]] ……的 → 只会承受的 → 被动的',
  },
  {
    spelling: 'patient',
    meaning: 'adj. 有耐心的\nn. 病人',
    example: ['You have to be patient if you want to photograph a kingfisher.', '想拍到翠鸟，就得有耐心。'],
    etymology: '[[-pati-]] 忍受 + [[-ent]] ……的 → 能忍受的 → 有耐心的',
  },
  {
    spelling: 'patriotic',
    meaning: 'adj. 爱国的',
    example: [
      'He is not only patriotic on holidays; he votes in every election.',
      '他爱国不只在节日里，每次选举他都去投票。',
    ],
    etymology: '[[-patr-]] 父 + [[-ic]] ……的 → 爱父辈土地的 → 爱国的',
  },
  {
    spelling: 'pedestrian',
    meaning: 'n. 行人\nadj. 步行的',
    example: ['The old bridge is open to pedestrians only.', '老桥只对行人开放。'],
    etymology: '[[-ped-]] 脚 + [[-ian]] 人 → 用脚走路的人 → 行人',
  },
  {
    spelling: 'percentage',
    meaning: 'n. 百分比',
    example: [
      'What percentage of your day do you spend looking at a screen?',
      '你一天里有百分之几的时间在看屏幕？',
    ],
    etymology: '[[per-]] 每 + [[-cent-]] 百 + [[-age]] 名词 → 每一百份里占几份 → 百分比',
  },
  {
    spelling: 'perfect',
    meaning: 'adj. 完美的；完全正确的',
    example: ['A cloudy day is perfect for taking portraits.', '阴天最适合拍人像。'],
    etymology: '[[per-]] 彻底 + [[-fect-]] 做 → 做得彻底 → 完美的',
  },
  {
    spelling: 'perform',
    meaning: 'v. 表演；执行',
    example: [
      'The street band performs every Sunday beside the fountain.',
      '这支街头乐队每周日在喷泉边演出。',
    ],
    etymology: '[[per-]] 彻底 + [[-form-]] 形状 → 把样子做到底 → 执行、表演',
  },
  {
    spelling: 'permanent',
    meaning: 'adj. 永久的；固定的',
    example: ['This ink is permanent, so mind your sleeves.', '这种墨水洗不掉，当心袖子。'],
    etymology: '[[per-]] 一直 + [[-man-]] 留 + [[-ent]] ……的 → 一直留着的 → 永久的',
  },
  {
    spelling: 'permission',
    meaning: 'n. 允许；许可',
    example: ['You need written permission to take photographs in the temple.', '在寺里拍照需要书面许可。'],
    etymology: '[[per-]] 通过 + [[-mit-|-miss-]] 送 + [[-tion|-ion]] 名词 → 放行 → 允许',
  },
  {
    spelling: 'perspective',
    meaning: 'n. 视角；看问题的角度',
    example: [
      'Living abroad gave him a new perspective on his own country.',
      '在国外生活让他用新的眼光看待自己的国家。',
    ],
    etymology: '[[per-]] 贯穿 + [[-spect-]] 看 + [[-ive]] 名词 → 一眼看穿的方式 → 视角',
  },
  {
    spelling: 'persuade',
    meaning: 'v. 说服；劝说',
    example: [
      'I persuaded my father to try the roller coaster, and he went twice.',
      '我说服爸爸去坐过山车，结果他坐了两次。',
    ],
    etymology: '[[per-]] 彻底 + [[-suad-]] 劝 → 劝到底 → 说服',
  },
  {
    spelling: 'philosophy',
    meaning: 'n. 哲学；人生观',
    example: ['"Eat first, worry later" is my uncle\'s philosophy.', '“先吃饭，再发愁”是我叔叔的人生哲学。'],
    etymology: '[[-phil-]] 爱 + [[-soph-]] 智慧 → 爱智慧 → 哲学',
  },
  {
    spelling: 'photograph',
    meaning: 'n. 照片\nv. 给……拍照',
    example: ['In the photograph my mother is younger than I am now.', '照片上的妈妈比我现在还年轻。'],
    etymology: '[[-photo-]] 光 + [[-graph-]] 写、画 → 用光画下来 → 照片',
  },
  {
    spelling: 'physical',
    meaning: 'adj. 身体的；物理的',
    example: ['Moving house is the best physical exercise I know.', '搬家是我知道的最好的体育锻炼。'],
    etymology: '[[-phys-]] 身体、自然 + [[-ic]] ……的 + [[-al]] ……的 → 身体的',
  },
  {
    spelling: 'physician',
    meaning: 'n. 内科医生',
    example: ['The physician prescribed rest, soup and a good book.', '医生开的方子是休息、喝汤和一本好书。'],
    etymology: '[[-phys-]] 身体 + [[-ian]] 人 → 看身体的人 → 医生',
  },
  {
    spelling: 'pity',
    meaning: 'n. 同情；遗憾\nv. 同情',
    example: ['What a pity that the bakery closes on Mondays!', '面包店周一不开门，真遗憾！'],
  },
  {
    spelling: 'pleasant',
    meaning: 'adj. 令人愉快的',
    example: ['We had a pleasant conversation about nothing in particular.', '我们随意闲聊，聊得很愉快。'],
    etymology: '[[-plac-|-pleas-]] 使高兴 + [[-ant]] ……的 → 使人高兴的',
  },
  {
    spelling: 'policy',
    meaning: 'n. 政策；方针',
    example: [
      'It is our policy to answer every letter within two days.',
      '两天之内回复每封来信是我们的规矩。',
    ],
    etymology: '[[-polis-|-polic-]] 城市 → 治理城市的办法 → 政策',
  },
  {
    spelling: 'political',
    meaning: 'adj. 政治的',
    example: ['They agree on football and avoid political topics.', '他们对足球看法一致，不谈政治话题。'],
    etymology: '[[-polis-|-polit-]] 城市 + [[-ic]] ……的 + [[-al]] ……的 → 管理城邦的 → 政治的',
  },
  {
    spelling: 'popular',
    meaning: 'adj. 受欢迎的；大众的',
    example: [
      'The most popular seat in the library is beside the radiator.',
      '图书馆里最抢手的座位在暖气旁边。',
    ],
    etymology: '[[-popul-]] 人民 + [[-ary|-ar]] ……的 → 人民喜欢的 → 受欢迎的',
  },
  {
    spelling: 'population',
    meaning: 'n. 人口',
    example: [
      'The population of the village doubles during the lantern festival.',
      '灯会期间，村里的人口翻一番。',
    ],
    etymology: '[[-popul-]] 人民 + [[-tion|-ation]] 名词 → 人口',
  },
  {
    spelling: 'positive',
    meaning: 'adj. 积极的；肯定的',
    example: ['Her positive attitude spread through the whole ward.', '她的乐观感染了整个病房。'],
    etymology: '[[-pos-]] 放 + [[-ive]] ……的 → 放定了的 → 肯定的',
  },
  {
    spelling: 'postpone',
    meaning: 'v. 推迟',
    example: ['The picnic was postponed until the field dried out.', '野餐推迟到草地干了再办。'],
    etymology: '[[post-]] 后 + [[-pos-|-pon-]] 放 → 往后放 → 推迟',
  },
  {
    spelling: 'potential',
    meaning: 'n. 潜力\nadj. 潜在的',
    example: [
      'The coach saw potential in a boy who kept falling over.',
      '教练在一个老是摔跤的男孩身上看到了潜力。',
    ],
    etymology: '[[-pot-]] 能力 + [[-al]] ……的 → 有能力但还没显出来的 → 潜在的',
  },
  {
    spelling: 'precious',
    meaning: 'adj. 珍贵的',
    example: ['The most precious thing in the box was a milk tooth.', '盒子里最珍贵的是一颗乳牙。'],
    etymology: '[[-prec-]] 价值 + [[-ous]] ……的 → 有价值的 → 珍贵的',
  },
  {
    spelling: 'precise',
    meaning: 'adj. 精确的；准确的',
    example: ["A watchmaker's hands must be steady and precise.", '钟表匠的手必须又稳又准。'],
    etymology: '[[pre-]] 预先 + [[-cid-|-cis-]] 切 → 事先切得整整齐齐 → 精确的',
  },
  {
    spelling: 'predict',
    meaning: 'v. 预测；预言',
    example: ['Nobody predicted that the smallest team would win.', '没人料到最弱小的队会赢。'],
    etymology: '[[pre-]] 预先 + [[-dict-]] 说 → 预先说出来 → 预测',
  },
  {
    spelling: 'prefer',
    meaning: 'v. 更喜欢',
    example: ['My father prefers his noodles without any sauce.', '爸爸吃面喜欢什么酱都不放。'],
    etymology: '[[pre-]] 在前 + [[-fer-]] 拿 → 先拿这一个 → 更喜欢',
  },
  {
    spelling: 'prejudice',
    meaning: 'n. 偏见',
    example: ['Travel is one of the best cures for prejudice.', '旅行是消除偏见的良药之一。'],
    etymology: '[[pre-]] 预先 + [[-jud-]] 判断 → 还没了解就先下判断 → 偏见',
  },
  {
    spelling: 'prepare',
    meaning: 'v. 准备',
    example: ['Ants prepare for winter while grasshoppers sing.', '蚂蚁为冬天做准备时，蚱蜢在唱歌。'],
    etymology: '[[pre-]] 预先 + [[-par-]] 准备 → 准备',
  },
  {
    spelling: 'prescribe',
    meaning: 'v. 开（药）；规定',
    example: ['The doctor prescribed a week by the sea.', '医生开的方子是去海边住一周。'],
    etymology: '[[pre-]] 预先 + [[-scrib-]] 写 → 先写好方子 → 开药',
  },
  {
    spelling: 'preserve',
    meaning: 'v. 保存；保护',
    example: [
      'Salt has been used to preserve fish for thousands of years.',
      '几千年来，人们一直用盐来保存鱼。',
    ],
    etymology: '[[pre-]] 预先 + [[-serv-]] 保持 → 预先保管好 → 保存',
  },
  {
    spelling: 'pressure',
    meaning: 'n. 压力',
    example: ['She does her best work under pressure.', '越有压力，她干得越好。'],
    etymology: '[[-press-]] 压 + [[-ure]] 名词 → 压力',
  },
  {
    spelling: 'prevention',
    meaning: 'n. 预防；防止',
    example: ['Clean hands are the simplest form of disease prevention.', '勤洗手是预防疾病最简单的办法。'],
    etymology: '[[pre-]] 预先 + [[-ven-|-vent-]] 来 + [[-tion|-ion]] 名词 → 赶在前面来到 → 预防',
  },
  {
    spelling: 'previous',
    meaning: 'adj. 以前的；先前的',
    example: [
      'The previous owner left a ladder, a lamp and a friendly ghost.',
      '前任房主留下了一架梯子、一盏灯，还有一个友好的鬼魂。',
    ],
    etymology: '[[pre-]] 在前 + [[-via-|-vi-]] 路 + [[-ous]] ……的 → 走在前面的 → 先前的',
  },
  {
    spelling: 'primary',
    meaning: 'adj. 首要的；小学的',
    example: ['Our primary goal is to keep the patients comfortable.', '我们的首要目标是让病人舒服。'],
    etymology: '[[-prim-]] 第一 + [[-ary]] ……的 → 第一位的 → 首要的',
  },
  {
    spelling: 'primitive',
    meaning: 'adj. 原始的；简陋的',
    example: [
      'The hut was primitive, but the stars above it were splendid.',
      '小屋很简陋，头顶的星空却很灿烂。',
    ],
    etymology: '[[-prim-]] 第一 + [[-ive]] ……的 → 最早的 → 原始的',
  },
  {
    spelling: 'principle',
    meaning: 'n. 原则；原理',
    example: ['He refuses, on principle, to pay for water.', '他坚持原则，绝不花钱买水。'],
    etymology: '[[-prim-|-prin-]] 第一 + [[-cept-|-cip-]] 拿 → 首先要拿住的东西 → 原则',
  },
  {
    spelling: 'private',
    meaning: 'adj. 私人的；私下的',
    example: [
      'The diary has a lock, but everyone in the house knows it is private anyway.',
      '日记本上有锁，其实家里人都知道那是隐私。',
    ],
    etymology: '[[-priv-]] 单个 + [[-ate]] ……的 → 单个人的 → 私人的',
  },
  {
    spelling: 'privilege',
    meaning: 'n. 特权；荣幸',
    example: [
      'It was a privilege to work with such a patient director.',
      '能与这么有耐心的导演合作，是我的荣幸。',
    ],
    etymology: '[[-priv-]] 单个 + [[-leg-]] 法律 → 只给个别人的法律 → 特权',
  },
  {
    spelling: 'probable',
    meaning: 'adj. 很可能的',
    example: ['The most probable cause of the fire was an old heater.', '起火最可能的原因是一台旧取暖器。'],
    etymology: '[[-prob-]] 证明 + [[-able]] 能……的 → 能证明的 → 很可能的',
  },
  {
    spelling: 'procedure',
    meaning: 'n. 程序；步骤',
    example: [
      'Follow the same procedure each time and you will not make mistakes.',
      '每次都照同样的步骤做，就不会出错。',
    ],
    etymology: '[[pro-]] 向前 + [[-ceed-|-ced-]] 走 + [[-ure]] 名词 → 一步步往前走的过程 → 程序',
  },
  {
    spelling: 'proceed',
    meaning: 'v. 继续进行；前往',
    example: ['Passengers should proceed to gate nine at once.', '请乘客立即前往九号登机口。'],
    etymology: '[[pro-]] 向前 + [[-ceed-]] 走 → 往前走 → 继续进行',
  },
  {
    spelling: 'process',
    meaning: 'n. 过程；工序\nv. 加工；处理',
    example: ['Making paper by hand is a slow and beautiful process.', '手工造纸是个缓慢而美好的过程。'],
    etymology: '[[pro-]] 向前 + [[-ceed-|-cess-]] 走 → 一路向前走的经过 → 过程',
  },
  {
    spelling: 'product',
    meaning: 'n. 产品；产物',
    example: [
      'The company tests every product on its own workers first.',
      '公司每件产品都先让自己的员工试用。',
    ],
    etymology: '[[pro-]] 向前 + [[-duc-|-duct-]] 引导 → 引到人前的东西 → 产品',
  },
  {
    spelling: 'production',
    meaning: 'n. 生产；产量',
    example: ['Production stopped for an hour when the power went out.', '停电时生产中断了一小时。'],
    etymology: '[[pro-]] 向前 + [[-duc-|-duct-]] 引导 + [[-tion]] 名词 → 生产',
  },
  {
    spelling: 'profession',
    meaning: 'n. 职业；行业',
    example: ['Teaching is a profession that follows you home.', '教师这个职业，下了班也离不开它。'],
    etymology: '[[pro-]] 向前 + [[-fess-]] 说 + [[-tion|-ion]] 名词 → 当众说出自己会做什么 → 职业',
  },
  {
    spelling: 'professor',
    meaning: 'n. 教授',
    example: [
      'The professor arrived at the lecture in two different shoes.',
      '教授来上课时穿着两只不一样的鞋。',
    ],
    etymology: '[[pro-]] 向前 + [[-fess-]] 说 + [[-or]] 人 → 站在前面讲的人 → 教授',
  },
  {
    spelling: 'profile',
    meaning: 'n. 侧面；简介',
    example: ['The coin shows the queen in profile.', '硬币上是女王的侧面像。'],
    etymology: '[[pro-]] 向前 + [[-fil-]] 线 → 用线条勾出轮廓 → 侧面像',
  },
  {
    spelling: 'profit',
    meaning: 'n. 利润；好处\nv. 获利',
    example: [
      'All the profit from the cake sale goes to the animal shelter.',
      '义卖蛋糕的利润全部捐给动物收容所。',
    ],
    etymology: '[[pro-]] 向前 + [[-fect-|-fit-]] 做 → 越做越往前 → 获利',
  },
  {
    spelling: 'profound',
    meaning: 'adj. 深刻的；深远的',
    example: [
      'The book had a profound effect on the way I see animals.',
      '这本书深深改变了我看待动物的方式。',
    ],
    etymology: '[[pro-]] 向前 + [[-fund-|-found-]] 底部 → 一直到底的 → 深刻的',
  },
  {
    spelling: 'program',
    meaning: 'n. 节目；程序；计划\nv. 编程',
    example: ['The program went wrong because of one missing comma.', '因为少了一个逗号，程序出错了。'],
    etymology: '[[pro-]] 向前 + [[-gram-]] 写 → 预先写好公布出来 → 节目单、程序',
  },
  {
    spelling: 'progressive',
    meaning: 'adj. 逐步的；进步的',
    example: ['The disease causes a progressive loss of hearing.', '这种病会使听力逐渐丧失。'],
    etymology: '[[pro-]] 向前 + [[-gress-]] 走 + [[-ive]] ……的 → 一步步向前的',
  },
  {
    spelling: 'prohibit',
    meaning: 'v. 禁止',
    example: ['Swimming is prohibited when the red flag is up.', '挂红旗时禁止游泳。'],
    etymology: '[[pro-]] 在前 + [[-habit-|-hibit-]] 持有 → 挡在前面不让做 → 禁止',
  },
  {
    spelling: 'project',
    meaning: 'n. 项目；课题\nv. 投射；预计',
    example: [
      'Their science project is a clock that runs on potatoes.',
      '他们的科学课题是一个用土豆供电的钟。',
    ],
    etymology: '[[pro-]] 向前 + [[-ject-]] 扔 → 往前抛出的打算 → 项目',
  },
  {
    spelling: 'prolong',
    meaning: 'v. 延长',
    example: ['Cutting the stems will prolong the life of the flowers.', '剪一下花茎能让花开得更久。'],
    etymology: '[[pro-]] 向前 + [[-long-]] 长 → 往前拉长 → 延长',
  },
  {
    spelling: 'prominent',
    meaning: 'adj. 杰出的；突出的',
    example: ['A prominent nose runs in our family.', '我们家的人都有个高鼻子。'],
    etymology: '[[pro-]] 向前 + [[-mount-|-min-]] 突起 + [[-ent]] ……的 → 向前突出来的 → 突出的',
  },
  {
    spelling: 'promote',
    meaning: 'v. 促进；晋升；推销',
    example: ['She was promoted three times before she was thirty.', '她三十岁前升了三次职。'],
    etymology: '[[pro-]] 向前 + [[-mot-]] 动 → 往前推 → 促进、晋升',
  },
  {
    spelling: 'pronounce',
    meaning: 'v. 发音；宣布',
    example: ['How do you pronounce the name of this village?', '这个村子的名字怎么念？'],
    etymology: '[[pro-]] 向前 + [[-nounc-]] 说 → 说出声来 → 发音',
  },
  {
    spelling: 'property',
    meaning: 'n. 财产；房产；性质',
    example: [
      'One useful property of wool is that it stays warm when wet.',
      '羊毛有个有用的特性：湿了也保暖。',
    ],
    etymology: '[[-propr-|-proper-]] 自己的 + [[-ity|-ty]] 名词 → 属于自己的东西 → 财产',
  },
  {
    spelling: 'propose',
    meaning: 'v. 提议；求婚',
    example: [
      'He proposed to her on the same bench where they had first argued.',
      '他在他们第一次吵架的那张长椅上向她求了婚。',
    ],
    etymology: '[[pro-]] 向前 + [[-pos-]] 放 → 放到大家面前 → 提议',
  },
  {
    spelling: 'prospect',
    meaning: 'n. 前景；可能性',
    example: [
      'The prospect of a week by the sea kept him cheerful all winter.',
      '一想到能去海边待一周，他整个冬天都兴致勃勃。',
    ],
    etymology: '[[pro-]] 向前 + [[-spect-]] 看 → 向前看到的 → 前景',
  },
  {
    spelling: 'protection',
    meaning: 'n. 保护',
    example: ['A straw hat offers good protection from the sun.', '草帽防晒效果很好。'],
    etymology: '[[pro-]] 向前 + [[-tect-]] 遮盖 + [[-tion|-ion]] 名词 → 挡在前面遮住 → 保护',
  },
  {
    spelling: 'protest',
    meaning: 'v. 抗议\nn. 抗议',
    example: [
      'Students protested by reading silently in front of the closed library.',
      '学生们在关闭的图书馆门前默默读书，表示抗议。',
    ],
    etymology: '[[pro-]] 在前 + [[-test-]] 作证 → 当众作证 → 抗议',
  },
  {
    spelling: 'psychology',
    meaning: 'n. 心理学；心理',
    example: ['He studies psychology to understand his three cats.', '他学心理学是为了弄懂家里的三只猫。'],
    etymology: '[[-psych-]] 心灵 + [[-log-]] 学问 → 研究心灵的学问',
  },
  {
    spelling: 'punctual',
    meaning: 'adj. 准时的',
    example: ['He is so punctual that neighbors set their watches by him.', '他准时到邻居们都按他来对表。'],
    etymology: '[[-punct-]] 点 + [[-al]] ……的 → 卡着点的 → 准时的',
  },
  {
    spelling: 'punish',
    meaning: 'v. 惩罚',
    example: [
      'Nature punishes those who build too close to the river.',
      '谁把房子建得离河太近，大自然就惩罚谁。',
    ],
    etymology: '[[-pun-]] 惩罚 + [[-ish]] 动词 → 惩罚',
  },
  {
    spelling: 'purify',
    meaning: 'v. 净化',
    example: [
      'These plants purify the water before it reaches the lake.',
      '水流进湖里之前，这些植物先把它净化了。',
    ],
    etymology: '[[-pur-]] 纯 + [[-fy]] 使 → 使纯净 → 净化',
  },
  {
    spelling: 'purpose',
    meaning: 'n. 目的',
    example: ['Nobody knows the purpose of the tiny door in the wall.', '没人知道墙上那扇小门是干什么用的。'],
    etymology: '[[pro-|pur-]] 向前 + [[-pos-]] 放 → 放在前方的目标 → 目的',
  },
]
