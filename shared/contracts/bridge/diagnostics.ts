/**
 * Outcome of a diagnostics export; only `failed` carries a `reason`.
 */
export type DiagnosticsExportResult =
  | { readonly status: 'saved' }
  | { readonly status: 'canceled' }
  | { readonly status: 'failed'; readonly reason: string }
