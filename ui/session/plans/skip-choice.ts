import type { SessionPlanConfig } from './session-plans'

type ItemChoice<Item extends string> = Readonly<Record<Item, boolean>>

/** Turning "all" off brings back what had been chosen before. */
export type SkipGroupChoice<Item extends string> =
  | { readonly all: true; readonly ownChoice: ItemChoice<Item> }
  | { readonly all: false; readonly selected: ItemChoice<Item> }

/** What the learner ticks under "跳过这些词". */
export interface SkipChoice {
  readonly marks: SkipGroupChoice<'analysis' | 'mnemonic'>
  readonly judgment: SkipGroupChoice<'known' | 'fuzzy' | 'unknown'>
}

/** The settings from elsewhere, with what the learner had ticked one by one kept in mind. */
export function applySkipChoice<Config extends Partial<SessionPlanConfig>>(
  _config: Config,
  _previous: SkipChoice,
): Config {
  throw new Error('NOT BUILT')
}
