/** The marks that are to be changed, or whose removal is weighed. */
export type MarkRequest = MnemonicMarkRequest | AnalysisMarkRequest | AnalysisBatchMarkRequest

export interface MnemonicMarkRequest {
  readonly markKind: 'mnemonic'
  readonly wordId: string
}

export interface AnalysisMarkRequest {
  readonly markKind: 'analysis'
  readonly wordId: string
  readonly rootId: string
}

export interface AnalysisBatchMarkRequest {
  readonly markKind: 'analysis'
  readonly rootId: string
  readonly wordIds: readonly string[]
}

export function isAnalysisBatchMark(request: MarkRequest): request is AnalysisBatchMarkRequest {
  return 'wordIds' in request
}
