import type { ReactNode } from 'react'
import { toast } from 'sonner'
import { shortcutHint } from '@/shared/contracts/keys/catalog'
import { formatChord } from '@/ui/core/keys/chord-text'
import { ShortcutChordList } from '@/ui/kit/shortcuts/ShortcutChordList'

export type SceneNotice = 'autoplay-failed' | 'missing-url' | 'load-failed' | 'degraded-voice'

const texts: Readonly<Record<SceneNotice, string>> = {
  'autoplay-failed': '当前单词未能自动播放，点发音按钮再听',
  'missing-url': '当前单词暂无发音',
  'load-failed': '当前单词的发音没能加载出来，点击发音按钮重试',
  'degraded-voice': '发音服务暂不可用，已改用系统语音',
}

/** Where the word has no button yet, which its key does not need. */
const textsWithoutButton: Readonly<Partial<Record<SceneNotice, (key: string) => string>>> = {
  'autoplay-failed': (key) => `当前单词未能自动播放，按${key}键再听`,
  'load-failed': (key) => `当前单词的发音没能加载出来，按${key}键重试`,
}

const shown = new Set<string>()

function showOnce(key: string, text: string, description?: ReactNode): void {
  if (shown.has(key)) return
  shown.add(key)
  toast(text, { description })
}

/** Says once for each place why a word could not be heard there. */
export function showSceneNoticeOnce(scene: string, kind: SceneNotice, hasButton = true): void {
  const speak = shortcutHint('speak')
  const textWithKey = hasButton ? undefined : textsWithoutButton[kind]
  const text = textWithKey?.(speak.chords.map((chord) => formatChord(chord)).join('/')) ?? texts[kind]
  const needsHint = kind === 'autoplay-failed' && !textWithKey
  showOnce(`${scene}:${kind}`, text, needsHint ? <ShortcutChordList items={[speak]} /> : undefined)
}

/** The server reads words and sentences in another voice than usual; said once as long as the page lives. */
export function notifyFallbackVoice(): void {
  showOnce('fallback-voice', '发音暂时使用备用声音，音质可能略有差异')
}
