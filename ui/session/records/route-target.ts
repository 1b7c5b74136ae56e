import type { RegisteredRouter } from '@tanstack/react-router'

type BuiltPages = RegisteredRouter['routesByPath']

/**
 * Pages that others lead to before they are built. Whoever gives one its route takes it from here: the compiler insists.
 * With the last of them go this interface, `useHasPage`, which offers no way to them until then, and `useGoTo`.
 */
interface ComingPages extends Readonly<Partial<Record<keyof BuiltPages, never>>> {
  readonly '/learn/fsrs/$bookId': object
  readonly '/learn/rage/$bookId': object
  readonly '/learn/speed/$bookId': object
  readonly '/learn/unjudged/$bookId': object
  readonly '/recap/assault/$dayId': object
  readonly '/recap/sweep': object
}

export type PagePath = keyof ComingPages

type ParamName<Path extends string> = Path extends `${string}$${infer Name}/${infer Rest}`
  ? Name | ParamName<Rest>
  : Path extends `${string}$${infer Name}`
    ? Name
    : never

interface Target<Path extends PagePath> {
  readonly to: Path
  readonly search?: Path extends keyof BuiltPages
    ? BuiltPages[Path]['types']['fullSearchSchemaInput']
    : object
}

/** A place in the application, as its router takes it. */
export type RouteTarget = {
  [Path in PagePath]: [ParamName<Path>] extends [never]
    ? Target<Path>
    : Target<Path> & { readonly params: Readonly<Record<ParamName<Path>, string>> }
}[PagePath]
