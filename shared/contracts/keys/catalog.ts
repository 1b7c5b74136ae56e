/*
 * Holds the keyboard actions as plain data and resolves them for the screens that bind or show
 * them. The tables are split by area and merged into one catalog, from which the types of action
 * and variant names are derived, so a new entry extends both types by itself. A lookup takes an
 * action, picks the variant if it has one, then chooses the chords and, separately, the chords to
 * show. Hints and chord lists are thin views of that lookup, while the search by key name reads
 * the catalog directly.
 */
import { type KeyChord, type KeyPlatform, makeChord, normalizeKey } from './chord'
import { SHORTCUT_SCOPE_TEXTS, type ShortcutScope } from './scopes'

/** `primary` actions stand first in their group; `intercept` ones only swallow keys and are shown nowhere. */
export type ShortcutLevel = 'primary' | 'secondary' | 'intercept'

export type KeyDisplayGroup =
  'list' | 'session' | 'word' | 'reading' | 'page' | 'search' | 'note' | 'global' | 'window'

/**
 * Each field that is left out falls back to the entry on its own, except that new keys without an
 * announce are shown themselves instead of the entry's announce.
 */
export interface KeyCatalogVariant {
  readonly label?: string
  readonly keys?: readonly KeyChord[]
  readonly announce?: readonly KeyChord[]
}

/**
 * One action with its default chords. The tables are checked against this shape but keep their
 * narrower literal types, so a field added here as required must be filled in throughout them.
 */
export interface KeyCatalogEntry {
  readonly group: KeyDisplayGroup
  readonly label: string
  /**
   * May be empty, as in speak.extra, which has no chord of its own.
   */
  readonly keys: readonly KeyChord[]
  /** The chords on Windows where they differ; an empty list means that the action has none there. */
  readonly keysByPlatform?: { readonly windows: readonly KeyChord[] }
  /** The chords shown to the learner; without it all `keys` are, with an empty list none. */
  readonly announce?: readonly KeyChord[]
  /** Where the action applies; the first scope decides its group in the settings. */
  readonly scopes: readonly [ShortcutScope, ...ShortcutScope[]]
  readonly level: ShortcutLevel
  readonly customizable?: true
  readonly defaultUnbound?: true
  readonly devOnly?: true
  /** Fires again while the key is held. */
  readonly repeat?: true
  /** Fires even while the learner is typing in a field. */
  readonly passThroughEditable?: true
  /** Names the actions of a session that compete for one key. */
  readonly exclusive?: 'session.advance' | 'session.escape'
  /** Other forms of the action, chosen by the screen that binds it. */
  readonly variants?: Readonly<Record<string, KeyCatalogVariant>>
}

const key = makeChord
/**
 * Takes a single parameter, so it can be handed to map directly: the index that map adds is
 * dropped, whereas makeChord would receive it as its second argument.
 */
const mod = (name: string) => makeChord(name, { mod: true })

/**
 * These chords and the lists below are shared by reference among many entries. Treat them as
 * constants: a change to one object would show up in every action that uses it.
 */
const enter = key('Enter')
const esc = key('Escape')
const space = key(' ')
const left = key('ArrowLeft')
const right = key('ArrowRight')
const vertical = [key('ArrowUp'), key('ArrowDown')]
const horizontal = [left, right]
const judgments = [key('1'), key('2'), key('3')]
/**
 * The keys 1 and 2, as the same chord objects that judgments holds. A change to the order of
 * judgments changes the pair too.
 */
const twoJudgments = judgments.slice(0, 2)

/**
 * The const assertion keeps this a tuple with a known first element. As a plain array of strings
 * it would not satisfy the type of scopes, which demands at least one valid scope.
 */
const speakScopes = [
  'session',
  'spelling-typing',
  'spelling-choosing',
  'read-overlay',
  'list-select',
  'list-browse',
] as const
const wordScopes = ['session', 'read-overlay', 'list-browse'] as const

/**
 * Enter serves both session.next and session.finish in one scope, and the right arrow both
 * session.next and session.finishNudge; the three carry the same exclusive name to mark that
 * competition. The spelling scopes differ in what they swallow: while typing, Enter and the right
 * arrow are held but the left arrow and Escape have actions of their own, whereas while choosing
 * all four are held and the judgment keys stay usable. The closing satisfies checks the entries
 * without widening them, which the derived name types depend on.
 */
