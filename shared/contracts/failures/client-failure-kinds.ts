export type FailureSeverity = 'info' | 'warning' | 'error' | 'critical'
export type DisplayStrategy = 'silent' | 'toast' | 'alert' | 'dialog'

/** What becomes of a queued judgment whose sending failed: dropped, marked as failed, or sent again later. */
export type OfflineQueuePolicy = 'discard' | 'fail' | 'replay'

export const CLIENT_FAILURE_KINDS = [
  'session-boundary',
  'superseded',
  'timeout',
  'offline',
  'unreachable',
  'desktop-channel',
  'clock-skew',
  'local-storage',
] as const

/** A failure that arose on this computer, without an answer of the server. */
export type ClientFailureKind = (typeof CLIENT_FAILURE_KINDS)[number]

interface FailureTraits {
  readonly displayStrategy: DisplayStrategy
  readonly severity: FailureSeverity
  readonly retryable: boolean
  readonly offlineQueue: OfflineQueuePolicy
}

export interface ClientFailureDisposition extends FailureTraits {
  readonly kind: ClientFailureKind
}

interface ClientFailureRow extends FailureTraits {
  /** The first code is the one a failure of this kind gets when none is named. */
  readonly codes: readonly [string, ...string[]]
  readonly message: string
}

export const CLIENT_FAILURE_TABLE: Readonly<Record<ClientFailureKind, ClientFailureRow>> = {
  'session-boundary': {
    codes: ['SESSION_BOUNDARY_ABORTED'],
    displayStrategy: 'silent',
    severity: 'info',
    retryable: false,
    offlineQueue: 'discard',
    message: '会话已结束，这次请求作废。',
  },
  superseded: {
    codes: ['OPERATION_SUPERSEDED'],
    displayStrategy: 'alert',
    severity: 'warning',
    retryable: false,
    offlineQueue: 'fail',
    message: '上一次操作已被新的操作取代',
  },
  timeout: {
    codes: ['NETWORK_TIMEOUT'],
    displayStrategy: 'dialog',
    severity: 'warning',
    retryable: true,
    offlineQueue: 'replay',
    message: '请求超时',
  },
  offline: {
    codes: ['NETWORK_OFFLINE'],
    displayStrategy: 'toast',
    severity: 'error',
    retryable: true,
    offlineQueue: 'replay',
    message: '网络已离线',
  },
  unreachable: {
    codes: ['SERVER_UNREACHABLE'],
    displayStrategy: 'dialog',
    severity: 'error',
    retryable: true,
    offlineQueue: 'replay',
    message: '服务器不可达',
  },
  'desktop-channel': {
    codes: ['DEVICE_ID_UNAVAILABLE', 'SIGNATURE_MODULE_UNAVAILABLE'],
    displayStrategy: 'dialog',
    severity: 'error',
    retryable: false,
    offlineQueue: 'fail',
    message: '桌面通道失败',
  },
  'clock-skew': {
    codes: ['LOCAL_CLOCK_SKEW_EXCESSIVE'],
    displayStrategy: 'dialog',
    severity: 'error',
    retryable: false,
    offlineQueue: 'fail',
    message: '本机时钟偏差过大',
  },
  'local-storage': {
    codes: ['LOCAL_STORAGE_FAILED'],
    displayStrategy: 'silent',
    severity: 'error',
    retryable: false,
    offlineQueue: 'fail',
    message: '本机存储写入失败',
  },
}

/** Turns rows with several codes each into one look-up by code; a code listed twice is a mistake in the table. */
export function buildCodeIndexedMap<Entry>(
  rows: Iterable<readonly [codes: readonly string[], entry: Entry]>,
): ReadonlyMap<string, Entry> {
  const byCode = new Map<string, Entry>()
  for (const [codes, entry] of rows) {
    for (const code of codes) {
      if (byCode.has(code)) throw new Error(`buildCodeIndexedMap: 码 ${code} 被重复登记`)
      byCode.set(code, entry)
    }
  }
  return byCode
}

const DISPOSITIONS = buildCodeIndexedMap(
  CLIENT_FAILURE_KINDS.map((kind) => {
    const { codes, displayStrategy, severity, retryable, offlineQueue } = CLIENT_FAILURE_TABLE[kind]
    const disposition: ClientFailureDisposition = { kind, displayStrategy, severity, retryable, offlineQueue }
    return [codes, disposition] as const
  }),
)

export function dispositionForCode(code: string | number): ClientFailureDisposition | null {
  return DISPOSITIONS.get(String(code)) ?? null
}

export function primaryCodeOfKind(kind: ClientFailureKind): string {
  return CLIENT_FAILURE_TABLE[kind].codes[0]
}

/** The codes of a request that went out and got no answer. */
export const CLIENT_NETWORK_CODES = ['NETWORK_TIMEOUT', 'SERVER_UNREACHABLE'] as const

export function isClientNetworkCode(code: unknown): boolean {
  return CLIENT_NETWORK_CODES.some((networkCode) => networkCode === code)
}
