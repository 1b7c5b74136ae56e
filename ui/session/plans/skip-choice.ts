/*
 * Holds the ticks of the skip section as two independent groups, marks and judgments, and turns
 * them into flags and back. A group is either taken whole, with the earlier single ticks
 * remembered beside it, or chosen member by member. Flags are read into a choice, toggleSkipChoice
 * returns a changed copy, and the result goes back to flags for the settings and to a view for the
 * checkboxes. All functions are pure, so the caller has to keep the choice it gets back.
 */
import type { SkipFlags } from './session-plans'

type ItemChoice<Item extends string> = Readonly<Record<Item, boolean>>

/** Turning "all" off brings back what had been chosen before. */
type SkipGroupChoice<Item extends string> =
  | { readonly all: true; readonly ownChoice: ItemChoice<Item> }
  | { readonly all: false; readonly selected: ItemChoice<Item> }

type MarkItem = 'analysis' | 'mnemonic'
type JudgmentItem = 'known' | 'fuzzy' | 'unknown'

/** What the learner ticks under "跳过这些词". */
export interface SkipChoice {
  readonly marks: SkipGroupChoice<MarkItem>
  readonly judgment: SkipGroupChoice<JudgmentItem>
}

const NO_MARK: ItemChoice<MarkItem> = { analysis: false, mnemonic: false }
const EVERY_MARK: ItemChoice<MarkItem> = { analysis: true, mnemonic: true }
const NO_JUDGMENT: ItemChoice<JudgmentItem> = { known: false, fuzzy: false, unknown: false }
const EVERY_JUDGMENT: ItemChoice<JudgmentItem> = { known: true, fuzzy: true, unknown: true }

export const EMPTY_SKIP_CHOICE: SkipChoice = {
  marks: { all: false, selected: NO_MARK },
  judgment: { all: false, selected: NO_JUDGMENT },
}

/** What is ticked one by one, or was before the whole group. */
function itemsOf<Item extends string>(group: SkipGroupChoice<Item>): ItemChoice<Item> {
  return group.all ? group.ownChoice : group.selected
}

/**
 * Names the items by the state of the group, so a caller can flip "all" without losing them.
 */
function groupOf<Item extends string>(all: boolean, items: ItemChoice<Item>): SkipGroupChoice<Item> {
  return all ? { all, ownChoice: items } : { all, selected: items }
}

export function skipChoiceOfConfig(config: Partial<SkipFlags>): SkipChoice {
  // A flag missing from the partial config counts as not ticked.
  const marks = {
    analysis: config.skipAnalysisMarked === true,
    mnemonic: config.skipMnemonicMarked === true,
  }
  const judgment = {
    known: config.skipKnown === true,
    fuzzy: config.skipFuzzy === true,
    unknown: config.skipUnknown === true,
  }
  return {
    marks: groupOf(config.skipMarked === true, marks),
    judgment: groupOf(config.skipJudged === true, judgment),
  }
}

/** Under a whole group its members stay as they were ticked, so that they can come back. */
export function skipConfigOfChoice({ marks, judgment }: SkipChoice): SkipFlags {
  // These are the remembered ticks, not the effect of the whole group: "all" with only fuzzy
  // ticked before gives skipJudged and skipFuzzy, while skipKnown stays false.
  const { analysis, mnemonic } = itemsOf(marks)
  const { known, fuzzy, unknown } = itemsOf(judgment)
  return {
    skipMarked: marks.all,
    skipAnalysisMarked: analysis,
    skipMnemonicMarked: mnemonic,
    skipJudged: judgment.all,
    skipKnown: known,
    skipFuzzy: fuzzy,
    skipUnknown: unknown,
  }
}

/** The settings from elsewhere, with what the learner had ticked one by one kept in mind. */
export function applySkipChoice<Config extends Partial<SkipFlags>>(
  config: Config,
  previous: SkipChoice,
): Config {
  const { marks, judgment } = skipChoiceOfConfig(config)
  // Incoming settings may have every member set because the whole group is on, which would wipe
  // out the single ticks. With all four judgment flags on and only fuzzy ticked before, the result
  // is skipJudged and skipFuzzy. A group that isn't whole is taken from the settings as it comes.
  const choice: SkipChoice = {
    marks: marks.all ? groupOf(true, itemsOf(previous.marks)) : marks,
    judgment: judgment.all ? groupOf(true, itemsOf(previous.judgment)) : judgment,
  }
  return { ...config, ...skipConfigOfChoice(choice) }
}

const areAllOn = (items: object) => Object.values(items).every(Boolean)

function toggleGroup<Item extends string>(
  group: SkipGroupChoice<Item>,
  none: ItemChoice<Item>,
): SkipGroupChoice<Item> {
  const items = itemsOf(group)
  // With every member ticked the group box already looks checked, so a click has to clear it.
  // Merely flipping "all" would leave the members ticked and the box checked.
  if (areAllOn(items)) return { all: false, selected: none }
  // With only analysis ticked, the first click takes the whole group and remembers analysis, and
  // the second brings analysis back alone.
  return groupOf(!group.all, items)
}

/** Unticking one member of a whole group leaves the others. */
function toggleItem<Item extends string>(
  group: SkipGroupChoice<Item>,
  item: Item,
  every: ItemChoice<Item>,
): SkipGroupChoice<Item> {
  // Under a whole group every member looks ticked, so the change starts from that and the
  // remembered ticks are dropped: unticking known leaves fuzzy and unknown, whatever was ticked
  // before.
  const selected = group.all ? every : group.selected
  return { all: false, selected: { ...selected, [item]: !selected[item] } }
}

export type SkipKey = 'marked' | MarkItem | 'judged' | JudgmentItem

/**
 * Changes one group and passes the other on untouched. The members handled by name are the marks,
 * so the default branch receives the judgment items, which the type of key guarantees.
 */
export function toggleSkipChoice(choice: SkipChoice, key: SkipKey): SkipChoice {
  const { marks, judgment } = choice
  switch (key) {
    case 'marked':
      return { ...choice, marks: toggleGroup(marks, NO_MARK) }
    case 'judged':
      return { ...choice, judgment: toggleGroup(judgment, NO_JUDGMENT) }
    case 'analysis':
    case 'mnemonic':
      return { ...choice, marks: toggleItem(marks, key, EVERY_MARK) }
    default:
      return { ...choice, judgment: toggleItem(judgment, key, EVERY_JUDGMENT) }
  }
}

/** How the checkboxes of a group look. */
interface SkipGroupView<Item extends string> {
  readonly parent: 'checked' | 'indeterminate' | 'unchecked'
  readonly childChecked: ItemChoice<Item>
  /** The members are part of the whole group. */
  readonly included: boolean
}

function viewOf<Item extends string>(
  group: SkipGroupChoice<Item>,
  every: ItemChoice<Item>,
): SkipGroupView<Item> {
  // A whole group shows all its members as checked, even those that weren't ticked before.
  const childChecked = group.all ? every : group.selected
  const isAnyOn = Object.values(childChecked).some(Boolean)
  // Ticking each member singly also gives "checked", but included stays false then, which tells
  // the two cases apart.
  const parent = areAllOn(childChecked) ? 'checked' : isAnyOn ? 'indeterminate' : 'unchecked'
  return { parent, childChecked, included: group.all }
}

export function skipChoiceView({ marks, judgment }: SkipChoice) {
  return { marks: viewOf(marks, EVERY_MARK), judgment: viewOf(judgment, EVERY_JUDGMENT) }
}
