/*
 * Answers the control calls by which tests reset the server, change its settings, script answers
 * and look into its state. `answerControl` checks the headers, picks a route by method and path
 * and passes it the parsed input; the route checks that input against a schema and acts on the
 * shared `LocalApi`. Whatever a route throws comes back as status 400 with its message.
 */
import { z } from '@/shared/contracts/content/schema'
import { ageSessions, revokeSessions } from '../accounts/sessions'
import type { Account } from '../data/account'
import { isoTime } from '../data/clock'
import { SEED_MAIL_DOMAIN } from '../data/seed-profiles'
import { Deferral, Settings } from '../data/state'
import { accountState, seedIds } from './control-views'
import { actAsOtherDevice, DeviceAction } from './device'
import { jsonBody, type Outcome, plainJson, type WireRequest } from './exchange'
import type { LocalApi } from './local-api'
import { realDate } from './query'
import { Script } from './scripts'

class ControlFailure extends Error {}

/**
 * Gives the schema's output, with defaults and transforms applied, so routes should use the result
 * and not the raw value.
 */
function read<S extends z.ZodType>(schema: S, value: unknown): z.output<S> {
  const result = schema.safeParse(value)
  if (result.success) return result.data
  throw new ControlFailure(z.prettifyError(result.error))
}

/** The name of a sample account stands for its address. */
function controlEmail(nameOrEmail: string): string {
  // ` Anna ` becomes `anna` at the sample domain; text with an @ is only trimmed and put in lower
  // case.
  const text = nameOrEmail.trim().toLowerCase()
  return text.includes('@') ? text : `${text}@${SEED_MAIL_DOMAIN}`
}

const email = z.string().transform(controlEmail)

/**
 * Every field may be absent, but an unknown one is refused, so a misspelt setting fails instead of
 * being ignored. A `study_date` of null is not the same as none: null is passed on, an absent one
 * changes nothing.
 */
const SettingsChange = Settings.extend({
  study_date: realDate.nullable(),
  study_time: z.iso.time({ precision: 0 }),
  deferrals: z.array(Deferral.extend({ email: email.optional() })),
})
  .partial()
  .strict()

const Reset = z.strictObject({
  study_date: realDate.nullable().default(null),
  at_noon: z.boolean().default(false),
})

const SessionsChange = z.strictObject({
  email: email.optional(),
  do: z.enum(['expire_access', 'revoke', 'end']),
})

function accountFor(api: LocalApi, address: string): Account {
  const account = api.world.accounts.byEmail(address)
  if (!account) throw new ControlFailure(`No such account: ${address}`)
  return account
}

interface ControlCall {
  readonly api: LocalApi
  readonly body: unknown
  readonly query: Readonly<Record<string, string>>
  readonly id: string
}

type ControlRoute = (call: ControlCall) => object

function settings(api: LocalApi): object {
  return { study_date: api.studyDate, ...api.world.server.settings }
}

/**
 * The keys are what `answerControl` puts together: the method, a space, the name and, if the path
 * has a further part, `/{id}`. A new route must follow that form to be found.
 */
