import type { WordEntry } from '../types'

export const b30Words: readonly WordEntry[] = [
  {
    spelling: 'respect',
    meaning: 'v. 尊敬；尊重\nn. 尊敬；（某个）方面',
    example: [
      'Good friends respect each other even when they disagree.',
      '好朋友就算意见不合，也会彼此尊重。',
    ],
    memory:
      '划分：re + spect\n针对第1个元素采用前缀法：[[re-]] 表示“再、回”\n针对第2个元素采用词根法：[[-spect-]] 表示“看”\n联系单词的含义再综合考虑：遇到敬佩的人，走过去了还要一再回头看 → 尊敬',
    accumulation:
      '① [[re-]] 再、回：[[reduce]] 减少、[[reject]] 拒绝\n② [[-spect-]] 看：[[inspect]] 检查、[[expect]] 期待、[[suspect]] 怀疑',
    etymology:
      '[[re-]] 再、回 + [[-spect-]] 看 → 一再回头看 → 看重 → 尊敬\n名词的“方面”来自“看的角度”：in this respect 就是“从这个角度看”。',
    collocations: [
      ['show respect for', '对……表示尊重'],
      ["earn someone's respect", '赢得某人的尊重'],
      ['in every respect', '在各个方面'],
      ['with respect to', '关于；至于'],
    ],
    relations: {
      near_synonym: ['admire'],
      synonym: ['honor'],
      antonym: ['despise'],
      derivative: ['respectful', 'respective'],
    },
    exams: [
      {
        text: [
          'Students who feel respected by their teachers are more willing to ask questions in class.',
          '感到被老师尊重的学生，更愿意在课堂上提问。',
        ],
        paper: ['gaokao', 2019],
      },
      {
        text: [
          'The old doctor won the respect of the whole village by never refusing a patient.',
          '这位老医生从不拒绝病人，赢得了全村人的尊敬。',
        ],
      },
    ],
    long: {
      pieces: [
        ['Although Mercer rarely raised his voice, ', '虽然默瑟很少提高嗓门', 'adv', '让步状语'],
        ['the students ', '学生们', 'subj'],
        ['who worked in his laboratory ', '在他实验室工作的', 'attr', '定语从句'],
        ['respected ', '尊敬', 'pred'],
        ['him ', '他', 'obj'],
        ['because he listened to every idea ', '因为他认真听每一个想法', 'adv', '原因状语'],
        ['they offered.', '他们提出的', 'attr', '定语从句'],
      ],
      translation:
        '虽然默瑟很少提高嗓门，在他实验室工作的学生却都尊敬他，因为他们提出的每一个想法他都认真听。',
      notes: [
        {
          kind: 'structure',
          refs: [1, 3, 4],
          text: '主干只有五个词：the students respected him。前后两个从句说明“尽管怎样”和“为什么”。',
        },
        {
          kind: 'difficulty',
          keyword: 'who worked in his laboratory',
          refs: [2],
          text: '定语从句把主语和谓语隔开了。读到 worked 时不要急着当成主句的谓语，真正的谓语是后面的 respected。',
        },
        {
          kind: 'difficulty',
          keyword: 'every idea they offered',
          refs: [5, 6],
          text: 'they offered 前省略了 that，它修饰 idea，而不是另起一句。',
        },
        {
          kind: 'target',
          keyword: 'respected',
          refs: [3],
          text: 'respect 直接带宾语，后面不加 to 或 for；作名词时才说 respect for someone。',
          examples: [['We all have great respect for her.', '我们都非常尊敬她。']],
        },
        {
          kind: 'transfer',
          keyword: 'rarely raise one’s voice',
          refs: [0],
          text: '“从不大声说话”可以这样写，比 speak quietly 更有画面。',
          examples: [['My grandfather never raised his voice at us.', '爷爷从来没有冲我们大声说过话。']],
        },
      ],
    },
  },
]
