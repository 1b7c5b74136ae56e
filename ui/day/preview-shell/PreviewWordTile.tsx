/*
 * Draws one word of a preview as a tile that can be pressed as a whole. The state of the word's
 * body decides what is shown beneath the spelling, and together with the selection it decides what
 * a press does. The press belongs to one button over the tile, while a separate checkbox ticks the
 * word wherever ticking is possible.
 */
import { ListCheckbox } from '@/ui/kit/fields/ListCheckbox'
import { SelectionReveal } from '@/ui/kit/selection/SelectionReveal'
import { selectionRevealHostClass, wordTileSelectionSlotClass } from '@/ui/kit/selection/selection-classes'
import { Skeleton } from '@/ui/kit/surfaces/Skeleton'
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import { concealProps } from '@/ui/word/columns/conceal'
import type { InfoColumnsView } from '@/ui/word/columns/use-info-columns'
import { PhoneticLabel } from '@/ui/word/labels/PhoneticLabel'
import type { WordItemState } from '@/ui/word/tiles/WordCollectionEntry'
import { WordTile } from '@/ui/word/tiles/WordTile'
import { WordTilePaper, WordTilePrimaryButton, WordTileShell } from '@/ui/word/tiles/word-tile-surface'
import { type PreviewWord, type PreviewWordBody, readyBody } from './preview-word'

interface PreviewWordTileProps {
  readonly word: PreviewWord
  /** Without it the word says all there is to know. */
  readonly body?: PreviewWordBody
  readonly info: InfoColumnsView
  readonly state: WordItemState
  readonly concealed: boolean
  /** Ticks or unticks the word; none where words can't be ticked. */
  readonly toggle: (() => void) | false | undefined
  /** While words are ticked, a press on the tile means its tick. */
  readonly togglesOnPress: boolean
  /**
   * Receives the element that was pressed, so that the caller knows which tile the details were
   * opened from.
   */
  readonly onOpen: (tile: HTMLElement) => void
}

export function PreviewWordTile({
  word,
  body = readyBody(word, undefined),
  info,
  state: { active, highlighted, selected },
  concealed,
  toggle,
  togglesOnPress,
  onOpen,
}: PreviewWordTileProps) {
  const { id, spelling } = word
  const isDimmed = info.isDimmed(id)
  // An empty string keeps the data attribute on the element, while undefined makes React leave it
  // out. Styles can therefore ask whether the attribute is present, without a value.
  const mark = (isSet: boolean) => (isSet ? '' : undefined)

  // The label and the action are chosen together, so that what a screen reader announces is what
  // the press does.
  let press = { label: `查看 ${spelling} 详情`, act: onOpen }
  // A failed body comes before ticking: while words are ticked, a press on a failed tile still
  // tries again, and its checkbox remains the way to tick it. A body that is still loading doesn't
  // stop a press from opening the details.
  if (body.state === 'error') press = { label: `重试获取 ${spelling} 释义`, act: body.retry }
  else if (togglesOnPress && toggle) {
    // Both conditions are needed, since other words may be ticked while this one offers no toggle;
    // such a tile opens its details.
    press = { label: `${selected ? '取消选择' : '选择'}「${spelling}」整张卡`, act: toggle }
  }
  return (
    <WordTileShell
      data-testid="day-preview-word-item"
      data-word-id={id}
      data-active={mark(active)}
      data-selected={mark(selected)}
      data-dimmed={mark(isDimmed)}
      highlighted={highlighted}
      {...concealProps(concealed)}
      className={mergeClassNames(toggle && selectionRevealHostClass, isDimmed && 'opacity-60')}
    >
      <WordTilePrimaryButton
        aria-label={press.label}
        onClick={({ currentTarget }) => press.act(currentTarget)}
      />
      <WordTilePaper>
        {body.state === 'ready' ? (
          <WordTile
            variant="grid"
            spelling={spelling}
            phonetic={info.showPhonetic && body.phonetic && <PhoneticLabel value={body.phonetic} />}
            definition={info.showDefinition ? body.definition : null}
            statusLight={info.gridCorner(id)}
            statusRow={info.gridBand(id)}
          />
        ) : (
          <>
            <WordTile variant="grid" spelling={spelling} definition={null} />
            <UnreadBody failed={body.state === 'error'} />
          </>
        )}
      </WordTilePaper>
      {toggle && (
        <SelectionReveal className={wordTileSelectionSlotClass}>
          <ListCheckbox aria-label={`选择 ${spelling}`} checked={selected} onCheckedChange={toggle} />
        </SelectionReveal>
      )}
    </WordTileShell>
  )
}

/**
 * Only words on the tile, not a button of its own: the tile's main button carries out the retry
 * that the text speaks of.
 */
function UnreadBody({ failed }: { readonly failed: boolean }) {
  if (!failed) return <Skeleton className="mt-1 h-4 w-3/4" />
  return (
    <p className="mt-1 text-caption text-muted-foreground">
      释义加载失败
      <span className="block">点击重试</span>
    </p>
  )
}
