/*
 * Builds a fixed list of English vocabulary entries, alphabetical from join to mutual, for
 * Chinese-speaking learners. Each entry ties a headword to its Chinese senses, a bilingual example
 * sentence and, where the word divides into known parts, a short derivation in a small link
 * notation. There is no logic here: loading the module creates the array once, and every importer
 * then shares that same array. The type import is erased at compile time, so the entry shape is
 * checked during the build and nothing is loaded for it when the program runs.
 */
import type { WordEntry } from '../types'

/**
 * Inside the double brackets, text before the bar is the shared form of a root or affix and text
 * after it is the form seen in this word. Maintenance has -manu-|-main-, manage has -manu-|-man-,
 * and manual needs no bar because -manu- appears unchanged. Swapping the sides would split one
 * root into several. A whole word used as a base carries the 词基 mark, as in landscape and
 * management. Plus signs join parts, and arrows lead from literal sense to modern meaning. Land,
 * load and mark leave etymology out instead of holding an empty string, so code reading it must
 * accept its absence.
 */
export const words: readonly WordEntry[] = [
  {
    spelling: 'join',
    meaning: 'v. 参加；连接',
    example: [
      'A third singer joined in, and soon the whole bus was singing.',
      '第三个人跟着唱起来，很快整车人都在唱。',
    ],
    etymology: '[[-join-]] 连接',
  },
  {
    spelling: 'journal',
    meaning: 'n. 期刊；日记',
    example: [
      'He wrote one line in his journal every night for fifty years.',
      '五十年来他每晚在日记里写一行字。',
    ],
    etymology: '[[-journ-]] 日 + [[-al]] 名词 → 每日的记录 → 日记',
  },
  {
    spelling: 'journey',
    meaning: 'n. 旅程；旅行',
    example: ['The journey takes two days by camel and an hour by car.', '骑骆驼要走两天，开车只要一小时。'],
    etymology: '[[-journ-]] 日 → 原指一天的路程 → 旅程',
  },
  {
    spelling: 'judge',
    meaning: 'n. 法官；裁判\nv. 判断',
    example: ["Don't judge a restaurant by the color of its tablecloths.", '别凭桌布的颜色判断餐馆好坏。'],
    etymology: '[[-jud-]] 判断',
  },
  {
    spelling: 'junction',
    meaning: 'n. 交叉路口；接合点',
    example: ['Turn left at the junction by the old mill.', '在老磨坊旁的路口左转。'],
    etymology: '[[-join-|-junct-]] 连接 + [[-tion|-ion]] 名词 → 路相接的地方 → 路口',
  },
  {
    spelling: 'justice',
    meaning: 'n. 公正；正义；司法',
    example: ['She became a lawyer because she believed in justice.', '她相信正义，所以当了律师。'],
    etymology: '[[-jus-]] 法 → 依法 → 公正',
  },
  {
    spelling: 'laboratory',
    meaning: 'n. 实验室',
    example: ["Please don't eat your sandwich in the laboratory.", '请不要在实验室里吃三明治。'],
    etymology: '[[-labor-]] 劳动 + [[-or]] 物 → 工作的地方 → 实验室',
  },
  {
    spelling: 'land',
    meaning: 'n. 陆地；土地\nv. 着陆',
    example: ['The plane landed so softly that nobody woke up.', '飞机降落得很轻，谁都没醒。'],
  },
  {
    spelling: 'landscape',
    meaning: 'n. 风景；地形',
    example: ['Mist softened the whole landscape.', '薄雾让整片风景变得柔和。'],
    etymology: '[[land（词基）|land]] 土地 → 土地的样貌 → 风景',
  },
  {
    spelling: 'laundry',
    meaning: 'n. 洗衣店；待洗的衣物',
    example: ['Rain started just after I had hung out the laundry.', '我刚晾好衣服，雨就下起来了。'],
    etymology: '[[-lav-|-laund-]] 洗 → 洗衣的地方',
  },
  {
    spelling: 'lecture',
    meaning: 'n. 讲座；训斥\nv. 讲课',
    example: [
      'Three people fell asleep during the lecture on insomnia.',
      '那场关于失眠的讲座上，有三个人睡着了。',
    ],
    etymology: '[[-lect-]] 读 + [[-ure]] 名词 → 读给人听 → 讲座',
  },
  {
    spelling: 'legal',
    meaning: 'adj. 法律的；合法的',
    example: ['Is it legal to fly a kite this close to the airport?', '离机场这么近放风筝合法吗？'],
    etymology: '[[-leg-]] 法律 + [[-al]] ……的 → 法律的',
  },
  {
    spelling: 'liberal',
    meaning: 'adj. 开明的；慷慨的',
    example: [
      'Grandpa is liberal with his advice and even more liberal with his soup.',
      '爷爷给建议大方，盛汤更大方。',
    ],
    etymology: '[[-liber-]] 自由 + [[-al]] ……的 → 自由的 → 慷慨的',
  },
  {
    spelling: 'liberty',
    meaning: 'n. 自由',
    example: [
      'The prisoners danced on the day they were given their liberty.',
      '囚犯们在获得自由那天跳起了舞。',
    ],
    etymology: '[[-liber-]] 自由 → 自由',
  },
  {
    spelling: 'license',
    meaning: 'n. 许可证；执照',
    example: [
      "She got her pilot's license before she learned to drive.",
      '她还没学会开车，就先拿到了飞行执照。',
    ],
    etymology: '[[-lic-]] 允许 → 允许的凭证 → 执照',
  },
  {
    spelling: 'limit',
    meaning: 'n. 限度；界限\nv. 限制',
    example: ['The speed limit outside the school is thirty.', '学校门口限速三十。'],
    etymology: '[[-limin-|-lim-]] 门槛 → 不能再过的线 → 界限',
  },
  {
    spelling: 'liquid',
    meaning: 'n. 液体\nadj. 液体的',
    example: ['The liquid turned blue as soon as she added the powder.', '她一加粉末，液体就变成了蓝色。'],
    etymology: '[[-liqu-]] 流动 → 会流动的东西 → 液体',
  },
  {
    spelling: 'literary',
    meaning: 'adj. 文学的',
    example: ['The village is famous for its literary festival in June.', '这个村子以六月的文学节闻名。'],
    etymology: '[[-liter-]] 文字 + [[-ary]] ……的 → 文学的',
  },
  {
    spelling: 'literature',
    meaning: 'n. 文学；文献',
    example: [
      "Much of the world's oldest literature was sung, not written.",
      '世界上最古老的文学很多是唱出来的，不是写下来的。',
    ],
    etymology: '[[-liter-]] 文字 + [[-ure]] 名词 → 文学',
  },
  {
    spelling: 'load',
    meaning: 'n. 负载；大量\nv. 装载',
    example: ['They loaded the van in the dark and forgot the beds.', '他们摸黑装车，把床给忘了。'],
  },
  {
    spelling: 'local',
    meaning: 'adj. 当地的；局部的',
    example: ['Buy your honey from a local farmer if you can.', '有条件就买当地农户的蜂蜜。'],
    etymology: '[[-loc-]] 地方 + [[-al]] ……的 → 当地的',
  },
  {
    spelling: 'locate',
    meaning: 'v. 找到……的位置；位于',
    example: ['The dog located the lost hikers within an hour.', '那只狗一小时内就找到了走失的徒步者。'],
    etymology: '[[-loc-]] 地方 + [[-ate]] 动词 → 定出地方 → 找到位置',
  },
  {
    spelling: 'logical',
    meaning: 'adj. 合乎逻辑的',
    example: [
      'There must be a logical reason for the wet footprints on the ceiling.',
      '天花板上有湿脚印，一定有合理的解释。',
    ],
    etymology: '[[-log-]] 说理 + [[-ic]] ……的 + [[-al]] ……的 → 说得通的 → 合乎逻辑的',
  },
  {
    spelling: 'lunar',
    meaning: 'adj. 月亮的；农历的',
    example: ['We stayed up late to watch the lunar eclipse.', '我们熬夜看月食。'],
    etymology: '[[-lun-]] 月亮 + [[-ary|-ar]] ……的 → 月亮的',
  },
  {
    spelling: 'magnificent',
    meaning: 'adj. 宏伟的；壮丽的',
    example: ['From the top there is a magnificent view of the glacier.', '从山顶望去，冰川十分壮丽。'],
    etymology: '[[-magn-]] 大 + [[-fect-|-fic-]] 做 + [[-ent]] ……的 → 做得很大的 → 宏伟的',
  },
  {
    spelling: 'maintenance',
    meaning: 'n. 维护；保养',
    example: ['The elevator is closed for maintenance until noon.', '电梯维护，中午前停用。'],
    etymology: '[[-manu-|-main-]] 手 + [[-tain-|-ten-]] 握住 + [[-ance]] 名词 → 用手保持住 → 维护',
  },
  {
    spelling: 'manage',
    meaning: 'v. 设法做到；管理',
    example: ['How did you manage to carry all those plates?', '那么多盘子你是怎么端过来的？'],
    etymology: '[[-manu-|-man-]] 手 → 用手驾驭 → 管理',
  },
  {
    spelling: 'management',
    meaning: 'n. 管理；管理层',
    example: [
      'Good management means knowing when to leave people alone.',
      '好的管理在于知道什么时候别去打扰别人。',
    ],
    etymology: '[[manage（词基）|manage]] 管理 + [[-ment]] 名词 → 管理',
  },
  {
    spelling: 'manual',
    meaning: 'n. 说明书；手册\nadj. 手工的',
    example: ['Nobody read the manual until the smoke appeared.', '直到冒烟，才有人去看说明书。'],
    etymology: '[[-manu-]] 手 + [[-al]] ……的 → 手工的；拿在手里的小书 → 手册',
  },
  {
    spelling: 'manufacture',
    meaning: 'v. （大量）制造\nn. 制造',
    example: [
      'The town used to manufacture bicycles for the whole province.',
      '这座小城过去为全省生产自行车。',
    ],
    etymology: '[[-manu-]] 手 + [[-fect-|-fact-]] 做 + [[-ure]] 名词 → 用手做 → 制造',
  },
  {
    spelling: 'manuscript',
    meaning: 'n. 手稿',
    example: [
      'The only manuscript of the poem was found inside a wall.',
      '这首诗唯一的手稿是在一堵墙里发现的。',
    ],
    etymology: '[[-manu-]] 手 + [[-scrib-|-script-]] 写 → 手写的稿子',
  },
  {
    spelling: 'marine',
    meaning: 'adj. 海洋的\nn. 海军陆战队员',
    example: ['The marine park protects seventy kinds of coral.', '这座海洋公园保护着七十种珊瑚。'],
    etymology: '[[-mar-]] 海 → 海洋的',
  },
  {
    spelling: 'mark',
    meaning: 'n. 标记；分数；污点\nv. 标明；打分',
    example: ['The wet cup left a mark on the table.', '湿杯子在桌上留下一圈印子。'],
  },
  {
    spelling: 'measure',
    meaning: 'v. 测量\nn. 措施；尺寸',
    example: ['Measure the flour with a cup if you have no scale.', '没有秤就用杯子量面粉。'],
    etymology: '[[-mens-|-meas-]] 测量 + [[-ure]] 名词 → 测量',
  },
  {
    spelling: 'mechanic',
    meaning: 'n. 技工；修理工',
    example: ['The mechanic listened to the engine and shook his head.', '修理工听了听发动机，摇了摇头。'],
    etymology: '[[-mechan-]] 机械 → 修机械的人 → 技工',
  },
  {
    spelling: 'medical',
    meaning: 'adj. 医学的；医疗的',
    example: ['Both of her parents work in the medical field.', '她父母都在医疗行业工作。'],
    etymology: '[[-medic-]] 治疗 + [[-al]] ……的 → 医疗的',
  },
  {
    spelling: 'medium',
    meaning: 'n. 媒介；中等\nadj. 中等的',
    example: [
      "I'll have a medium coffee and the largest cake you've got.",
      '我要一杯中杯咖啡，还有你们最大的那块蛋糕。',
    ],
    etymology: '[[-medi-]] 中间 → 处在中间的东西 → 媒介',
  },
  {
    spelling: 'memorial',
    meaning: 'n. 纪念碑\nadj. 纪念的',
    example: ['Fresh flowers appear at the memorial every morning.', '每天早上纪念碑前都有鲜花。'],
    etymology: '[[-memor-]] 记得 + [[-al]] ……的 → 让人记住的东西 → 纪念碑',
  },
  {
    spelling: 'memory',
    meaning: 'n. 记忆；回忆',
    example: [
      'My earliest memory is the smell of rain on hot stones.',
      '我最早的记忆是雨落在热石头上的气味。',
    ],
    etymology: '[[-memor-]] 记得 → 记忆',
  },
  {
    spelling: 'mental',
    meaning: 'adj. 精神的；脑力的',
    example: ['A long walk does wonders for your mental health.', '长距离散步对心理健康大有好处。'],
    etymology: '[[-ment-]] 心智 + [[-al]] ……的 → 精神的',
  },
  {
    spelling: 'mention',
    meaning: 'v. 提到；说起\nn. 提及',
    example: ['He never mentioned that he had once been a famous singer.', '他从没提过自己曾是著名歌手。'],
    etymology: '[[-ment-]] 心智 + [[-tion|-ion]] 名词 → 使人心里想起 → 提到',
  },
  {
    spelling: 'merchant',
    meaning: 'n. 商人',
    example: [
      'The merchant crossed the desert with forty camels of salt.',
      '那位商人带着四十头驮盐的骆驼穿过沙漠。',
    ],
    etymology: '[[-merc-]] 交易 + [[-ant]] 人 → 做交易的人 → 商人',
  },
  {
    spelling: 'mercy',
    meaning: 'n. 仁慈；怜悯',
    example: ['The king showed mercy and let the poet go.', '国王大发慈悲，放走了诗人。'],
    etymology: '[[-merc-]] 交易、报酬 → 不求回报的恩惠 → 仁慈',
  },
  {
    spelling: 'microphone',
    meaning: 'n. 麦克风',
    example: ['The mayor forgot that the microphone was still on.', '市长忘了麦克风还开着。'],
    etymology: '[[micro-]] 小 + [[-phon-]] 声音 → 让小声音变大的东西 → 麦克风',
  },
  {
    spelling: 'microscope',
    meaning: 'n. 显微镜',
    example: ['Under the microscope, a grain of sand looks like a jewel.', '在显微镜下，一粒沙子像颗宝石。'],
    etymology: '[[micro-]] 小 + [[-scop-]] 看 → 看小东西的仪器 → 显微镜',
  },
  {
    spelling: 'migrate',
    meaning: 'v. 迁徙；移居',
    example: [
      'Swallows migrate thousands of miles and still find the same roof.',
      '燕子迁徙几千英里，仍能找到同一个屋檐。',
    ],
    etymology: '[[-migr-]] 迁移 + [[-ate]] 动词 → 迁徙',
  },
  {
    spelling: 'military',
    meaning: 'adj. 军事的\nn. 军队',
    example: ['The old military road is now a bicycle path.', '那条旧军用公路如今成了自行车道。'],
    etymology: '[[-milit-]] 兵 + [[-ary]] ……的 → 军事的',
  },
  {
    spelling: 'minimum',
    meaning: 'n. 最小量\nadj. 最低的',
    example: ['You need a minimum of three people to lift this table.', '抬这张桌子至少要三个人。'],
    etymology: '[[-min-]] 小 → 最小的量',
  },
  {
    spelling: 'minister',
    meaning: 'n. 部长；大臣',
    example: [
      'The minister took the bus to work to see what was wrong with it.',
      '部长坐公交上班，想看看公交到底有什么问题。',
    ],
    etymology: '[[-min-]] 小 → 原义“仆人” → 为国家做事的人 → 部长',
  },
  {
    spelling: 'minor',
    meaning: 'adj. 较小的；次要的\nn. 未成年人',
    example: [
      'It was only a minor cut, but he asked for three bandages.',
      '只是个小口子，他却要了三条创可贴。',
    ],
    etymology: '[[-min-]] 小 → 较小的',
  },
  {
    spelling: 'miracle',
    meaning: 'n. 奇迹',
    example: ['It was a miracle that the glass did not break.', '玻璃杯居然没碎，真是奇迹。'],
    etymology: '[[-mir-]] 惊奇 → 让人惊奇的事 → 奇迹',
  },
  {
    spelling: 'mirror',
    meaning: 'n. 镜子\nv. 反映',
    example: ['The baby waved to the baby in the mirror.', '宝宝朝镜子里的宝宝挥手。'],
    etymology: '[[-mir-]] 惊奇地看 → 用来看的东西 → 镜子',
  },
  {
    spelling: 'mission',
    meaning: 'n. 任务；使命',
    example: [
      'The mission to the far side of the moon lasted twenty days.',
      '前往月球背面的任务历时二十天。',
    ],
    etymology: '[[-mit-|-miss-]] 送 + [[-tion|-ion]] 名词 → 派出去做的事 → 任务',
  },
  {
    spelling: 'mobile',
    meaning: 'adj. 可移动的；流动的',
    example: [
      'A mobile library visits the farms every second Monday.',
      '流动图书馆每隔一周的周一到各农场去。',
    ],
    etymology: '[[-mot-|-mob-]] 动 → 能动的',
  },
  {
    spelling: 'moderate',
    meaning: 'adj. 适度的；温和的',
    example: ['Cook the onions over a moderate heat until they turn gold.', '用中火把洋葱炒到金黄。'],
    etymology: '[[-mod-]] 尺度 + [[-ate]] ……的 → 在尺度之内的 → 适度的',
  },
  {
    spelling: 'modest',
    meaning: 'adj. 谦虚的；适中的',
    example: [
      'She is modest about her medals and keeps them in a shoebox.',
      '她对自己的奖牌很低调，都放在鞋盒里。',
    ],
    etymology: '[[-mod-]] 尺度 → 守尺度的 → 谦虚的',
  },
  {
    spelling: 'modify',
    meaning: 'v. 修改；调整',
    example: ['He modified his bicycle to carry two dogs.', '他把自行车改装了一下，好载两只狗。'],
    etymology: '[[-mod-]] 方式 + [[-fy]] 使 → 改变方式 → 修改',
  },
  {
    spelling: 'monitor',
    meaning: 'v. 监测；监视\nn. 显示器；监视器',
    example: ['Doctors monitored his heart throughout the night.', '医生整夜监测他的心脏。'],
    etymology: '[[-monit-]] 提醒 + [[-or]] 人、物 → 在一旁提醒的 → 监视',
  },
  {
    spelling: 'monument',
    meaning: 'n. 纪念碑；遗址',
    example: ['The monument honors the women who built the canal.', '这座纪念碑纪念修建运河的女性。'],
    etymology: '[[-monit-|-mon-]] 提醒 + [[-ment]] 名词 → 提醒后人的东西 → 纪念碑',
  },
  {
    spelling: 'mortal',
    meaning: 'adj. 终有一死的；致命的',
    example: [
      'In the old stories even gods fall in love with mortal women.',
      '在古老的故事里，连神也会爱上凡间女子。',
    ],
    etymology: '[[-mort-]] 死 + [[-al]] ……的 → 会死的',
  },
  {
    spelling: 'motion',
    meaning: 'n. 运动；动作；动议',
    example: ['The gentle motion of the train sent her to sleep.', '火车轻轻晃动，把她晃睡着了。'],
    etymology: '[[-mot-]] 动 + [[-tion|-ion]] 名词 → 运动',
  },
  {
    spelling: 'mutual',
    meaning: 'adj. 相互的；共同的',
    example: [
      'We met through a mutual friend who sells umbrellas.',
      '我们是通过一位共同的朋友认识的，他是卖伞的。',
    ],
    etymology: '[[-mut-]] 交换 + [[-al]] ……的 → 有来有往的 → 相互的',
  },
]
