import type { AsyncZippable } from 'fflate'
import type { DiagnosticsExportResult } from '@/shared/contracts/bridge/diagnostics'
import { redactText } from '@/shared/contracts/redaction/redact'
import { buildDiagnosticsText, type DiagnosticsFacts } from './diagnostics-text'

export interface ArchiveSteps {
  /** Null when the learner cancels; nothing is collected then. */
  readonly chooseTarget: () => Promise<string | null>
  readonly collect: () => Promise<DiagnosticsFacts>
  readonly write: (path: string, archive: Uint8Array) => Promise<void>
}

async function buildArchive(facts: DiagnosticsFacts): Promise<Uint8Array> {
  const { strToU8, zip } = await import('./zip-library')
  const entries: AsyncZippable = { 'diagnostics.txt': strToU8(buildDiagnosticsText(facts)) }
  for (const { name, bytes } of facts.attachedDumps) entries[`crash-dumps/${name}`] = bytes
  return new Promise((resolve, reject) => {
    zip(entries, { level: 6 }, (failure, archive) => (failure ? reject(failure) : resolve(archive)))
  })
}

/** Writes one file with everything that support needs. It never fails; the answer says how it ended. */
export async function writeDiagnosticsArchive(steps: ArchiveSteps): Promise<DiagnosticsExportResult> {
  try {
    const path = await steps.chooseTarget()
    if (!path) return { status: 'canceled' }
    await steps.write(path, await buildArchive(await steps.collect()))
    return { status: 'saved' }
  } catch (failure) {
    const reason = failure instanceof Error ? failure.message : String(failure)
    return { status: 'failed', reason: redactText(reason) }
  }
}
