/*
 * Builds the whole local server apart from its network side: it loads or seeds the state, joins
 * the endpoint lists into one router, and answers requests. A request goes through receive, which
 * logs it and picks a script, and is carried out only when the returned carryOut is called. The
 * methods share the world object, whose server and accounts are replaced on a reset. Two clocks
 * matter throughout: machine time for the log and for media, and study time, which is machine time
 * moved by study_shift_days.
 */
import { businessDateOf, businessDayStartOf, daysBetween } from '@/shared/contracts/calendar/business-date'
import { accountOfToken } from '../accounts/sessions'
import { Accounts } from '../data/accounts'
import { type Clock, DAY, HOUR, shiftedClock } from '../data/clock'
import { digestPassword } from '../data/passwords'
import { loadState, savedPieces } from '../data/persistence'
import { freshServerState } from '../data/state'
import { StateFile } from '../data/state-file'
import type { World } from '../data/world'
import { sampleAccounts } from '../study/samples/accounts'
import { SoundFiles } from '../words/sound-files'
import { answerCall, bearerToken, type CallNotes } from './api'
import { CallLog, type LogEntry } from './call-log'
import { accountEndpoints, signInEndpoints } from './endpoints-accounts'
import { bookEndpoints } from './endpoints-books'
import { contentEndpoints } from './endpoints-content'
import { dayEndpoints } from './endpoints-days'
import { markEndpoints } from './endpoints-marks'
import { notebookEndpoints } from './endpoints-notebook'
import { practiceEndpoints } from './endpoints-practice'
import { recordEndpoints } from './endpoints-records'
import { jsonBody, type Outcome, plainJson, type WireRequest } from './exchange'
import { answerMedia } from './media'
import { Router } from './router'
import { type ActiveScript, Scripts } from './scripts'
import { SignatureCheck } from './signature'

export interface LocalApiOptions {
  readonly stateFile: string
  /** Where spoken words are kept. */
  readonly soundFolder: string
  /**
   * Goes only to the SignatureCheck, which is handed to answerCall with each API request.
   */
  readonly signingKey: string
  /**
   * Digested once in the constructor for all sample accounts, and also kept readable on the
   * LocalApi.
   */
  readonly seedPassword: string
  /**
   * Lets a caller supply its own time in milliseconds; without it Date.now is used.
   */
  readonly machineNow?: () => number
}

/**
 * Put before each endpoint path when the router is built, so the endpoint lists stay free of it.
 * The health and media paths lie outside it and never reach the router.
 */
const PREFIX = '/api/v1/user'

const endpoints = [
  ...signInEndpoints,
  ...accountEndpoints,
  ...contentEndpoints,
  ...bookEndpoints,
  ...markEndpoints,
  ...notebookEndpoints,
  ...dayEndpoints,
  ...practiceEndpoints,
  ...recordEndpoints,
]

/** A request on its way, with the log line and the script that it met. */
export interface Received {
  /**
   * The same object that stands in the log: noteReplay sets its replayed field later, while the
   * call is carried out.
   */
  readonly entry: LogEntry
  readonly script: ActiveScript | undefined
  /** Carries the call out as usual. */
  readonly carryOut: () => Promise<Outcome>
}

