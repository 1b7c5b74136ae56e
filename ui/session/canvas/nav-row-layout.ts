/**
 * What takes a learner on always has the same width in the same place: the grades turn into "下一个" under the pointer,
 * and nothing beside them moves. Like the controls themselves, it doesn't follow the font size.
 */
export const sessionActionWidthClass = 'w-[320px] min-w-0 shrink'
