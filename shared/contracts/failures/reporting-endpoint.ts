/** Written into the program when it is built; a build without error reporting leaves it out. */
declare const __ERROR_REPORTING_DSN__: string | undefined

/** Where error reports go, or an empty text when they go nowhere. */
export const BUILT_REPORTING_DSN =
  typeof __ERROR_REPORTING_DSN__ === 'string' ? __ERROR_REPORTING_DSN__.trim() : ''