const sessionActions = {
  'session.judge': {
    group: 'session',
    label: '判断',
    keys: judgments,
    scopes: ['session', 'spelling-choosing'],
    level: 'primary',
    variants: {
      rejudge: { label: '改判' },
      two: { keys: twoJudgments },
      rejudgeTwo: { label: '改判', keys: twoJudgments },
      choose: { label: '认识 / 模糊 / 不认识' },
      chooseTwo: { label: '会 / 不会', keys: twoJudgments },
    },
  },
  'session.rejudge': {
    group: 'session',
    label: '重新判断',
    keys: [key('r')],
    scopes: ['session'],
    level: 'primary',
    customizable: true,
  },
  speak: {
    group: 'word',
    label: '发音',
    keys: [space],
    scopes: speakScopes,
    level: 'primary',
    variants: { replay: { label: '重听' } },
  },
  'speak.extra': {
    group: 'word',
    label: '发音',
    keys: [],
    scopes: speakScopes,
    level: 'secondary',
    customizable: true,
    defaultUnbound: true,
  },
  'session.next': {
    group: 'session',
    label: '下一个',
    keys: [enter, right],
    announce: [enter],
    scopes: ['session'],
    level: 'primary',
    customizable: true,
    exclusive: 'session.advance',
    variants: {
      seen: { label: '看过' },
      paging: { announce: [right] },
      buffered: { keys: [enter], announce: [] },
    },
  },
  'session.finish': {
    group: 'session',
    label: '完成',
    keys: [enter],
    scopes: ['session'],
    level: 'primary',
    exclusive: 'session.advance',
  },
  'session.finishNudge': {
    group: 'session',
    label: '完成',
    keys: [right],
    announce: [],
    scopes: ['session'],
    level: 'intercept',
    exclusive: 'session.advance',
  },
  'session.prev': {
    group: 'session',
    label: '上一个',
    keys: [left],
    scopes: ['session', 'spelling-typing'],
    level: 'primary',
    customizable: true,
  },
  'session.exit': {
    group: 'session',
    label: '退出',
    keys: [esc],
    scopes: ['session'],
    level: 'primary',
    exclusive: 'session.escape',
    variants: { stop: { label: '停止' } },
  },
  'spelling.backspace': {
    group: 'session',
    label: '退格',
    keys: [key('Backspace')],
    scopes: ['spelling-typing'],
    level: 'primary',
    repeat: true,
  },
  'spelling.skip': {
    group: 'session',
    label: '跳过（记模糊）',
    keys: [esc],
    scopes: ['spelling-typing'],
    level: 'primary',
  },
  'spelling.typingHold': {
    group: 'session',
    label: '拼写中',
    keys: [enter, right],
    announce: [],
    scopes: ['spelling-typing'],
    level: 'intercept',
  },
  'spelling.chooseFirst': {
    group: 'session',
    label: '先选档',
    keys: [enter, right, left, esc],
    announce: [],
    scopes: ['spelling-choosing'],
    level: 'intercept',
  },
} as const satisfies Record<string, KeyCatalogEntry>

/**
 * The key l appears twice and is told apart by mod: alone it views a note, with mod it edits one.
 * Escape also appears twice, but in scopes that do not overlap.
 */
const wordActions = {
  'word.deepLearn': {
    group: 'word',
    label: '深入学习',
    keys: [key('d')],
    scopes: wordScopes,
    level: 'secondary',
  },
  'word.favorite': {
    group: 'word',
    label: '收藏',
    keys: [key('s')],
    scopes: wordScopes,
    level: 'secondary',
  },
  'note.view': {
    group: 'word',
    label: '笔记',
    keys: [key('l')],
    scopes: wordScopes,
    level: 'secondary',
  },
  'note.edit': {
    group: 'word',
    label: '笔记',
    keys: [mod('l')],
    scopes: wordScopes,
    level: 'primary',
    variants: { write: { label: '写笔记' } },
  },
  'note.save': {
    group: 'note',
    label: '保存',
    keys: [mod('Enter')],
    scopes: ['note-edit'],
    level: 'secondary',
  },
  'note.close': {
    group: 'note',
    label: '关闭笔记',
    keys: [esc],
    scopes: ['note-edit'],
    level: 'secondary',
  },
  'dayCard.flipBack': {
    group: 'page',
    label: '翻回正面',
    keys: [esc],
    scopes: ['book-plan'],
    level: 'secondary',
  },
} as const satisfies Record<string, KeyCatalogEntry>

