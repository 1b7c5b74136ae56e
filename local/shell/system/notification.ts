import { spawn } from 'node:child_process'
import { EventEmitter } from 'node:events'
import { app } from './app'
import { isDriven, realPlatform } from './settings'

export interface Notice {
  readonly title: string
  readonly body: string
}

/** What the learner was told, oldest first. */
export const notices: Notice[] = []

export class Notification extends EventEmitter {
  readonly title: string
  readonly body: string

  constructor({ title = '', body = '' }: Electron.NotificationConstructorOptions = {}) {
    super()
    this.title = title
    this.body = body
  }

  static isSupported = (): boolean => true

  show(): void {
    const { title, body } = this
    // Windows drops what comes from a program that it does not know, and tells nobody.
    if (process.platform === 'win32' && app.userModelId === null) return
    notices.push({ title, body })
    if (!isDriven && realPlatform === 'linux') {
      spawn('notify-send', ['--', title, body], { stdio: 'ignore' }).on('error', () => undefined)
    }
    this.emit('show')
  }

  close(): void {
    this.emit('close')
  }
}
