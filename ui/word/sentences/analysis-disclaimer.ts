/**
 * States in Chinese that the analysis is for reference and not the sole standard.
 */
export const analysisDisclaimer =
  '解析仅供参考：讲解可能有疏漏或不准确的地方；句子成分怎么划分、叫什么，语法上也有不同说法，不必当作唯一标准。'
