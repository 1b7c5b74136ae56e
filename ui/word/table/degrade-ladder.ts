/** What a table gives up, one step after the other, where its columns don't fit. */
export type DegradeStep = 'full' | 'without-phonetic' | 'without-definition' | 'wrap-word'

export interface Ladder {
  readonly step: DegradeStep
  /** The table's width; 0 until it is known. */
  readonly tableWidth: number
  /** As wide as this, the table tries again with everything. */
  readonly restoreWidth: number
}

export interface LadderColumns {
  readonly showPhonetic: boolean
  readonly showDefinition: boolean
  readonly wordColumnWidth: number
  readonly rootFontSize: number
}

export const unmeasuredLadder: Ladder = {
  step: 'full',
  tableWidth: 0,
  restoreWidth: Number.POSITIVE_INFINITY,
}

const MIN_DEFINITION_REM = 4
/** Measured widths are rounded. */
const TOLERANCE_PX = 0.5

export const withEverything = ({ tableWidth }: Ladder): Ladder => ({ ...unmeasuredLadder, tableWidth })

export const hidesPhonetic = (step: DegradeStep) => step !== 'full'
export const hidesDefinition = (step: DegradeStep) => step === 'without-definition' || step === 'wrap-word'

export function resizeLadder(ladder: Ladder, tableWidth: number): Ladder {
  if (tableWidth === 0 || tableWidth === ladder.tableWidth) return ladder
  const resized = { ...ladder, tableWidth }
  return tableWidth >= ladder.restoreWidth ? withEverything(resized) : resized
}

/** The column whose width tells whether all fit; none once there is nothing left to give up. */
export function probedColumn(
  { step }: Ladder,
  { showDefinition }: LadderColumns,
): 'word' | 'definition' | undefined {
  if (step === 'wrap-word') return undefined
  return showDefinition && !hidesDefinition(step) ? 'definition' : 'word'
}

/** Gives up the next column when the probed one is narrower than it may be. */
export function stepDown(ladder: Ladder, columns: LadderColumns, probedWidth: number): Ladder {
  const probed = probedColumn(ladder, columns)
  if (!probed || ladder.tableWidth === 0) return ladder
  const isDefinition = probed === 'definition'
  const wanted = isDefinition ? MIN_DEFINITION_REM * columns.rootFontSize : columns.wordColumnWidth
  if (probedWidth >= wanted - (isDefinition ? 0 : TOLERANCE_PX)) return ladder
  const canHidePhonetic = ladder.step === 'full' && columns.showPhonetic
  return {
    ...ladder,
    step: canHidePhonetic ? 'without-phonetic' : isDefinition ? 'without-definition' : 'wrap-word',
    restoreWidth: ladder.tableWidth + wanted - probedWidth,
  }
}
