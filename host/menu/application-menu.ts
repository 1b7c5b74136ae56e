/*
 * Builds the application menu as plain data for a platform and then hands it to Electron. Most
 * items take their label and chords from the key catalogue by action, while a role tells Electron
 * what the item does. Building and installing are separate, so the template can be checked without
 * a running shell. An action without a chord stops the build with an error.
 */
import { app, Menu, type MenuItemConstructorOptions } from 'electron'
import { type KeyAction, lookupCatalogEntry } from '@/shared/contracts/keys/catalog'
import type { KeyPlatform } from '@/shared/contracts/keys/chord'
import { toMenuAccelerator } from './accelerators'

type MenuItems = MenuItemConstructorOptions[]
/**
 * The role is optional in Electron's type; without undefined, an item made here can't lack one.
 */
type Role = NonNullable<MenuItemConstructorOptions['role']>

const APP_NAME = '岚帆'
const separator: MenuItemConstructorOptions = { type: 'separator' }

/** The whole menu. Labels and keys come from the catalogue that the page shows, so that both always agree. */
export function applicationMenuTemplate(platform: KeyPlatform, isDevelopment: boolean): MenuItems {
  const isMac = platform === 'mac'
  const labelOf = (action: KeyAction): string => lookupCatalogEntry(action).label

  /** One item for each chord; macOS shows the first, and the others still answer to their keys. */
  function itemsOf(action: KeyAction, role: Role, label = labelOf(action)): MenuItems {
    // Chords are looked up for the given platform, so redo, for example, is Shift+Command+z on
    // macOS and Control+y on Windows.
    const { chords } = lookupCatalogEntry(action, undefined, platform)
    // An empty list would make the item vanish from the menu without a trace, so it is an error.
    if (chords.length === 0) throw new Error(`菜单键位缺失: ${action}`)
    // Two chords give two items with the same label and role. Only on macOS do those after the
    // first get visible: false; elsewhere the property is left out.
    return chords.map((chord, index) => ({
      label,
      role,
      accelerator: toMenuAccelerator(chord, platform),
      ...(isMac && index > 0 && { visible: false }),
    }))
  }

  // A function, so that its chords are looked up only on macOS. Built on another platform, it
  // would throw if the catalogue had no chord there for one of its actions.
  const ownMenu = (): MenuItemConstructorOptions => ({
    label: APP_NAME,
    submenu: [
      { label: `关于 ${APP_NAME}`, role: 'about' },
      separator,
      { label: '服务', role: 'services' },
      separator,
      ...itemsOf('desktop.hide', 'hide', `${labelOf('desktop.hide')} ${APP_NAME}`),
      ...itemsOf('desktop.hideOthers', 'hideOthers'),
      { label: '显示全部', role: 'unhide' },
      separator,
      ...itemsOf('desktop.quit', 'quit', `${labelOf('desktop.quit')} ${APP_NAME}`),
    ],
  })
  // Needs no catalogue lookup, so it can be built on every platform and used only on macOS.
  const speechMenu: MenuItemConstructorOptions = {
    label: '语音',
    submenu: [
      { label: '开始朗读', role: 'startSpeaking' },
      { label: '停止朗读', role: 'stopSpeaking' },
    ],
  }
  // Looked up only for a development build, so other builds don't depend on these chords. The
  // closing separator belongs to the group and goes away with it.
  const developmentItems = (): MenuItems => [
    ...itemsOf('desktop.reload', 'reload'),
    ...itemsOf('desktop.forceReload', 'forceReload'),
    ...itemsOf('desktop.devTools', 'toggleDevTools'),
    separator,
  ]

  // The order here is the order on screen. Outside macOS there is no application menu, so quitting
  // moves to the file menu, with its catalogue label but no accelerator, and therefore without
  // needing a chord.
  return [
    ...(isMac ? [ownMenu()] : []),
    {
      label: '文件',
      submenu: [
        ...itemsOf('desktop.close', 'close'),
        ...(isMac ? [] : [{ label: labelOf('desktop.quit'), role: 'quit' as const }]),
      ],
    },
    {
      label: '编辑',
      submenu: [
        ...itemsOf('desktop.undo', 'undo'),
        ...itemsOf('desktop.redo', 'redo'),
        separator,
        ...itemsOf('desktop.cut', 'cut'),
        ...itemsOf('desktop.copy', 'copy'),
        ...itemsOf('desktop.paste', 'paste'),
        ...itemsOf('desktop.pasteMatch', 'pasteAndMatchStyle'),
        { label: '删除', role: 'delete' },
        separator,
        ...itemsOf('desktop.selectAll', 'selectAll'),
        ...(isMac ? [separator, speechMenu] : []),
      ],
    },
    {
      label: '视图',
      submenu: [
        ...(isDevelopment ? developmentItems() : []),
        ...itemsOf('desktop.zoomReset', 'resetZoom'),
        ...itemsOf('desktop.zoomIn', 'zoomIn'),
        ...itemsOf('desktop.zoomOut', 'zoomOut'),
        separator,
        ...itemsOf('desktop.fullscreen', 'togglefullscreen'),
      ],
    },
    {
      label: '窗口',
      role: 'window',
      submenu: [
        ...itemsOf('desktop.minimize', 'minimize'),
        ...(isMac
          ? [
              { label: '缩放', role: 'zoom' as const },
              separator,
              { label: '前置全部窗口', role: 'front' as const },
            ]
          : []),
      ],
    },
  ]
}

/**
 * Replaces the menu of the whole application. The template is built first, so if a chord is
 * missing the error comes before any menu is set.
 */
export function installApplicationMenu(platform: KeyPlatform, isDevelopment: boolean): void {
  app.setAboutPanelOptions({ applicationName: APP_NAME })
  Menu.setApplicationMenu(Menu.buildFromTemplate(applicationMenuTemplate(platform, isDevelopment)))
}
