/*
 * Lays out the word tiles and entry rows with sample data, so that their variants can be seen side
 * by side. The page stacks two tile walls, one of them concealed, then a short list of tiles, then
 * a narrow column of entry rows. Only the walls hold state: which word is open and which are
 * selected. Clicks and checkboxes change that state, and it comes back to the tiles through
 * getItemState. The other two parts are fixed markup.
 */
import { useState } from 'react'
import { Badge } from '@/ui/kit/buttons/Badge'
import { Button } from '@/ui/kit/buttons/Button'
import { Checkbox } from '@/ui/kit/fields/Checkbox'
import { BookmarkIcon } from '@/ui/kit/icons/icons'
import { SelectionReveal } from '@/ui/kit/selection/SelectionReveal'
import { selectionRevealHostClass, wordTileSelectionSlotClass } from '@/ui/kit/selection/selection-classes'
import { useSelectionMode } from '@/ui/kit/selection/use-selection-mode'
import { listContainerSurfaceClass, listRowSurfaceClass } from '@/ui/kit/surfaces/list-surfaces'
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import { concealProps } from '@/ui/word/columns/conceal'
import { WordStatusLight } from '@/ui/word/columns/WordStatusLight'
import { PhoneticLabel } from '@/ui/word/labels/PhoneticLabel'
import { RootTypeLabel } from '@/ui/word/labels/RootTypeLabel'
import { highlightQuery, searchHighlightClass } from './search-highlight'
import { WordCollection } from './WordCollection'
import { WordEntryRow } from './WordEntryRow'
import { WordEntryRowOverlay, wordEntryRowHostClass } from './WordEntryRowOverlay'
import { WordEntryRowSkeleton } from './WordEntryRowSkeleton'
import { WordTile } from './WordTile'
import { WordTilePaper, WordTilePrimaryButton, WordTileShell } from './word-tile-surface'

export const title = '单词磁贴与条目'

interface ShownWord {
  readonly spelling: string
  readonly phonetic: string
  readonly meaning: string
}

/**
 * Spellings serve as item keys, as selection ids and as the value of the opened word, so no two
 * entries may share one.
 */
const words: readonly ShownWord[] = [
  { spelling: 'abandon', phonetic: '/əˈbændən/', meaning: 'v. 放弃，抛弃；离弃（某人或某物）n. 放任，纵情' },
  { spelling: 'benevolent', phonetic: '/bəˈnevələnt/', meaning: 'adj. 仁慈的，乐善好施的' },
  { spelling: 'candid', phonetic: '/ˈkændɪd/', meaning: 'adj. 坦率的，直言不讳的；（照片）偷拍的' },
  {
    spelling: 'counterrevolutionary',
    phonetic: '/ˌkaʊntəˌrevəˈluːʃənəri/',
    meaning: 'adj. 反革命的 n. 反革命分子；反对变革的人，尤指反对已经发生的、影响深远的社会变革的人',
  },
  { spelling: 'diligent', phonetic: '/ˈdɪlɪdʒənt/', meaning: 'adj. 勤奋的，刻苦的' },
  { spelling: 'eloquent', phonetic: '/ˈeləkwənt/', meaning: 'adj. 雄辩的，有口才的；传神的' },
  { spelling: 'frugal', phonetic: '/ˈfruːɡl/', meaning: 'adj. 节俭的；（饭菜）简单便宜的' },
  { spelling: 'genuine', phonetic: '/ˈdʒenjuɪn/', meaning: 'adj. 真正的；真诚的' },
  { spelling: 'humble', phonetic: '/ˈhʌmbl/', meaning: 'adj. 谦逊的；卑微的 v. 使谦卑' },
  { spelling: 'impartial', phonetic: '/ɪmˈpɑːʃl/', meaning: 'adj. 公正的，不偏不倚的' },
  { spelling: 'jeopardy', phonetic: '/ˈdʒepədi/', meaning: 'n. 危险，危难' },
  { spelling: 'keen', phonetic: '/kiːn/', meaning: 'adj. 热衷的；敏锐的；激烈的' },
]
/**
 * Benevolent, candid and counterrevolutionary: the end index 4 is not included.
 */
const fewWords = words.slice(1, 4)
/**
 * Kept outside the components, so that the selection hook and the collection get the same function
 * at each render.
 */
const spellingOf = (word: ShownWord) => word.spelling

/**
 * Each wall on the page has its own opened word and its own selection, so a click in one leaves
 * the other as it is.
 */
