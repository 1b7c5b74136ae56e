/** What the address of the roots page says. */
export interface RootsSearch {
  readonly root_id?: string | undefined
}

export function validateRootsSearch({ root_id }: Record<string, unknown>): RootsSearch {
  return { root_id: typeof root_id === 'string' && root_id !== '' ? root_id : undefined }
}
