/*
 * Holds the vocabulary entries for English headwords from "identify" to "isolate" as static data,
 * pairing each with Chinese meanings, a translated sentence and a breakdown into word parts. The
 * module has no functions and keeps no changing state; its array literal is evaluated once on
 * first load, and importers then share that same array. Since the export is called simply "words",
 * code that imports it next to another list exporting the same name needs an alias or a namespace
 * import. The annotation checks field names and types, while the order of entries and the bracket
 * notation rest on care when editing.
 */
import type { WordEntry } from '../types'

/**
 * The readonly modifier blocks push or index assignment at compile time only; nothing freezes the
 * array at run time, so a caller that wants to sort should copy it first. The prefix in- carries
 * its own gloss in each entry, because one link covers several senses: 不 in "infinite", 里面 in
 * "inject", 上面 in "insult". Its spelling also shifts, so "illusion" writes [[in-|il-]] and
 * "import" [[in-|im-]], keeping in- on the left. Read "invisible" as 不 + 看 + 能……的, with "→"
 * leading to 看不见的. Copying a breakdown between neighbours therefore means checking both the gloss
 * and the right-hand form.
 */
export const words: readonly WordEntry[] = [
  {
    spelling: 'identify',
    meaning: 'v. 认出；确认身份',
    example: ['Can you identify this bird by its song?', '你能凭叫声认出这是什么鸟吗？'],
    etymology: '[[-ident-]] 相同 + [[-fy]] 使 → 认定是同一个 → 认出',
  },
  {
    spelling: 'identity',
    meaning: 'n. 身份；特性',
    example: ['The identity of the mysterious painter is still unknown.', '那位神秘画家的身份至今不明。'],
    etymology: '[[-ident-]] 相同 + [[-ity]] 名词 → 始终是同一个人 → 身份',
  },
  {
    spelling: 'ignore',
    meaning: 'v. 忽视；不理睬',
    example: ['She ignored the phone and finished reading the chapter.', '她没理电话，把那一章读完了。'],
    etymology: '[[in-|i-]] 不 + [[-cogn-|-gnor-]] 知道 → 当作不知道 → 忽视',
  },
  {
    spelling: 'illusion',
    meaning: 'n. 错觉；幻想',
    example: ['The mirrors create the illusion of a much larger room.', '镜子让人产生房间大得多的错觉。'],
    etymology: '[[in-|il-]] 里面 + [[-lud-|-lus-]] 玩 + [[-tion|-ion]] 名词 → 眼睛被捉弄了 → 错觉',
  },
  {
    spelling: 'illustrate',
    meaning: 'v. 说明；给……配插图',
    example: [
      'The teacher used an orange to illustrate how the earth turns.',
      '老师用一个橙子来说明地球怎样转动。',
    ],
    etymology: '[[in-|il-]] 上面 + [[-lustr-]] 照亮 + [[-ate]] 动词 → 照亮给人看 → 说明',
  },
  {
    spelling: 'imagine',
    meaning: 'v. 想象；设想',
    example: ['Imagine a city where every roof is a garden.', '想象一座城市，每个屋顶都是花园。'],
    etymology: '[[-imag-]] 形象 → 在脑中造出形象 → 想象',
  },
  {
    spelling: 'imitate',
    meaning: 'v. 模仿',
    example: ['The parrot imitates our doorbell perfectly.', '鹦鹉把我们家的门铃学得一模一样。'],
    etymology: '[[-imit-]] 模仿 + [[-ate]] 动词 → 模仿',
  },
  {
    spelling: 'immediate',
    meaning: 'adj. 立即的；直接的',
    example: ['The medicine brought immediate relief.', '药一吃下去就舒服了。'],
    etymology: '[[in-|im-]] 不 + [[-medi-]] 中间 + [[-ate]] ……的 → 中间没有间隔的 → 立即的',
  },
  {
    spelling: 'immense',
    meaning: 'adj. 巨大的',
    example: ['An immense whale rose beside our little boat.', '一头巨鲸在我们的小船旁浮出水面。'],
    etymology: '[[in-|im-]] 不 + [[-mens-]] 测量 → 没法测量的 → 巨大的',
  },
  {
    spelling: 'immigrant',
    meaning: 'n. （外来）移民',
    example: [
      'Her grandparents came as immigrants with one suitcase between them.',
      '她的祖父母作为移民来到这里，两人只带了一只箱子。',
    ],
    etymology: '[[in-|im-]] 进入 + [[-migr-]] 迁移 + [[-ant]] 人 → 移进来的人 → 移民',
  },
  {
    spelling: 'imply',
    meaning: 'v. 暗示；意味着',
    example: ['Are you implying that my singing scares the birds?', '你是在暗示我唱歌会吓跑小鸟吗？'],
    etymology: '[[in-|im-]] 里面 + [[-plic-|-ply-]] 折叠 → 把意思折在里面 → 暗示',
  },
  {
    spelling: 'import',
    meaning: 'v. 进口\nn. 进口商品',
    example: [
      'The country imports most of its coffee and all of its snow.',
      '这个国家的咖啡大多靠进口，雪则全靠进口。',
    ],
    etymology: '[[in-|im-]] 里面 + [[-port-]] 拿 → 拿进来 → 进口',
  },
  {
    spelling: 'impress',
    meaning: 'v. 给……留下深刻印象',
    example: [
      'What impressed me most was how quietly the robots worked.',
      '给我印象最深的是机器人干活竟那么安静。',
    ],
    etymology: '[[in-|im-]] 里面 + [[-press-]] 压 → 压进心里 → 留下印象',
  },
  {
    spelling: 'impulse',
    meaning: 'n. 冲动；推动力',
    example: [
      'I bought the trumpet on impulse and learned to play it later.',
      '我一时冲动买了小号，后来才学会吹。',
    ],
    etymology: '[[in-|im-]] 里面 + [[-pel-|-puls-]] 推 → 心里推着你的力 → 冲动',
  },
  {
    spelling: 'incident',
    meaning: 'n. 事件；小插曲',
    example: ['The match was stopped after an incident in the crowd.', '看台上出了点事，比赛中断了。'],
    etymology: '[[in-]] 上面 + [[-cas-|-cid-]] 落下 + [[-ent]] 名词 → 落下来的事 → 事件',
  },
  {
    spelling: 'inclusive',
    meaning: 'adj. 包含一切的；包容的',
    example: [
      'The new playground is inclusive, with swings for children in wheelchairs.',
      '新游乐场考虑到了所有孩子，有适合坐轮椅的孩子的秋千。',
    ],
    etymology: '[[in-]] 里面 + [[-clud-|-clus-]] 关 + [[-ive]] ……的 → 都关在里面的 → 包含在内的',
  },
  {
    spelling: 'increase',
    meaning: 'v. 增加\nn. 增加',
    example: [
      'The number of visitors increases as soon as the cherry trees bloom.',
      '樱花一开，游客就多起来。',
    ],
    etymology: '[[in-]] 里面 + [[-cresc-|-creas-]] 生长 → 往里长 → 增加',
  },
  {
    spelling: 'incredible',
    meaning: 'adj. 难以置信的',
    example: [
      'It is incredible how much one small backpack can hold.',
      '一个小背包能装这么多东西，真不可思议。',
    ],
    etymology: '[[in-]] 不 + [[-cred-]] 相信 + [[-able|-ible]] 能……的 → 不能相信的',
  },
  {
    spelling: 'independence',
    meaning: 'n. 独立；自主',
    example: ['Her first bicycle gave her a taste of independence.', '第一辆自行车让她尝到了独立的滋味。'],
    etymology: '[[in-]] 不 + [[de-]] 向下 + [[-pend-]] 悬挂 + [[-ence]] 名词 → 不挂靠别人 → 独立',
  },
  {
    spelling: 'indicate',
    meaning: 'v. 表明；指示',
    example: ['A red sky in the evening often indicates good weather.', '傍晚天边发红，往往预示着好天气。'],
    etymology: '[[in-]] 朝向 + [[-dict-|-dic-]] 说、指 + [[-ate]] 动词 → 指给人看 → 表明',
  },
  {
    spelling: 'indifference',
    meaning: 'n. 漠不关心；冷淡',
    example: [
      'What hurt her most was not his anger but his indifference.',
      '最伤她心的不是他发火，而是他的冷淡。',
    ],
    etymology: '[[in-]] 不 + [[dis-|dif-]] 分开 + [[-fer-]] 带来 + [[-ence]] 名词 → 冷淡',
  },
  {
    spelling: 'indifferent',
    meaning: 'adj. 漠不关心的',
    example: ['The cat remained indifferent to the new toy mouse.', '猫对新买的玩具老鼠无动于衷。'],
    etymology:
      '[[in-]] 不 + [[dis-|dif-]] 分开 + [[-fer-]] 带来 + [[-ent]] ……的 → 觉得没有区别的 → 漠不关心的',
  },
  {
    spelling: 'individual',
    meaning: 'n. 个人\nadj. 单独的；个别的',
    example: ['Each individual snowflake has its own pattern.', '每一片雪花都有自己的图案。'],
    etymology: '[[in-]] 不 + [[-divid-]] 分开 + [[-al]] ……的 → 不能再分的 → 个人',
  },
  {
    spelling: 'infect',
    meaning: 'v. 感染；传染',
    example: ['One cold child can infect the whole class in a week.', '一个感冒的孩子一周就能传染全班。'],
    etymology: '[[in-]] 里面 + [[-fect-]] 做 → 在体内起作用 → 感染',
  },
  {
    spelling: 'infinite',
    meaning: 'adj. 无限的；无穷的',
    example: ['Teaching my grandmother to text took infinite patience.', '教奶奶发短信需要无限的耐心。'],
    etymology: '[[in-]] 不 + [[-fin-]] 界限 → 没有边界的 → 无限的',
  },
  {
    spelling: 'inflation',
    meaning: 'n. 通货膨胀；充气',
    example: [
      'Because of inflation the same basket of food costs twice as much.',
      '由于通货膨胀，同样一篮食物贵了一倍。',
    ],
    etymology: '[[in-]] 里面 + [[-flat-]] 吹气 + [[-tion|-ion]] 名词 → 往里吹气 → 通货膨胀',
  },
  {
    spelling: 'influence',
    meaning: 'n. 影响\nv. 影响',
    example: ['Her piano teacher had a lasting influence on her life.', '钢琴老师对她的一生有着深远的影响。'],
    etymology: '[[in-]] 里面 + [[-flu-]] 流动 + [[-ence]] 名词 → 流进心里 → 影响',
  },
  {
    spelling: 'inform',
    meaning: 'v. 通知；告知',
    example: ['Please inform the front desk if you plan to arrive late.', '如果会晚到，请通知前台。'],
    etymology: '[[in-]] 里面 + [[-form-]] 形状 → 让人心里有个样子 → 告知',
  },
  {
    spelling: 'inhabit',
    meaning: 'v. 居住于；栖息于',
    example: ['Only birds inhabit the rocky island now.', '现在那座岩石岛上只住着鸟。'],
    etymology: '[[in-]] 里面 + [[-habit-]] 居住 → 住在里面',
  },
  {
    spelling: 'inherit',
    meaning: 'v. 继承；遗传得到',
    example: [
      "She inherited her father's shop and his loud laugh.",
      '她继承了父亲的店铺，也遗传了他的大嗓门笑声。',
    ],
    etymology: '[[in-]] 里面 + [[-her-]] 继承 → 继承',
  },
  {
    spelling: 'initial',
    meaning: 'adj. 最初的\nn. 首字母',
    example: [
      'After the initial shock, the cold water felt wonderful.',
      '最初那一激灵过后，冷水泡着舒服极了。',
    ],
    etymology: '[[in-]] 里面 + [[-it-]] 走 + [[-al]] ……的 → 走进去的第一步 → 最初的',
  },
  {
    spelling: 'inject',
    meaning: 'v. 注射；注入',
    example: [
      'The vet injected the vaccine while the dog was busy eating.',
      '兽医趁狗忙着吃东西，给它打了疫苗。',
    ],
    etymology: '[[in-]] 里面 + [[-ject-]] 扔 → 打进去 → 注射',
  },
  {
    spelling: 'injure',
    meaning: 'v. 使受伤；损害',
    example: ['He injured his wrist trying to catch a falling pot.', '他去接一口掉下来的锅，伤了手腕。'],
    etymology: '[[in-]] 不 + [[-jus-|-jur-]] 法 → 不合法地对待 → 伤害',
  },
  {
    spelling: 'innocent',
    meaning: 'adj. 无辜的；天真的',
    example: ['The jury found the gardener innocent.', '陪审团裁定园丁无罪。'],
    etymology: '[[in-]] 不 + [[-noc-]] 伤害 + [[-ent]] ……的 → 没有害人的 → 无辜的',
  },
  {
    spelling: 'innovation',
    meaning: 'n. 创新；新方法',
    example: [
      'The wheel on the suitcase was a simple but brilliant innovation.',
      '给箱子装轮子是个简单又绝妙的创新。',
    ],
    etymology: '[[in-]] 里面 + [[-nov-]] 新 + [[-tion|-ation]] 名词 → 引入新东西 → 创新',
  },
  {
    spelling: 'insert',
    meaning: 'v. 插入',
    example: ['Insert the key gently, or the lock will jam again.', '轻轻插钥匙，不然锁又要卡住。'],
    etymology: '[[in-]] 里面 + [[-sert-]] 放入、连接 → 放进去 → 插入',
  },
  {
    spelling: 'inspect',
    meaning: 'v. 检查；视察',
    example: [
      'Engineers inspect the bridge every spring for tiny cracks.',
      '工程师每年春天都会检查这座桥有没有细小的裂缝。',
    ],
    etymology: '[[in-]] 里面 + [[-spect-]] 看 → 往里面看 → 检查',
  },
  {
    spelling: 'inspection',
    meaning: 'n. 检查；视察',
    example: [
      'The kitchen passed its health inspection without a single complaint.',
      '厨房顺利通过了卫生检查，一处问题也没有。',
    ],
    etymology: '[[in-]] 里面 + [[-spect-]] 看 + [[-tion]] 名词 → 检查',
  },
  {
    spelling: 'inspector',
    meaning: 'n. 检查员；巡视员',
    example: ['The ticket inspector woke me up just before my stop.', '查票员在我快到站时把我叫醒了。'],
    etymology: '[[in-]] 里面 + [[-spect-]] 看 + [[-or]] 人 → 进来查看的人',
  },
  {
    spelling: 'inspire',
    meaning: 'v. 激励；给……灵感',
    example: [
      'A broken umbrella inspired the design of the concert hall.',
      '一把坏掉的伞给了音乐厅设计灵感。',
    ],
    etymology: '[[in-]] 里面 + [[-spir-]] 呼吸 → 吹进一口气 → 激励',
  },
  {
    spelling: 'institution',
    meaning: 'n. 机构；制度',
    example: ['This noodle stall is a local institution.', '这个面摊在当地无人不知。'],
    etymology: '[[in-]] 里面 + [[-stat-|-stitut-]] 站立 + [[-tion|-ion]] 名词 → 立在那里的 → 机构',
  },
  {
    spelling: 'insult',
    meaning: 'v. 侮辱\nn. 侮辱',
    example: [
      'In some countries it is an insult to finish everything on your plate.',
      '在有些国家，把盘子吃得精光是对主人的冒犯。',
    ],
    etymology: '[[in-]] 上面 + [[-sult-]] 跳 → 跳到人头上 → 侮辱',
  },
  {
    spelling: 'insurance',
    meaning: 'n. 保险',
    example: ['The insurance does not cover damage caused by goats.', '这份保险不赔山羊造成的损坏。'],
    etymology: '[[in-]] 使 + [[-sur-]] 确定、安心 + [[-ance]] 名词 → 使人安心的东西 → 保险',
  },
  {
    spelling: 'intellectual',
    meaning: 'adj. 智力的\nn. 知识分子',
    example: ['Chess is an intellectual sport, but it makes you hungry.', '下棋是智力运动，但也会让人饿。'],
    etymology: '[[inter-|intel-]] 在中间 + [[-lect-]] 选 + [[-al]] ……的 → 会在其中挑选的 → 有智力的',
  },
  {
    spelling: 'interact',
    meaning: 'v. 互动；相互作用',
    example: [
      'At this museum children can interact with the exhibits.',
      '在这家博物馆，孩子们可以和展品互动。',
    ],
    etymology: '[[inter-]] 相互 + [[-act-]] 做 → 相互做动作 → 互动',
  },
  {
    spelling: 'interest',
    meaning: 'n. 兴趣；利息；利益\nv. 使感兴趣',
    example: ['Her interest in stars began with a broken telescope.', '她对星星的兴趣始于一架坏掉的望远镜。'],
    etymology: '[[inter-]] 在中间 + [[-ess-|-est-]] 存在 → 身在其中 → 有兴趣',
  },
  {
    spelling: 'interrupt',
    meaning: 'v. 打断；中断',
    example: ['Sorry to interrupt, but your soup is on fire.', '抱歉打断一下，你的汤着火了。'],
    etymology: '[[inter-]] 在中间 + [[-rupt-]] 断裂 → 从中间断开 → 打断',
  },
  {
    spelling: 'introduce',
    meaning: 'v. 介绍；引进',
    example: [
      'Let me introduce you to the woman who taught me to swim.',
      '我给你介绍一下教会我游泳的那位女士。',
    ],
    etymology: '[[intro-]] 向内 + [[-duc-]] 引导 → 把人引进来 → 介绍',
  },
  {
    spelling: 'invade',
    meaning: 'v. 侵入；侵略',
    example: [
      'Ants invaded the kitchen as soon as the jam jar was opened.',
      '果酱罐一打开，蚂蚁就涌进了厨房。',
    ],
    etymology: '[[in-]] 里面 + [[-vad-]] 走 → 闯进来 → 侵入',
  },
  {
    spelling: 'invent',
    meaning: 'v. 发明；编造',
    example: [
      'The game was invented by a gym teacher one snowy winter.',
      '这项运动是一位体育老师在一个下雪的冬天发明的。',
    ],
    etymology: '[[in-]] 上面 + [[-ven-|-vent-]] 来 → 突然来到脑子里 → 发明',
  },
  {
    spelling: 'invest',
    meaning: 'v. 投资；投入',
    example: ['She invested her prize money in a small orchard.', '她把奖金投进了一个小果园。'],
    etymology: '[[in-]] 里面 + [[-vest-]] 衣服 → 给钱换一身新装 → 投资',
  },
  {
    spelling: 'invisible',
    meaning: 'adj. 看不见的',
    example: ['The path is almost invisible under the fallen leaves.', '小路被落叶盖住，几乎看不见了。'],
    etymology: '[[in-]] 不 + [[-vid-|-vis-]] 看 + [[-able|-ible]] 能……的 → 看不见的',
  },
  {
    spelling: 'involve',
    meaning: 'v. 包含；使参与；牵涉',
    example: [
      'The job involves lifting heavy boxes and smiling at customers.',
      '这份工作要搬重箱子，还要对顾客微笑。',
    ],
    etymology: '[[in-]] 里面 + [[-volv-]] 卷 → 卷进去 → 牵涉',
  },
  {
    spelling: 'isolate',
    meaning: 'v. 隔离；使孤立',
    example: ['Heavy snow isolated the village for nine days.', '大雪使村子与外界隔绝了九天。'],
    etymology: '[[-insul-|-isol-]] 岛 + [[-ate]] 动词 → 像孤岛一样 → 隔离',
  },
]