/**
 * Defaults that the entries below spread first, so that a property written after the spread wins:
 * session.scroll replaces the scopes this way. The const assertion keeps the group and level as
 * literals.
 */
const reading = { group: 'reading', scopes: ['session'], level: 'secondary' } as const

/**
 * The letters q, w and e focus the left, centre and right column. With shift the outer two fold
 * their column and w switches the focus mode, so a change to one letter usually concerns its pair.
 */
const readingActions = {
  'session.focusLeft': { ...reading, label: '左栏', keys: [key('q')] },
  'session.focusCenter': { ...reading, label: '中栏', keys: [key('w')] },
  'session.focusRight': { ...reading, label: '右栏', keys: [key('e')] },
  'session.toggleLeftColumn': { ...reading, label: '收起 / 展开左栏', keys: [key('q', { shift: true })] },
  'session.toggleRightColumn': { ...reading, label: '收起 / 展开右栏', keys: [key('e', { shift: true })] },
  'session.toggleFocusMode': { ...reading, label: '专注模式', keys: [key('w', { shift: true })] },
  'session.scroll': {
    ...reading,
    label: '滚动',
    keys: vertical,
    scopes: ['session', 'read-overlay'],
    repeat: true,
  },
  'session.scrollPage': {
    ...reading,
    label: '翻屏',
    keys: [key('PageUp'), key('PageDown')],
    scopes: ['session', 'read-overlay'],
    repeat: true,
  },
  'session.scrollEdge': {
    ...reading,
    label: '到顶 / 到底',
    keys: [key('Home'), key('End')],
    scopes: ['session', 'read-overlay'],
  },
  'session.section': { ...reading, label: '上 / 下一个板块', keys: [key('['), key(']')] },
  'session.sentence': { ...reading, label: '上 / 下一句', keys: [mod('ArrowLeft'), mod('ArrowRight')] },
} as const satisfies Record<string, KeyCatalogEntry>

/**
 * The two list scopes reuse keys such as the vertical arrows and Escape for different actions, so
 * an entry must spread the defaults of the right one.
 */
const listSelect = { group: 'list', scopes: ['list-select'], level: 'primary' } as const
const listBrowse = { group: 'list', scopes: ['list-browse'], level: 'primary' } as const

/**
 * Here list.selectAll widens its scopes to both kinds of list, and browse.clear lowers its level;
 * both do so after the spread, since before it the defaults would win.
 */
const listActions = {
  'list.move': { ...listSelect, label: '移动', keys: vertical },
  'list.extend': {
    ...listSelect,
    label: '连选',
    keys: [key('ArrowUp', { shift: true }), key('ArrowDown', { shift: true })],
  },
  'list.toggle': { ...listSelect, label: '勾选', keys: [enter] },
  'list.clear': { ...listSelect, label: '清除勾选', keys: [esc] },
  'list.selectAll': {
    ...listSelect,
    label: '全选',
    keys: [mod('a')],
    scopes: ['list-select', 'list-browse'],
  },
  'list.judge': { ...listSelect, label: '判断', keys: judgments },
  'list.page': { ...listSelect, label: '翻页', keys: horizontal },
  'browse.move': { ...listBrowse, label: '切词', keys: vertical, variants: { root: { label: '切换' } } },
  'browse.search': { ...listBrowse, label: '搜索', keys: [key('/')] },
  'browse.clear': { ...listBrowse, label: '退出选择', keys: [esc], level: 'secondary' },
} as const satisfies Record<string, KeyCatalogEntry>

const everywhere = { group: 'global', scopes: ['global'], level: 'secondary' } as const
const searchPanel = { group: 'search', scopes: ['search-panel'], level: 'primary' } as const

/**
 * Only search, settings and navigation also fire while a field is being edited. The search panel
 * reuses Enter, Escape and the arrows under its own scope.
 */
