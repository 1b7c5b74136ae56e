/*
 * Draws the dropdown in which a learner ticks the words to skip. It keeps no choice of its own:
 * ticks, summary and the state of the reset item are derived from the choice handed in, and each
 * click sends a complete new choice up through onChange. The axes decide which groups appear,
 * either as submenus with single ticks or as one tick for all judged words.
 */
import { Button } from '@/ui/kit/buttons/Button'
import { ChevronDownIcon } from '@/ui/kit/icons/icons'
import {
  DropdownMenu,
  DropdownMenuCheckboxItem,
  DropdownMenuContent,
  DropdownMenuItem,
  DropdownMenuSeparator,
  DropdownMenuSub,
  DropdownMenuSubContent,
  DropdownMenuSubTrigger,
  DropdownMenuTrigger,
  DropdownMenuValue,
} from '@/ui/kit/popups/dropdown-menu'
import {
  EMPTY_SKIP_CHOICE,
  type SkipChoice,
  type SkipKey,
  skipChoiceView,
  skipConfigOfChoice,
  toggleSkipChoice,
} from '@/ui/session/plans/skip-choice'
import { skipSummary } from '@/ui/session/plans/skip-flags'
import { NO_SKIP_LABEL, SKIP_LABELS, SKIP_SECTION_LABEL } from '@/ui/session/plans/skip-texts'
import { markKindLabels } from '@/ui/word/labels/mark-labels'
import type { SkipAxes } from './skip-axes'

interface SkipAxesMenuProps {
  /**
   * The one source of what is ticked. The owner has to hand the changed choice back, or the menu
   * goes on showing the old one.
   */
  readonly choice: SkipChoice
  /**
   * With none of them set, just the separator and the reset item would be left.
   */
  readonly axes: SkipAxes
  /**
   * Gets the whole choice, not the difference.
   */
  readonly onChange: (choice: SkipChoice) => void
}

/** Which words a session leaves out. Every tick counts at once, and the menu stays open for the next one. */
export function SkipAxesMenu({ choice, axes, onChange }: SkipAxesMenuProps) {
  // Each group comes with a parent state and the ticks of its children.
  const { marks, judgment } = skipChoiceView(choice)
  const summary = skipSummary(skipConfigOfChoice(choice))
  // Works from the choice of the latest render. As the menu stays open, the new choice must have
  // come back before the next tick, or that tick would start from the old one and drop the tick
  // before.
  const toggle = (key: SkipKey) => onChange(toggleSkipChoice(choice, key))
  // Both groups have to be entirely unticked. A group in any other state leaves the reset item
  // enabled.
  const isNothingSkipped = marks.parent === 'unchecked' && judgment.parent === 'unchecked'
  // Grades go before judged: the single tick for all judged words appears where the ratings can't
  // be ticked one by one. For fsrs, with marks and judged but no grades, that makes one submenu
  // and one plain tick.
  return (
    <DropdownMenu>
      <DropdownMenuTrigger
        aria-label={SKIP_SECTION_LABEL}
        aria-description={summary}
        render={<Button type="button" variant="outline" size="sm" />}
        className="min-w-28 max-w-48 justify-between gap-1.5 pe-control-inset-md font-normal text-control"
      >
        <span className="truncate">{summary}</span>
        <ChevronDownIcon className="size-icon-md text-muted-foreground" />
      </DropdownMenuTrigger>
      <DropdownMenuContent align="end">
        {axes.marks && (
          <SkipSubmenu
            label={SKIP_LABELS.marked}
            items={[
              { key: 'analysis', label: markKindLabels.analysis, checked: marks.childChecked.analysis },
              { key: 'mnemonic', label: markKindLabels.mnemonic, checked: marks.childChecked.mnemonic },
            ]}
            onToggle={toggle}
          />
        )}
        {axes.grades && (
          <SkipSubmenu
            label={SKIP_LABELS.judged}
            items={(['known', 'fuzzy', 'unknown'] as const).map((key) => ({
              key,
              label: SKIP_LABELS[key],
              checked: judgment.childChecked[key],
            }))}
            onToggle={toggle}
          />
        )}
        {axes.judged && !axes.grades && (
          <DropdownMenuCheckboxItem checked={choice.judgment.all} onCheckedChange={() => toggle('judged')}>
            {SKIP_LABELS.judged}
          </DropdownMenuCheckboxItem>
        )}
        <DropdownMenuSeparator />
        <DropdownMenuItem disabled={isNothingSkipped} onClick={() => onChange(EMPTY_SKIP_CHOICE)}>
          {NO_SKIP_LABEL}
        </DropdownMenuItem>
      </DropdownMenuContent>
    </DropdownMenu>
  )
}

interface SkipSubmenuProps {
  readonly label: string
  /**
   * The key serves twice, as React's key and as what onToggle gets, so it must be unique within a
   * submenu.
   */
  readonly items: readonly { readonly key: SkipKey; readonly label: string; readonly checked: boolean }[]
  readonly onToggle: (key: SkipKey) => void
}

function SkipSubmenu({ label, items, onToggle }: SkipSubmenuProps) {
  // Counts the ticks for the closed submenu. Two of three ratings ticked show as 2 项; with none
  // ticked the value is left out rather than shown as 0.
  const ticked = items.filter(({ checked }) => checked).length
  return (
    <DropdownMenuSub>
      <DropdownMenuSubTrigger>
        {label}
        {ticked > 0 && <DropdownMenuValue>{`${ticked} 项`}</DropdownMenuValue>}
      </DropdownMenuSubTrigger>
      <DropdownMenuSubContent>
        {items.map((item) => (
          <DropdownMenuCheckboxItem
            key={item.key}
            checked={item.checked}
            onCheckedChange={() => onToggle(item.key)}
          >
            {item.label}
          </DropdownMenuCheckboxItem>
        ))}
      </DropdownMenuSubContent>
    </DropdownMenuSub>
  )
}
