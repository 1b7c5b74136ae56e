import type { ComponentPropsWithRef, ReactNode } from 'react'
import { ListCheckbox } from '@/ui/kit/fields/ListCheckbox'
import { SelectionReveal } from '@/ui/kit/selection/SelectionReveal'
import { selectionRevealHostClass, wordTileSelectionSlotClass } from '@/ui/kit/selection/selection-classes'
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import type { TippedElement } from '@/ui/kit/tooltips/LateTip'
import { concealProps } from '@/ui/word/columns/conceal'
import type { WordItemState } from './WordCollectionEntry'
import { WordTilePaper, WordTilePrimaryButton, WordTileShell } from './word-tile-surface'

interface SelectableWordTileProps extends Omit<ComponentPropsWithRef<'div'>, 'children'> {
  readonly spelling: string
  readonly state: WordItemState
  readonly concealed: boolean
  /** What a press on the tile does. */
  readonly press: { readonly label: string; act(tile: HTMLElement): void }
  /** Ticks or unticks the word; none where it can't be ticked. */
  readonly toggle: (() => void) | false | undefined
  /** While words are ticked, a press on the tile means its tick. */
  readonly togglesOnPress: boolean
  /** Puts a hint on the button that covers the tile. */
  readonly withHint?: (button: TippedElement) => ReactNode
  /** What the tile shows: a `WordTile`. */
  readonly children: ReactNode
}

/** A tile that is pressed as a whole, and has a checkbox in its corner. */
export function SelectableWordTile({
  spelling,
  state: { active, highlighted, selected },
  concealed,
  press,
  toggle,
  togglesOnPress,
  withHint = (button) => button,
  className,
  children,
  ...rest
}: SelectableWordTileProps) {
  const { label, act } =
    togglesOnPress && toggle
      ? { label: `${selected ? '取消选择' : '选择'}「${spelling}」整张卡`, act: toggle }
      : press
  return (
    <WordTileShell
      {...rest}
      data-active={active ? '' : undefined}
      data-selected={selected ? '' : undefined}
      highlighted={highlighted}
      {...concealProps(concealed)}
      className={mergeClassNames(toggle && selectionRevealHostClass, className)}
    >
      {withHint(
        <WordTilePrimaryButton
          aria-label={label}
          aria-current={active || undefined}
          onClick={({ currentTarget }) => act(currentTarget)}
        />,
      )}
      <WordTilePaper>{children}</WordTilePaper>
      {toggle && (
        <SelectionReveal className={wordTileSelectionSlotClass}>
          <ListCheckbox aria-label={`选择 ${spelling}`} checked={selected} onCheckedChange={toggle} />
        </SelectionReveal>
      )}
    </WordTileShell>
  )
}