const globalActions = {
  'global.search': {
    ...everywhere,
    label: '搜索',
    keys: [mod('k')],
    level: 'primary',
    passThroughEditable: true,
  },
  'global.sidebar': { ...everywhere, label: '侧栏', keys: [mod('b')] },
  'global.settings': { ...everywhere, label: '设置', keys: [mod(',')], passThroughEditable: true },
  'global.shortcuts': { ...everywhere, label: '快捷键', keys: [key('?')] },
  'global.navigate': {
    ...everywhere,
    label: '页面跳转',
    keys: ['1', '2', '3', '4', '5'].map(mod),
    passThroughEditable: true,
  },
  'home.start': {
    group: 'page',
    label: '开始学习',
    keys: [enter],
    scopes: ['home'],
    level: 'primary',
  },
  'search.select': { ...searchPanel, label: '选择', keys: vertical },
  'search.column': { ...searchPanel, label: '切栏', keys: horizontal },
  'search.open': { ...searchPanel, label: '打开', keys: [enter] },
  'search.close': { ...searchPanel, label: '关闭', keys: [esc] },
} as const satisfies Record<string, KeyCatalogEntry>

const menu = { group: 'window', scopes: ['desktop-menu'], level: 'secondary' } as const
const modShift = (name: string) => key(name, { mod: true, shift: true })
const modAlt = (name: string) => key(name, { mod: true, alt: true })
/**
 * Called without chords it gives an empty list, which takes the action's keys away on Windows, as
 * for desktop.quit. An entry without keysByPlatform keeps its common keys there instead.
 */
const onWindows = (...windows: readonly KeyChord[]) => ({ windows })

/**
 * Common keys apply on every platform but Windows, where keysByPlatform replaces the whole list
 * and adds nothing to it. So desktop.redo is mod+shift+z in general and only mod+y on Windows.
 */
const menuActions = {
  'desktop.zoomIn': {
    ...menu,
    label: '放大',
    keys: [mod('+'), mod('=')],
    keysByPlatform: onWindows(mod('='), modShift('=')),
  },
  'desktop.zoomOut': { ...menu, label: '缩小', keys: [mod('-')] },
  'desktop.zoomReset': { ...menu, label: '重置缩放', keys: [mod('0')] },
  'desktop.reload': { ...menu, label: '刷新', keys: [mod('r')], devOnly: true },
  'desktop.forceReload': { ...menu, label: '强制刷新', keys: [modShift('r')], devOnly: true },
  'desktop.close': { ...menu, label: '关闭窗口', keys: [mod('w')] },
  'desktop.quit': { ...menu, label: '退出', keys: [mod('q')], keysByPlatform: onWindows() },
  'desktop.minimize': { ...menu, label: '最小化', keys: [mod('m')] },
  'desktop.hide': { ...menu, label: '隐藏', keys: [mod('h')], keysByPlatform: onWindows() },
  'desktop.hideOthers': { ...menu, label: '隐藏其他', keys: [modAlt('h')], keysByPlatform: onWindows() },
  'desktop.fullscreen': {
    ...menu,
    label: '全屏',
    keys: [key('f', { mod: true, control: true })],
    keysByPlatform: onWindows(key('F11')),
  },
  'desktop.undo': { ...menu, label: '撤销', keys: [mod('z')] },
  'desktop.redo': { ...menu, label: '重做', keys: [modShift('z')], keysByPlatform: onWindows(mod('y')) },
  'desktop.cut': { ...menu, label: '剪切', keys: [mod('x')] },
  'desktop.copy': { ...menu, label: '复制', keys: [mod('c')] },
  'desktop.paste': { ...menu, label: '粘贴', keys: [mod('v')] },
  'desktop.pasteMatch': {
    ...menu,
    label: '粘贴并匹配样式',
    keys: [key('v', { mod: true, alt: true, shift: true })],
    keysByPlatform: onWindows(modShift('v')),
  },
  'desktop.selectAll': { ...menu, label: '全选', keys: [mod('a')] },
  'desktop.devTools': {
    ...menu,
    label: '开发者工具',
    keys: [modAlt('i')],
    keysByPlatform: onWindows(modShift('i')),
    devOnly: true,
  },
} as const satisfies Record<string, KeyCatalogEntry>

