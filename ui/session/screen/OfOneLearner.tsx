import { type ReactNode, useState } from 'react'
import { useAuthStore } from '@/ui/core/auth/auth-store'

/** Until the frame has led the next learner elsewhere, they must not see the session of the one before. */
export function OfOneLearner({ children }: { readonly children: ReactNode }) {
  const learner = useAuthStore(({ user }) => user?.id)
  const [owner] = useState(learner)
  return learner === owner && children
}
