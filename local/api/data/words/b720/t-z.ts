/*
 * Provides the study words beginning with "t", "u", "v" and "w" in a single alphabetical array, so
 * the initial letter changes partway through with no marker between groups. Code that wants the
 * words of one letter has to test spelling itself. Each record stands alone and is plain data,
 * which means it can be serialized to JSON without loss: an entry with no etymology simply has no
 * such key in the output. Importing the module has no side effect beyond creating the array.
 */
import type { WordEntry } from '../types'

/**
 * The readonly modifier works at compile time only: it rejects push, sort in place and index
 * assignment through this type, but the array isn't frozen, so a cast could still alter the copy
 * all importers share. Copy it before sorting or shuffling. Bracketed names containing "（词基）"
 * point to a whole base word instead of an affix, and the text after the bar drops that suffix, as
 * in "threaten", "wealthy" and "withdraw". Some plain words, such as "use" in "useless", carry no
 * brackets, so a parser must accept unlinked parts. Example sentences may inflect the headword:
 * "withdraw" appears as "withdrew", which an exact search for the spelling misses.
 */
export const words: readonly WordEntry[] = [
  {
    spelling: 'technique',
    meaning: 'n. 技巧；技术',
    example: [
      'Her brush technique comes from years of painting fences.',
      '她运笔的技巧是多年刷篱笆练出来的。',
    ],
    etymology: '[[-techn-]] 技艺 → 技巧',
  },
  {
    spelling: 'technology',
    meaning: 'n. 技术；科技',
    example: [
      'Technology can carry your voice across the world in a second.',
      '科技能让你的声音一秒之内传遍世界。',
    ],
    etymology: '[[-techn-]] 技艺 + [[-log-]] 学问 → 关于技艺的学问 → 技术',
  },
  {
    spelling: 'telescope',
    meaning: 'n. 望远镜',
    example: [
      'Through the telescope we could count the rings of Saturn.',
      '透过望远镜，我们数得清土星的光环。',
    ],
    etymology: '[[tele-]] 远 + [[-scop-]] 看 → 看远处的仪器 → 望远镜',
  },
  {
    spelling: 'temperature',
    meaning: 'n. 温度；体温',
    example: ['The temperature dropped twenty degrees after sunset.', '日落后气温降了二十度。'],
    etymology: '[[-temper-]] 调和 + [[-ure]] 名词 → 冷热调和的程度 → 温度',
  },
  {
    spelling: 'temporary',
    meaning: 'adj. 暂时的',
    example: ['We made a temporary roof out of an old sail.', '我们用一张旧船帆搭了个临时屋顶。'],
    etymology: '[[-tempor-]] 时间 + [[-ary]] ……的 → 只有一段时间的 → 暂时的',
  },
  {
    spelling: 'territory',
    meaning: 'n. 领土；领地',
    example: ['A tiger marks its territory by scratching trees.', '老虎在树上留下抓痕来标记领地。'],
    etymology: '[[-terr-]] 土地 → 领土',
  },
  {
    spelling: 'thermometer',
    meaning: 'n. 温度计',
    example: [
      'The thermometer outside the window has been stuck at zero for years.',
      '窗外的温度计多年来一直停在零度。',
    ],
    etymology: '[[-therm-]] 热 + [[-meter-]] 测量 → 量冷热的东西 → 温度计',
  },
  {
    spelling: 'threat',
    meaning: 'n. 威胁',
    example: ['Rising seas are a serious threat to the island.', '海平面上升对这座岛是严重的威胁。'],
  },
  {
    spelling: 'threaten',
    meaning: 'v. 威胁；预示（坏事）',
    example: ['Dark clouds threatened rain all through the wedding.', '婚礼从头到尾，乌云都像要下雨。'],
    etymology: '[[threat（词基）|threat]] 威胁 → 威胁',
  },
  {
    spelling: 'tradition',
    meaning: 'n. 传统',
    example: ['It is a family tradition to burn the first pancake.', '头一张煎饼一定煎糊，这是我家的传统。'],
    etymology: '[[trans-|tra-]] 越过 + [[-don-|-dit-]] 给 + [[-tion|-ion]] 名词 → 一代代传下来的 → 传统',
  },
  {
    spelling: 'transfer',
    meaning: 'v. 转移；转学；换乘\nn. 转移',
    example: ['Passengers for the airport transfer to Line 2 here.', '去机场的乘客在这里换乘二号线。'],
    etymology: '[[trans-]] 越过 + [[-fer-]] 带来 → 带到另一边 → 转移',
  },
  {
    spelling: 'transform',
    meaning: 'v. 使彻底改变',
    example: [
      'Fresh paint and two plants transformed the gloomy office.',
      '刷上新漆，添两盆植物，阴沉的办公室焕然一新。',
    ],
    etymology: '[[trans-]] 越过 + [[-form-]] 形状 → 变成另一个样子',
  },
  {
    spelling: 'transit',
    meaning: 'n. 运输；中转',
    example: ['Two of the cups were broken in transit.', '有两只杯子在运输途中碎了。'],
    etymology: '[[trans-]] 越过 + [[-it-]] 走 → 走过去 → 中转',
  },
  {
    spelling: 'translate',
    meaning: 'v. 翻译',
    example: ['It is hard to translate a joke without killing it.', '翻译笑话而不毁掉它，很难。'],
    etymology: '[[trans-]] 越过 + [[-lat-]] 带 → 从一种语言带到另一种 → 翻译',
  },
  {
    spelling: 'transmit',
    meaning: 'v. 传送；传播',
    example: [
      'Mosquitoes can transmit the disease from one person to another.',
      '蚊子会把这种病从一个人传给另一个人。',
    ],
    etymology: '[[trans-]] 越过 + [[-mit-]] 送 → 送过去 → 传送',
  },
  {
    spelling: 'transport',
    meaning: 'v. 运输\nn. 运输；交通工具',
    example: ['Elephants were once used to transport timber down the hill.', '过去人们用大象把木材运下山。'],
    etymology: '[[trans-]] 越过 + [[-port-]] 拿 → 从一处拿到另一处 → 运输',
  },
  {
    spelling: 'tremendous',
    meaning: 'adj. 巨大的；极好的',
    example: [
      'There was a tremendous crash, and then my brother said, "Oops."',
      '一声巨响之后，弟弟说了句“哎呀”。',
    ],
    etymology: '[[-trem-]] 颤抖 + [[-ous]] ……的 → 大得让人发抖的 → 巨大的',
  },
  {
    spelling: 'triumph',
    meaning: 'n. 胜利；巨大成功\nv. 获胜',
    example: ['Finishing the race at all was a triumph for him.', '能跑完全程，对他来说就是胜利。'],
  },
  {
    spelling: 'typical',
    meaning: 'adj. 典型的',
    example: ['A typical breakfast here is rice noodles with peanuts.', '这里典型的早餐是米粉配花生。'],
    etymology: '[[-typ-]] 模型 + [[-ic]] ……的 + [[-al]] ……的 → 像模子里出来的 → 典型的',
  },
  {
    spelling: 'ultimate',
    meaning: 'adj. 最终的；极限的',
    example: ['Our ultimate aim is a town without traffic lights.', '我们的最终目标是一座没有红绿灯的城。'],
    etymology: '[[-ultim-]] 最后 + [[-ate]] ……的 → 最后的 → 最终的',
  },
  {
    spelling: 'unexpected',
    meaning: 'adj. 意外的；没想到的',
    example: [
      'An unexpected visitor knocked just as we sat down to dinner.',
      '我们刚坐下吃晚饭，就有位不速之客敲门。',
    ],
    etymology: '[[un-]] 不 + [[ex-]] 向外 + [[-spect-|-pect-]] 看 → 没往那边看 → 意外的',
  },
  {
    spelling: 'uniform',
    meaning: 'n. 制服\nadj. 一致的',
    example: [
      'The nurse was still in uniform when she boarded the last bus.',
      '护士登上末班车时还穿着制服。',
    ],
    etymology: '[[uni-]] 一 + [[-form-]] 形状 → 一个样子 → 制服',
  },
  {
    spelling: 'unity',
    meaning: 'n. 团结；统一',
    example: ['The disaster brought a new sense of unity to the island.', '那场灾难让岛上的人更团结了。'],
    etymology: '[[uni-]] 一 + [[-ity]] 名词 → 合而为一 → 统一',
  },
  {
    spelling: 'unnecessary',
    meaning: 'adj. 不必要的',
    example: ['Switch off unnecessary lights before you leave.', '离开前关掉不必要的灯。'],
    etymology: '[[un-]] 不 + [[-neg-|-ne-]] 不 + [[-ceed-|-cess-]] 走 + [[-ary]] ……的 → 不必要的',
  },
  {
    spelling: 'upgrade',
    meaning: 'v. 升级；改善\nn. 升级',
    example: ['The airline upgraded us because of the long delay.', '因为延误太久，航空公司给我们升了舱。'],
    etymology: '[[up-]] 向上 + [[-grad-]] 级 → 升一级 → 升级',
  },
  {
    spelling: 'urban',
    meaning: 'adj. 城市的',
    example: ['Urban foxes have learned to wait for the green light.', '城里的狐狸学会了等绿灯。'],
    etymology: '[[-urb-]] 城市 → 城市的',
  },
  {
    spelling: 'useless',
    meaning: 'adj. 无用的',
    example: ['An umbrella is useless in this kind of wind.', '这样的大风里，伞根本没用。'],
    etymology: 'use 用 + [[-less]] 没有 → 无用的',
  },
  {
    spelling: 'vacation',
    meaning: 'n. 假期',
    example: ['We spent the whole vacation repairing an old boat.', '我们整个假期都在修一条旧船。'],
    etymology: '[[-vac-]] 空 + [[-tion|-ation]] 名词 → 空出来的日子 → 假期',
  },
  {
    spelling: 'vague',
    meaning: 'adj. 模糊的；含糊的',
    example: [
      'I have only a vague memory of the house where I was born.',
      '我出生的那所房子，我只有模糊的印象。',
    ],
    etymology: '[[-vag-]] 漫游 → 飘来飘去抓不住的 → 模糊的',
  },
  {
    spelling: 'valid',
    meaning: 'adj. 有效的；有根据的',
    example: ['Your ticket is valid until the last train tonight.', '您的票今晚末班车之前都有效。'],
    etymology: '[[-val-]] 力量、价值 → 有力量的 → 有效的',
  },
  {
    spelling: 'various',
    meaning: 'adj. 各种各样的',
    example: [
      'The box held various buttons, none of them matching.',
      '盒子里装着各式各样的纽扣，没有两颗是配对的。',
    ],
    etymology: '[[-var-]] 变化 + [[-ous]] ……的 → 变化多的 → 各种各样的',
  },
  {
    spelling: 'verify',
    meaning: 'v. 核实；证明',
    example: ["A second witness verified the sailor's strange story.", '第二位目击者证实了水手的离奇故事。'],
    etymology: '[[-ver-]] 真实 + [[-fy]] 使 → 证明是真的 → 核实',
  },
  {
    spelling: 'victorious',
    meaning: 'adj. 胜利的',
    example: ['The victorious team carried their coach around the field.', '获胜的队伍抬着教练绕场一周。'],
    etymology: '[[-vict-]] 征服 + [[-ous]] ……的 → 胜利的',
  },
  {
    spelling: 'vision',
    meaning: 'n. 视力；远见；景象',
    example: ['Owls have excellent vision even on moonless nights.', '猫头鹰在没有月亮的夜里视力也极好。'],
    etymology: '[[-vid-|-vis-]] 看 + [[-tion|-ion]] 名词 → 视力',
  },
  {
    spelling: 'vital',
    meaning: 'adj. 至关重要的；充满活力的',
    example: ['Bees play a vital role in growing our food.', '蜜蜂在粮食生产中起着至关重要的作用。'],
    etymology: '[[-viv-|-vit-]] 生命 + [[-al]] ……的 → 关系到生命的 → 至关重要的',
  },
  {
    spelling: 'vocabulary',
    meaning: 'n. 词汇；词汇量',
    example: [
      'My vocabulary grew fastest when I began to read cookbooks.',
      '开始读菜谱之后，我的词汇量涨得最快。',
    ],
    etymology: '[[-voc-]] 声音、叫 + [[-ary]] 名词 → 叫得出名字的词 → 词汇',
  },
  {
    spelling: 'volunteer',
    meaning: 'n. 志愿者\nv. 自愿做',
    example: [
      'Volunteers carry the toads across the road every spring.',
      '每年春天，志愿者都把蟾蜍送过马路。',
    ],
    etymology: '[[-vol-]] 意愿 → 自己愿意来的人 → 志愿者',
  },
  {
    spelling: 'wealth',
    meaning: 'n. 财富；大量',
    example: ['His real wealth was a garden full of plum trees.', '他真正的财富是满园的李子树。'],
  },
  {
    spelling: 'wealthy',
    meaning: 'adj. 富有的',
    example: ['The wealthy merchant slept badly and envied his gardener.', '富商睡不好觉，羡慕他的园丁。'],
    etymology: '[[wealth（词基）|wealth]] 财富 → 有财富的 → 富有的',
  },
  {
    spelling: 'welfare',
    meaning: 'n. 福利；幸福',
    example: [
      'The charity looks after the welfare of retired working dogs.',
      '这家慈善机构照料退役工作犬的生活。',
    ],
    etymology: 'fare 走 → 日子走得好 → 福利',
  },
  {
    spelling: 'withdraw',
    meaning: 'v. 撤回；取（钱）；退出',
    example: ['I withdrew some cash for the flower market.', '我取了点现金去逛花市。'],
    etymology: 'with 向后 + [[draw（词基）|draw]] 拉 → 往回拉 → 撤回、取钱',
  },
]
