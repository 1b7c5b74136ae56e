/** Any part of the page opens the search with it; its detail is the text to search for. */
export const OPEN_SEARCH_EVENT = 'quorvane:open-search'
