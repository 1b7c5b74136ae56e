/*
 * Keeps one audio element and a small store of states in step. `present` replaces the inputs and
 * `attach` binds the element and starts loading; once the sound is ready, either of them can lead
 * to an automatic start, while `press` starts one by hand. Both kinds of start go through `play`,
 * which first has to get the element accepted by the playback kernel. `turn` lets a pending start
 * notice that something newer has replaced it, and `needsReload` marks a failure that the next
 * start has to clear. Inputs may arrive before there is an element; they are then only stored
 * until `attach` loads them.
 */
import { createStore, type StoreApi } from 'zustand'
import { isAbortError } from '@/shared/contracts/failures/transport-failures'
import {
  acceptPlaybackMedia,
  issuePlaybackIntent,
  registerPlaybackDisposer,
  releaseMediaIfStale,
  releasePlaybackMedia,
  settlePlaybackIntent,
} from '@/ui/word/playback/playback-kernel'
import type { PlaybackIntent, PlaybackOwner } from '@/ui/word/playback/playback-owner'
import type { AudioButtonHandle, PlayOutcome } from './audio-button-handle'
import { isAudioReady, normalizeAudioUrl, stopAndRewind, waitForAudioReady } from './audio-element'
import { MediaOfflineError, retryWithBackoff } from './retry-with-backoff'
import { showSceneNoticeOnce } from './scene-notices'

/** `starting`: asked to sound, but not heard yet. */
export type ButtonSoundState = 'silent' | 'starting' | 'playing' | 'failed'

export interface ButtonSoundInputs {
  readonly audioUrl: string
  readonly autoPlay: boolean
  /**
   * Without an intent nothing starts by itself, even when `autoPlay` is true.
   */
  readonly autoPlayIntent: PlaybackIntent | null | undefined
  readonly foreground: boolean
  readonly playbackScene: string | undefined
  readonly onPlaybackError: (() => void) | undefined
  readonly onPlaybackBlocked: (() => void) | undefined
}

export interface ButtonSound extends AudioButtonHandle {
  /**
   * Only the reading side of the store is handed out, so state changes stay inside the closure.
   */
  readonly state: Pick<StoreApi<ButtonSoundState>, 'getState' | 'getInitialState' | 'subscribe'>
  /** Takes over what the button is given now. */
  present(inputs: ButtonSoundInputs): void
  /** Loads the sound into the element and plays it there, until the returned function is called. */
  attach(element: HTMLAudioElement): () => void
  press(): void
}

/** A word can be heard before its button shows. */
const isButtonShown = (audio: HTMLAudioElement) => audio.closest('[inert]') === null

