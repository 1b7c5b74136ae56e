/*
 * Holds the vocabulary entries that begin with the letter a, from abandon to avoid, in
 * alphabetical order. The data is static and passes straight from the literal to whoever imports
 * it. Within an entry the fields build on one another: the meaning gives the Chinese senses, the
 * sentence pair shows one of them in use, and the etymology, where present, walks from word parts
 * to a sense through arrows. Nothing is computed or validated at runtime, so the compiler's check
 * against the entry type covers the shape of the data but not its wording, order or uniqueness.
 */
import type { WordEntry } from '../types'

/**
 * The bracketed base cannot be read off the spelling: abbreviation has [[ad-|ab-]] while abuse has
 * [[ab-]], so the same two letters lead to different bases. Glosses after the brackets fit the
 * single word, so -ate is 动词 in accelerate but ……的 in accurate; don't unify them. Bases like
 * board（词基） include full-width parentheses as part of the text before the bar, while the
 * reader-facing form after it is plain board. A newline in meaning separates parts of speech, as
 * in abuse. The keys for abandon, allow and attack have no etymology. Insert new words in
 * alphabetical place, since nothing sorts them here.
 */
export const words: readonly WordEntry[] = [
  {
    spelling: 'abandon',
    meaning: 'v. 放弃；抛弃',
    example: [
      'We abandoned the car and walked the last mile through the snow.',
      '我们丢下车，踏着雪走完了最后一英里。',
    ],
  },
  {
    spelling: 'abbreviation',
    meaning: 'n. 缩写；缩略语',
    example: ['"Dr." is the usual abbreviation for "doctor".', '“Dr.” 是 doctor 的常用缩写。'],
    etymology: '[[ad-|ab-]] 朝向 + [[-brev-]] 短 + [[-tion|-ation]] 名词 → 使变短 → 缩写',
  },
  {
    spelling: 'aboard',
    meaning: 'adv. 在船（飞机、车）上\nprep. 在……上',
    example: [
      'There were three musicians aboard, so the ferry ride was a concert.',
      '船上有三位音乐家，渡轮之行成了音乐会。',
    ],
    etymology: '[[a-]] 在 + [[board（词基）|board]] 船板 → 在船上',
  },
  {
    spelling: 'absent',
    meaning: 'adj. 缺席的；心不在焉的',
    example: [
      'Only two students were absent on the coldest day of the year.',
      '一年里最冷的那天，只有两个学生缺席。',
    ],
    etymology: '[[ab-]] 离开 + [[-ess-|-s-]] 存在 + [[-ent]] ……的 → 不在这里的 → 缺席的',
  },
  {
    spelling: 'abuse',
    meaning: 'v. 滥用；虐待\nn. 滥用',
    example: [
      "Don't abuse his kindness by borrowing his bicycle every day.",
      '别老借他的自行车，辜负他的好心。',
    ],
    etymology: '[[ab-]] 偏离 + [[-us-]] 用 → 用偏了 → 滥用',
  },
  {
    spelling: 'accelerate',
    meaning: 'v. 加速；加快',
    example: ['The train accelerated smoothly and left the city behind.', '火车平稳加速，把城市甩在身后。'],
    etymology: '[[ad-|ac-]] 朝向 + [[-celer-]] 快 + [[-ate]] 动词 → 加速',
  },
  {
    spelling: 'accept',
    meaning: 'v. 接受；认可',
    example: [
      'She accepted the apology, and the two shared an umbrella home.',
      '她接受了道歉，两人合撑一把伞回家。',
    ],
    etymology: '[[ad-|ac-]] 朝向 + [[-cept-]] 拿 → 拿过来 → 接受',
  },
  {
    spelling: 'access',
    meaning: 'n. 通道；使用权\nv. 进入；获取',
    example: ['Villagers now have access to clean water all year round.', '村民现在全年都能用上干净的水。'],
    etymology: '[[ad-|ac-]] 朝向 + [[-ceed-|-cess-]] 走 → 能走过去 → 通道',
  },
  {
    spelling: 'accident',
    meaning: 'n. 事故；意外',
    example: ['Penicillin was discovered almost by accident.', '青霉素几乎是偶然发现的。'],
    etymology: '[[ad-|ac-]] 朝向 + [[-cas-|-cid-]] 落下 + [[-ent]] 名词 → 突然落到头上的事 → 意外',
  },
  {
    spelling: 'accommodate',
    meaning: 'v. 容纳；为……提供住宿',
    example: ['The cabin can accommodate six if nobody snores.', '要是没人打呼噜，这小屋能住六个人。'],
    etymology: '[[ad-|ac-]] 朝向 + [[con-|com-]] 一起 + [[-mod-]] 尺度 + [[-ate]] 动词 → 使尺度合适 → 容纳',
  },
  {
    spelling: 'accomplish',
    meaning: 'v. 完成；实现',
    example: ['You can accomplish a lot in the hour before breakfast.', '早饭前的那一小时能做成许多事。'],
    etymology: '[[ad-|ac-]] 朝向 + [[con-|com-]] 完全 + [[-ple-|-pl-]] 满 + [[-ish]] 动词 → 做满 → 完成',
  },
  {
    spelling: 'accord',
    meaning: 'v. 一致；符合\nn. 协议',
    example: ['His story does not accord with what the others told us.', '他说的和别人讲的对不上。'],
    etymology: '[[ad-|ac-]] 朝向 + [[-cord-]] 心 → 心往一处 → 一致',
  },
  {
    spelling: 'accurate',
    meaning: 'adj. 准确的；精确的',
    example: [
      "My grandmother's knee is more accurate than the weather forecast.",
      '我奶奶的膝盖比天气预报还准。',
    ],
    etymology: '[[ad-|ac-]] 朝向 + [[-cur-]] 关心 + [[-ate]] ……的 → 用心去做的 → 准确的',
  },
  {
    spelling: 'accuse',
    meaning: 'v. 指责；控告',
    example: [
      'The boy was accused of breaking the window he had just cleaned.',
      '那男孩被指责打破了他刚擦干净的窗子。',
    ],
    etymology: '[[ad-|ac-]] 朝向 + [[-caus-|-cus-]] 原因 → 把原因归到某人头上 → 指责',
  },
  {
    spelling: 'achievement',
    meaning: 'n. 成就；成绩',
    example: [
      'Learning to read at seventy was her proudest achievement.',
      '七十岁学会认字是她最自豪的成就。',
    ],
    etymology: '[[-capit-|-chiev-]] 头 + [[-ment]] 名词 → 做到了头 → 成就',
  },
  {
    spelling: 'acquire',
    meaning: 'v. 获得；习得',
    example: ['He acquired a taste for bitter melon in his forties.', '他四十多岁才爱上吃苦瓜。'],
    etymology: '[[ad-|ac-]] 朝向 + [[-quest-|-quir-]] 寻求 → 寻求到手 → 获得',
  },
  {
    spelling: 'active',
    meaning: 'adj. 活跃的；积极的',
    example: ['My grandfather stays active by growing his own vegetables.', '爷爷自己种菜，一直闲不住。'],
    etymology: '[[-act-]] 做 + [[-ive]] ……的 → 爱做事的 → 活跃的',
  },
  {
    spelling: 'adapt',
    meaning: 'v. 适应；改编',
    example: ['It took the puppy only a week to adapt to its new home.', '小狗只用了一周就适应了新家。'],
    etymology: '[[ad-]] 朝向 + [[-apt-]] 合适 → 让自己合适 → 适应',
  },
  {
    spelling: 'adaptable',
    meaning: 'adj. 适应力强的',
    example: [
      'Sparrows are adaptable birds and live happily in big cities.',
      '麻雀适应力很强，在大城市里也活得自在。',
    ],
    etymology: '[[ad-]] 朝向 + [[-apt-]] 合适 + [[-able]] 能……的 → 能适应的',
  },
  {
    spelling: 'addict',
    meaning: 'n. 上瘾的人；迷',
    example: [
      'My aunt is a puzzle addict and never leaves home without a pencil.',
      '姑姑是个解谜迷，出门必带铅笔。',
    ],
    etymology: '[[ad-]] 朝向 + [[-dict-]] 说 → 说好整个人交给它了 → 上瘾的人',
  },
  {
    spelling: 'adequate',
    meaning: 'adj. 足够的；合格的',
    example: ['The tent is adequate for summer but not for snow.', '这顶帐篷夏天够用，下雪就不行了。'],
    etymology: '[[ad-]] 朝向 + [[-equ-]] 相等 + [[-ate]] ……的 → 与需要相等的 → 足够的',
  },
  {
    spelling: 'adhere',
    meaning: 'v. 粘附；遵守',
    example: ['Wet leaves adhered to the soles of our boots.', '湿树叶粘在我们的靴底上。'],
    etymology: '[[ad-]] 朝向 + [[-hes-|-her-]] 粘住 → 粘上去 → 遵守',
  },
  {
    spelling: 'admiration',
    meaning: 'n. 钦佩；赞赏',
    example: ['The crowd watched the ice dancers in silent admiration.', '观众默默看着冰舞选手，满心赞叹。'],
    etymology: '[[ad-]] 朝向 + [[-mir-]] 惊奇 + [[-tion|-ation]] 名词 → 钦佩',
  },
  {
    spelling: 'admire',
    meaning: 'v. 钦佩；欣赏',
    example: [
      'I admire people who can whistle and cook at the same time.',
      '我佩服那些能边吹口哨边做饭的人。',
    ],
    etymology: '[[ad-]] 朝向 + [[-mir-]] 惊奇 → 惊奇地望着 → 钦佩',
  },
  {
    spelling: 'admit',
    meaning: 'v. 承认；准许进入',
    example: ['He had to admit that the soup was better than his own.', '他不得不承认，那汤比自己做的好喝。'],
    etymology: '[[ad-]] 朝向 + [[-mit-]] 送 → 放进来 → 准许进入；承认',
  },
  {
    spelling: 'adopt',
    meaning: 'v. 采用；收养',
    example: [
      'They adopted the three-legged dog that everyone else had passed by.',
      '他们收养了那只别人都不要的三条腿的狗。',
    ],
    etymology: '[[ad-]] 朝向 + [[-opt-]] 选择 → 选过来 → 采用、收养',
  },
  {
    spelling: 'adore',
    meaning: 'v. 热爱；崇拜',
    example: ['My little brother adores anything with wheels.', '我弟弟对带轮子的东西都爱得不得了。'],
    etymology: '[[ad-]] 朝向 + [[-or-]] 嘴 → 对着它念念有词 → 崇拜',
  },
  {
    spelling: 'advance',
    meaning: 'v. 前进；进步\nn. 前进；预付款',
    example: ['You can save money if you book in advance.', '提前预订可以省钱。'],
    etymology: '[[ab-|adv-]] 从 + [[ante-]] 前 → 往前去 → 前进',
  },
  {
    spelling: 'advantage',
    meaning: 'n. 优势；好处',
    example: [
      'One advantage of being short is that the rain reaches you last.',
      '个子矮的一个好处是，雨最后才淋到你。',
    ],
    etymology: '[[ab-|adv-]] 从 + [[ante-]] 前 + [[-age]] 名词 → 站在前面 → 优势',
  },
  {
    spelling: 'advertise',
    meaning: 'v. 做广告；宣传',
    example: [
      'They advertised for a cook who can also drive a tractor.',
      '他们登广告招一位还会开拖拉机的厨师。',
    ],
    etymology: '[[ad-]] 朝向 + [[-vers-|-vert-]] 转 + [[-ize|-ise]] 动词 → 让人转过头来看 → 做广告',
  },
  {
    spelling: 'affect',
    meaning: 'v. 影响；（疾病）侵袭',
    example: [
      'Lack of sleep affects your memory more than you think.',
      '睡眠不足对记忆力的影响比你想的要大。',
    ],
    etymology: '[[ad-|af-]] 朝向 + [[-fect-]] 做 → 对某物做了点什么 → 影响',
  },
  {
    spelling: 'agency',
    meaning: 'n. 代理处；机构',
    example: ['She works for a news agency and is hardly ever at home.', '她在通讯社工作，几乎不着家。'],
    etymology: '[[-act-|-ag-]] 做 → 替人办事的地方 → 代理处',
  },
  {
    spelling: 'agent',
    meaning: 'n. 代理人；经纪人',
    example: ['The travel agent found us a cabin beside the lake.', '旅行代理给我们找了一间湖边小屋。'],
    etymology: '[[-act-|-ag-]] 做 + [[-ent]] 人 → 替人做事的人 → 代理人',
  },
  {
    spelling: 'aggressive',
    meaning: 'adj. 好斗的；有进取心的',
    example: [
      'Geese can be surprisingly aggressive when they have young.',
      '鹅带着小鹅的时候，凶得出人意料。',
    ],
    etymology: '[[ad-|ag-]] 朝向 + [[-gress-]] 走 + [[-ive]] ……的 → 直冲别人走过去的 → 好斗的',
  },
  {
    spelling: 'agree',
    meaning: 'v. 同意；意见一致',
    example: [
      'We agreed on the film but not on the snacks.',
      '看什么电影我们意见一致，买什么零食就谈不拢了。',
    ],
    etymology: '[[ad-|a-]] 朝向 + [[-grat-|-gree-]] 高兴 → 合乎心意 → 同意',
  },
  {
    spelling: 'agreement',
    meaning: 'n. 协议；同意',
    example: ['The two villages reached an agreement about the well.', '两个村子就那口井达成了协议。'],
    etymology: '[[agree（词基）|agree]] 同意 + [[-ment]] 名词 → 协议',
  },
  {
    spelling: 'agriculture',
    meaning: 'n. 农业',
    example: [
      'Good roads changed agriculture in these hills within ten years.',
      '路修好以后，十年之内这片山区的农业就变了样。',
    ],
    etymology: '[[-agr-]] 田地 + [[-cult-]] 耕种 + [[-ure]] 名词 → 耕田 → 农业',
  },
  {
    spelling: 'aircraft',
    meaning: 'n. 飞机；飞行器',
    example: ['The tiny aircraft carries mail and one passenger.', '这架小飞机运邮件，还能坐一位乘客。'],
    etymology: 'air 空中 + [[craft（词基）|craft]] 船 → 空中的船 → 飞机',
  },
  {
    spelling: 'alarm',
    meaning: 'n. 警报；闹钟；惊慌\nv. 使惊慌',
    example: [
      'I set two alarms because I always sleep through the first.',
      '我定了两个闹钟，因为第一个总叫不醒我。',
    ],
    etymology: '[[-arm-]] 武器 → 意大利语喊“拿起武器！” → 警报',
  },
  {
    spelling: 'allocate',
    meaning: 'v. 分配；拨给',
    example: ['Each class was allocated a small piece of land for vegetables.', '每个班都分到一小块菜地。'],
    etymology: '[[ad-|al-]] 朝向 + [[-loc-]] 地方 + [[-ate]] 动词 → 给每样东西定地方 → 分配',
  },
  {
    spelling: 'allow',
    meaning: 'v. 允许；使能够',
    example: ['The old guard allowed the children to ring the bell once.', '老门卫允许孩子们敲一下钟。'],
  },
  {
    spelling: 'alter',
    meaning: 'v. 改变；修改',
    example: [
      'The tailor altered the coat so that it fitted my sister.',
      '裁缝把大衣改了改，妹妹穿着正合身。',
    ],
    etymology: '[[-alter-]] 另一个 → 变成另一个样子 → 改变',
  },
  {
    spelling: 'alternative',
    meaning: 'n. 替代办法\nadj. 可替代的',
    example: ['Is there any alternative to taking the night bus?', '除了坐夜班大巴，还有别的办法吗？'],
    etymology: '[[-alter-]] 另一个 + [[-ive]] ……的 → 可换成另一个的',
  },
  {
    spelling: 'altitude',
    meaning: 'n. 海拔；高度',
    example: ['Water boils at a lower temperature at high altitude.', '在高海拔地区，水的沸点更低。'],
    etymology: '[[-alt-]] 高 → 高的程度 → 海拔',
  },
  {
    spelling: 'amateur',
    meaning: 'n. 业余爱好者\nadj. 业余的',
    example: [
      'The comet was first spotted by an amateur with a cheap telescope.',
      '这颗彗星最先是一位业余爱好者用便宜的望远镜发现的。',
    ],
    etymology: '[[-am-]] 爱 → 因为爱才做的人 → 业余爱好者',
  },
  {
    spelling: 'ambulance',
    meaning: 'n. 救护车',
    example: ['Cars moved aside to let the ambulance through.', '汽车纷纷靠边，给救护车让路。'],
    etymology: '[[-ambul-]] 走 + [[-ance]] 名词 → 原指能走动的医院 → 救护车',
  },
  {
    spelling: 'amount',
    meaning: 'n. 数量\nv. 总计',
    example: ['A surprising amount of milk ended up on the floor.', '洒在地上的牛奶多得惊人。'],
    etymology: '[[ad-|a-]] 朝向 + [[-mount-]] 山 → 堆成山的量 → 数量',
  },
  {
    spelling: 'animation',
    meaning: 'n. 动画片；生气',
    example: [
      'It took forty artists three years to finish the animation.',
      '四十位画师花了三年才完成这部动画。',
    ],
    etymology: '[[-anim-]] 生命 + [[-ate]] 使 + [[-tion|-ion]] 名词 → 给画注入生命 → 动画',
  },
  {
    spelling: 'anniversary',
    meaning: 'n. 周年纪念日',
    example: [
      'They celebrated their tenth anniversary in the noodle shop where they met.',
      '他们在当初相识的面馆庆祝了结婚十周年。',
    ],
    etymology: '[[-ann-]] 年 + [[-vers-]] 转 + [[-ary]] 名词 → 一年转回来一次的日子 → 周年纪念日',
  },
  {
    spelling: 'announce',
    meaning: 'v. 宣布；通告',
    example: [
      'The pilot announced that we would land in the middle of a festival.',
      '机长宣布，我们降落时正好赶上节日。',
    ],
    etymology: '[[ad-|an-]] 朝向 + [[-nounc-]] 说 → 向大家说 → 宣布',
  },
  {
    spelling: 'annual',
    meaning: 'adj. 每年的；年度的',
    example: [
      'The annual boat race brings the whole valley to the river.',
      '一年一度的赛船会把整个山谷的人都引到河边。',
    ],
    etymology: '[[-ann-]] 年 + [[-al]] ……的 → 每年的',
  },
  {
    spelling: 'anonymous',
    meaning: 'adj. 匿名的',
    example: [
      'An anonymous reader sends the library a new book every month.',
      '一位匿名读者每月给图书馆寄一本新书。',
    ],
    etymology: '[[a-|an-]] 没有 + [[-onym-]] 名字 + [[-ous]] ……的 → 没有名字的 → 匿名的',
  },
  {
    spelling: 'antibiotic',
    meaning: 'n. 抗生素',
    example: ['An antibiotic will not help you get rid of a cold.', '抗生素治不了感冒。'],
    etymology: '[[anti-]] 对抗 + [[-bio-]] 生命 + [[-ic]] 名词 → 对抗细菌生命的药 → 抗生素',
  },
  {
    spelling: 'apology',
    meaning: 'n. 道歉',
    example: ['A sincere apology needs no "but".', '真诚的道歉用不着“但是”。'],
    etymology: '[[-log-]] 说 → 为自己的过错说话 → 道歉',
  },
  {
    spelling: 'apparent',
    meaning: 'adj. 显然的；表面上的',
    example: [
      'For no apparent reason, every dog in the street began to bark.',
      '不知为什么，整条街的狗都叫了起来。',
    ],
    etymology: '[[ad-|ap-]] 朝向 + par 出现 + [[-ent]] ……的 → 出现在眼前的 → 显然的',
  },
  {
    spelling: 'appeal',
    meaning: 'v. 呼吁；有吸引力\nn. 吸引力；恳求',
    example: [
      'The idea of sleeping in a tree house appeals to adults too.',
      '睡树屋这个主意，大人也觉得有吸引力。',
    ],
    etymology: '[[ad-|ap-]] 朝向 + [[-pel-|-peal-]] 推 → 把话推到人面前 → 呼吁',
  },
  {
    spelling: 'appetite',
    meaning: 'n. 食欲；欲望',
    example: ['Swimming in the sea gives you a huge appetite.', '在海里游泳会让人胃口大开。'],
    etymology: '[[ad-|ap-]] 朝向 + [[-pet-]] 追求 → 身体追着要 → 食欲',
  },
  {
    spelling: 'applaud',
    meaning: 'v. 鼓掌；称赞',
    example: [
      'The audience stood up to applaud the nervous young pianist.',
      '观众起立，为那位紧张的小钢琴家鼓掌。',
    ],
    etymology: '[[ad-|ap-]] 朝向 + [[-plaud-]] 拍手 → 向某人拍手 → 鼓掌',
  },
  {
    spelling: 'apply',
    meaning: 'v. 申请；应用；涂抹',
    example: [
      'Over a thousand people applied for the job of island keeper.',
      '一千多人申请了守岛人这份工作。',
    ],
    etymology: '[[ad-|ap-]] 朝向 + [[-plic-|-ply-]] 折叠 → 折过去贴上 → 涂抹、应用',
  },
  {
    spelling: 'appoint',
    meaning: 'v. 任命；约定',
    example: [
      'The museum appointed a twelve-year-old as its youngest guide.',
      '博物馆任命一名十二岁的孩子做最年轻的讲解员。',
    ],
    etymology: '[[ad-|ap-]] 朝向 + [[-punct-|-point-]] 点 → 点到某人 → 任命',
  },
  {
    spelling: 'appreciate',
    meaning: 'v. 感激；欣赏；理解',
    example: ['I really appreciate your waiting for me in the cold.', '真感谢你在冷风里等我。'],
    etymology: '[[ad-|ap-]] 朝向 + [[-prec-]] 价值 + [[-ate]] 动词 → 看到它的价值 → 欣赏',
  },
  {
    spelling: 'appropriate',
    meaning: 'adj. 合适的',
    example: [
      'Bright pink is not appropriate for a job interview, or is it?',
      '面试穿亮粉色不合适，还是说也没什么？',
    ],
    etymology: '[[ad-|ap-]] 朝向 + [[-propr-]] 自己的 + [[-ate]] ……的 → 正好归你的 → 合适的',
  },
  {
    spelling: 'approve',
    meaning: 'v. 赞成；批准',
    example: ['My grandmother approves of anyone who finishes their rice.', '谁把饭吃光，我奶奶就喜欢谁。'],
    etymology: '[[ad-|ap-]] 朝向 + [[-prob-|-prov-]] 证明 → 认为经得起检验 → 赞成',
  },
  {
    spelling: 'aquarium',
    meaning: 'n. 水族馆；鱼缸',
    example: ['The octopus at the aquarium has learned to open jars.', '水族馆的章鱼学会了拧开罐子。'],
    etymology: '[[-aqu-]] 水 → 装水养鱼的地方 → 水族馆',
  },
  {
    spelling: 'architect',
    meaning: 'n. 建筑师',
    example: [
      'The architect left a hole in the roof so that the old tree could grow.',
      '建筑师在屋顶留了个洞，好让那棵老树继续长。',
    ],
    etymology: '[[-arch-]] 首要 + [[-tect-]] 建造 → 建造的带头人 → 建筑师',
  },
  {
    spelling: 'arrange',
    meaning: 'v. 安排；整理',
    example: [
      'She arranged the books by color, which drove her brother mad.',
      '她把书按颜色排，差点把哥哥逼疯。',
    ],
    etymology: '[[ad-|ar-]] 朝向 + [[-rang-]] 排列 → 排成行 → 安排',
  },
  {
    spelling: 'arrogant',
    meaning: 'adj. 傲慢的',
    example: [
      'He seemed arrogant until we learned that he was only shy.',
      '他看上去很傲慢，后来我们才知道他只是害羞。',
    ],
    etymology: '[[ad-|ar-]] 朝向 + [[-rog-]] 要求 + [[-ant]] ……的 → 总向别人提要求的 → 傲慢的',
  },
  {
    spelling: 'artificial',
    meaning: 'adj. 人造的；假的',
    example: [
      'The artificial flowers looked so real that a bee landed on them.',
      '假花做得太像，竟有只蜜蜂落在上面。',
    ],
    etymology: '[[-art-]] 技艺 + [[-fect-|-fic-]] 做 + [[-al]] ……的 → 靠手艺做出来的 → 人造的',
  },
  {
    spelling: 'aspect',
    meaning: 'n. 方面；层面',
    example: [
      'The most difficult aspect of the job is getting up at four.',
      '这份工作最难的一面是凌晨四点起床。',
    ],
    etymology: '[[ad-|a-]] 朝向 + [[-spect-]] 看 → 从某个方向看到的那一面 → 方面',
  },
  {
    spelling: 'assemble',
    meaning: 'v. 集合；装配',
    example: ['It took us all evening to assemble one chair.', '我们花了整整一晚才装好一把椅子。'],
    etymology: '[[ad-|as-]] 朝向 + [[-simil-|-sembl-]] 一同 → 弄到一起 → 集合、装配',
  },
  {
    spelling: 'associate',
    meaning: 'v. 联系；联想；交往\nn. 伙伴',
    example: ['I always associate the smell of oranges with trains.', '我一闻到橘子味就想起火车。'],
    etymology: '[[ad-|as-]] 朝向 + [[-soci-]] 同伴 + [[-ate]] 动词 → 与……做伴 → 联系',
  },
  {
    spelling: 'assume',
    meaning: 'v. 假定；承担',
    example: [
      'I assumed the man in the apron was the cook, but he was the owner.',
      '我以为系围裙的是厨师，没想到他是老板。',
    ],
    etymology: '[[ad-|as-]] 朝向 + [[-sum-]] 拿 → 先拿来用着 → 假定',
  },
  {
    spelling: 'astonish',
    meaning: 'v. 使大为惊讶',
    example: [
      'She astonished the judges by singing the whole song backward.',
      '她把整首歌倒着唱，让评委大吃一惊。',
    ],
    etymology: '[[ex-|as-]] 出 + [[-ton-]] 雷声 + [[-ish]] 动词 → 像被雷震住了 → 惊讶',
  },
  {
    spelling: 'astronaut',
    meaning: 'n. 宇航员',
    example: ['The astronaut grew lettuce on the space station.', '这位宇航员在空间站种出了生菜。'],
    etymology: '[[-astr-]] 星 + [[-nav-|-naut-]] 航行 → 在星星间航行的人 → 宇航员',
  },
  {
    spelling: 'atmosphere',
    meaning: 'n. 大气；气氛',
    example: [
      'Soft music and warm lamps gave the room a cozy atmosphere.',
      '轻柔的音乐和温暖的灯光让房间气氛很温馨。',
    ],
    etymology: '[[-spher-]] 球 → 包着地球的一层气 → 大气',
  },
  {
    spelling: 'attack',
    meaning: 'v. 攻击；抨击\nn. 袭击；（疾病）发作',
    example: ['Crows will attack anyone who comes near their nest.', '谁靠近鸟巢，乌鸦就攻击谁。'],
  },
  {
    spelling: 'attain',
    meaning: 'v. 达到；获得',
    example: ['He attained the rank of captain at the age of twenty-six.', '他二十六岁就当上了上尉。'],
    etymology: '[[ad-|at-]] 朝向 + [[-tang-|-tain-]] 碰 → 伸手碰到了 → 达到',
  },
  {
    spelling: 'attempt',
    meaning: 'v. 尝试；企图\nn. 尝试',
    example: [
      'His third attempt to light the fire set off the smoke alarm.',
      '他第三次试着生火，把烟雾报警器弄响了。',
    ],
    etymology: '[[ad-|at-]] 朝向 + [[-tempt-]] 尝试 → 去试 → 尝试',
  },
  {
    spelling: 'attitude',
    meaning: 'n. 态度；看法',
    example: [
      'His attitude to homework changed once he found a study partner.',
      '有了学习搭档以后，他对作业的态度变了。',
    ],
    etymology: '[[-apt-|-att-]] 合适 → 合乎心意的姿态 → 态度',
  },
  {
    spelling: 'attractive',
    meaning: 'adj. 有吸引力的；漂亮的',
    example: [
      'The job is attractive because you can bring your dog.',
      '这份工作很吸引人，因为可以带狗上班。',
    ],
    etymology: '[[ad-|at-]] 朝向 + [[-tract-]] 拉 + [[-ive]] ……的 → 把人拉过来的 → 有吸引力的',
  },
  {
    spelling: 'auction',
    meaning: 'n. 拍卖',
    example: [
      'The old piano was sold at auction for more than the house.',
      '那架旧钢琴在拍卖会上卖得比房子还贵。',
    ],
    etymology: '[[-aug-|-auc-]] 增加 + [[-tion]] 名词 → 价钱不断往上加 → 拍卖',
  },
  {
    spelling: 'audience',
    meaning: 'n. 观众；听众',
    example: ['The audience laughed before the comedian had said a word.', '喜剧演员还没开口，观众就笑了。'],
    etymology: '[[-aud-]] 听 + [[-ence]] 名词 → 来听的人 → 听众',
  },
  {
    spelling: 'author',
    meaning: 'n. 作者；作家',
    example: [
      'The author signed my copy and drew a little fox beside her name.',
      '作者给我签了名，还在名字旁画了只小狐狸。',
    ],
    etymology: '[[-aug-|-auth-]] 使增长 + [[-or]] 人 → 使作品生长出来的人 → 作者',
  },
  {
    spelling: 'aviation',
    meaning: 'n. 航空；飞行',
    example: [
      'The museum tells the story of aviation from kites to jets.',
      '博物馆讲述了从风筝到喷气机的航空史。',
    ],
    etymology: '[[-avi-]] 鸟 + [[-tion|-ation]] 名词 → 像鸟一样飞 → 航空',
  },
  {
    spelling: 'avoid',
    meaning: 'v. 避免；避开',
    example: ['Leave before seven to avoid the worst of the traffic.', '七点前出发，避开最堵的时候。'],
    etymology: '[[ex-|a-]] 出 + [[-vac-|-void-]] 空 → 腾空走开 → 避开',
  },
]