function Wall({ concealed }: { readonly concealed: boolean }) {
  const { selectedIds, toggleItem } = useSelectionMode(words, spellingOf)
  // One tile is highlighted from the start, before anything is clicked.
  const [opened, setOpened] = useState('diligent')
  // The wall is only ever a grid, so the list renderer has nothing to draw. `selected ||
  // undefined` leaves the data attribute off an unselected tile, where false would be written out
  // as the text "false". Lights go to indexes 0, 3, 6 and 9, badges to 1, 5 and 9, so "impartial"
  // shows both at once. The button that opens a word and the checkbox that selects it are
  // siblings, since a control may not lie inside a button.
  return (
    <div className="h-80 [--sf-surface:var(--card)]">
      <WordCollection
        aria-label="单词墙"
        displayMode="grid"
        items={words}
        itemKey={spellingOf}
        getItemState={({ spelling }) => ({
          active: spelling === opened,
          selected: selectedIds.has(spelling),
        })}
        renderListItem={() => null}
        renderGridItem={({ spelling, phonetic, meaning }, index, { active, selected }) => (
          <WordTileShell
            {...concealProps(concealed)}
            highlighted={active}
            data-selected={selected || undefined}
            className={selectionRevealHostClass}
          >
            <WordTilePaper>
              <WordTile
                variant="grid"
                spelling={spelling}
                definition={meaning}
                phonetic={<PhoneticLabel value={phonetic} />}
                statusLight={index % 3 === 0 && <WordStatusLight />}
                statusRow={
                  index % 4 === 1 && (
                    <Badge variant="neutral" size="sm">
                      已复习
                    </Badge>
                  )
                }
              />
            </WordTilePaper>
            <WordTilePrimaryButton aria-label={`查看 ${spelling} 详情`} onClick={() => setOpened(spelling)} />
            <SelectionReveal className={wordTileSelectionSlotClass}>
              <Checkbox
                aria-label={`选择 ${spelling}`}
                checked={selected}
                onCheckedChange={(on) => toggleItem(spelling, on)}
              />
            </SelectionReveal>
          </WordTileShell>
        )}
      />
    </div>
  )
}

function ListTiles() {
  // The middle one of the three words, "candid", gets the unjudged light, its neighbours the
  // learned one. The phonetic is a sibling of the tile here, with a fixed width that cuts off long
  // ones, while the wall hands it to the tile as a prop.
  return (
    <div className={listContainerSurfaceClass}>
      {fewWords.map(({ spelling, phonetic, meaning }, index) => (
        <div
          key={spelling}
          className={mergeClassNames(listRowSurfaceClass, 'flex items-center gap-3 px-3 py-2')}
        >
          <WordTile
            variant="list"
            spelling={spelling}
            definition={meaning}
            statusLight={<WordStatusLight kind={index === 1 ? 'unjudged' : 'learned'} />}
          />
          <PhoneticLabel value={phonetic} className="w-40 truncate" />
        </div>
      ))}
    </div>
  )
}

/**
 * Used on plain divs and on a button alike. A button would otherwise shrink to its content and
 * centre its text, hence the full width and the alignment to the start.
 */
const rowClass = mergeClassNames(listRowSurfaceClass, 'block w-full px-control-inset-md py-1.5 text-start')

function Rows() {
  // From the top: a root with an inline badge and both slots filled, a shown and a concealed row
  // with a button laid over the end, a row with search hits, one without its meaning, and a
  // skeleton. The overlay stands beside the row's button because buttons may not be nested. In the
  // spelling, "revolution" is marked from offset 7 to 17 with the strong highlight. The meaning
  // passes no class, so its hit at 6 to 8 gets the subtle one.
  return (
    <div className={listContainerSurfaceClass}>
      <div className={rowClass}>
        <WordEntryRow
          spelling="bene-"
          meaning="好，善"
          inlineBadge={<RootTypeLabel rootType="prefix" />}
          slots={{ first: <span className="text-caption">18 词</span>, second: <WordStatusLight /> }}
        />
      </div>
      {[false, true].map((isConcealed) => (
        <div key={String(isConcealed)} className={wordEntryRowHostClass}>
          <button type="button" className={rowClass}>
            <WordEntryRow
              spelling={isConcealed ? 'candid' : 'benevolent'}
              meaning="adj. 仁慈的，乐善好施的"
              conceal={isConcealed}
              slots={{ first: <span className="text-caption">第 3 天</span> }}
            />
          </button>
          <WordEntryRowOverlay side="end">
            <Button variant="ghost" size="icon-sm" aria-label="加入生词本">
              <BookmarkIcon />
            </Button>
          </WordEntryRowOverlay>
        </div>
      ))}
      <div className={rowClass}>
        <WordEntryRow
          spelling="counterrevolutionary"
          meaning="adj. 反革命的"
          renderSpelling={(spelling) =>
            highlightQuery(spelling, 'revolution', 'spelling', searchHighlightClass)
          }
          renderMeaning={(meaning) => highlightQuery(meaning, '革命', 'meaning')}
        />
      </div>
      <div className={rowClass}>
        <WordEntryRow spelling="diligent" meaning="adj. 勤奋的" showMeaning={false} />
      </div>
      <div className={rowClass}>
        <WordEntryRowSkeleton />
      </div>
    </div>
  )
}

/**
 * The rows stand in a box of limited width, so long spellings and meanings have to cope with
 * little room.
 */
export default function TilesShowcase() {
  return (
    <div className="flex flex-col gap-section">
      <Wall concealed={false} />
      <Wall concealed />
      <ListTiles />
      <div className="max-w-80">
        <Rows />
      </div>
    </div>
  )
}
