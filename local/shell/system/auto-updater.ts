import { EventEmitter } from 'node:events'
import http from 'node:http'
import https from 'node:https'
import type { ClientRequest, Net } from 'electron'
import { netError } from './net-errors'
import { settings } from './settings'

/** The system's own updater has nothing to do here; the one that the host uses listens to it on macOS. */
export const autoUpdater = new EventEmitter()

/** The updater's requests. The feed's address can be answered by a server on this computer. */
export const request: Net['request'] = (options) => {
  if (typeof options === 'string') return request({ url: options })
  const { method = 'GET', headers, protocol = 'https:', hostname, port, path = '/' } = options
  const feed = settings.updateFeedOrigin
  const address = new URL(path, feed ?? `${protocol}//${hostname}${port ? `:${port}` : ''}`)
  const sent = (address.protocol === 'http:' ? http : https).request(address, { method, headers })
  const emit: (name: string, ...facts: unknown[]) => boolean = sent.emit.bind(sent)
  sent.emit = (name: string, ...facts: unknown[]) =>
    name === 'error' ? emit(name, netError(facts[0])) : emit(name, ...facts)
  // The updater uses no more of it than both kinds have in common.
  return sent as unknown as ClientRequest
}
