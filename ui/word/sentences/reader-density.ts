/*
 * Turns the reader's width and the length of its sentence into CSS variables. readerDensityBand
 * picks one of three sets of metrics, heroStep picks how far the sentence shrinks, and
 * readerStyleVariables combines both into a style object whose variables descendants inherit.
 */
import type { CSSProperties } from 'react'

/** How much room the reader has, by its width. */
export type ReaderDensityBand = 'ultra' | 'base' | 'roomy'

interface DensityMetrics {
  /**
   * The leadings have no unit, so each multiplies the font size of the text that uses it.
   */
  readonly heroLeading: number
  readonly translationLeading: number
  readonly bodyLeading: number
  readonly rowLeading: number
  /** These are in px. */
  readonly padding: number
  readonly inset: number
  readonly markBleed: number
  readonly dot: number
  readonly paragraphGap: number
  readonly zoneGap: number
  readonly rowGap: number
  readonly underline: number
  readonly dotGap: number
  /**
   * In em, so the offset follows the size of the underlined text.
   */
  readonly underlineOffsetEm: number
}

export const readerDensityMetrics: Readonly<Record<ReaderDensityBand, DensityMetrics>> = {
  ultra: {
    heroLeading: 1.72,
    translationLeading: 1.6,
    bodyLeading: 1.64,
    rowLeading: 1.54,
    padding: 11,
    inset: 7,
    markBleed: 2,
    dot: 4,
    paragraphGap: 11,
    zoneGap: 10,
    rowGap: 2,
    underline: 1,
    dotGap: 4,
    underlineOffsetEm: 0.16,
  },
  base: {
    heroLeading: 1.82,
    translationLeading: 1.68,
    bodyLeading: 1.7,
    rowLeading: 1.62,
    padding: 17,
    inset: 10,
    markBleed: 3,
    dot: 5,
    paragraphGap: 14,
    zoneGap: 13,
    rowGap: 3,
    underline: 1.5,
    dotGap: 5,
    underlineOffsetEm: 0.18,
  },
  roomy: {
    heroLeading: 1.88,
    translationLeading: 1.72,
    bodyLeading: 1.72,
    rowLeading: 1.66,
    padding: 22,
    inset: 14,
    markBleed: 4,
    dot: 6,
    paragraphGap: 16,
    zoneGap: 15,
    rowGap: 4,
    underline: 1.5,
    dotGap: 5,
    underlineOffsetEm: 0.19,
  },
}

/**
 * Measured in rem, so a larger root font leads to a tighter band at the same width. With 16 px,
 * 199 is ultra, 200 (12.5 rem) is base and 330 (20.625 rem) is roomy: each bound belongs to the
 * wider band.
 */
export function readerDensityBand(width: number, rootFontSize: number): ReaderDensityBand {
  const rem = width / rootFontSize
  if (rem < 12.5) return 'ultra'
  return rem < 20.625 ? 'base' : 'roomy'
}

export type HeroStep = 0 | 1 | 2

/** The longer the sentence, the smaller it is set. */
export function heroStep(sentence: string): HeroStep {
  // Both bounds are exclusive: 130 characters still give step 0, and 180 give step 1.
  if (sentence.length > 180) return 2
  return sentence.length > 130 ? 1 : 0
}

/** The lengths of a band by the names that the reader's classes use. */
export function readerStyleVariables(band: ReaderDensityBand, step: HeroStep): CSSProperties {
  const metrics = readerDensityMetrics[band]
  // Each step takes a sixteenth off the size: factors 1, 0.9375 and 0.875. The dot's slot is 3 px
  // wider than the dot, so 7 px in the ultra band. The record has its own type because React's
  // CSSProperties does not list custom properties.
  const variables: Record<`--reader-${string}`, string> = {
    '--reader-hero-size': `calc(var(--text-l2) * ${1 - step * 0.0625})`,
    '--reader-hero-leading': `${metrics.heroLeading}`,
    '--reader-translation-leading': `${metrics.translationLeading}`,
    '--reader-body-leading': `${metrics.bodyLeading}`,
    '--reader-row-leading': `${metrics.rowLeading}`,
    '--reader-padding': `${metrics.padding}px`,
    '--reader-inset': `${metrics.inset}px`,
    '--reader-bleed': `${metrics.markBleed}px`,
    '--reader-dot': `${metrics.dot}px`,
    '--reader-dot-slot': `${metrics.dot + 3}px`,
    '--reader-dot-gap': `${metrics.dotGap}px`,
    '--reader-paragraph-gap': `${metrics.paragraphGap}px`,
    '--reader-zone-gap': `${metrics.zoneGap}px`,
    '--reader-row-gap': `${metrics.rowGap}px`,
    '--reader-underline': `${metrics.underline}px`,
    '--reader-underline-offset': `${metrics.underlineOffsetEm}em`,
  }
  return variables
}
