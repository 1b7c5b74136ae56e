/*
 * Turns a question or an error into a complete HTML page inside a `data:` address, so that a
 * dialog needs neither file nor server. Both exported functions choose texts and buttons and leave
 * the escaping of headings and the encoding to `dialogPage`; the controls come in as finished HTML
 * and must be escaped before.
 */
import type { ErrorBox, Question } from '../system/dialogs'

const STYLE = `
  :root { color-scheme: light dark; font: 14px/1.6 system-ui, sans-serif }
  body { margin: 0; padding: 24px; display: flex; flex-direction: column; gap: 12px; min-height: calc(100vh - 48px) }
  h1 { font-size: 16px; margin: 0 } p { margin: 0; white-space: pre-wrap; overflow-wrap: anywhere }
  form { margin-top: auto; display: flex; gap: 8px; justify-content: flex-end }
  input { flex: 1; font: inherit; padding: 4px 8px } button { font: inherit; padding: 4px 16px }`

/**
 * Turns `<` into `&#60;`. The double quote is included because a default path is placed inside a
 * quoted attribute.
 */
const escapeHtml = (text: string): string =>
  text.replace(/[&<>"]/g, (character) => `&#${character.charCodeAt(0)};`)

function dialogPage(title: string, heading: string, text: string, controls: string): string {
  const page = `<!doctype html><meta charset=utf-8><title>${escapeHtml(title)}</title><style>${STYLE}</style>
    <h1>${escapeHtml(heading)}</h1><p>${escapeHtml(text)}</p><form onsubmit="return false">${controls}</form>`
  return `data:text/html;base64,${Buffer.from(page).toString('base64')}`
}

/** Each way out calls `answer` with the dialog's answer as JSON. */
export function questionPage(question: Question): string {
  if (question.kind === 'message') {
    const { title = '', message, detail = '', buttons = ['OK'], defaultId = 0 } = question.options
    const controls = buttons.map(
      (label, id) =>
        `<button onclick="answer('${id}')" ${id === defaultId ? 'autofocus' : ''}>${escapeHtml(label)}</button>`,
    )
    return dialogPage(title, message, detail, controls.join(''))
  }
  const { title = '', message = '', defaultPath = '', buttonLabel = 'OK' } = question.options
  // The browser exposes the input under its id, hence the bare `path`. `JSON.stringify` keeps
  // quotes and backslashes in a path intact.
  const controls = `<input id=path autofocus value="${escapeHtml(defaultPath)}">
    <button onclick="answer(JSON.stringify(path.value))">${escapeHtml(buttonLabel)}</button>`
  return dialogPage(title, title, message, controls)
}

export function errorPage({ title, content }: ErrorBox): string {
  return dialogPage(title, title, content, '<button onclick="window.close()" autofocus>OK</button>')
}
