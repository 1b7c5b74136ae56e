export type AuxPresencePhase = 'hidden' | 'entering' | 'visible' | 'exiting'

/** How far a side column has come on its way in or out. */
export interface AuxPresence {
  readonly phase: AuxPresencePhase
  readonly shown: boolean
  /** The content has had time to lay itself out, so that the column may open around it. */
  readonly prepared: boolean
  /** The column was there when the page settled, so its content does not fade in. */
  readonly fromStart: boolean
}

export function startPresence(shown: boolean): AuxPresence {
  return { phase: shown ? 'visible' : 'hidden', shown, prepared: shown, fromStart: shown }
}

/** While the page still settles after its first draw, a column comes and goes at once. */
export function turnPresence(presence: AuxPresence, shown: boolean, settled: boolean): AuxPresence {
  if (!settled) return startPresence(shown)
  if (shown) return { ...presence, phase: 'entering', shown }
  return { ...presence, phase: presence.prepared ? 'exiting' : 'hidden', shown }
}

export function preparePresence(presence: AuxPresence): AuxPresence {
  return presence.phase === 'entering' ? { ...presence, prepared: true } : presence
}

/** Ends the phase whose fade is over, unless another has begun meanwhile. */
export function finishPresence(presence: AuxPresence, finished: AuxPresencePhase): AuxPresence {
  if (presence.phase !== finished) return presence
  if (finished === 'entering') return { ...presence, phase: 'visible' }
  if (finished === 'exiting') return { ...presence, phase: 'hidden', prepared: false }
  return presence
}
