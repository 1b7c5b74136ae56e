/*
 * Decides whether a signed request is accepted by rebuilding the text the client signed and
 * comparing HMACs. The steps run from presence and age to body, signature and nonce, and the first
 * that fails throws a refusal with its reason. Accepted nonces stay in memory, so repeats are
 * caught only by the same instance.
 */
import { createHash, createHmac, timingSafeEqual } from 'node:crypto'
import { SECOND } from '../data/clock'
import { Refusal } from '../data/refusal'
import type { WireRequest } from './exchange'

const TOLERANCE_MS = 300 * SECOND
/**
 * Twice the tolerance: a stamp may be 300 seconds ahead when first seen and 300 behind later, so
 * one request can stay fresh for 600 seconds.
 */
const NONCE_MEMORY_MS = 600 * SECOND

function canonicalText(request: WireRequest, bodyDigest: string): string {
  const { method, path, query, headers } = request
  // Order, line breaks and sorted query must match the client's exactly, or the signatures differ.
  return [
    method.toUpperCase(),
    path,
    query.split('&').sort(byCharacterCode).join('&'),
    bodyDigest,
    headers['x-qv-timestamp'],
    headers['x-qv-nonce'],
    headers['x-qv-device-id'],
    '2',
    headers['x-app-version'] ?? '',
  ].join('\n')
}

function byCharacterCode(a: string, b: string): number {
  if (a === b) return 0
  return a < b ? -1 : 1
}

function equalTexts(a: string, b: string): boolean {
  const [left, right] = [Buffer.from(a), Buffer.from(b)]
  // timingSafeEqual throws on unequal lengths, so the length is compared first.
  return left.length === right.length && timingSafeEqual(left, right)
}

/** Checks that a request comes from a client that holds the key, is fresh, whole, and sent for the first time. */
export class SignatureCheck {
  readonly #key: string
  readonly #nonces = new Map<string, number>()

  constructor(key: string) {
    this.#key = key
  }

  check(request: WireRequest, now: number): void {
    const { headers } = request
    const refuse = (reason: string) =>
      new Refusal('REQUEST_SIGNATURE_INVALID', { detail: { reason_code: reason } })

    const names = ['timestamp', 'nonce', 'device-id', 'body-sha256', 'signature', 'signature-version']
    if (names.some((name) => !headers[`x-qv-${name}`])) throw refuse('missing')
    const sentAt = Number(headers['x-qv-timestamp']) * SECOND
    // Written as a negation so that a timestamp that is no number, giving NaN, is refused too.
    if (!(Math.abs(now - sentAt) <= TOLERANCE_MS)) throw refuse('timestamp_expired')
    const digest = createHash('sha256').update(request.body).digest('hex')
    if (headers['x-qv-body-sha256'] !== digest) throw refuse('body_mismatch')
    const signature = createHmac('sha256', this.#key).update(canonicalText(request, digest)).digest('hex')
    const sameVersion = headers['x-qv-signature-version'] === '2'
    if (!sameVersion || !equalTexts(signature, headers['x-qv-signature'] ?? '')) {
      throw refuse('signature_mismatch')
    }
    // Comes last, so a request refused earlier does not use up its nonce.
    this.#spendNonce(headers['x-qv-nonce'] ?? '', now, () => refuse('nonce_reused'))
  }

  #spendNonce(nonce: string, now: number, reused: () => Refusal): void {
    // A Map keeps insertion order, so the oldest come first and the loop can stop at the first
    // recent one.
    for (const [old, seenAt] of this.#nonces) {
      if (seenAt + NONCE_MEMORY_MS > now) break
      this.#nonces.delete(old)
    }
    if (this.#nonces.has(nonce)) throw reused()
    this.#nonces.set(nonce, now)
  }
}
