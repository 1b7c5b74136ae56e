/*
 * Stacks the six groups of the learning pane. Four of them share the props for useLearningFields;
 * the judgment and review groups take none, as they get their values from hooks of their own.
 */
import { FsrsReviewSettings } from './FsrsReviewSettings'
import { JudgmentSettings } from './JudgmentSettings'
import { LearningAudioSettings } from './LearningAudioSettings'
import { LearningDetailPanelSettings } from './LearningDetailPanelSettings'
import { LearningWordOrderSettings } from './LearningWordOrderSettings'
import type { LearningSettingsProps } from './use-learning-fields'
import { VocabularySettings } from './VocabularySettings'

/** How words are judged, read aloud, laid out, collected, ordered and reviewed. */
export function LearningSettings(props: LearningSettingsProps) {
  // Same order as LEARNING_SETTINGS_ENTRIES, so search results run down the pane as its groups do;
  // move a group in both places.
  return (
    <>
      <JudgmentSettings />
      <LearningAudioSettings {...props} />
      <LearningDetailPanelSettings {...props} />
      <VocabularySettings {...props} />
      <LearningWordOrderSettings {...props} />
      <FsrsReviewSettings />
    </>
  )
}
