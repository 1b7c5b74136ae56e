import { readdirSync } from 'node:fs'
import { createServer, type IncomingMessage } from 'node:http'
import type { AddressInfo } from 'node:net'
import { join } from 'node:path'
import type { Page } from '@playwright/test'
import { afterAll, afterEach, beforeAll, describe, expect, it, vi } from 'vitest'
import { buildFixture, Run } from './run.fixture'

beforeAll(buildFixture, 60_000)

/** Runs in the page, where the types of this program end. */
const inPage = (page: Page, script: string): Promise<unknown> =>
  page.evaluate(`(async () => { ${script} })()`)

/** A server for one test, which answers what it was asked. */
async function serve(
  answer: (request: IncomingMessage) => string,
): Promise<{ origin: string; close(): void }> {
  const server = createServer((request, response) => {
    response.setHeader('Content-Type', 'text/html').end(answer(request))
  })
  await new Promise<void>((resolve) => server.listen(0, '127.0.0.1', resolve))
  const { port } = server.address() as AddressInfo
  return { origin: `http://127.0.0.1:${port}`, close: () => server.close() }
}

describe('a window', { timeout: 60_000 }, () => {
  let media: { origin: string; close(): void }
  let run: Run
  let page: Page
  beforeAll(async () => {
    media = await serve(({ url, headers }) => `${url} ${headers.range}`)
    run = new Run({ LOCAL_SHELL_MEDIA_ORIGIN: media.origin })
    page = await run.start()
  }, 30_000)
  afterAll(async () => {
    await run.stop()
    media.close()
  }, 30_000)

  const noted = (note: string): Promise<void> => vi.waitFor(() => expect(run.notes).toContain(note), 5_000)

  it('shows the page of the host scheme in a secure context, under the headers that the host sets', async () => {
    const facts = await inPage(
      page,
      `const blocked = new Promise((resolve) => addEventListener('securitypolicyviolation', (e) => resolve(e.violatedDirective)))
       document.head.append(Object.assign(document.createElement('script'), { textContent: 'window.ran = true' }))
       const { state } = await navigator.permissions.query({ name: 'geolocation' })
       return { isSecureContext, blocked: await blocked, ran: window.ran, size: [innerWidth, innerHeight],
         address: await (await fetch('/where?a=%2e%2E')).text(), missing: await fetch('/missing.js').catch((e) => e.message),
         geolocation: state, notifications: Notification.permission }`,
    )
    expect(facts).toEqual({
      isSecureContext: true,
      blocked: 'script-src-elem',
      size: [900, 700],
      address: 'app://bundle/where?a=%2e%2E',
      missing: 'Failed to fetch',
      geolocation: 'denied',
      notifications: 'granted',
    })
    await noted('ready-to-show')
  })

  it('passes requests for media on, with the part that is wanted', async () => {
    const request = `fetch('/media/sail.mp3?voice=us', { headers: { Range: 'bytes=2-5' } })`
    expect(await inPage(page, `return (await ${request}).text()`)).toBe('/media/sail.mp3?voice=us bytes=2-5')
  })

  it('copies what crosses between bridge and page', async () => {
    const facts = await inPage(
      page,
      `const hear = () => {}
       const refusal = (() => { try { bridge.refuse() } catch (e) { return e } })()
       const word = bridge.word()
       const bytes = await bridge.invoke('echo', new Uint8Array([0, 255]))
       const rich = await bridge.invoke('echo', { at: new Date(5), gone: undefined, map: new Map([[1, [NaN]]]), $shell: ['x'] })
       return { same: bridge.isSame(hear, hear), returned: bridge.listen('x', hear) === bridge.listen('x', hear),
         frozen: Object.isFrozen(bridge) && Object.isFrozen(bridge.computer), computer: bridge.computer,
         error: [refusal.name, refusal.message, refusal.code, refusal instanceof Error],
         word: [word.spelling, typeof word.shout], bytes: [bytes instanceof Uint8Array, ...bytes],
         rich: [rich.at instanceof Date, rich.at.getTime(), 'gone' in rich, Number.isNaN(rich.map.get(1)[0]), rich.$shell],
         host: await bridge.invoke('describe', new Date()) }`,
    )
    expect(facts).toEqual({
      same: false,
      returned: false,
      frozen: true,
      computer: { platform: process.platform, hasNode: false },
      error: ['Error', 'out of range', undefined, true],
      word: ['sail', 'undefined'],
      bytes: [true, 0, 255],
      rich: [true, 5, true, true, ['x']],
      host: '[object Date]',
    })
  })

  it.each([
    ['fail', "Error invoking remote method 'fail': TypeError: no such word"],
    ['nobody', "Error invoking remote method 'nobody': Error: No handler registered for 'nobody'"],
  ])('fails the call "%s" in the words of the channel', async (channel, message) => {
    const failure = await inPage(page, `return bridge.invoke('${channel}').catch((e) => [e.name, e.message])`)
    expect(failure).toEqual(['Error', message])
  })

  it('hands a push to every listener until it is removed', async () => {
    await inPage(
      page,
      `window.heard = []; window.stop = bridge.listen('news', (n) => heard.push(n)); bridge.listen('news', (n) => heard.push(-n))`,
    )
    await run.shell.push('news', 1)
    await vi.waitFor(async () => expect(await inPage(page, 'return heard')).toEqual([1, -1]))
    await inPage(page, 'stop()')
    await run.shell.push('news', 2)
    await vi.waitFor(async () => expect(await inPage(page, 'return heard')).toEqual([1, -1, -2]))
  })

  it.each([
    ['a link to another site', '#outside', 'will-navigate https://outside.example/'],
    ['a mail link', '#mail', 'will-navigate mailto:someone@outside.example'],
    ['a link to a new window', '#blank', 'window-open https://outside.example/blank'],
  ])('asks the host about %s and stays on the page', async (_, link, note) => {
    await page.click(link)
    await noted(note)
    expect(page.url()).toBe('https://bundle.app.invalid/')
    expect(page.context().pages()).toHaveLength(1)
  })

  it('opens no window for a script or a key held down on a link', async () => {
    expect(await inPage(page, `return open('/script') === null`)).toBe(true)
    await page.click('#outside', { modifiers: ['Control'] })
    await noted('window-open app://bundle/script')
    await noted('window-open https://outside.example/')
    expect(page.context().pages()).toHaveLength(1)
  })

  it('leaves a dialog open until someone answers it', async () => {
    const answers = inPage(page, `return bridge.invoke('ask')`)
    expect(await run.shell.dialog()).toMatchObject({ kind: 'message', options: { message: 'Export?' } })
    await run.shell.answerDialog(null)
    expect(await run.shell.dialog()).toMatchObject({
      kind: 'save',
      options: { defaultPath: '/tmp/export.zip' },
    })
    await run.shell.answerDialog('/tmp/other.zip')
    expect(await answers).toEqual([1, false, '/tmp/other.zip'])
  })

  it('does what its menu says', async () => {
    const input = page.locator('input')
    await input.focus()
    await run.shell.chooseMenuItem('Edit', 'Select all')
    await run.shell.chooseMenuItem('Edit', 'Delete')
    await vi.waitFor(async () => expect(await input.inputValue()).toBe(''))
    await run.shell.chooseMenuItem('Edit', 'Undo')
    await vi.waitFor(async () => expect(await input.inputValue()).toBe('sail'))

    await run.shell.chooseMenuItem('View', 'Larger')
    await vi.waitFor(async () => expect(await inPage(page, 'return innerWidth')).toBeLessThan(900))
    await run.shell.chooseMenuItem('View', 'Reset')
    await vi.waitFor(async () => expect(await inPage(page, 'return innerWidth')).toBe(900))

    const [edit] = await run.shell.menu()
    expect(edit?.submenu?.at(-1)).toMatchObject({ label: 'Look up', accelerator: 'Control+l' })
    await run.shell.chooseMenuItem('Edit', 'Look up')
    await noted('look-up')
  })

  it('tells of its state once for each change, and ends in the last one asked for', async () => {
    expect(await inPage(page, `return bridge.invoke('maximize')`)).toBe(true)
    await noted('maximize')
    expect(await inPage(page, 'return outerWidth')).toBe(1920)
    await run.shell.minimizeWindow()
    await noted('minimize')
    expect(await run.shell.window()).toMatchObject({ isMinimized: true, isVisible: false, isFocused: false })
    await inPage(page, `await bridge.invoke('restore'); await bridge.invoke('restore')`)
    await noted('unmaximize')
    expect(await run.shell.window()).toMatchObject({
      isMinimized: false,
      isMaximized: false,
      isVisible: true,
    })
    const changes = run.notes.filter((note) => /imize|restore/.test(note))
    expect(changes).toEqual(['maximize', 'minimize', 'restore', 'unmaximize'])

    await run.shell.resizeWindow(100, 640)
    await vi.waitFor(async () =>
      expect(await inPage(page, 'return [innerWidth, innerHeight]')).toEqual([600, 640]),
    )
  })

  it('knows the address of whoever calls, and that the caller has gone', async () => {
    const site = await serve(() => '<title>Elsewhere</title>')
    const address = `${site.origin}/`
    await inPage(page, `void bridge.invoke('caller', 1000)`)
    await run.shell.load(address)
    expect(await inPage(page, `return bridge.invoke('caller', 0)`)).toBe(address)
    await noted(`caller ${address} ${address}`)
    await noted('caller app://bundle/ gone')
    site.close()
    await run.shell.load('app://bundle/')
  })

  it('tells of a crashed page, which can be loaded again', async () => {
    await run.shell.crashPage()
    await noted('render-process-gone crashed')
    const crashDumps = readdirSync(join(run.folder, 'Crashpad'), { recursive: true }).map(String)
    expect(crashDumps.some((name) => name.endsWith('.dmp'))).toBe(true)
    await run.shell.load('app://bundle/')
    const answer = { expression: `bridge.invoke('echo', 1)`, awaitPromise: true }
    const session = await page.context().newCDPSession(page)
    expect(await session.send('Runtime.evaluate', answer)).toMatchObject({ result: { value: 1 } })
  })
})

