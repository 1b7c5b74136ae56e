/*
 * Maps settings of six older store documents to the list and key under which each is remembered
 * now. Every row carries a reader that takes the parsed document and returns the value to
 * remember, or undefined when there is nothing to take over. The readers are pure, and nested
 * members are reached through recordOf, so a member of the wrong type reads as missing and doesn't
 * throw.
 */
import { isRecord } from '@/shared/contracts/values/record'

/** A document in which an older version kept the settings of one screen. */
export interface LegacyStore {
  readonly state: Readonly<Record<string, unknown>>
  readonly version: number
}

/** Undefined when the document doesn't have the setting. */
type LegacyReading = (store: LegacyStore) => unknown

/**
 * The scope stands in each setting rather than beside the store, since one document can feed
 * several lists: concealDefinitions of session-preview-view-preferences goes to four scopes.
 */
interface LegacyListKeys {
  readonly store: string
  readonly settings: readonly (readonly [scope: string, key: string, read: LegacyReading])[]
}

/** Where older versions kept what the lists remember now. */
export const legacyListKeyTable: readonly LegacyListKeys[] = [
  {
    store: 'recap-view-preferences',
    settings: [
      ['recap-word-list', 'judgment', ({ state }) => oneChoice(state.judgmentFilter)],
      ['recap-word-list', 'conceal', asStored('concealDefinitions')],
      ['recap-word-list', 'list_info', asStored('listInfo')],
      ['recap-word-list', 'sort', asStored('sortBy')],
      ['recap-word-list', 'source_day_badge', asStored('showSourceDayBadge')],
    ],
  },
  {
    store: 'vocabulary-store',
    settings: [
      ['vocabulary-list', 'book', (store) => oneChoice(filtersOf(store).filter_book_id)],
      ['vocabulary-list', 'target_type', (store) => oneChoice(filtersOf(store).filter_target_type)],
      [
        'vocabulary-list',
        'mastered',
        (store) => eitherChoice(filtersOf(store).filter_is_mastered, 'mastered', 'unmastered'),
      ],
      [
        'vocabulary-list',
        'reviewed',
        (store) => eitherChoice(filtersOf(store).filter_reviewed, 'reviewed', 'unreviewed'),
      ],
      ['vocabulary-list', 'unknown_count', missCount],
      ['vocabulary-list', 'sort', sortOrder],
      ['vocabulary-list', 'status_fields', statusFields],
      ['vocabulary-list', 'display_mode', asStored('displayMode')],
      ['vocabulary-list', 'conceal', asStored('quizMode')],
    ],
  },
  {
    store: 'root-browser-preferences',
    settings: [
      ['root-browser', 'active_type', asStored('activeType')],
      ['root-browser', 'conceal', asStored('concealDefinitions')],
      ['root-browser', 'list_info', asStored('listInfo')],
      ['root-browser', 'sort', asStored('sortType')],
    ],
  },
  {
    store: 'session-preview-list-preferences',
    settings: [
      [
        'session-preview/day-preview',
        'learned',
        (store) => oneChoice(recordOf(hostOf(store, 'day-preview').filters).learned),
      ],
      [
        'session-preview/fsrs-preview',
        'due',
        (store) => oneChoice(recordOf(hostOf(store, 'fsrs-preview').filters).due),
      ],
      ['session-preview/day-preview', 'status_fields', (store) => hostOf(store, 'day-preview').statusFields],
      [
        'session-preview/fsrs-preview',
        'status_fields',
        (store) => hostOf(store, 'fsrs-preview').statusFields,
      ],
    ],
  },
  {
    store: 'session-preview-view-preferences',
    settings: [
      ['session-preview/day-preview', 'conceal', asStored('concealDefinitions')],
      ['session-preview/fsrs-preview', 'conceal', asStored('concealDefinitions')],
      ['session-preview/vocabulary-batch', 'conceal', asStored('concealDefinitions')],
      ['session-preview/recap-judgment', 'conceal', asStored('concealDefinitions')],
    ],
  },
  {
    store: 'book-plan-view-preferences',
    settings: [['book-plan/day-wall', 'progress', asStored('progressVisible')]],
  },
]

/**
 * Passes the value on unchecked, so parsing is left to whoever reads the setting. It is called
 * while the table above is being built, which works because function declarations are hoisted; a
 * const arrow function here would throw at load.
 */
function asStored(field: string): LegacyReading {
  return ({ state }) => state[field]
}

/** A filter had one choice, where it has a list of them now. */
function oneChoice(value: unknown): readonly string[] | undefined {
  // '7' becomes ['7'], while 'all' means no filter and gives undefined.
  return typeof value === 'string' && value !== '' && value !== 'all' ? [value] : undefined
}

/**
 * Tests the type and not the truth of the value, because false is a choice too: filter_is_mastered
 * false gives ['unmastered'], a missing one undefined.
 */
function eitherChoice(value: unknown, whenTrue: string, whenFalse: string): readonly string[] | undefined {
  return typeof value === 'boolean' ? [value ? whenTrue : whenFalse] : undefined
}

function missCount(store: LegacyStore): readonly string[] | undefined {
  const filters = filtersOf(store)
  // The fallback applies only to null and undefined: an unknown count of 0 hides a marked count of
  // 3 and ends as no choice.
  const count = filters.filter_unknown_count ?? filters.filter_marked_count
  // Number.isInteger doesn't convert, so '3' is refused like 2.5, while 3 gives ['3'].
  return Number.isInteger(count) && Number(count) > 0 ? [String(count)] : undefined
}

function sortOrder({ state, version }: LegacyStore) {
  const sort = recordOf(state.sort)
  // Documents below version 1 name these members sort_by and sort_order, later ones basis and
  // direction.
  const [basis, direction] = version < 1 ? [sort.sort_by, sort.sort_order] : [sort.basis, sort.direction]
  // One string is enough to keep the pair; the other member then goes along as it is, even
  // undefined.
  if (typeof basis !== 'string' && typeof direction !== 'string') return undefined
  return { basis: basis === 'marked_count' ? 'unknown_count' : basis, direction }
}

function statusFields({ state }: LegacyStore) {
  if (!isRecord(state.statusFields)) return undefined
  // Defaults are evaluated in order, so markedCount must come before unknownCount, which falls
  // back to it: { markedCount: true } gives unknownCount true and the other two false.
  const {
    mastered = false,
    reviewed = false,
    markedCount = false,
    unknownCount = markedCount,
  } = state.statusFields
  return { mastered, reviewed, unknownCount }
}

function filtersOf({ state }: LegacyStore) {
  return recordOf(state.filters)
}

/** What one of the previews had in the document that they shared. */
function hostOf({ state }: LegacyStore, host: string) {
  // A host that is missing, or is no record, such as 7, reads as an empty one, so its members come
  // out undefined.
  return recordOf(recordOf(state.hosts)[host])
}

function recordOf(value: unknown): Readonly<Record<string, unknown>> {
  return isRecord(value) ? value : {}
}
