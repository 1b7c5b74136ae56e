// NOT BUILT
export type SceneNotice = 'autoplay-failed' | 'missing-url' | 'load-failed' | 'degraded-voice'

/** Says once for each place why a word could not be heard there. */
export function showSceneNoticeOnce(_scene: string, _kind: SceneNotice): void {}