/**
 * The order of the spreads is the order of the catalog. Names must be unique across the tables: a
 * later table would silently replace an earlier entry of the same name.
 */
const entries = {
  ...sessionActions,
  ...wordActions,
  ...readingActions,
  ...listActions,
  ...globalActions,
  ...menuActions,
}

/**
 * Derived from the merged tables, so a renamed action breaks its callers at compile time.
 */
export type KeyAction = keyof typeof entries

/** The name of any variant that some action has. */
export type KeyVariant = {
  /**
   * Gives each action the names of its variants, or never when it has none; indexing by KeyAction
   * then joins them into one union. The link to the action is lost, so session.next with the
   * variant two compiles and has to be handled at run time.
   */
  [Action in KeyAction]: (typeof entries)[Action] extends { variants: infer Variants }
    ? Extract<keyof Variants, string>
    : never
}[KeyAction]

/** Every keyboard action of the application, in the order in which settings list them. */
export const keyCatalog: Readonly<Record<KeyAction, KeyCatalogEntry>> = entries

/**
 * The outcome of one lookup, with variant and platform already applied outside spec.
 */
export interface CatalogLookup {
  /**
   * The catalog entry as it stands; its own label and keys ignore the variant and the platform.
   */
  readonly spec: KeyCatalogEntry
  readonly label: string
  readonly chords: readonly KeyChord[]
  /**
   * Can differ from chords: plain session.next is bound to Enter and the right arrow but shows
   * only Enter.
   */
  readonly announce: readonly KeyChord[]
}

/** A variant that the action lacks counts as none. Without a platform only the common chords count. */
export function lookupCatalogEntry(
  action: KeyAction,
  variantName?: KeyVariant,
  platform?: KeyPlatform,
): CatalogLookup {
  const spec = keyCatalog[action]
  // Undefined both when the entry has no variants and when it lacks this one, so either case falls
  // back to the entry.
  const variant = variantName === undefined ? undefined : spec.variants?.[variantName]
  const platformKeys = platform === 'windows' ? spec.keysByPlatform?.windows : undefined
  // A variant's keys win over those of the platform, and those over the common ones. Only
  // undefined falls through, so the empty Windows list of desktop.quit stands and leaves no
  // chords.
  const chords = variant?.keys ?? platformKeys ?? spec.keys
  // A variant with its own keys skips the entry's announce, which might name a key the variant
  // does not have. For session.judge with two, that shows 1 and 2. The entry's announce is not
  // tied to a platform: it would also win over Windows keys if an entry had both.
  const announce = variant?.announce ?? (variant?.keys ? chords : (spec.announce ?? chords))
  return { spec, label: variant?.label ?? spec.label, chords, announce }
}

/**
 * Includes chords that are only swallowed or not shown, so this is the list to bind and not the
 * one to display.
 */
export function catalogChords(action: KeyAction, variant?: KeyVariant, platform?: KeyPlatform) {
  return lookupCatalogEntry(action, variant, platform).chords
}

/**
 * Searches the common keys alone, without variants or Windows chords, and returns the catalog's
 * own object.
 */
export function catalogChordByKey(action: KeyAction, name: string): KeyChord {
  // Compares only the key and not the modifiers, so the first chord with that key wins. The name
  // is normalised first, which lets R find r.
  const chord = keyCatalog[action].keys.find((candidate) => candidate.key === normalizeKey(name))
  // A wrong name fails at the call, so callers need not handle a missing chord.
  if (!chord) throw new Error(`key catalog: ${action} has no key ${name}`)
  return chord
}

/** What legends and hint rows show of an action. */
export interface ShortcutHint {
  readonly label: string
  readonly chords: readonly KeyChord[]
}

/**
 * Passes no platform on, so the hint holds the common chords: desktop.quit gives mod+q. The list
 * is empty for actions that are not to be shown.
 */
export function shortcutHint(action: KeyAction, options: { variant?: KeyVariant } = {}): ShortcutHint {
  const { label, announce } = lookupCatalogEntry(action, options.variant)
  return { label, chords: announce }
}

/**
 * Keeps the order of the scopes given; an empty list gives an empty text.
 */
export function scopeLabels(scopes: readonly ShortcutScope[]): string {
  return scopes.map((scope) => SHORTCUT_SCOPE_TEXTS[scope]).join('、')
}
