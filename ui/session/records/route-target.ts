/** A place in the application, as its router takes it. */
export interface RouteTarget {
  readonly to: string
  readonly params?: Readonly<Record<string, string>>
  readonly search?: object
}
