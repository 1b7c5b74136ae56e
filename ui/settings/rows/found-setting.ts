/** The search puts the focus on the setting that it led to, whose name then shows it. */
const ringClass = 'rounded-xs outline-offset-4 outline-ring'

export const foundRowNameClass = `${ringClass} group-focus-visible/setting:outline-2`
export const foundGroupNameClass = `${ringClass} group-focus-visible/settings-group:outline-2`
