// NOT BUILT
/** The word whose meaning the learner has still to recall; its note would give it away. */
export function setConcealedNoteWordId(_wordId: string | null): void {}
