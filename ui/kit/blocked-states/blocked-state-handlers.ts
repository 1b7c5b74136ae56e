/*
 * Matches the actions a blocked state asks for with the handlers a screen passes in. The lookup
 * goes through one table from action to handler, and the result keeps the state's own order. The
 * export counts as handled only while its canExport is true.
 */
import type { BlockedState, BlockedStateAction } from './blocked-state'

/** The export of the support archive as a screen drives it. */
export interface DiagnosticsExport {
  readonly canExport: boolean
  readonly exportDiagnostics: () => unknown
  readonly pending: boolean
  /** How the last export ended; empty before the first. */
  readonly message: string
  readonly failed: boolean
}

/** An action without a handler is not offered. */
export interface BlockedStateHandlers {
  readonly onSelectBook?: (() => unknown) | undefined
  readonly onRetry?: (() => unknown) | undefined
  readonly onGoLogin?: (() => unknown) | undefined
  readonly onAcknowledge?: (() => unknown) | undefined
  readonly exportDiagnostics?: DiagnosticsExport | undefined
}

export function exportDiagnosticsHandler(
  options: DiagnosticsExport | undefined,
): (() => unknown) | undefined {
  // Only `canExport` decides: a pending or failed export doesn't withdraw the action.
  return options?.canExport ? options.exportDiagnostics : undefined
}

export interface OfferedAction {
  readonly action: BlockedStateAction
  readonly run: () => unknown
}

export function offeredActions(
  { actions }: BlockedState,
  handlers: BlockedStateHandlers,
): readonly OfferedAction[] {
  // A Record over the whole union makes the compiler ask for an entry here whenever an action is
  // added.
  const handlerByAction: Record<BlockedStateAction, (() => unknown) | undefined> = {
    'select-book': handlers.onSelectBook,
    retry: handlers.onRetry,
    'go-login': handlers.onGoLogin,
    acknowledge: handlers.onAcknowledge,
    'export-diagnostics': exportDiagnosticsHandler(handlers.exportDiagnostics),
  }
  // For the actions select-book and retry with only `onRetry` given, the retry entry alone is
  // left.
  return actions.flatMap((action) => {
    const run = handlerByAction[action]
    return run ? [{ action, run }] : []
  })
}
