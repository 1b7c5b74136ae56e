import { BookmarkIcon } from '@/ui/kit/icons/icons'

/** What stands in place of the entries when the notebook has none. */
export const vocabularyEmptyCopy = {
  icon: BookmarkIcon,
  title: '生词本还是空的',
  description: '在单词详情里点书签收录，或开启「自动加入生词本」。',
} as const
