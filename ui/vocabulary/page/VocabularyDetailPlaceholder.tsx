// NOT BUILT
/** Has the shape of the detail that will open by itself. */
export function VocabularyDetailPlaceholder() {
  return null
}