/** The server without its wire: state, rules, log and ordered answers. */
export class LocalApi {
  /**
   * The reference stays the same for the life of the server, but reset swaps its server and
   * accounts. Read those through world each time; a copy held across a reset would be stale.
   */
  readonly world: World
  readonly scripts = new Scripts()
  readonly log = new CallLog()
  readonly seedPassword: string
  readonly #file: StateFile
  readonly #signatures: SignatureCheck
  readonly #sounds: SoundFiles
  readonly #router = new Router(
    endpoints.map((endpoint) => ({ ...endpoint, path: `${PREFIX}${endpoint.path}` })),
  )
  readonly #samples: ReturnType<typeof sampleAccounts>

  constructor(options: LocalApiOptions) {
    const machineNow = options.machineNow ?? Date.now
    this.seedPassword = options.seedPassword
    this.#samples = sampleAccounts(digestPassword(options.seedPassword))
    this.#signatures = new SignatureCheck(options.signingKey)
    this.#sounds = new SoundFiles(options.soundFolder)
    // The shift is read through a function because this.world is assigned only further down. Study
    // time must not be asked for before that assignment.
    const clock: Clock = shiftedClock(machineNow, () => this.world.server.study_shift_days ?? 0)
    const saved = loadState(options.stateFile, this.#samples)
    // Without saved state the business date is taken from machine time, as the study clock cannot
    // be used yet; null leaves that clock unshifted.
    const server = saved?.server ?? freshServerState(businessDateOf(machineNow()), null)
    this.world = { clock, server, accounts: saved?.accounts ?? new Accounts(this.#samples(server.seeded_on)) }
    // The pieces are gathered by a function, so a save writes the world as it stands then,
    // including parts that a reset has replaced.
    this.#file = new StateFile(options.stateFile, () => savedPieces(this.world))
  }

  /** Back to the sample data, with today as given. From noon on, no date ends for the next twelve hours. */
  reset(studyDate: string | null, atNoon: boolean): void {
    const now = this.world.clock.machineNow()
    const today = studyDate ?? businessDateOf(now)
    // Fraction of days from now to noon of the chosen date, negative once noon has passed: at
    // 09:00 of that date it is 3 / 24 = 0.125, at 18:00 it is -0.25.
    const daysToNoon = (businessDayStartOf(today) + 12 * HOUR - now) / DAY
    this.world.server = freshServerState(today, atNoon ? daysToNoon : null)
    // Needs the fresh server state set just above. If the clock already stands at noon of the
    // date, this adds 0 days; otherwise it moves the clock by whole days and keeps the time of
    // day.
    if (studyDate !== null) this.setStudyDate(studyDate)
    this.world.accounts = new Accounts(this.#samples(today))
    this.scripts.drop()
    this.log.clear()
    this.changed()
  }

  /** Moves the study clock by whole days, so that today is this date; null puts it right again. */
  setStudyDate(date: string | null): void {
    const { clock, server } = this.world
    const days = date === null ? null : daysBetween(businessDateOf(clock.studyNow()), date)
    // The difference is counted from the present study date, so it is added to the old shift: with
    // a shift of 2 and a date two days further on, the result is 4. A part of a day in the shift
    // survives.
    server.study_shift_days = days === null ? null : (server.study_shift_days ?? 0) + days
  }

  /** Moves the study clock to this time of its date, such as "23:59:00" in Shanghai. */
  setStudyTime(time: string): void {
    const { clock, server } = this.world
    const dayStart = businessDayStartOf(clock.studyNow())
    // Read as UTC on the first day of the epoch, the time becomes plain milliseconds since
    // midnight: "23:59:00" gives 86,340,000.
    const sinceMidnight = Date.parse(`1970-01-01T${time}Z`)
    // Replaces the old shift instead of adding to it, because dayStart already lies on the study
    // date. At 10:00 unshifted, "23:59:00" gives 13 h 59 min, about 0.583 days.
    server.study_shift_days = (dayStart + sinceMidnight - clock.machineNow()) / DAY
  }

  /**
   * Null means that no shift is set; a shift of 0 still gives a date.
   */
  get studyDate(): string | null {
    return this.world.server.study_shift_days === null ? null : businessDateOf(this.world.clock.studyNow())
  }

  changed(): void {
    this.#file.changed()
  }

  close(): Promise<void> {
    this.scripts.drop()
    return this.#file.close()
  }

  receive(request: WireRequest): Received {
    // Read before the caller is looked for, since a request without a token may name its account
    // in the body.
    const body = readableBody(request)
    const email = this.#callerOf(request, body)
    const { method, path, query, headers } = request
    const entry = this.log.add(this.world.clock.machineNow(), { email, method, path, query, headers, body })
    const script = this.scripts.take(method, path, email)
    entry.script = script?.id ?? null
    const notes = {
      failItems: script?.fail_items ?? 0,
      noteReplay: () => {
        entry.replayed = true
      },
    }
    // Nothing has been carried out yet: whoever holds the result can look at the script first and
    // decide when, or whether, to call carryOut.
    return { entry, script, carryOut: () => this.#answer(request, notes) }
  }

  async #answer(request: WireRequest, notes: CallNotes): Promise<Outcome> {
    const { world } = this
    if (request.path === '/api/health/ping') return plainJson({ status: 'ok' })
    if (request.path.startsWith('/media/')) return answerMedia(this.#sounds, world.clock, request)
    const answer = answerCall({ world, router: this.#router, signatures: this.#signatures }, request, notes)
    // Reported for each routed call, also for one that only reads; ping and media return earlier
    // and report nothing.
    this.changed()
    return answer
  }

  #callerOf(request: WireRequest, body: unknown): string | null {
    const token = bearerToken(request)
    // A token decides alone: if it belongs to no account, the caller is null even when the body
    // names an email.
    if (token !== null) return accountOfToken(this.world, token)?.profile.email ?? null
    const named = typeof body === 'object' && body !== null && 'email' in body ? body.email : null
    return typeof named === 'string' ? named.trim().toLowerCase() : null
  }
}

/**
 * A body that is not JSON is kept as its text, so that receive can still log it instead of
 * failing.
 */
function readableBody(request: WireRequest): unknown {
  try {
    return jsonBody(request.body)
  } catch {
    return request.body.toString('utf8')
  }
}
