/*
 * Compares the whole menu template with a drawn outline for each platform, so any change to a
 * label, key, role order or separator in the catalogue or the template shows up here. The last
 * test covers the translation of single chords.
 */
import type { MenuItemConstructorOptions } from 'electron'
import { expect, test, vi } from 'vitest'
import { toMenuAccelerator } from './accelerators'
import { applicationMenuTemplate } from './application-menu'

// The template is plain data, so nothing of Electron is called while it is built, and an empty
// module is enough.
vi.mock('electron', () => ({}))

/** One line for each item, as a person would read the menu. */
function outline(items: readonly MenuItemConstructorOptions[], indent = ''): string {
  return items
    .map(({ type, label, accelerator, visible, submenu }) => {
      if (type === 'separator') return `${indent}---`
      const line = [indent + label, accelerator, visible === false && '(hidden)'].filter(Boolean).join(' ')
      // A submenu is drawn two spaces deeper than its parent, at any depth.
      return Array.isArray(submenu) ? `${line}\n${outline(submenu, `${indent}  `)}` : line
    })
    .join('\n')
}

test('the menu on macOS', () => {
  // Zooming in has two chords, and the second must be hidden here. The Windows menu below shows
  // both.
  expect(outline(applicationMenuTemplate('mac', false))).toBe(`岚帆
  关于 岚帆
  ---
  服务
  ---
  隐藏 岚帆 Command+h
  隐藏其他 Alt+Command+h
  显示全部
  ---
  退出 岚帆 Command+q
文件
  关闭窗口 Command+w
编辑
  撤销 Command+z
  重做 Shift+Command+z
  ---
  剪切 Command+x
  复制 Command+c
  粘贴 Command+v
  粘贴并匹配样式 Alt+Shift+Command+v
  删除
  ---
  全选 Command+a
  ---
  语音
    开始朗读
    停止朗读
视图
  重置缩放 Command+0
  放大 Command+Plus
  放大 Command+= (hidden)
  缩小 Command+-
  ---
  全屏 Control+Command+f
窗口
  最小化 Command+m
  缩放
  ---
  前置全部窗口`)
})

test('the menu on Windows, as a developer sees it', () => {
  // With the development flag set, the view menu starts with the reload and developer tool items,
  // and Windows has no menu named after the application.
  expect(outline(applicationMenuTemplate('windows', true))).toBe(`文件
  关闭窗口 Control+w
  退出
编辑
  撤销 Control+z
  重做 Control+y
  ---
  剪切 Control+x
  复制 Control+c
  粘贴 Control+v
  粘贴并匹配样式 Shift+Control+v
  删除
  ---
  全选 Control+a
视图
  刷新 Control+r
  强制刷新 Shift+Control+r
  开发者工具 Shift+Control+i
  ---
  重置缩放 Control+0
  放大 Control+=
  放大 Shift+Control+=
  缩小 Control+-
  ---
  全屏 F11
窗口
  最小化 Control+m`)
})

test('a key that menus cannot express is refused by name', () => {
  // The control key and the main modifier are different keys on macOS, so both appear.
  expect(toMenuAccelerator({ key: 'ArrowUp', control: true, mod: true }, 'mac')).toBe('Control+Command+Up')
  expect(() => toMenuAccelerator({ key: '?' }, 'mac')).toThrow('?')
})
