/** Modes that are started from a page of their book's words. */
export type PagedPractice = 'rage' | 'speed'
