/*
 * Provides a short alphabetical run of ten vocabulary entries beginning with b, as constant data
 * that importers read directly. Some entries lean on others by meaning: breakthrough and breathe
 * explain themselves through the stems break and breath, which also appear here as words in their
 * own right. That link exists just as text inside the etymology string, so the compiler will not
 * notice if one side is renamed.
 */
import type { WordEntry } from '../types'

/**
 * The export name words is the same one used by the lists for a and e, so code that imports
 * several of them needs aliases or namespace imports. The readonly type blocks push or index
 * assignment at compile time but does not freeze the array at runtime. Base words may lack an
 * etymology, as board, break and breath do, whereas breathe has [[breath（词基）|breath]]. In
 * bankrupt, bank is left as plain text and just -rupt- is bracketed, so text outside brackets has
 * to be kept when the string is processed.
 */
export const words: readonly WordEntry[] = [
  {
    spelling: 'bankrupt',
    meaning: 'adj. 破产的\nv. 使破产',
    example: [
      'The company went bankrupt because it never answered the phone.',
      '那家公司倒闭了，因为他们从不接电话。',
    ],
    etymology: 'bank 柜台 + [[-rupt-]] 断裂 → 柜台被砸了 → 破产的',
  },
  {
    spelling: 'battle',
    meaning: 'n. 战斗；斗争',
    example: ['The battle against the forest fire lasted eleven days.', '与森林大火的战斗持续了十一天。'],
    etymology: '[[-bat-]] 打 → 打斗 → 战斗',
  },
  {
    spelling: 'beneficial',
    meaning: 'adj. 有益的',
    example: [
      'A short walk after lunch is beneficial to both body and mind.',
      '午饭后散会儿步，对身心都有好处。',
    ],
    etymology: '[[bene-]] 好 + [[-fect-|-fic-]] 做 + [[-al]] ……的 → 做好事的 → 有益的',
  },
  {
    spelling: 'biology',
    meaning: 'n. 生物学',
    example: [
      'In biology we grew beans in the dark to see what would happen.',
      '生物课上我们在暗处种豆子，看看会怎样。',
    ],
    etymology: '[[-bio-]] 生命 + [[-log-]] 学问 → 研究生命的学问',
  },
  {
    spelling: 'board',
    meaning: 'n. 木板；委员会\nv. 登上（船、飞机等）',
    example: ['Passengers with small children may board first.', '带小孩的旅客可以先登机。'],
  },
  {
    spelling: 'break',
    meaning: 'v. 打破；违反\nn. 休息；中断',
    example: ["Let's take a break and open the windows.", '休息一下，把窗户打开吧。'],
  },
  {
    spelling: 'breakthrough',
    meaning: 'n. 突破',
    example: [
      'The breakthrough came when someone read the data upside down.',
      '有人把数据倒过来看，突破就出现了。',
    ],
    etymology: '[[break（词基）|break]] 打破 + through 穿过 → 打穿过去 → 突破',
  },
  {
    spelling: 'breath',
    meaning: 'n. 呼吸；一口气',
    example: ['Take a deep breath and count to ten.', '深吸一口气，数到十。'],
  },
  {
    spelling: 'breathe',
    meaning: 'v. 呼吸',
    example: ['Whales must come to the surface to breathe.', '鲸必须浮到水面呼吸。'],
    etymology: '[[breath（词基）|breath]] 呼吸 → 呼吸',
  },
  {
    spelling: 'brief',
    meaning: 'adj. 简短的；短暂的',
    example: [
      'The head teacher promised to be brief and spoke for an hour.',
      '校长保证简短发言，结果讲了一个小时。',
    ],
    etymology: '[[-brev-|-brief-]] 短 → 简短的',
  },
]
