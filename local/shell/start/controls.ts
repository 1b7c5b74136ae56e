import { EventEmitter, once } from 'node:events'
import { app } from '../system/app'
import type { Answer, Question } from '../system/dialogs'
import { Menu, type MenuItem } from '../system/menu'
import { nativeTheme } from '../system/native-theme'
import { notices } from '../system/notification'
import { opened, refuseToOpen } from '../system/outside'
import { powerMonitor } from '../system/power-monitor'
import { setEncryptionAvailable } from '../system/safe-storage'
import { shellEvent } from '../system/shell-event'
import { BrowserWindow } from '../window/browser-window'
import { performRole } from './menu-roles'

interface OpenDialog {
  readonly question: Question
  answer(answer: Answer): void
}

const openDialogs: OpenDialog[] = []
const dialogNews = new EventEmitter()

/** Leaves a dialog open until whoever drives this process answers it. */
export function keepDialogOpen(question: Question): Promise<Answer> {
  return new Promise((answer) => {
    openDialogs.push({ question, answer })
    dialogNews.emit('opened')
  })
}

function openWindow(): BrowserWindow {
  const [window] = BrowserWindow.getAllWindows()
  if (!window) throw new Error('No window is open')
  return window
}

export interface MenuEntry extends Omit<MenuItem, 'submenu' | 'click'> {
  readonly submenu?: readonly MenuEntry[]
}

function describeMenu(menu: Menu | null | undefined): MenuEntry[] {
  return (menu?.items ?? []).map(({ submenu, click: _, ...item }) => ({
    ...item,
    ...(submenu && { submenu: describeMenu(submenu) }),
  }))
}

export interface WindowPicture {
  readonly address: string
  readonly width: number
  readonly height: number
  readonly isVisible: boolean
  readonly isFocused: boolean
  readonly isMaximized: boolean
  readonly isMinimized: boolean
  readonly isFullScreen: boolean
}

/** Everything that a learner, or the learner's computer, can do to the application besides using its page. */
export const controls = {
  /** The dialog that is open, or the next one that opens. */
  async dialog(): Promise<Question> {
    while (!openDialogs[0]) await once(dialogNews, 'opened')
    return openDialogs[0].question
  },

  /** A button's number, a path, or null to close the dialog. */
  answerDialog(answer: Answer): void {
    const dialog = openDialogs.shift()
    if (!dialog) throw new Error('No dialog is open')
    dialog.answer(answer)
  },

  menu: (): MenuEntry[] => describeMenu(Menu.getApplicationMenu()),

  /** Chooses an item by the labels on the way to it. */
  chooseMenuItem(...labels: string[]): void {
    let items = Menu.getApplicationMenu()?.items ?? []
    let chosen: MenuItem | undefined
    for (const label of labels) {
      chosen = items.find((item) => item.label === label)
      if (!chosen) throw new Error(`No "${label}" among ${items.map((item) => item.label).join(', ')}`)
      items = chosen.submenu?.items ?? []
    }
    if (!chosen?.enabled) throw new Error(`"${labels.join(' > ')}" cannot be chosen`)
    if (chosen.role) performRole(chosen.role, BrowserWindow.getAllWindows()[0] ?? null)
    else chosen.click?.(chosen as never, undefined, {})
  },

  window(): WindowPicture | null {
    const [window] = BrowserWindow.getAllWindows()
    if (!window) return null
    const { width, height } = window.getBounds()
    return {
      address: window.webContents.getURL(),
      width,
      height,
      isVisible: window.isVisible(),
      isFocused: window.isFocused(),
      isMaximized: window.isMaximized(),
      isMinimized: window.isMinimized(),
      isFullScreen: window.isFullScreen(),
    }
  },

  resizeWindow: (width: number, height: number): void => openWindow().setBounds({ width, height }),
  minimizeWindow: (): void => openWindow().minimize(),
  focusWindow: (): void => openWindow().focus(),
  blurWindow: (): void => openWindow().blur(),
  closeWindow: (): void => openWindow().close(),
  quit: (): void => app.quit(),
  /** As when the learner starts the program once more and its new process finds this one. */
  startAgain: (): void => {
    app.emit('second-instance', shellEvent({}), process.argv, process.cwd(), null)
  },
  /** Whether the application is to be started again as soon as it has ended. */
  startsAnew: () => app.startsAnew,
  /** A click on the application's icon in the dock. */
  activate: (): void => {
    app.emit('activate', shellEvent({}), BrowserWindow.getAllWindows().length > 0)
  },

  /** Shows another address in the window, which no link of the page could reach. */
  load: (address: string): Promise<void> => openWindow().webContents.loadURL(address),
  push: (channel: string, ...payload: unknown[]): void => openWindow().webContents.send(channel, ...payload),
  /** What the host has sent to the page that is open, oldest first. */
  pushes: () => openWindow().webContents.pushes,
  crashPage: (): void => openWindow().webContents.forcefullyCrashRenderer(),
  hangPage: (): void => {
    openWindow().webContents.emit('unresponsive')
  },

  /** Addresses, files and folders that other programs were to open. */
  opened: () => opened,
  refuseToOpen,
  notices: () => notices,

  power(event: 'suspend' | 'resume' | 'lock-screen' | 'unlock-screen' | 'user-did-become-active'): void {
    powerMonitor.emit(event)
  },
  setDark: (isDark: boolean): void => nativeTheme.setDark(isDark),
  setEncryptionAvailable,
  childProcessGone: (details: Electron.Details): void => {
    app.emit('child-process-gone', shellEvent({}), details)
  },

  /** Where other programs on this computer can reach the browser of the window that is open, or opens next. */
  async debugAddress(): Promise<string> {
    if (BrowserWindow.getAllWindows().length === 0) await once(app, 'browser-window-created')
    return openWindow().debugAddress
  },
  browserProcess: (): Promise<number> => openWindow().browserProcess,
}

export type Controls = typeof controls

/** One call of a control, and its outcome. */
export interface ControlCall {
  readonly id: number
  readonly name: keyof Controls
  readonly args: readonly never[]
}

export interface ControlOutcome {
  readonly id: number
  readonly result?: unknown
  readonly failure?: string
}

export function answerControls(send: (outcome: ControlOutcome) => void): void {
  process.on('message', async ({ id, name, args }: ControlCall) => {
    try {
      const control: (...args: never[]) => unknown = controls[name]
      send({ id, result: await control(...args) })
    } catch (failure) {
      send({ id, failure: failure instanceof Error ? failure.message : String(failure) })
    }
  })
}
