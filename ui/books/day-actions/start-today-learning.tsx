import { createContext, type ReactNode, useContext } from 'react'

/** Starts today's learning, from wherever the learner is. */
export interface StartTodayLearning {
  /** Done when the learner is where the learning begins, or has read why there is none. Never fails. */
  readonly start: () => Promise<void>
  readonly isPending: boolean
}

const StartTodayLearningContext = createContext<StartTodayLearning | null>(null)

interface StartTodayLearningProviderProps {
  readonly value: StartTodayLearning
  readonly children: ReactNode
}

export function StartTodayLearningProvider({ value, children }: StartTodayLearningProviderProps) {
  return <StartTodayLearningContext value={value}>{children}</StartTodayLearningContext>
}

/** Null outside the signed-in frame, where there is nothing to start. */
export const useStartTodayLearningContext = () => useContext(StartTodayLearningContext)
