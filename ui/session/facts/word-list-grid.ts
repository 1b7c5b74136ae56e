/** The three columns that all rows of a word list share: spelling, meaning, and what stands at the row's end. */
export const wordListGridClass =
  'grid grid-cols-[fit-content(50%)_minmax(0,1fr)_max-content] gap-x-3 text-body'

/** An element around rows that leaves them in the columns of the list. */
export const wordListSpanClass = 'col-span-full grid grid-cols-subgrid'

export const wordListRowClass = `${wordListSpanClass} h-8 items-center`

/** The measured text is as wide as the drawn one. */
export const wordListSpellingClass = 'text-body font-medium'
