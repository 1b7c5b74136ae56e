/** Classes of a popover that lists words: without and with their meanings. */
export const FACT_POPOVER_WIDTHS = { narrow: 'w-72', wide: 'w-96' } as const
