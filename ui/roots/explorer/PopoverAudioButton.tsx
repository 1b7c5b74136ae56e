import { useRef, useState } from 'react'
import { showSceneNoticeOnce } from '@/ui/word/audio/scene-notices'
import { WordAudioButton, type WordAudioButtonProps } from '@/ui/word/audio/WordAudioButton'
import { POPOVER_SCENE } from './use-popover-sound'

interface PopoverAudioButtonProps extends Omit<WordAudioButtonProps, 'density' | 'onPlaybackError'> {
  /** Fetches the word again, whose sound may have got another address meanwhile. */
  readonly onRefetch: () => Promise<unknown>
}

/** Says that a word can't be heard only once its sound was fetched anew. */
export function PopoverAudioButton({ onRefetch, ...rest }: PopoverAudioButtonProps) {
  const [isRenewed, setIsRenewed] = useState(false)
  const hasFailed = useRef(false)

  async function renew() {
    if (hasFailed.current) {
      showSceneNoticeOnce(POPOVER_SCENE, 'autoplay-failed')
      return
    }
    hasFailed.current = true
    await onRefetch()
    setIsRenewed(true)
  }

  return (
    <WordAudioButton
      {...rest}
      key={isRenewed ? 'renewed' : 'first'}
      density="action"
      onPlaybackError={() => void renew()}
    />
  )
}
