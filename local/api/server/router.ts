/*
 * Builds a tree of path segments from the endpoints and walks it to match a request. The
 * constructor fills the tree and refuses two endpoints with the same method and path shape; `find`
 * only reads it, gathering ids on the way.
 */
import type { Endpoint } from './endpoint'

export interface Match {
  readonly endpoint: Endpoint
  readonly ids: readonly string[]
}

interface Node {
  readonly fixed: Map<string, Node>
  /**
   * One child serves every id at this place, whatever its name in braces, so `/a/{x}` and `/a/{y}`
   * collide.
   */
  id: Node | undefined
  readonly endpoints: Map<string, Endpoint>
}

function emptyNode(): Node {
  return { fixed: new Map(), id: undefined, endpoints: new Map() }
}

function decoded(segment: string): string {
  try {
    return decodeURIComponent(segment)
  } catch {
    // A broken escape such as `%zz` would throw; the raw text becomes the id.
    return segment
  }
}

/** Finds the endpoint of a path; a fixed segment wins over an id. */
export class Router {
  readonly #root = emptyNode()

  constructor(endpoints: readonly Endpoint[]) {
    for (const endpoint of endpoints) this.#add(endpoint)
  }

  #add(endpoint: Endpoint): void {
    let node = this.#root
    for (const segment of endpoint.path.split('/').slice(1)) {
      const isId = segment.startsWith('{')
      let next = isId ? node.id : node.fixed.get(segment)
      if (!next) {
        next = emptyNode()
        if (isId) node.id = next
        else node.fixed.set(segment, next)
      }
      node = next
    }
    if (node.endpoints.has(endpoint.method))
      throw new Error(`Two endpoints: ${endpoint.method} ${endpoint.path}`)
    node.endpoints.set(endpoint.method, endpoint)
  }

  find(method: string, path: string): Match | undefined {
    return search(this.#root, path.split('/').slice(1), method, [])
  }
}

function search(
  node: Node,
  rest: readonly string[],
  method: string,
  ids: readonly string[],
): Match | undefined {
  const [segment, ...later] = rest
  if (segment === undefined) {
    const endpoint = node.endpoints.get(method)
    return endpoint && { endpoint, ids }
  }
  const fixed = node.fixed.get(segment)
  const found = fixed && search(fixed, later, method, ids)
  // When the fixed branch lacks the rest of the path or the method, the id branch still gets its
  // turn.
  if (found) return found
  return node.id && search(node.id, later, method, [...ids, decoded(segment)])
}
