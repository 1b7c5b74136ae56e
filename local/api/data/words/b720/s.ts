/*
 * Holds the study words beginning with "s" as one constant array, in alphabetical order, with
 * Chinese glosses, bilingual sentences and, for most of them, a breakdown into roots and affixes.
 * Data flows one way: the literals are evaluated at module load and exported, with no lookup,
 * validation or transformation on the way. The export is called words, the same name the sibling
 * word modules use, so code importing several of them into one scope has to alias each import. A
 * duplicate spelling would not be rejected, because an array has no key to collide on.
 */
import type { WordEntry } from '../types'

/**
 * Readers must cope with an absent etymology: "shrink" and "strength" leave the property out, so
 * reading it yields undefined rather than an empty string. In a two-form link the left side stays
 * constant across words while the right side follows the local spelling: "suffer", "suggest",
 * "support" and "suspect" all begin with a sub- link but show suf-, sug-, sup- and sus-. Changing
 * a left side would split such a family. The right sides are not a recipe for rebuilding the
 * spelling: suc + cess does give "success", but sus + spic + ion has one "s" more than
 * "suspicion".
 */
export const words: readonly WordEntry[] = [
  {
    spelling: 'sacrifice',
    meaning: 'v. 牺牲\nn. 牺牲；祭品',
    example: ['He sacrificed his lunch hour to teach me chess.', '他牺牲午休时间教我下棋。'],
    etymology: '[[-sacr-]] 神圣 + [[-fect-|-fic-]] 做 → 为神圣的事去做 → 牺牲',
  },
  {
    spelling: 'salary',
    meaning: 'n. 薪水',
    example: [
      'She spent her first salary on a bicycle for her mother.',
      '她用第一个月的工资给妈妈买了辆自行车。',
    ],
    etymology: '[[-sal-]] 盐 + [[-ary]] 名词 → 古罗马发给士兵买盐的钱 → 薪水',
  },
  {
    spelling: 'satisfy',
    meaning: 'v. 使满意；满足',
    example: [
      'One slice of cake will not satisfy a hungry rugby player.',
      '一块蛋糕可满足不了饥饿的橄榄球队员。',
    ],
    etymology: '[[-sat-]] 足够 + [[-fy]] 使 → 使足够 → 满足',
  },
  {
    spelling: 'secret',
    meaning: 'n. 秘密\nadj. 秘密的',
    example: ['Can you keep a secret until Friday?', '你能保密到星期五吗？'],
    etymology: '[[se-]] 分开 + [[-cern-|-cret-]] 分开 → 单独放开不让人知道 → 秘密',
  },
  {
    spelling: 'secretary',
    meaning: 'n. 秘书',
    example: [
      'The secretary remembered the birthday of everyone in the office.',
      '秘书记得办公室里每个人的生日。',
    ],
    etymology: '[[se-]] 分开 + [[-cern-|-cret-]] 分开 + [[-ary]] 人 → 替人保管秘密的人 → 秘书',
  },
  {
    spelling: 'section',
    meaning: 'n. 部分；区域',
    example: ['The smoking section of the café is now full of plants.', '咖啡馆的吸烟区如今摆满了植物。'],
    etymology: '[[-sect-]] 切 + [[-tion|-ion]] 名词 → 切出来的一块 → 部分',
  },
  {
    spelling: 'secure',
    meaning: 'adj. 安全的；牢固的\nv. 使安全；获得',
    example: ['Make sure the ladder is secure before you climb it.', '爬梯子之前先确认它放稳了。'],
    etymology: '[[se-]] 离开 + [[-cur-]] 担心 → 不用担心的 → 安全的',
  },
  {
    spelling: 'select',
    meaning: 'v. 挑选\nadj. 精选的',
    example: ['Only nine players were selected from two hundred.', '两百人里只选出了九名队员。'],
    etymology: '[[se-]] 分开 + [[-lect-]] 选 → 单独选出来 → 挑选',
  },
  {
    spelling: 'selfish',
    meaning: 'adj. 自私的',
    example: [
      'It would be selfish to keep such a good joke to myself.',
      '这么好笑的笑话不讲给大家听，就太自私了。',
    ],
    etymology: 'self 自己 + [[-ish]] ……的 → 只顾自己的 → 自私的',
  },
  {
    spelling: 'senior',
    meaning: 'adj. 年长的；高级的\nn. 长者',
    example: ["Senior citizens travel free after nine o'clock.", '九点以后老年人免费乘车。'],
    etymology: '[[-sen-]] 老 + [[-or]] 人 → 较年长的人',
  },
  {
    spelling: 'sensitive',
    meaning: 'adj. 敏感的；灵敏的',
    example: [
      'A seismograph is sensitive enough to feel a crowd jumping.',
      '地震仪灵敏到能感觉到一群人在跳。',
    ],
    etymology: '[[-sens-]] 感觉 + [[-ive]] ……的 → 感觉很快的 → 敏感的',
  },
  {
    spelling: 'separate',
    meaning: 'v. 分开\nadj. 单独的',
    example: ['Keep raw meat separate from the vegetables.', '生肉要和蔬菜分开放。'],
    etymology: '[[se-]] 分开 + [[-par-]] 准备 + [[-ate]] 动词 → 分开放好 → 分开',
  },
  {
    spelling: 'shrink',
    meaning: 'v. 收缩；缩水',
    example: [
      'My favorite sweater shrank, so now it belongs to the dog.',
      '我最喜欢的毛衣缩水了，现在归狗穿。',
    ],
  },
  {
    spelling: 'significant',
    meaning: 'adj. 重要的；显著的',
    example: ['There has been a significant rise in the number of tigers.', '老虎的数量显著增加了。'],
    etymology: '[[-sign-]] 标记 + [[-fy|-ific]] 使 + [[-ant]] ……的 → 值得做标记的 → 重要的',
  },
  {
    spelling: 'solar',
    meaning: 'adj. 太阳的；太阳能的',
    example: ['Solar panels on the school roof heat the swimming pool.', '学校屋顶的太阳能板给游泳池加热。'],
    etymology: '[[-sol-]] 太阳 + [[-ary|-ar]] ……的 → 太阳的',
  },
  {
    spelling: 'special',
    meaning: 'adj. 特别的；专门的',
    example: [
      'Grandma keeps a special bowl for the dumplings with a coin inside.',
      '奶奶留着一只专门的碗，盛包了硬币的饺子。',
    ],
    etymology: '[[-spect-|-spec-]] 看 + [[-al]] ……的 → 一眼就能看出来的 → 特别的',
  },
  {
    spelling: 'specialist',
    meaning: 'n. 专家；专科医生',
    example: ['My doctor sent me to a specialist about my knee.', '医生让我去找专科大夫看膝盖。'],
    etymology: '[[-spect-|-spec-]] 看 + [[-al]] ……的 + [[-ist]] 人 → 专看一门的人 → 专家',
  },
  {
    spelling: 'species',
    meaning: 'n. 物种；种类',
    example: [
      'Scientists found three new species of frog in a single valley.',
      '科学家在一条山谷里就发现了三种新的青蛙。',
    ],
    etymology: '[[-spect-|-spec-]] 看 → 看上去一样的归为一类 → 物种',
  },
  {
    spelling: 'specific',
    meaning: 'adj. 具体的；特定的',
    example: [
      'Please be more specific: which button did you press first?',
      '请说得具体一点：你先按的是哪个按钮？',
    ],
    etymology: '[[-spect-|-spec-]] 看 + [[-fect-|-fic-]] 做 → 让人看得清楚的 → 具体的',
  },
  {
    spelling: 'specify',
    meaning: 'v. 具体说明；指定',
    example: ['The recipe does not specify how long the soup should boil.', '菜谱没有写明汤要煮多久。'],
    etymology: '[[-spect-|-spec-]] 看 + [[-fy]] 使 → 使人看清 → 具体说明',
  },
  {
    spelling: 'spectacle',
    meaning: 'n. 奇观；壮观的场面',
    example: [
      'The sunrise over the sea of clouds was a spectacle we will never forget.',
      '云海上的日出是我们永远忘不了的奇观。',
    ],
    etymology: '[[-spect-]] 看 → 值得一看的东西 → 奇观',
  },
  {
    spelling: 'spectacular',
    meaning: 'adj. 壮观的；惊人的',
    example: [
      'The path ends at a spectacular waterfall hidden behind the pines.',
      '小路尽头，松林后面藏着一道壮观的瀑布。',
    ],
    etymology: '[[-spect-]] 看 + [[-ary|-ar]] ……的 → 值得一看的 → 壮观的',
  },
  {
    spelling: 'spectator',
    meaning: 'n. 观众；旁观者',
    example: [
      'Thousands of spectators stood in the rain to watch the last runner finish.',
      '几千名观众站在雨里，看最后一名选手跑完全程。',
    ],
    etymology: '[[-spect-]] 看 + [[-or]] 人 → 在一旁看的人',
  },
  {
    spelling: 'strength',
    meaning: 'n. 力量；长处',
    example: ['Her greatest strength is that she listens.', '她最大的长处是肯听人说话。'],
  },
  {
    spelling: 'strengthen',
    meaning: 'v. 加强；巩固',
    example: ['Climbing stairs strengthens your legs and your heart.', '爬楼梯能增强腿部力量和心脏功能。'],
    etymology: '[[strength（词基）|strength]] 力量 → 使有力量 → 加强',
  },
  {
    spelling: 'submarine',
    meaning: 'n. 潜艇\nadj. 海底的',
    example: [
      'The yellow submarine takes tourists down to an old wreck.',
      '那艘黄色潜艇带游客下潜去看一艘古老的沉船。',
    ],
    etymology: '[[sub-]] 在下面 + [[-mar-]] 海 → 海面下的船 → 潜艇',
  },
  {
    spelling: 'submit',
    meaning: 'v. 提交；屈服',
    example: ['Please submit your essay before midnight on Sunday.', '请在周日午夜前提交作文。'],
    etymology: '[[sub-]] 在下面 + [[-mit-]] 送 → 从下面递上去 → 提交',
  },
  {
    spelling: 'success',
    meaning: 'n. 成功；成功的人或事',
    example: [
      'The secret of her success is that she never minds starting again.',
      '她成功的秘诀是从不怕从头再来。',
    ],
    etymology: '[[sub-|suc-]] 跟着 + [[-ceed-|-cess-]] 走 → 一路跟到底 → 成功',
  },
  {
    spelling: 'suffer',
    meaning: 'v. 遭受；受苦',
    example: ['Many old trees suffered badly in the dry summer.', '许多老树在那个干旱的夏天损伤严重。'],
    etymology: '[[sub-|suf-]] 在下面 + [[-fer-]] 承担 → 在重担下扛着 → 受苦',
  },
  {
    spelling: 'sufficient',
    meaning: 'adj. 足够的',
    example: [
      'Two blankets should be sufficient for a night in the mountains.',
      '山里过一夜，两条毯子应该够了。',
    ],
    etymology: '[[sub-|suf-]] 从下 + [[-fect-|-fic-]] 做 + [[-ent]] ……的 → 从底下做满 → 足够的',
  },
  {
    spelling: 'suggest',
    meaning: 'v. 建议；暗示',
    example: ['May I suggest the fish? It was swimming this morning.', '要不要尝尝鱼？今天早上它还在游呢。'],
    etymology: '[[sub-|sug-]] 在下面 + [[-gest-]] 带 → 从下面递上一个想法 → 建议',
  },
  {
    spelling: 'supplement',
    meaning: 'n. 补充；增刊\nv. 补充',
    example: ['Fishing supplements what the family earns from rice.', '除了种稻，这家人还靠捕鱼补贴收入。'],
    etymology: '[[sub-|sup-]] 从下 + [[-ple-]] 满 + [[-ment]] 名词 → 从下面添满 → 补充',
  },
  {
    spelling: 'supply',
    meaning: 'v. 供应\nn. 供应量',
    example: ['The mountain spring supplies the whole town with water.', '那眼山泉供全镇人用水。'],
    etymology: '[[sub-|sup-]] 从下 + [[-ple-|-ply-]] 满 → 从下面补满 → 供应',
  },
  {
    spelling: 'support',
    meaning: 'v. 支持；支撑\nn. 支持',
    example: ['Two thick beams support the roof of the barn.', '两根粗梁撑着谷仓的屋顶。'],
    etymology: '[[sub-|sup-]] 从下 + [[-port-]] 拿 → 从下面托住 → 支撑',
  },
  {
    spelling: 'survive',
    meaning: 'v. 幸存；比……活得长',
    example: ['Only one of the five sunflowers survived the hail.', '五棵向日葵里只有一棵挺过了冰雹。'],
    etymology: '[[super-|sur-]] 超过 + [[-viv-]] 活 → 活过了灾难 → 幸存',
  },
  {
    spelling: 'suspect',
    meaning: 'v. 怀疑；猜想\nn. 嫌疑人',
    example: ['I suspect the cat, not the wind, knocked the vase over.', '我怀疑打翻花瓶的是猫，不是风。'],
    etymology: '[[sub-|sus-]] 从下 + [[-spect-]] 看 → 从下往上偷偷打量 → 怀疑',
  },
  {
    spelling: 'suspend',
    meaning: 'v. 悬挂；暂停',
    example: ['Ferry service is suspended until the wind drops.', '轮渡停航，等风小了再开。'],
    etymology: '[[sub-|sus-]] 从下 + [[-pend-]] 悬挂 → 吊起来 → 悬挂、暂停',
  },
  {
    spelling: 'suspicion',
    meaning: 'n. 怀疑；疑心',
    example: [
      'Her suspicion grew when nobody could explain where the money had gone.',
      '谁也说不清钱去了哪儿，她的疑心越来越重。',
    ],
    etymology: '[[sub-|sus-]] 从下 + [[-spect-|-spic-]] 看 + [[-tion|-ion]] 名词 → 怀疑',
  },
  {
    spelling: 'suspicious',
    meaning: 'adj. 可疑的；起疑心的',
    example: [
      'The guard became suspicious when the man refused to open his bag.',
      '那人不肯打开包，保安起了疑心。',
    ],
    etymology: '[[sub-|sus-]] 从下 + [[-spect-|-spic-]] 看 + [[-ous]] ……的 → 偷偷打量的 → 起疑的',
  },
  {
    spelling: 'sustain',
    meaning: 'v. 维持；支撑',
    example: ['A handful of dates sustained the travelers until evening.', '一把椰枣让旅人撑到了傍晚。'],
    etymology: '[[sub-|sus-]] 从下 + [[-tain-]] 握住 → 从下面托住 → 支撑',
  },
  {
    spelling: 'sympathetic',
    meaning: 'adj. 同情的；有共鸣的',
    example: [
      'The driver was sympathetic and waited while I looked for my ticket.',
      '司机很体谅人，等着我找票。',
    ],
    etymology: '[[syn-|sym-]] 共同 + [[-path-]] 感情 + [[-ic]] ……的 → 感情相通的 → 同情的',
  },
]
