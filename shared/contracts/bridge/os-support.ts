export interface SystemRelease {
  readonly name: string
  readonly version: string
}

/** Whether coming versions of the application will still run on this operating system. */
export type OsSupportStatus =
  | { readonly kind: 'unaffected' }
  | {
      readonly kind: 'ending'
      readonly current: SystemRelease
      readonly required: SystemRelease
      readonly updatePath: string
    }
