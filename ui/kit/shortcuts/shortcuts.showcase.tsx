/*
 * Shows the shortcut components side by side with chords from the real catalogue, so the samples
 * change along with it. The caps for search are drawn for both platforms by passing `platform`,
 * whatever machine the page runs on. The judging chords go through `groupDigitRuns` first, which
 * lets consecutive digits share a cap. The live label and the tooltip with fixed chords show the
 * two ways of treating keys that may not work right now.
 */
import { catalogChords, shortcutHint } from '@/shared/contracts/keys/catalog'
import { groupDigitRuns } from '@/ui/core/keys/chord-text'
import { Button } from '@/ui/kit/buttons/Button'
import { Kbd } from './Kbd'
import { KbdLegend } from './KbdLegend'
import { LiveShortcutLabel } from './LiveShortcutLabel'
import { ShortcutChordList } from './ShortcutChordList'
import { ShortcutTooltip } from './ShortcutTooltip'

export const title = '按键'

export default function ShortcutsShowcase() {
  // One lookup feeds both rows of caps, so mac and windows differ in the formatting alone.
  const search = catalogChords('global.search')
  return (
    <div className="flex flex-col items-start gap-4">
      <div className="flex items-center gap-2">
        {search.map((chord) => (
          <Kbd key={chord.key} chord={chord} platform="mac" />
        ))}
        {search.map((chord) => (
          <Kbd key={chord.key} chord={chord} platform="windows" />
        ))}
        {groupDigitRuns(catalogChords('session.judge')).map((run) => (
          <Kbd key={run[0]?.key} run={run} decorative={false} />
        ))}
      </div>
      <p className="text-control">
        <ShortcutChordList items={[shortcutHint('speak'), shortcutHint('session.next')]} />
      </p>
      <KbdLegend
        items={[shortcutHint('search.select'), shortcutHint('search.column'), shortcutHint('search.open')]}
      />
      <LiveShortcutLabel label="现在不可用的按键" action="session.judge" />
      <ShortcutTooltip label="发音" chords={catalogChords('speak')}>
        <Button variant="outline">带按键的提示</Button>
      </ShortcutTooltip>
    </div>
  )
}
