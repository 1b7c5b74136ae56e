/** Any part of the page opens the search with it; its detail is the text to search for. */
export const OPEN_SEARCH_EVENT = 'quorvane:open-search'

/** Whoever leads the learner to something on the page in view closes the search that may cover it. */
export const CLOSE_SEARCH_EVENT = 'quorvane:close-search'
