import type { CDPSession } from '@playwright/test'

interface HeapSnapshot {
  readonly snapshot: {
    readonly meta: {
      readonly node_fields: readonly string[]
      readonly node_types: readonly [readonly string[]]
    }
  }
  readonly nodes: readonly number[]
  readonly strings: readonly string[]
}

async function takeSnapshot(devTools: CDPSession): Promise<HeapSnapshot> {
  const chunks: string[] = []
  const keep = ({ chunk }: { readonly chunk: string }) => void chunks.push(chunk)
  devTools.on('HeapProfiler.addHeapSnapshotChunk', keep)
  // It collects the garbage first.
  await devTools.send('HeapProfiler.takeHeapSnapshot')
  devTools.off('HeapProfiler.addHeapSnapshotChunk', keep)
  return JSON.parse(chunks.join(''))
}

/** The browser compiles for as long as it runs, and what it keeps for that is no concern of the page. */
const isOfEngine = (type: string | undefined, name: string | undefined) =>
  type === 'code' || type === 'object shape' || name?.startsWith('system / ') === true

/** The data and elements that the page holds, in megabytes. */
export async function heldDataMb(devTools: CDPSession): Promise<number> {
  const { snapshot, nodes, strings } = await takeSnapshot(devTools)
  const { node_fields: fields, node_types: types } = snapshot.meta
  const [type, name, size] = [fields.indexOf('type'), fields.indexOf('name'), fields.indexOf('self_size')]
  let bytes = 0
  for (let node = 0; node < nodes.length; node += fields.length) {
    const figure = (field: number) => nodes[node + field] ?? 0
    if (!isOfEngine(types[0][figure(type)], strings[figure(name)])) bytes += figure(size)
  }
  return bytes / 2 ** 20
}
