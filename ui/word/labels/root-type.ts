import { isMorphemeKind, type MorphemeKind } from '@/shared/contracts/content/morphemes'

/** What a word family is built on, as the server names it. */
export type RootType = MorphemeKind

export const isRootType = isMorphemeKind

export const rootTypeNames: Readonly<Record<RootType, string>> = {
  prefix: '前缀',
  suffix: '后缀',
  root: '词根',
  base: '词基',
}
