import type { RootEntry } from './types'

/** The root whose page has everything: the words of the library's largest family and a section of each kind. */
export const spect: RootEntry = {
  spelling: 'spect',
  meaning: '看',
  memory:
    '遇到敬佩的人，忍不住一再（re）回头看（spect），这就是 [[respect]]。\n走进去（in）看是 [[inspect]]，伸长脖子往外（ex）看是 [[expect]]，往前（pro）看见的是 [[prospect]]，从下往上（sus）偷偷看是 [[suspect]]。',
  sections: [
    {
      heading: '同近义词根',
      items: [
        '[[-vid-]] 也是“看”，重在看见：[[vision]] 视力、[[evidence]] 证据。[[-spect-]] 重在用心去看。',
        '[[-scop-]] 是借助仪器看：[[telescope]] 望远镜、[[microscope]] 显微镜。',
        '[[-mir-]] 是惊奇地看：[[mirror]] 镜子、[[admire]] 钦佩。',
      ],
    },
    {
      heading: '带你背',
      items: ['respect 尊敬，inspect 检查，expect 期待，suspect 怀疑：盖住中文，一口气说出四个意思。'],
    },
    { heading: '易混辨析', items: [] },
    { heading: '拓展阅读', items: [], itemCount: 3 },
  ],
  source: '拉丁语 specere，看。',
}
