const FIGURE_SPACE = '\u2007'

/** The shape of a text whose figures aren't known yet: a space as wide as a digit in the place of each. */
export const withoutDigits = (text: string): string => text.replace(/\d/g, FIGURE_SPACE)
