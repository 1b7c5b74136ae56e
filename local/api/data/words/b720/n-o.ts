/*
 * Supplies the vocabulary entries from nationality to oxygen as one constant array, in
 * alphabetical order and with no spelling repeated. Each entry is self-contained, so a word can be
 * added or removed without touching its neighbours, provided the order is kept. The links between
 * words are indirect: entries built from the same root or prefix write the same bracketed form,
 * which is what lets them be grouped. The array is exported as words, a name the sibling lists
 * also use, so a module importing several of them by name has to rename them.
 */
import type { WordEntry } from '../types'

/**
 * Prefixes that change before a consonant keep one shared form: occur writes ob-|oc-, offend
 * ob-|of- and oppose ob-|op-, while object has plain ob-. Suffixes are listed in the order they
 * attach, so nationality runs -nat-, -tion|-ion, -al, -ity. The parts need not cover the whole
 * word: oxygen lists just -gen-. In example, position alone tells the languages apart, English
 * first and Chinese second, so the two strings must not be swapped. The sentence may inflect the
 * headword, as with nationalities and occupied, so an exact search for spelling inside it can
 * fail.
 */
export const words: readonly WordEntry[] = [
  {
    spelling: 'nationality',
    meaning: 'n. 国籍',
    example: ['The choir has singers of fourteen nationalities.', '合唱团的成员来自十四个国家。'],
    etymology: '[[-nat-]] 出生 + [[-tion|-ion]] 名词 + [[-al]] ……的 + [[-ity]] 名词 → 出生所属的国家 → 国籍',
  },
  {
    spelling: 'native',
    meaning: 'adj. 本地的；天生的\nn. 本地人',
    example: [
      'Bamboo is native to this valley and grows a meter a day.',
      '竹子是这山谷土生土长的，一天能长一米。',
    ],
    etymology: '[[-nat-]] 出生 + [[-ive]] ……的 → 出生地的 → 本地的',
  },
  {
    spelling: 'navigate',
    meaning: 'v. 导航；航行',
    example: [
      'Early sailors navigated by the stars and the flight of birds.',
      '早期水手靠星星和鸟的飞行方向导航。',
    ],
    etymology: '[[-nav-]] 船 + [[-act-|-ig-]] 驾驶 + [[-ate]] 动词 → 驾船 → 航行',
  },
  {
    spelling: 'navy',
    meaning: 'n. 海军',
    example: ['My grandfather joined the navy without knowing how to swim.', '爷爷不会游泳就参加了海军。'],
    etymology: '[[-nav-]] 船 → 船队 → 海军',
  },
  {
    spelling: 'necessity',
    meaning: 'n. 必需品；必要性',
    example: ['In this heat a fan is a necessity, not a luxury.', '天这么热，风扇是必需品，不是奢侈品。'],
    etymology: '[[-neg-|-ne-]] 不 + [[-ceed-|-cess-]] 走 + [[-ity]] 名词 → 走不开、绕不过的东西 → 必需品',
  },
  {
    spelling: 'negative',
    meaning: 'adj. 消极的；否定的',
    example: ['Try not to be so negative; the rain may stop.', '别那么悲观，雨可能会停的。'],
    etymology: '[[-neg-]] 否认 + [[-ate]] 动词 + [[-ive]] ……的 → 否定的',
  },
  {
    spelling: 'neglect',
    meaning: 'v. 忽视；疏于照顾\nn. 疏忽',
    example: ['The garden had been neglected and was full of surprises.', '花园很久没人打理，到处是惊喜。'],
    etymology: '[[-neg-]] 不 + [[-lect-]] 选 → 没选上、不理会 → 忽视',
  },
  {
    spelling: 'nominate',
    meaning: 'v. 提名；任命',
    example: ['The class nominated the quietest girl as their speaker.', '全班提名最文静的女孩做发言人。'],
    etymology: '[[-nom-]] 名字 + [[-ate]] 动词 → 点出名字 → 提名',
  },
  {
    spelling: 'normal',
    meaning: 'adj. 正常的',
    example: ['It is normal to feel nervous on your first day.', '第一天感到紧张很正常。'],
    etymology: '[[-norm-]] 标准 + [[-al]] ……的 → 合乎标准的 → 正常的',
  },
  {
    spelling: 'notice',
    meaning: 'v. 注意到\nn. 通知；布告',
    example: ['Did you notice that the clock was running backward?', '你注意到那只钟在倒着走吗？'],
    etymology: '[[-not-]] 知道 → 知道了 → 注意到',
  },
  {
    spelling: 'notion',
    meaning: 'n. 概念；想法',
    example: ['She had a notion that the old map was upside down.', '她忽然想到那张旧地图可能拿倒了。'],
    etymology: '[[-not-]] 知道 + [[-tion|-ion]] 名词 → 知道的东西 → 概念',
  },
  {
    spelling: 'novel',
    meaning: 'n. 小说\nadj. 新奇的',
    example: ['He wrote his first novel on the train to work.', '他的第一部小说是在上班的火车上写的。'],
    etymology: '[[-nov-]] 新 → 新鲜的故事 → 小说',
  },
  {
    spelling: 'numerous',
    meaning: 'adj. 众多的',
    example: ['Numerous small islands are scattered along the coast.', '沿海散布着许多小岛。'],
    etymology: '[[-numer-]] 数目 + [[-ous]] ……的 → 数目很多的 → 众多的',
  },
  {
    spelling: 'nutrition',
    meaning: 'n. 营养',
    example: ['Good nutrition matters most in the first years of life.', '生命最初几年，营养最重要。'],
    etymology: '[[-nutr-]] 喂养 + [[-tion|-ition]] 名词 → 喂养身体的东西 → 营养',
  },
  {
    spelling: 'object',
    meaning: 'n. 物体；目标\nv. 反对',
    example: [
      'Three neighbors objected to the noise, and one asked to join the band.',
      '三位邻居抗议太吵，还有一位要求加入乐队。',
    ],
    etymology: '[[ob-]] 对着 + [[-ject-]] 扔 → 扔到面前的东西 → 物体',
  },
  {
    spelling: 'observation',
    meaning: 'n. 观察；评论',
    example: [
      'Close observation showed that the ants were carrying flowers, not leaves.',
      '仔细观察后发现，蚂蚁搬的是花，不是叶子。',
    ],
    etymology: '[[ob-]] 对着 + [[-serv-]] 留意 + [[-tion|-ation]] 名词 → 观察',
  },
  {
    spelling: 'obvious',
    meaning: 'adj. 明显的',
    example: ['It was obvious from her smile that she had passed.', '一看她的笑容就知道她通过了。'],
    etymology: '[[ob-]] 对着 + [[-via-|-vi-]] 路 + [[-ous]] ……的 → 就摆在路上的 → 明显的',
  },
  {
    spelling: 'occasion',
    meaning: 'n. 场合；时机',
    example: ['Mother wears the red scarf only on special occasions.', '妈妈只在特别的场合才戴那条红围巾。'],
    etymology: '[[ob-|oc-]] 朝向 + [[-cas-]] 落下 + [[-tion|-ion]] 名词 → 落到眼前的时刻 → 场合',
  },
  {
    spelling: 'occupy',
    meaning: 'v. 占据；使忙于',
    example: ['A single cat occupied the whole sofa.', '一只猫占了整张沙发。'],
    etymology: '[[ob-|oc-]] 对着 + [[-cept-|-cup-]] 拿 → 抓住不放 → 占据',
  },
  {
    spelling: 'occur',
    meaning: 'v. 发生；被想到',
    example: ['It never occurred to me that the door might be open.', '我根本没想到门可能是开着的。'],
    etymology: '[[ob-|oc-]] 朝向 + [[-curr-|-cur-]] 跑 → 跑到眼前来 → 发生',
  },
  {
    spelling: 'offend',
    meaning: 'v. 冒犯；得罪',
    example: ["I didn't mean to offend you with that joke.", '我开那个玩笑不是想冒犯你。'],
    etymology: '[[ob-|of-]] 朝向 + [[-fend-]] 打 → 打到别人身上 → 冒犯',
  },
  {
    spelling: 'operate',
    meaning: 'v. 操作；运转；动手术',
    example: ['Can you operate a machine this old?', '这么老的机器你会用吗？'],
    etymology: '[[-oper-]] 工作 + [[-ate]] 动词 → 使工作 → 操作',
  },
  {
    spelling: 'opponent',
    meaning: 'n. 对手；反对者',
    example: ['Shake hands with your opponent before and after the game.', '赛前赛后都要和对手握手。'],
    etymology: '[[ob-|op-]] 对着 + [[-pos-|-pon-]] 放 + [[-ent]] 人 → 站在对面的人 → 对手',
  },
  {
    spelling: 'oppose',
    meaning: 'v. 反对',
    example: [
      'Only one member opposed the plan, and he was asleep.',
      '只有一名成员反对这个计划，他还睡着了。',
    ],
    etymology: '[[ob-|op-]] 对着 + [[-pos-]] 放 → 放在对立面 → 反对',
  },
  {
    spelling: 'option',
    meaning: 'n. 选择；可选项',
    example: ['Walking home in the storm was not an option.', '冒着暴风雨走回家是不可能的。'],
    etymology: '[[-opt-]] 选择 + [[-tion|-ion]] 名词 → 可以选的东西 → 选项',
  },
  {
    spelling: 'oral',
    meaning: 'adj. 口头的；口腔的',
    example: ['The oral exam was just a friendly chat about food.', '口试不过是一场关于美食的轻松聊天。'],
    etymology: '[[-or-]] 嘴 + [[-al]] ……的 → 口头的',
  },
  {
    spelling: 'ordinary',
    meaning: 'adj. 普通的',
    example: ['It was an ordinary Tuesday until the circus arrived.', '那是个普通的星期二，直到马戏团来了。'],
    etymology: '[[-ordin-]] 次序 + [[-ary]] ……的 → 按部就班的 → 普通的',
  },
  {
    spelling: 'origin',
    meaning: 'n. 起源；出身',
    example: [
      'The origin of the river is a spring no wider than your hand.',
      '这条河的源头是一眼不到巴掌宽的泉水。',
    ],
    etymology: '[[-ori-]] 升起 → 开始升起的地方 → 起源',
  },
  {
    spelling: 'original',
    meaning: 'adj. 最初的；原创的\nn. 原件',
    example: ['The original door was so low that everyone had to bow.', '原来的门太矮，人人都得弯腰。'],
    etymology: '[[-ori-]] 升起 + [[-al]] ……的 → 最早出现的 → 最初的',
  },
  {
    spelling: 'oxygen',
    meaning: 'n. 氧气',
    example: [
      'There is less oxygen in the air near the top of the mountain.',
      '靠近山顶的地方空气里氧气较少。',
    ],
    etymology: '[[-gen-]] 产生 → 原义“产生酸的东西” → 氧气',
  },
]
