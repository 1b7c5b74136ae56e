/*
 * Holds the written content for the word parts of type base, each of which is itself an English
 * word. The library looks up each spelling among its words and, where it finds one, builds the
 * section 元词汇 from that word and the memory text; without a match the text would land in a plain
 * 巧记 section. Double brackets mark links to other contents, and the library test fails on one that
 * leads nowhere. The same test counts twenty entries here.
 */
import type { RootEntry } from './types'

/**
 * The order is the one in which lists show the bases. Two entries differ from the rest. For
 * courage, memoryWithHead makes the memory text of its meta word start with the header lines of
 * word, sound and meaning; elsewhere that text stays bare. For cover, moreMetaWords adds seven
 * pairs of spelling and memory text, which follow its own item, so its section has 1 + 7 = 8
 * items. A pair whose word is not in the library is dropped silently.
 */
export const bases: readonly RootEntry[] = [
  {
    spelling: 'courage',
    meaning: '勇气',
    memory:
      'cour 是“心”：心里有劲，就有勇气。\n加上 en- 是给人勇气 [[encourage]]，加上 dis- 是拿走勇气 [[discourage]]。',
    memoryWithHead: true,
  },
  {
    spelling: 'cover',
    meaning: '覆盖；盖子',
    memory: '盖上是 cover，掀开（dis）盖子看见里面，就是 [[discover]]。',
    moreMetaWords: [
      ['discover', '去掉（dis）盖子（cover），里面的东西就被发现了。'],
      ['discovery', 'discover 加上 y：掀开盖子之后，拿在手里的那个“发现”。'],
      ['recover', '伤口重新（re）被新皮盖住（cover），就是痊愈。'],
      ['recovery', 'recover 加上 y：从受伤到重新盖好，整个过程就是恢复。'],
      ['protect', '盖住，是为了不让它受伤：撑开一把伞，就是 protect。'],
      ['conceal', '盖住，是为了不让人看见：盖得严严实实，连 seal（封条）都贴上了。'],
      ['expose', '盖子拿掉，往外（ex）一放（pose），什么都露出来了。'],
    ],
  },
  {
    spelling: 'agree',
    meaning: '同意',
    memory: '把 agree 看成 a green：亮起一盏绿灯，就是同意。\n名词加 -ment：[[agreement]]。',
  },
  {
    spelling: 'govern',
    meaning: '治理',
    memory: '船长掌舵叫 govern，治理国家也像掌舵。\n掌舵的班子是 [[government]]，别漏了中间不大读出来的 n。',
  },
  {
    spelling: 'develop',
    meaning: '发展；开发',
    memory: 'envelop 是包起来，develop 是拆开包裹，把里面的东西一点点展开。\n名词加 -ment：[[development]]。',
  },
  {
    spelling: 'danger',
    meaning: '危险',
    memory: '看见 danger，先停下。\n加上 en- 就是使陷入危险：[[endanger]]，濒危动物叫 endangered animals。',
  },
  {
    spelling: 'harm',
    meaning: '伤害',
    memory: 'harm 和 arm 只差一个 h：挥胳膊（arm）打人，就造成伤害（harm）。\n没有伤害的是 [[harmless]]。',
  },
  {
    spelling: 'wealth',
    meaning: '财富',
    memory: 'health 是健康，wealth 是财富：两个词押韵，也最好一起有。\n有财富的人很 [[wealthy]]。',
  },
  {
    spelling: 'threat',
    meaning: '威胁',
    memory: 'threat 里藏着 heat（热）：被人逼得浑身发热，就是威胁。\n动词加 -en：[[threaten]]。',
  },
  {
    spelling: 'craft',
    meaning: '手艺；船',
    memory:
      '古时候造一条船是最难的手艺，所以 craft 既是“手艺”也是“船”。\n空中的船是 [[aircraft]]，太空的船是 spacecraft。',
  },
  {
    spelling: 'load',
    meaning: '负载；装载',
    memory: '卡车装货是 load，把东西从网上“装”下来就是 [[download]]。',
  },
  {
    spelling: 'board',
    meaning: '木板；登上',
    memory:
      '木板拼成甲板，踏上甲板就是“登船”。\n人在船上就是 [[aboard]]，黑板、键盘也都是“板”：blackboard，keyboard。',
  },
  {
    spelling: 'break',
    meaning: '打破；休息',
    memory: '打破一段连续的工作，就是休息。\n一拳打穿墙壁，从另一边出来，就是 [[breakthrough]]。',
  },
  {
    spelling: 'land',
    meaning: '土地；着陆',
    memory: '飞机回到 land，就是 land（着陆）。\n大地的模样是 [[landscape]]，岛（island）是水里的一块地。',
  },
  {
    spelling: 'mark',
    meaning: '标记；分数',
    memory: '老师在卷子上做标记，标记多了就成了分数。\n在别人的话后面再做个标记，就是 [[remark]]。',
  },
  {
    spelling: 'draw',
    meaning: '拉；画',
    memory: '铅笔在纸上一拉，就画出一条线，所以“拉”和“画”是同一个词。\n往回拉是 [[withdraw]]。',
  },
  {
    spelling: 'breath',
    meaning: '呼吸',
    memory: 'breath 是名词，读短音；加个 e 变成动词 [[breathe]]，读长音，正好深吸一口气。',
  },
  {
    spelling: 'strength',
    meaning: '力量',
    memory: 'strong 是形容词，strength 是名词：中间的 o 换成 e，再加 th。\n动词加 -en：[[strengthen]]。',
  },
  {
    spelling: 'employ',
    meaning: '雇用；使用',
    memory: '把人折进（em）自己的队伍里，就是雇用。\n雇人的是 [[employer]]，被雇的是 employee，重音在最后。',
  },
  {
    spelling: 'manage',
    meaning: '管理；设法做到',
    memory: 'man 是手：从前驯马全靠一双手，手上有数，什么都能 manage。\n名词是 [[management]]。',
  },
]
