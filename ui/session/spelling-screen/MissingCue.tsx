/*
 * Shows one error panel for either cue that failed to load, with a retry and a switch to another
 * form as the two ways on.
 */
import { useRef } from 'react'
import { Button } from '@/ui/kit/buttons/Button'
import { useFocusWhenFree } from '@/ui/kit/buttons/use-focus-when-free'
import { Empty } from '@/ui/kit/feedback/Empty'
import type { EmptyIcon } from '@/ui/kit/feedback/EmptyPanel'
import { BookOpenIcon, SpeakerMuteIcon } from '@/ui/kit/icons/icons'

interface MissingCueProps {
  readonly cue: 'meaning' | 'sound'
  readonly onRetry: () => void
  /** To one that needs neither. */
  readonly onChangeForm: () => void
}

/**
 * The Record makes the compiler demand an entry for each cue. The name is set into the title, the
 * description and the retry label, so it has to read well in all three.
 */
const NAMES: Readonly<Record<MissingCueProps['cue'], { readonly name: string; readonly icon: EmptyIcon }>> = {
  meaning: { name: '释义', icon: BookOpenIcon },
  sound: { name: '发音', icon: SpeakerMuteIcon },
}

/** The word can't be typed by what the learner should know it by. */
export function MissingCue({ cue, onRetry, onChangeForm }: MissingCueProps) {
  const { name, icon } = NAMES[cue]
  const retryRef = useRef<HTMLButtonElement>(null)
  // Focus is asked for from the first render, unlike in CuePlace, as this panel appears only after
  // a failure.
  useFocusWhenFree(retryRef, true)
  return (
    <Empty
      fill
      tone="error"
      icon={icon}
      title={`${name}加载失败`}
      wraps
      description={`暂时获取不到这个词的${name}。重试一次，或者换一种拼写形态继续。`}
      action={
        <>
          <Button ref={retryRef} variant="outline" onClick={onRetry}>
            重新获取{name}
          </Button>
          <Button variant="ghost" onClick={onChangeForm}>
            切换形态
          </Button>
        </>
      }
    />
  )
}
