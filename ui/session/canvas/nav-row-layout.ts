/**
 * What takes a learner on always has the same width in the same place: the grades turn into "下一个" under the pointer,
 * and nothing beside them moves.
 */
export const sessionActionWidthClass = 'w-80 min-w-0 shrink'
