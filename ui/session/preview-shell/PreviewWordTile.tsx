/*
 * Draws one preview word as a tile that can be pressed and, where allowed, ticked. The state of
 * `body` decides both the contents and the meaning of a press: a failed fetch turns the whole tile
 * into a retry button, otherwise a press opens the details or toggles the tick. `UnreadBody` fills
 * the place of the definition until there is one.
 */
import { Skeleton } from '@/ui/kit/surfaces/Skeleton'
import type { InfoColumnsView } from '@/ui/word/columns/use-info-columns'
import { PhoneticLabel } from '@/ui/word/labels/PhoneticLabel'
import { SelectableWordTile } from '@/ui/word/tiles/SelectableWordTile'
import type { WordItemState } from '@/ui/word/tiles/WordCollectionEntry'
import { WordTile } from '@/ui/word/tiles/WordTile'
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
  readonly onOpen: (tile: HTMLElement) => void
}

/**
 * The default for `body` is worked out only when none is passed, so callers fetching a body must
 * pass each of its states. The rest object `tile` carries `state`, `concealed` and `toggle` on
 * untouched.
 */
export function PreviewWordTile({
  word,
  body = readyBody(word, undefined),
  info,
  togglesOnPress,
  onOpen,
  ...tile
}: PreviewWordTileProps) {
  const { id, spelling } = word
  const isDimmed = info.isDimmed(id)
  const hasFailed = body.state === 'error'
  // Failure takes precedence over ticking: `togglesOnPress` is switched off for a failed tile, so
  // a press retries even while other words are ticked. `toggle` is still passed on. The spelling
  // appears in every state, but phonetic, definition and status marks wait for a ready body.
  return (
    <SelectableWordTile
      {...tile}
      spelling={spelling}
      press={
        hasFailed
          ? { label: `重试获取 ${spelling} 释义`, act: body.retry }
          : { label: `查看 ${spelling} 详情`, act: onOpen }
      }
      togglesOnPress={togglesOnPress && !hasFailed}
      data-testid="day-preview-word-item"
      data-word-id={id}
      data-row-id={id}
      data-dimmed={isDimmed ? '' : undefined}
      className={isDimmed ? 'opacity-60' : undefined}
    >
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
          <UnreadBody failed={hasFailed} />
        </>
      )}
    </SelectableWordTile>
  )
}

/**
 * The retry line here is only text; the press is handled by the surrounding tile, whose `act` is
 * then `body.retry`.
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
