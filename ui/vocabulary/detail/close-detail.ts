/** The button that closes the detail of an entry, as side panels take it. */
export const closeDetail = (onClose: () => void) => ({ label: '关闭生词详情', onClose })
