/*
 * Supplies a static list of English study words beginning with "r", each with Chinese meanings, a
 * sentence pair and a word-root breakdown. There are no functions here: the array literal is built
 * once when the module is first loaded, and every importer then shares that same array. The import
 * is type-only, so it is erased at compile time and adds no runtime dependency; its job is to have
 * the compiler check each literal against WordEntry. Entries are kept in ascending alphabetical
 * order by spelling, which is simply their written order, since nothing sorts them on load.
 */
import type { WordEntry } from '../types'

/**
 * Structure inside the strings is convention, which the compiler can't check. In meaning, "\n"
 * separates parts of speech and the full-width "；" separates senses: splitting the text of
 * "record" on "\n" gives a noun line with three senses and a verb line with two. The example pair
 * is positional, English first and Chinese second, so swapping them would still type-check if both
 * are plain strings. In etymology, " + " joins parts and "→" leads from the literal sense to the
 * modern one. A bracketed part may hold two forms around a bar: "reaction" uses [[-tion|-ion]],
 * giving re + act + ion.
 */
export const words: readonly WordEntry[] = [
  {
    spelling: 'radical',
    meaning: 'adj. 根本的；激进的',
    example: ['The new manager made one radical change: no meetings.', '新经理做了一项彻底的改变：不开会。'],
    etymology: '[[-radic-]] 根 + [[-al]] ……的 → 从根上来的 → 根本的',
  },
  {
    spelling: 'rational',
    meaning: 'adj. 理性的；合理的',
    example: ['There is nothing rational about buying a fourth guitar.', '买第四把吉他，一点也不理性。'],
    etymology: '[[-rat-]] 计算、推理 + [[-tion|-ion]] 名词 + [[-al]] ……的 → 算得清楚的 → 理性的',
  },
  {
    spelling: 'react',
    meaning: 'v. 反应；回应',
    example: [
      'How did your parents react when you showed them the painting?',
      '你把画拿给爸妈看，他们什么反应？',
    ],
    etymology: '[[re-]] 回 + [[-act-]] 做 → 做出回应 → 反应',
  },
  {
    spelling: 'reaction',
    meaning: 'n. 反应；回应',
    example: ['His first reaction to the news was to laugh.', '听到消息，他的第一反应是笑。'],
    etymology: '[[re-]] 回 + [[-act-]] 做 + [[-tion|-ion]] 名词 → 反应',
  },
  {
    spelling: 'rebel',
    meaning: 'v. 反叛；反抗\nn. 反叛者',
    example: [
      'At fifteen he rebelled by refusing to cut his hair.',
      '十五岁那年，他用不肯剪头发来表示反抗。',
    ],
    etymology: '[[re-]] 回 + [[-bell-]] 战争 → 反过来开战 → 反叛',
  },
  {
    spelling: 'recognize',
    meaning: 'v. 认出；承认',
    example: ['I hardly recognized my cousin without his beard.', '表哥刮了胡子，我差点没认出来。'],
    etymology: '[[re-]] 再 + [[-cogn-]] 知道 + [[-ize]] 动词 → 再次知道是谁 → 认出',
  },
  {
    spelling: 'record',
    meaning: 'n. 记录；唱片；纪录\nv. 记录；录制',
    example: ['She keeps a record of every bird that visits the garden.', '每一只来过花园的鸟她都记了下来。'],
    etymology: '[[re-]] 再 + [[-cord-]] 心 → 再次放进心里 → 记录',
  },
  {
    spelling: 'recovery',
    meaning: 'n. 恢复；痊愈',
    example: ['The nurse was surprised by his quick recovery.', '他恢复得这么快，护士都很惊讶。'],
    etymology: '[[re-]] 回 + [[-cept-|-cover-]] 拿 → 重新拿回来 → 恢复',
  },
  {
    spelling: 'recruit',
    meaning: 'v. 招募；招聘\nn. 新兵；新成员',
    example: ['The orchestra is recruiting new violin players this month.', '乐团这个月在招新的小提琴手。'],
    etymology: '[[re-]] 再 + [[-cresc-|-cru-]] 生长 → 让队伍重新长大 → 招募',
  },
  {
    spelling: 'recycle',
    meaning: 'v. 回收利用',
    example: ['Our school recycles paper and turns it into notebooks.', '我们学校回收废纸做成笔记本。'],
    etymology: '[[re-]] 再 + [[-cycl-]] 圆环 → 再循环一圈 → 回收利用',
  },
  {
    spelling: 'reduction',
    meaning: 'n. 减少；降低',
    example: [
      'A small reduction in sugar made the cake taste even better.',
      '糖稍微减少一点，蛋糕反而更好吃了。',
    ],
    etymology: '[[re-]] 回 + [[-duc-|-duct-]] 引导 + [[-tion]] 名词 → 往回引 → 减少',
  },
  {
    spelling: 'refer',
    meaning: 'v. 提到；参考；查阅',
    example: ['For the full timetable, refer to the back page.', '完整的时间表请看最后一页。'],
    etymology: '[[re-]] 回 + [[-fer-]] 带来 → 带回到某处 → 参考',
  },
  {
    spelling: 'reflect',
    meaning: 'v. 反射；反映；深思',
    example: ['The still lake reflected every cloud in the sky.', '平静的湖面映出了天上的每一朵云。'],
    etymology: '[[re-]] 回 + [[-flect-]] 弯 → 光弯回来 → 反射',
  },
  {
    spelling: 'reform',
    meaning: 'n. 改革\nv. 改革；改造',
    example: [
      'The reform gave farmers the right to sell what they grew.',
      '改革让农民有权出售自己种的东西。',
    ],
    etymology: '[[re-]] 重新 + [[-form-]] 形状 → 重新塑形 → 改革',
  },
  {
    spelling: 'refrigerator',
    meaning: 'n. 冰箱',
    example: [
      'Someone left a note and half a pizza in the refrigerator.',
      '有人在冰箱里留了一张字条和半个比萨。',
    ],
    etymology: '[[re-]] 再 + [[-frig-]] 冷 + [[-or]] 物 → 使东西一直冷的机器 → 冰箱',
  },
  {
    spelling: 'refugee',
    meaning: 'n. 难民',
    example: ['The refugee carried nothing but a bag of family photos.', '那个难民随身只带了一袋家庭照片。'],
    etymology: '[[re-]] 回 + [[-fug-]] 逃 → 逃回安全处的人 → 难民',
  },
  {
    spelling: 'refuse',
    meaning: 'v. 拒绝',
    example: ['The donkey refused to take another step.', '驴子一步也不肯再走了。'],
    etymology: '[[re-]] 回 + [[-fus-]] 倒 → 倒回去不要 → 拒绝',
  },
  {
    spelling: 'regular',
    meaning: 'adj. 有规律的；定期的',
    example: ['Regular customers have their own cups on the shelf.', '常客在架子上都有自己的杯子。'],
    etymology: '[[-rect-|-reg-]] 统治、规则 + [[-ary|-ar]] ……的 → 合规矩的 → 有规律的',
  },
  {
    spelling: 'reinforce',
    meaning: 'v. 加强；加固',
    example: ['Steel bars reinforce the concrete floor.', '钢筋使混凝土地面更牢固。'],
    etymology: '[[re-]] 再 + [[in-]] 使 + [[-fort-|-forc-]] 强 → 使更强 → 加固',
  },
  {
    spelling: 'rejection',
    meaning: 'n. 拒绝；退稿',
    example: [
      'After twenty rejections, her first novel became a best-seller.',
      '被退稿二十次之后，她的第一部小说成了畅销书。',
    ],
    etymology: '[[re-]] 回 + [[-ject-]] 扔 + [[-tion|-ion]] 名词 → 扔回来 → 拒绝',
  },
  {
    spelling: 'relate',
    meaning: 'v. 联系；讲述',
    example: [
      'The old sailor related how a whale had followed his boat for days.',
      '老水手讲起一头鲸跟着他的船游了好几天的事。',
    ],
    etymology: '[[re-]] 回 + [[-lat-]] 带 → 带回到一起 → 联系',
  },
  {
    spelling: 'relax',
    meaning: 'v. 放松；休息',
    example: ['Close your eyes and relax your shoulders.', '闭上眼睛，放松肩膀。'],
    etymology: '[[re-]] 再 + [[-lax-]] 松 → 重新松下来 → 放松',
  },
  {
    spelling: 'release',
    meaning: 'v. 释放；发布\nn. 释放；发行',
    example: [
      'The turtle was released into the sea after a month of care.',
      '照料了一个月后，海龟被放归大海。',
    ],
    etymology: '[[re-]] 再 + [[-lax-|-leas-]] 松 → 松开 → 释放',
  },
  {
    spelling: 'relevant',
    meaning: 'adj. 相关的',
    example: ['Bring any relevant papers to the interview.', '面试时带上所有相关材料。'],
    etymology: '[[re-]] 再 + [[-lev-]] 举起 + [[-ant]] ……的 → 值得再提起来的 → 相关的',
  },
  {
    spelling: 'relief',
    meaning: 'n. 宽慰；减轻；救济',
    example: ['What a relief to take off these new shoes!', '脱下这双新鞋，真是松了口气！'],
    etymology: '[[re-]] 再 + [[-lev-|-lief-]] 轻 → 重新变轻 → 宽慰',
  },
  {
    spelling: 'remain',
    meaning: 'v. 保持；留下\nn. 遗迹',
    example: ['Only the chimney remains of the old bakery.', '老面包房只剩下一根烟囱。'],
    etymology: '[[re-]] 回 + [[-man-|-main-]] 留 → 留在原处 → 保持',
  },
  {
    spelling: 'remark',
    meaning: 'n. 评论；话\nv. 评论说',
    example: [
      "Her remark about the hat made everyone laugh, even the hat's owner.",
      '她对那顶帽子的评论把大家都逗笑了，连帽子的主人也笑了。',
    ],
    etymology: '[[re-]] 再 + [[mark（词基）|mark]] 标记 → 再做个标记 → 评论',
  },
  {
    spelling: 'remedy',
    meaning: 'n. 疗法；补救办法\nv. 补救',
    example: ["Ginger tea is my aunt's remedy for everything.", '姜茶是我姑姑包治百病的方子。'],
    etymology: '[[re-]] 再 + [[-medic-|-med-]] 治疗 → 使重新好起来 → 疗法',
  },
  {
    spelling: 'remove',
    meaning: 'v. 移开；去除',
    example: ['Remove your shoes before you enter the house.', '进屋前请脱鞋。'],
    etymology: '[[re-]] 回 + [[-mot-|-mov-]] 动 → 动到别处去 → 移开',
  },
  {
    spelling: 'renew',
    meaning: 'v. 更新；续期',
    example: ['I forgot to renew my library card again.', '我又忘了给借书证续期。'],
    etymology: '[[re-]] 再 + new 新 → 使重新变新 → 更新',
  },
  {
    spelling: 'repair',
    meaning: 'v. 修理\nn. 修理',
    example: [
      'The shoemaker can repair anything but a broken promise.',
      '这位鞋匠什么都能修，除了破碎的诺言。',
    ],
    etymology: '[[re-]] 再 + [[-par-|-pair-]] 准备 → 重新弄好 → 修理',
  },
  {
    spelling: 'represent',
    meaning: 'v. 代表；象征',
    example: ['Each color on the map represents a different language.', '地图上每种颜色代表一种语言。'],
    etymology: '[[re-]] 再 + [[pre-]] 在前 + [[-ess-|-s-]] 存在 → 站到前面替人出现 → 代表',
  },
  {
    spelling: 'reputation',
    meaning: 'n. 名声；声誉',
    example: [
      'The little café has a reputation for enormous breakfasts.',
      '那家小咖啡馆以分量巨大的早餐出名。',
    ],
    etymology: '[[re-]] 再 + [[-put-]] 想 + [[-tion|-ation]] 名词 → 别人一再想起的印象 → 名声',
  },
  {
    spelling: 'request',
    meaning: 'n. 请求；要求\nv. 请求',
    example: ['The band plays requests after midnight.', '午夜过后，乐队接受点歌。'],
    etymology: '[[re-]] 再 + [[-quest-]] 寻求 → 一再寻求 → 请求',
  },
  {
    spelling: 'require',
    meaning: 'v. 需要；要求',
    example: [
      'This plant requires almost no water and even less attention.',
      '这种植物几乎不用浇水，更不用操心。',
    ],
    etymology: '[[re-]] 再 + [[-quest-|-quir-]] 寻求 → 再三寻求 → 需要',
  },
  {
    spelling: 'reserve',
    meaning: 'v. 预订；保留\nn. 储备；自然保护区',
    example: ["I'd like to reserve a table near the window.", '我想订一张靠窗的桌子。'],
    etymology: '[[re-]] 回 + [[-serv-]] 保持 → 留在后面 → 保留',
  },
  {
    spelling: 'resident',
    meaning: 'n. 居民\nadj. 居住的',
    example: [
      'The oldest resident of the street is a parrot named Captain.',
      '这条街上年纪最大的居民是一只叫“船长”的鹦鹉。',
    ],
    etymology: '[[re-]] 回 + [[-sid-]] 坐 + [[-ent]] 人 → 回来坐定的人 → 居民',
  },
  {
    spelling: 'resist',
    meaning: 'v. 抵抗；忍住',
    example: ['Nobody can resist the smell of fresh bread.', '谁也抵挡不住刚出炉的面包香。'],
    etymology: '[[re-]] 反 + [[-stat-|-sist-]] 站 → 反着站 → 抵抗',
  },
  {
    spelling: 'respectful',
    meaning: 'adj. 恭敬的；尊重人的',
    example: [
      'Keep a respectful distance from the wild deer and they will stay calm.',
      '和野鹿保持礼貌的距离，它们就不会受惊。',
    ],
    etymology: '[[re-]] 一再 + [[-spect-]] 看 + [[-ful]] 充满 → 一再回头看 → 满怀敬意的',
  },
  {
    spelling: 'respective',
    meaning: 'adj. 各自的；分别的',
    example: [
      'After the meeting the two captains returned to their respective teams.',
      '碰头之后，两位队长回到了各自的队伍。',
    ],
    etymology: '[[re-]] 回 + [[-spect-]] 看 + [[-ive]] ……的 → 各看各的 → 各自的',
  },
  {
    spelling: 'respectively',
    meaning: 'adv. 分别地；依次',
    example: [
      'The twins, Lily and May, want to be a pilot and a baker respectively.',
      '双胞胎莉莉和阿梅，一个想当飞行员，一个想当面包师。',
    ],
    etymology: '[[re-]] 回 + [[-spect-]] 看 + [[-ive]] ……的 + [[-ly]] ……地 → 各自地 → 依次',
  },
  {
    spelling: 'responsible',
    meaning: 'adj. 负责的；有责任的',
    example: ['Who is responsible for feeding the class hamster this week?', '这周谁负责喂班里的仓鼠？'],
    etymology: '[[re-]] 回 + [[-spond-|-spons-]] 许诺 + [[-able|-ible]] 能……的 → 能兑现承诺的 → 负责的',
  },
  {
    spelling: 'restore',
    meaning: 'v. 恢复；修复',
    example: [
      'It took two years to restore the painting to its original colors.',
      '修复这幅画、重现它原来的色彩，花了两年。',
    ],
    etymology: '[[re-]] 再 + [[-stat-|-stor-]] 站立 → 使重新立起来 → 恢复',
  },
  {
    spelling: 'restrict',
    meaning: 'v. 限制；约束',
    example: [
      'The museum restricts the number of visitors to fifty an hour.',
      '博物馆把参观人数限制在每小时五十人。',
    ],
    etymology: '[[re-]] 回 + [[-strict-]] 拉紧 → 往回拉紧 → 限制',
  },
  {
    spelling: 'retreat',
    meaning: 'v. 撤退；后退\nn. 撤退',
    example: ['The hikers retreated when they saw fresh bear tracks.', '徒步者看见新鲜的熊脚印就往回撤。'],
    etymology: '[[re-]] 回 + [[-tract-|-treat-]] 拉 → 往回拉 → 撤退',
  },
  {
    spelling: 'ridiculous',
    meaning: 'adj. 荒谬的；可笑的',
    example: ['Grandpa wears a ridiculous hat to make the babies laugh.', '爷爷戴顶滑稽的帽子逗宝宝们笑。'],
    etymology: '[[-rid-]] 笑 + [[-ous]] ……的 → 让人发笑的 → 可笑的',
  },
  {
    spelling: 'rigid',
    meaning: 'adj. 僵硬的；死板的',
    example: ['The rules are not rigid, so ask if you need more time.', '规定不是死的，需要更多时间就说。'],
    etymology: '[[-rig-]] 僵硬 → 僵硬的',
  },
  {
    spelling: 'rival',
    meaning: 'n. 竞争对手\nv. 与……匹敌',
    example: ['The two rivals share a taxi home after every match.', '两个对手每次赛后都拼车回家。'],
    etymology: '[[-riv-]] 河 + [[-al]] 名词 → 共用一条河的人 → 争水的对手',
  },
  {
    spelling: 'rural',
    meaning: 'adj. 乡村的',
    example: ['Rural buses stop wherever you wave.', '乡村公交车招手就停。'],
    etymology: '[[-rur-]] 乡村 + [[-al]] ……的 → 乡村的',
  },
]
