/** The horizontal inset of a group of rows in a panel. */
export const insetGroupPaddingClass = 'px-inset-panel'

/** Lines up what stands outside a bordered group with what stands in it. */
export const insetGroupBorderedPaddingClass = `${insetGroupPaddingClass} border-x border-transparent`
