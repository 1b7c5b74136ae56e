import { defaultWordOrders } from '@/shared/contracts/learning/enumerations'
import { useUserSettings } from '@/ui/core/settings/user-settings'

/** In which order the learner wants to study words of the notebook. */
export const useVocabularyWordOrder = () =>
  useUserSettings().data?.learning.vocabulary.word_order ?? defaultWordOrders.vocabulary