const routes: Readonly<Record<string, ControlRoute>> = {
  'POST reset': ({ api, body }) => {
    const { study_date, at_noon } = read(Reset, body)
    api.reset(study_date, at_noon)
    return {}
  },
  'GET settings': ({ api }) => settings(api),
  'PUT settings': ({ api, body }) => {
    const { study_date, study_time, ...changes } = read(SettingsChange, body)
    // Date and time were taken out above because they have setters of their own. The rest replaces
    // whole values: a new `deferrals` array takes the place of the old one and is not added to it.
    Object.assign(api.world.server.settings, changes)
    if (study_date !== undefined) api.setStudyDate(study_date)
    if (study_time !== undefined) api.setStudyTime(study_time)
    return settings(api)
  },
  'POST answers': ({ api, body }) => {
    // The address in a script is not put through `email` here, so a short name is completed before
    // the script is added.
    const script = read(Script, body)
    return {
      id: api.scripts.add(
        script.email === undefined ? script : { ...script, email: controlEmail(script.email) },
      ),
    }
  },
  'GET answers': ({ api }) => ({ answers: api.scripts.left }),
  'DELETE answers': ({ api }) => {
    // Without an id this drops the scripted answers as a whole; the route below names one and
    // fails if it is not there.
    api.scripts.drop()
    return {}
  },
  'DELETE answers/{id}': ({ api, id }) => {
    if (!api.scripts.drop(id)) throw new ControlFailure(`No such answer: ${id}`)
    return {}
  },
  'GET seed': ({ api }) => seedIds(api.seedPassword),
  'GET state': ({ api, query }) => accountState(accountFor(api, read(z.object({ email }), query).email)),
  'GET mail': ({ api, query }) => {
    const address = read(z.object({ email }), query).email
    // `toReversed` puts the code stored last first and leaves the stored order as it was.
    const codes = api.world.server.codes.filter((code) => code.email === address).toReversed()
    return { codes: codes.map(({ purpose, code, sent_at }) => ({ purpose, code, at: isoTime(sent_at) })) }
  },
  'POST sessions': ({ api, body }) => {
    const asked = read(SessionsChange, body)
    const accountId = asked.email === undefined ? null : accountFor(api, asked.email).profile.id
    if (asked.do === 'revoke') return { count: revokeSessions(api.world, accountId) }
    // `revoke` has returned by now, so `end` ages the session and `expire_access` only the access.
    return { count: ageSessions(api.world, accountId, asked.do === 'end' ? 'session' : 'access') }
  },
  'POST device': ({ api, body }) => {
    // The same body is read twice, here for the address and below for the action. That works
    // because neither schema is strict, so each ignores the fields of the other.
    const account = accountFor(api, read(z.object({ email }), body).email)
    const { clock, server } = api.world
    actAsOtherDevice({ account, clock, settings: server.settings }, read(DeviceAction, body))
    return {}
  },
  'GET log': ({ api, query }) => {
    // Query values arrive as text, so `after` is coerced: `12` becomes 12, and without it the log
    // is read from the start.
    const asked = read(
      z.object({ after: z.coerce.number().default(0), path: z.string().optional(), email: email.optional() }),
      query,
    )
    return { entries: api.log.read(asked.after, asked.path, asked.email) }
  },
  'DELETE log': ({ api }) => {
    api.log.clear()
    return {}
  },
}

/**
 * The pattern covers the whole header, so `localhost:8080` fits and `localhost.example` does not.
 * A missing host counts as empty and fails.
 */
function isLocalHost(host: string | undefined): boolean {
  return /^(127\.0\.0\.1|localhost)(:\d+)?$/.test(host ?? '')
}

/** The door for tests. No page can open it: the header needs a permission that no answer here gives. */
export function answerControl(api: LocalApi, request: WireRequest): Outcome {
  const refuse = (error: string) => plainJson({ error }, 400)
  if (request.headers['x-control'] !== '1' || !isLocalHost(request.headers.host)) {
    return refuse('The header X-Control: 1 is missing')
  }
  // `/control/answers/7` splits into an empty part, `control`, `answers` and `7`, so the first two
  // are skipped. Without a fourth part the id is empty and the key gets no `/{id}`.
  const [, , name = '', id = ''] = request.path.split('/')
  const route = routes[`${request.method} ${name}${id === '' ? '' : '/{id}'}`]
  if (!route) return refuse(`No such call: ${request.method} ${request.path}`)
  try {
    const query = Object.fromEntries(new URLSearchParams(request.query))
    const answer = route({ api, body: jsonBody(request.body), query, id: decodeURIComponent(id) })
    // Runs after each route that did not throw, those that only read included.
    api.changed()
    return plainJson(answer)
  } catch (failure) {
    return refuse(failure instanceof Error ? failure.message : String(failure))
  }
}
