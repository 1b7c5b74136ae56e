import type { RegisteredRouter } from '@tanstack/react-router'

type Routes = RegisteredRouter['routesByPath']
/** The router names what lies directly under a frame a second time, with a slash behind. */
type PagePath = Exclude<keyof Routes, `${string}/`>

type ParamName<Path extends string> = Path extends `${string}$${infer Name}/${infer Rest}`
  ? Name | ParamName<Rest>
  : Path extends `${string}$${infer Name}`
    ? Name
    : never

interface Target<Path extends PagePath> {
  readonly to: Path
  readonly search?: Routes[Path]['types']['fullSearchSchemaInput']
}

/** A place in the application, as its router takes it. */
export type RouteTarget = {
  [Path in PagePath]: [ParamName<Path>] extends [never]
    ? Target<Path>
    : Target<Path> & { readonly params: Readonly<Record<ParamName<Path>, string>> }
}[PagePath]
