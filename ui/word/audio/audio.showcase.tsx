import { Button } from '@/ui/kit/buttons/Button'
import { sampleSound } from '@/ui/word/playback/sound.fixture'
import { AudioButton } from './AudioButton'
import { BusyGlyph } from './BusyGlyph'
import { PlayPauseGlyph } from './PlayPauseGlyph'
import { SpeakerIcon } from './SpeakerIcon'
import { WordAudioButton } from './WordAudioButton'

export const title = '发音按钮'

const sound = sampleSound(2)

export default function AudioShowcase() {
  return (
    <div className="flex flex-col gap-4">
      <div className="flex items-center gap-4">
        <AudioButton audioUrl={sound} />
        <AudioButton audioUrl={sound} size="sm" />
        <WordAudioButton density="action" audioUrl={sound} />
        <WordAudioButton audioUrl={sound} />
        <WordAudioButton density="compact" audioUrl={sound} />
      </div>
      <div className="flex items-center gap-4">
        <SpeakerIcon playing />
        <PlayPauseGlyph playing={false} />
        <PlayPauseGlyph playing />
        <Button variant="ghost" size="icon" aria-label="播放音频">
          <BusyGlyph busy className="size-icon-md">
            <SpeakerIcon playing={false} />
          </BusyGlyph>
        </Button>
      </div>
      <div className="flex items-center gap-2">
        <WordAudioButton audioUrl="data:," />
      </div>
    </div>
  )
}
