import { HttpClientError } from '@/shared/contracts/failures/http-client-error'

interface TextAnswer {
  readonly status: number
  readonly headers: Readonly<Record<string, string>>
  readonly text: string
  readonly requestId?: string | undefined
}

/** Where the text stops being JSON, without quoting it: the text may be a learner's. */
function describeDefect({ text, headers }: TextAnswer, error: unknown) {
  const found = error instanceof Error ? /position (\d+)/.exec(error.message)?.[1] : undefined
  const position = found === undefined ? null : Number(found)
  return {
    length: text.length,
    contentType: headers['content-type'] ?? '',
    position,
    characterCodes:
      position === null
        ? []
        : Array.from(text.slice(Math.max(0, position - 2), position + 3), (sign) => sign.charCodeAt(0)),
  }
}

/** The answer's JSON. A gateway that answers in the server's place sends a web page, which tells us nothing. */
export function readJsonBody(answer: TextAnswer): unknown {
  const { text, status, headers, requestId } = answer
  if (text === '') return ''
  try {
    return JSON.parse(text)
  } catch (error) {
    if (status === 502 || status === 503) return null
    console.warn('[api] invalid JSON response', describeDefect(answer, error))
    throw new HttpClientError('The answer is no JSON', {
      code: 'ERR_BAD_RESPONSE',
      requestId,
      answer: { status, headers, data: text },
      cause: error,
    })
  }
}
