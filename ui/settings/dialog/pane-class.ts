/** How the groups of a pane lie below one another. */
export const paneClass = 'flex flex-col gap-6 px-6 pb-6'
