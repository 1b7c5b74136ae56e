export const LOCAL_ONLY_SUFFIX = '只在这台电脑上生效'

/** The description of a setting that does not follow the learner to other computers. */
export function localOnlyDescription(text?: string): string {
  return text ? `${text}，${LOCAL_ONLY_SUFFIX}` : LOCAL_ONLY_SUFFIX
}
