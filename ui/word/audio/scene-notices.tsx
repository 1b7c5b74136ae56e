import type { ReactNode } from 'react'
import { toast } from 'sonner'
import { shortcutHint } from '@/shared/contracts/keys/catalog'
import { ShortcutChordList } from '@/ui/kit/shortcuts/ShortcutChordList'

export type SceneNotice = 'autoplay-failed' | 'missing-url' | 'load-failed' | 'degraded-voice'

const texts: Readonly<Record<SceneNotice, string>> = {
  'autoplay-failed': '当前单词未能自动播放，点发音按钮再听',
  'missing-url': '当前单词暂无发音',
  'load-failed': '当前单词的发音没能加载出来，点击发音按钮重试',
  'degraded-voice': '发音服务暂不可用，已改用系统语音',
}

const shown = new Set<string>()

function showOnce(key: string, text: string, description?: ReactNode): void {
  if (shown.has(key)) return
  shown.add(key)
  toast(text, { description })
}

/** Says once for each place why a word could not be heard there. */
export function showSceneNoticeOnce(scene: string, kind: SceneNotice): void {
  const hint = kind === 'autoplay-failed' && <ShortcutChordList items={[shortcutHint('speak')]} />
  showOnce(`${scene}:${kind}`, texts[kind], hint || undefined)
}

/** The server reads words and sentences in another voice than usual; said once as long as the page lives. */
export function notifyFallbackVoice(): void {
  showOnce('fallback-voice', '发音暂时使用备用声音，音质可能略有差异')
}