/** The sound behind one audio button: how it loads, starts by itself or at a press, and fails. */
export function createButtonSound(owner: PlaybackOwner, firstInputs: ButtonSoundInputs): ButtonSound {
  const state = createStore<ButtonSoundState>()(() => 'silent')
  let inputs = firstInputs
  let audio: HTMLAudioElement | null = null
  /** The address that the element has; while it sounds, a newly signed one has to wait. */
  let address: string | null = null
  // Normalized address of the sound that finished loading. It is null from the start of a load
  // until that load succeeds, which keeps `playByItself` from running too early.
  let readySound: string | null = null
  // Normalized address of the sound last started here, by itself or by hand. It stops an automatic
  // start from repeating a sound when only its signature was renewed.
  let lastPlayedSound: string | null = null
  let lastIntent: PlaybackIntent | null = null
  // Set by a failure and cleared by a new load, a retry that succeeds, or the next start. While it
  // is set, further failures are not reported, so an error event followed by a rejected retry
  // counts once.
  let needsReload = false
  let stopLoading = () => {}
  /** Counts starts and stops: the outcome of an earlier start no longer matters. */
  let turn = 0

  const is = (...states: readonly ButtonSoundState[]) => states.includes(state.getState())
  const isSounding = () => is('starting', 'playing')

  // Leaves `failed` alone, since only the sounding states end here. A renewed address that
  // `takeNewAddress` put off during playback is loaded now.
  function fallSilent(): void {
    if (!isSounding()) return
    state.setState('silent')
    if (audio && address !== inputs.audioUrl) load(audio)
  }

  // The turn moves on before the element is stopped, so a `play()` promise still pending finds
  // itself outdated and is not treated as a failed start.
  function stop(element: HTMLAudioElement): void {
    turn += 1
    stopAndRewind(element)
    fallSilent()
  }

  function release(element: HTMLAudioElement, intent: PlaybackIntent | null | undefined): void {
    if (!intent) return
    settlePlaybackIntent(intent)
    releasePlaybackMedia(element, intent)
  }

  function load(element: HTMLAudioElement): void {
    stopLoading()
    turn += 1
    address = inputs.audioUrl
    readySound = null
    needsReload = false
    state.setState('silent')
    // Assigning `src` restarts the element's loading even when the address is the same, so an
    // equal one is left alone.
    if (element.getAttribute('src') !== address) element.src = address

    const loading = new AbortController()
    const forgetDisposer = registerPlaybackDisposer(owner, () => loading.abort())
    stopLoading = () => {
      forgetDisposer()
      loading.abort()
    }
    const sound = normalizeAudioUrl(address)
    let isFirstAttempt = true
    const becomeReady = () => {
      // A press may have mended it meanwhile, or be waiting for this very sound.
      const mustReload = !isFirstAttempt && !isAudioReady(element) && !is('starting')
      isFirstAttempt = false
      return waitForAudioReady(element, mustReload, loading.signal)
    }
    retryWithBackoff(becomeReady, { signal: loading.signal }).then(
      () => {
        // The wait may have succeeded just before a newer load cancelled this one; going on would
        // mark the wrong sound as ready.
        if (loading.signal.aborted) return
        needsReload = false
        // An error event can show a failure while the retries are still running; a later success
        // takes it back.
        if (is('failed')) state.setState('silent')
        readySound = sound
        playByItself()
      },
      (error: unknown) => {
        if (!loading.signal.aborted && !isAbortError(error)) failLoading(element, error)
      },
    )
  }

  function fail(what: string, error: unknown): void {
    if (needsReload) return
    needsReload = true
    state.setState('failed')
    if (!(error instanceof MediaOfflineError)) {
      // Whoever has the whole, signed address can fetch the sound.
      const sound = normalizeAudioUrl(address ?? inputs.audioUrl)
      console.error(what, sound, error instanceof MediaError ? error.message : error)
    }
    inputs.onPlaybackError?.()
  }

  // Reached from the error event and from exhausted retries. A press that is waiting for the sound
  // decides with its own intent, otherwise the automatic one does. If that intent is stale, the
  // failure is kept quiet, but `needsReload` still makes the next start load again.
  function failLoading(element: HTMLAudioElement, error: unknown): void {
    if (needsReload) return
    const { autoPlayIntent, playbackScene } = inputs
    const intent = is('starting') ? lastIntent : autoPlayIntent
    const isUnwanted = intent && releaseMediaIfStale(element, intent)
    turn += 1
    stopAndRewind(element)
    if (isUnwanted) {
      needsReload = true
      fallSilent()
      return
    }
    release(element, autoPlayIntent)
    release(element, lastIntent)
    if (playbackScene) showSceneNoticeOnce(playbackScene, 'load-failed', isButtonShown(element))
    fail('音频加载失败:', error)
  }

  // Called when loading succeeds and after every `present` with an element attached, so whichever
  // comes last, readiness or foreground, triggers the start.
  function playByItself(): void {
    const { autoPlay, autoPlayIntent, foreground, audioUrl } = inputs
    if (!autoPlay || !foreground || !autoPlayIntent || readySound !== normalizeAudioUrl(audioUrl)) return
    if (lastPlayedSound === readySound) {
      // What is not played again must not hold back the sentence that waits for it.
      settlePlaybackIntent(autoPlayIntent)
      return
    }
    // Noted before starting, so that another `present` during the start does not begin the same
    // sound twice.
    lastPlayedSound = readySound
    void play(autoPlayIntent)
  }

  async function play(intent: PlaybackIntent): Promise<PlayOutcome> {
    const element = audio
    if (!element) return { status: 'unavailable' }
    lastIntent = intent
    const isAutomatic = intent.start === 'automatic'
    if (isAutomatic && !inputs.foreground) {
      settlePlaybackIntent(intent)
      return { status: 'interrupted' }
    }
    if (!acceptPlaybackMedia(element, 'word', () => stop(element), intent)) return { status: 'interrupted' }

    // A press during loading counts as having played the sound: when the load then completes,
    // `playByItself` finds the same address and only settles the automatic intent.
    if (!isAutomatic) lastPlayedSound = normalizeAudioUrl(inputs.audioUrl)
    turn += 1
    // Compared after the await: if `turn` went from 4 to 5 here and a stop made it 6, this start
    // no longer touches the state.
    const ownTurn = turn
    if (needsReload) {
      needsReload = false
      element.load()
    }
    stopAndRewind(element)
    state.setState('starting')
    try {
      await element.play()
    } catch (error) {
      if (ownTurn === turn) return failedStart(element, intent, error)
      // `failLoading` also moves the turn on, but leaves `failed` behind; that is how a broken
      // sound is told from a start that was merely replaced.
      return { status: is('failed') ? 'unavailable' : 'interrupted' }
    }
    if (ownTurn !== turn) return { status: 'interrupted' }
    // A very short sound may be over by now.
    if (!element.paused) state.setState('playing')
    return { status: 'played' }
  }

  // Browsers reject with `NotAllowedError` when the page may not sound yet, and with `AbortError`
  // when a pause or a new load cuts the start short. Neither marks the sound as failed; other
  // errors go to `fail`, unless the intent is stale by then.
  function failedStart(element: HTMLAudioElement, intent: PlaybackIntent, error: unknown): PlayOutcome {
    fallSilent()
    if (releaseMediaIfStale(element, intent)) return { status: 'interrupted' }
    release(element, intent)
    const isBlocked = error instanceof Error && error.name === 'NotAllowedError'
    if (!isBlocked && !isAbortError(error)) {
      fail('音频播放失败:', error)
      return { status: 'unavailable' }
    }
    if (intent.start === 'automatic' && inputs.playbackScene) {
      showSceneNoticeOnce(inputs.playbackScene, 'autoplay-failed', isButtonShown(element))
    }
    if (!isBlocked) return { status: 'interrupted' }
    inputs.onPlaybackBlocked?.()
    return { status: 'blocked' }
  }

  // The same sound under a new signature waits until the current playback ends. A different sound
  // clears `lastPlayedSound`, so that it may start by itself, and gives up the old claim on the
  // element.
  function takeNewAddress(element: HTMLAudioElement, from: string): void {
    const isSameSound = normalizeAudioUrl(from) === normalizeAudioUrl(inputs.audioUrl)
    if (isSameSound && isSounding()) return
    if (!isSameSound) {
      lastPlayedSound = null
      stopAndRewind(element)
      if (lastIntent) releasePlaybackMedia(element, lastIntent)
    }
    load(element)
  }

  return {
    state,

    present(next) {
      const wasForeground = inputs.foreground
      // Must come before the steps below, because loading, stopping and the automatic start all
      // read `inputs`.
      inputs = next
      if (!audio) return
      if (address !== null && address !== next.audioUrl) takeNewAddress(audio, address)
      if (!next.foreground) settlePlaybackIntent(next.autoPlayIntent)
      if (wasForeground && !next.foreground) {
        stop(audio)
        release(audio, lastIntent ?? next.autoPlayIntent)
      }
      playByItself()
    },

    attach(element) {
      audio = element
      const listening = new AbortController()
      const { signal } = listening
      // Listens before `load` sets the address, so that no error of that load is missed.
      element.addEventListener('error', () => failLoading(element, element.error), { signal })
      // It may be told late, when a press has started the sound again.
      element.addEventListener('ended', () => element.paused && fallSilent(), { signal })
      load(element)
      return () => {
        // Cleared first: `stop` ends in `fallSilent`, which would otherwise load a waiting address
        // into an element that is being given up.
        audio = null
        listening.abort()
        stopLoading()
        stop(element)
        if (lastIntent) releasePlaybackMedia(element, lastIntent)
      }
    },

    play,
    press() {
      void play(issuePlaybackIntent(owner, 'manual'))
    },
  }
}
