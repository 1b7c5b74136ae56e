import { z } from '@/shared/contracts/content/schema'
import { parseJson } from '@/shared/contracts/values/json'

const NoteDraft = z.object({
  content: z.string(),
  /** Every edit has the next one, so that a late answer is only taken for the text that was sent. */
  rev: z.number(),
})
/** A text of the learner's that is only on this computer, as far as we know. */
export type NoteDraft = Readonly<z.output<typeof NoteDraft>>

const NoteDraftEntry = z.object({
  /** Typed, and not saved yet. */
  edit: NoteDraft.nullable(),
  /** Saved by the learner, and not confirmed by the server yet. */
  commit: NoteDraft.nullable(),
})
export type NoteDraftEntry = Readonly<z.output<typeof NoteDraftEntry>>

export interface NoteDrafts {
  /** By kind and id of what the note belongs to. A note without an edit or commit has no entry. */
  readonly entries: Readonly<Record<string, NoteDraftEntry>>
  /** The last revision given out. */
  readonly counter: number
}

export const NO_DRAFTS: NoteDrafts = { entries: {}, counter: 0 }

export function withEntry(drafts: NoteDrafts, key: string, entry: NoteDraftEntry): NoteDrafts {
  const { [key]: _, ...others } = drafts.entries
  const isEmpty = entry.edit === null && entry.commit === null
  return { ...drafts, entries: isEmpty ? others : { ...others, [key]: entry } }
}

const VERSION = 2

const DraftsDocument = z.object({
  state: z.object({ entries: z.record(z.string(), z.unknown()), counter: z.number().catch(0) }),
  version: z.number().catch(0),
})

/** Before version 2 a note had one text, and a phase that said whether it had been sent. */
const OlderEntry = NoteDraft.extend({ phase: z.string() }).transform(
  ({ phase, ...draft }): NoteDraftEntry =>
    phase === 'unsaved' ? { edit: draft, commit: null } : { edit: null, commit: draft },
)

export function draftsDocument({ entries, counter }: NoteDrafts): string {
  return JSON.stringify({ state: { entries, counter }, version: VERSION })
}

/** Null when nothing can be read. One broken entry doesn't cost the others. */
export function readDraftsDocument(text: string): NoteDrafts | null {
  const { data } = DraftsDocument.safeParse(parseJson(text))
  if (!data) return null
  const Entry = data.version < VERSION ? OlderEntry : NoteDraftEntry
  const entries = Object.entries(data.state.entries).flatMap(([key, stored]) => {
    const entry = Entry.safeParse(stored).data
    return entry ? [[key, entry] as const] : []
  })
  return { entries: Object.fromEntries(entries), counter: data.state.counter }
}