describe('an application', { timeout: 60_000 }, () => {
  let run: Run
  afterEach(() => run.stop(), 60_000)

  it('quits in order, and stays when the host or a window will not go', async () => {
    run = new Run()
    const page = await run.start()
    await vi.waitFor(() => expect(run.notes).toContain('ready-to-show'))
    const { notes } = run
    for (const step of ['before-quit', 'close']) {
      await inPage(page, `await bridge.invoke('prevent', '${step}')`)
      await run.shell.quit()
    }
    await run.shell.quit()
    expect(await run.ended()).toBe(0)
    expect(run.notes.slice(notes.length)).toEqual([
      'before-quit',
      ...['before-quit', 'close'],
      ...['before-quit', 'close', 'closed', 'will-quit', 'quit 0'],
    ])
  })

  it('keeps what the page has stored, and runs only once at a time', async () => {
    run = new Run()
    const first = await run.start()
    await inPage(first, `localStorage.setItem('word', 'sail')`)
    const second = run.spawn('--again')
    expect(await new Promise((resolve) => second.once('exit', resolve))).toBe(0)
    await vi.waitFor(() => expect(run.notes).toContain('second-instance --again'))

    await run.shell.quit().catch(() => undefined)
    await run.ended()
    const later = await run.start()
    expect(await inPage(later, `return localStorage.getItem('word')`)).toBe('sail')
  })

  it.each(['host', 'browser'] as const)(
    'leaves nothing running when its %s is killed, and starts again',
    async (victim) => {
      run = new Run()
      await run.start()
      const pid = victim === 'host' ? run.child.pid : await run.shell.browserProcess()
      process.kill(Number(pid), 'SIGKILL')
      await run.ended()
      const page = victim === 'host' ? await run.start() : null
      if (page) expect(await page.title()).toBe('Fixture')
      else await vi.waitFor(() => expect(run.processes).toEqual([]), 5_000)
    },
  )
})
