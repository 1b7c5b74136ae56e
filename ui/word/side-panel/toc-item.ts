/** A section that a table of contents leads to. */
export interface TocItem {
  /** Of its anchor, without the prefix that all anchors share. */
  readonly id: string
  readonly title: string
  readonly description?: string | undefined
}
