import type { Menu as ElectronMenu, MenuItemConstructorOptions } from 'electron'

export interface MenuItem extends Omit<MenuItemConstructorOptions, 'submenu' | 'visible' | 'enabled'> {
  readonly visible: boolean
  readonly enabled: boolean
  readonly submenu?: Menu
}

let applicationMenu: Menu | null = null

/** A menu as its description: nobody draws it, but it can be read and its items chosen. */
export class Menu {
  readonly items: readonly MenuItem[]

  private constructor(items: readonly MenuItem[]) {
    this.items = items
  }

  static buildFromTemplate(template: readonly MenuItemConstructorOptions[]): Menu {
    return new Menu(
      template.map(({ submenu, ...item }) => {
        const isUseless = !item.label && !item.role && item.type !== 'separator'
        if (isUseless)
          throw new TypeError('Invalid template for MenuItem: must have either label, role or type')
        return {
          ...item,
          visible: item.visible ?? true,
          enabled: item.enabled ?? true,
          ...(Array.isArray(submenu) && { submenu: Menu.buildFromTemplate(submenu) }),
        }
      }),
    )
  }

  static setApplicationMenu(menu: Menu | null): void {
    applicationMenu = menu
  }

  static getApplicationMenu(): Menu | null {
    return applicationMenu
  }
}
Menu satisfies Record<
  keyof Pick<typeof ElectronMenu, 'buildFromTemplate' | 'setApplicationMenu' | 'getApplicationMenu'>,
  unknown
>
