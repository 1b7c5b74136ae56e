import { EventEmitter } from 'node:events'

/** Emits events only when whoever drives this process lets the computer sleep, wake up or lock. */
export const powerMonitor = new EventEmitter()
