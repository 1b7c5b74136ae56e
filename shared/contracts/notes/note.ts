import { answerObject, z } from '@/shared/contracts/content/schema'

/** A learner's note on a word or a root. Without a note every field but the id of its owner is null. */
export const NoteRecord = answerObject({
  has_note: z.boolean(),
  word_id: z.string().optional(),
  root_id: z.string().optional(),
  note_id: z.string().nullable(),
  note_content: z.string().nullable(),
  updated_at: z.string().nullable(),
})
export type NoteRecord = z.output<typeof NoteRecord>

/** After a save; a blank text has taken the note away. */
export const SavedNote = answerObject({
  has_note: z.boolean(),
  note_id: z.string().nullish(),
})
export type SavedNote = z.output<typeof SavedNote>
