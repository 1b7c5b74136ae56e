import { type CueName, type CuePreset, cuePresets } from './cue-presets'

interface CueContext {
  readonly state: string
  resume(): Promise<void>
}

interface CueServices<Context extends CueContext> {
  /** Whether the learner has done anything on the page; before that the web view keeps silent. */
  hasInteracted(): boolean
  openContext(): Context
  render(context: Context, preset: CuePreset): void
}

const feedbackCues = new Map<string, CueName>([
  ['correct', 'tick'],
  ['error', 'droplet'],
])

/** Short signals that acknowledge what the learner does. They may sound together with words. */
export function createSoundCues<Context extends CueContext>({
  hasInteracted,
  openContext,
  render,
}: CueServices<Context>) {
  let context: Context | null = null
  /** Until the learner's own setting is known, nothing sounds. */
  let isEnabled = false

  function getContext(): Context | null {
    try {
      context ??= openContext()
    } catch {
      // Without a sound device there is no signal; the next one tries again.
    }
    return context
  }

  async function playCue(name: CueName = 'chime'): Promise<void> {
    if (!isEnabled || !hasInteracted()) return
    const open = getContext()
    if (!open) return
    if (open.state !== 'running') await open.resume().catch(() => {})
    // The learner may have switched the signals off meanwhile.
    if (isEnabled && open.state === 'running') render(open, cuePresets[name])
  }

  function setSoundCuesEnabled(enabled: boolean): void {
    isEnabled = enabled
  }

  function playFeedbackCue(outcome: 'correct' | 'error'): void {
    void playCue(feedbackCues.get(outcome))
  }

  function playCompletionCue(): void {
    void playCue('success')
  }

  return { setSoundCuesEnabled, playFeedbackCue, playCompletionCue }
}
