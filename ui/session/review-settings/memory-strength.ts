/*
 * Reads the memory strength and saves changes to it, showing a new choice before the server has
 * confirmed it. The pending mutations themselves hold that choice: they are found by their
 * mutation key, which is the query's key, so when they fail the value falls back to the cached
 * read.
 */
import { useMutation, useMutationState, useQuery } from '@tanstack/react-query'
import { MEMORY_STRENGTHS, type MemoryStrength } from '@/shared/contracts/learning/review-settings'
import { silentQueryMeta } from '@/ui/core/cache/failure-dispatch'
import { isOneOf } from '@/ui/core/preferences/lenient'
import { DEFAULT_MEMORY_STRENGTH } from '@/ui/core/preferences/memory-strength'
import { type Preference, serverPreference } from './preference'
import { memoryStrengthQuery } from './review-settings-queries'
import { saveMemoryStrength } from './review-settings-requests'

const { queryKey } = memoryStrengthQuery()

/** What the learner has chosen and the server has yet to confirm; nothing of it stays when that fails. */
function useUnconfirmedStrength(): MemoryStrength | undefined {
  const saving = useMutationState({
    filters: { mutationKey: queryKey, status: 'pending' },
    select: ({ state }) => state.variables,
  })
  // Saves share a scope and run one after another, and those that wait are pending too, so the
  // last is the newest choice: with `firm` and then `relaxed` under way, `relaxed` shows.
  const last = saving.at(-1)
  return isOneOf(MEMORY_STRENGTHS, last) ? last : undefined
}

/** How densely smart review brings words back. A change shows at once. */
export function useMemoryStrength(enabled = true): Preference<MemoryStrength> {
  const read = useQuery({ ...memoryStrengthQuery(), enabled })
  const { mutateAsync, isPending: isSaving } = useMutation({
    mutationKey: queryKey,
    scope: { id: 'memory-strength' },
    mutationFn: (memory_strength: MemoryStrength) => saveMemoryStrength({ memory_strength }),
    async onSuccess(choice, _strength, _shown, { client }) {
      // A read still under way could bring the older strength and overwrite the confirmed one, so
      // it is cancelled first.
      await client.cancelQueries({ queryKey })
      client.setQueryData(queryKey, choice)
    },
    meta: silentQueryMeta,
  })
  const value = useUnconfirmedStrength() ?? read.data?.memory_strength ?? DEFAULT_MEMORY_STRENGTH
  return serverPreference({ enabled, read, value, isSaving, save: mutateAsync })
}
